using QTK;

/// <summary>Shows a slot being built, and can wait until the town says that a slot is done.</summary>
public sealed class PlayBuildActionCmd : DirectorCmd<PlayBuildActionData>
{
    public override void OnDestroy() => EventManager.Instance.RemoveEventListener(UserEventType.SLOT_UNLOCK_COMPLETE, GoOn);

    protected override void Run()
    {
        if (data.slotId >= StorySlots.FirstId)
        {
            Log.I("剧情建造:" + data.slotId + " (a story builds this slot)");
            EventManager.Instance.AddEventListener(UserEventType.SLOT_UNLOCK_COMPLETE, GoOn);
            TownSlotManager.Instance.BuildSlotView(data.slotId, false);
        }
        if (!data.isWait || !StorySlots.ReportsCompletion(data.slotId))
            GoOn(0, null);
    }

    void GoOn(int tag, object slot)
    {
        OnDestroy();
        TimeToLook.Then(Done);
    }
}
