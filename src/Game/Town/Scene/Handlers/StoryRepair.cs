using QTK;

/// <summary>Does to the slots what a story would have done: one that the player left in the middle, or one that a new task table has changed.</summary>
public static class StoryRepair
{
    /// <summary>The task whose story is being made up for; -1 at all other times.</summary>
    public static int curCoverDataTaskId { get; private set; } = -1;

    static TownSlotManager Slots => TownSlotManager.Instance;

    public static void ExcuteNotFinishedCmd()
    {
        var story = Player.qzStoryModel;
        var tasks = story.TaskVoList;
        tasks.ForEach(OpenNotOpenPhoto);
        var builds = story.GetAllStoryCmdDataByTpye<QZPlayBuildActionEvent>(typeof(QZPlayBuildActionEvent));
        foreach (var build in builds)
            if (tasks.Count == 0 || tasks.Exists(task => task is { TaskType: (int)TownTaskType.BUILD, Timer: 0 } && task.BuildID == build.slotID))
                CreateNotFinishedSlotCmd(build.slotID);
        foreach (var cue in story.GetAllStoryCmdDataByTpye<QZPlaySlotAnimationEvent>(typeof(QZPlaySlotAnimationEvent)))
            // What is taken from a slot before it is built is gone with its wreck.
            if ((SlotAtionCmd)cue.slotActionType is (SlotAtionCmd.Slot_Delete or SlotAtionCmd.Slot_Build) and var command
                && !builds.Exists(build => build.slotID == cue.slotID))
                Slots.SlotBuildOrDelete(cue.slotID, command, cue.parms, null);
    }

    /// <summary>Gives a slot its first costume, unless the player had got as far as choosing one.</summary>
    public static void CreateNotFinishedSlotCmd(int slotID)
    {
        var costumes = Player.cosplayDataModel;
        if (!costumes.isSlotLock(slotID))
            return;
        Slots.CreateSlotSimpleCmd(slotID, 1, SlotAtionCmd.Slot_CosplayStatic);
        costumes.SaveCosplaySlot(slotID, 1, true);
        Slots.PlaySlotCacheLastCmd(slotID);
    }

    public static void OpenNotOpenPhoto(ITownTaskVO taskVo)
    {
        if (taskVo is { PhotoID: not 0 })
            TaskViewLogic.AlbumUpdateRedPoint(0, new object[] { PhotoType.Album, taskVo.PhotoID });
        if (taskVo is { CharacterID: not 0 })
            TaskViewLogic.AlbumUpdateRedPoint(0, new object[] { PhotoType.Character, taskVo.CharacterID });
    }

    /// <summary>Builds and deletes what a finished task's story does now, but nothing that the task has deleted before.</summary>
    public static void ExcuteConverDataCmd(int[] playSlotCmds, ITownTaskVO taskVo)
    {
        OpenNotOpenPhoto(taskVo);
        if (playSlotCmds is not { Length: > 0 })
            return;
        var cleared = Player.townModel.GetCmdOpeSlotVoByTaskId(taskVo.TaskID);
        curCoverDataTaskId = taskVo.TaskID;
        try
        {
            foreach (var action in playSlotCmds.Select(StaticDataManager.instance.StorySlotAction.GetItem))
                if (action is not null && action.SlotID != taskVo.BuildID && IsStillToDo(action, cleared))
                {
                    Log.I(ReasonFor(action, cleared) + "..taskId...{0}....slotId...{1}...cmd....{2}", taskVo.TaskID, action.SlotID, action.Parms);
                    Slots.SlotBuildOrDelete(action.SlotID, (SlotAtionCmd)action.SlotActionType, action.Parms, null);
                }
        }
        finally
        {
            curCoverDataTaskId = -1;
        }
    }

    static string ReasonFor(IStorySlotActionVO action, List<TownSlotVO> cleared)
        => (SlotAtionCmd)action.SlotActionType == SlotAtionCmd.Slot_Build ? "[StoryRepair] builds"
        : cleared.Count == 0 ? "旧任务没有删除指令。。执行新任务的删除 (the old task took nothing away; the new one does)"
        : cleared.Exists(slot => slot.id == action.SlotID) ? "旧任务中删除的指令 新任务没有。。执行新任务的删除 (the old task took something else away from this slot)"
        : "旧任务、新任务删除指令不同。。执行新任务的删除 (the old task took something away from another slot)";

    static bool IsStillToDo(IStorySlotActionVO action, List<TownSlotVO> cleared) => (SlotAtionCmd)action.SlotActionType switch
    {
        SlotAtionCmd.Slot_Build => true,
        // An earlier story may just have built it again.
        SlotAtionCmd.Slot_Delete => cleared.Find(slot => slot.id == action.SlotID)?.TryGetKey(action.Parms) is not { actionCmd: SlotAtionCmd.Slot_Delete },
        _ => false,
    };
}
