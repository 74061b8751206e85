using QTK;

/// <summary>A slot's state. Its look is not stored: the commands make it.</summary>
public sealed class TownSlotVO : BaseVO
{
    public int id;
    /// <summary>The oldest first.</summary>
    public List<TownSlotPair> cmdData = [];
    /// <summary>The game clock's second at which the build is over; 0 without a timer.</summary>
    public long CompleteTimestamp;
    public int timerTaskId;
    public int buildTaskId;
    /// <summary>Delete, once a story has taken something away for good.</summary>
    public SlotAtionCmd slotAtionCmd;
    public SlotBuildStatus BuildStatus;
    public int curCosplayId = -1;

    bool HasTimer => BuildStatus == SlotBuildStatus.SBS_BUILDING && CompleteTimestamp != 0;

    public List<TownSlotPair> GetTownSlotCmdPair() => cmdData;
    public TownSlotPair TryGetKey(string key) => cmdData.Find(pair => pair.key == key);

    /// <summary>The template of the costume that it wears; null when it wears none.</summary>
    public string GetCurCosplayValue() => cmdData.FindLast(static pair => pair.actionCmd == SlotAtionCmd.Slot_CosplayStatic)?.key;

    public void ClearCmdData() => cmdData.Clear();
    public void SetCmdListValue(List<TownSlotPair> cmdList) => cmdData.AddRange(cmdList);

    /// <summary>A key that is there already keeps its place and only changes its command.</summary>
    public void SetCmdPairValue(TownSlotPair cmdPair)
    {
        if (TryGetKey(cmdPair.key) is { } known)
            known.actionCmd = cmdPair.actionCmd;
        else
            cmdData.Add(cmdPair);
    }

    public void StartBuildingByTask(int taskId, bool isPropTimer)
    {
        if (!isPropTimer)
            buildTaskId = taskId;
        if (Player.townTaskModel.GetTownTaskVO(taskId) is { Timer: > 0 } task)
            (timerTaskId, BuildStatus, CompleteTimestamp) = (taskId, SlotBuildStatus.SBS_BUILDING, TimeManager.Instance.GetTimeStamp(true) + task.Timer);
        else
            BuildStatus = SlotBuildStatus.SBS_COSPLAYED;
    }

    /// <summary>Seconds that are left of the build; after the clock was put back, no more than it takes.</summary>
    public long GetCompleteTime()
    {
        if (!HasTimer)
            return 0;
        long now = TimeManager.Instance.GetTimeStamp(true);
        if (StaticDataManager.instance.TaskMap.GetItem(timerTaskId) is { Timer: > 0 } task)
            CompleteTimestamp = Math.Min(CompleteTimestamp, now + task.Timer);
        return Math.Max(0, CompleteTimestamp - now);
    }

    public void ReduceCompleteTime(int reduceTime)
    {
        if (HasTimer)
            CompleteTimestamp = Math.Max(0, CompleteTimestamp - reduceTime);
    }
}
