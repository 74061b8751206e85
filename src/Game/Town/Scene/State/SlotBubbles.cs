using QTK;

/// <summary>The town's modes, and the bubbles over slots that go with them.</summary>
public static class SlotBubbles
{
    /// <summary>The basic look and two to choose from.</summary>
    const int FewestCostumes = 3;

    static TownTaskModel Tasks => Player.townTaskModel;

    extension(TownSlotManager slots)
    {
        public SlotManagerMode getCosplayMode() => slots._slotMode;

        public void SetCosplayMode(SlotManagerMode smMode)
        {
            slots._slotMode = smMode;
            slots.SetSlotCosplayBtnVisible(smMode == SlotManagerMode.SMM_COSPLAY);
        }

        /// <summary>For all slots in sight.</summary>
        public void SetSlotCosplayBtnVisible(bool visible)
        {
            foreach (int slotId in PolygonTouchMrg.Instance.renderSlotIDList)
                slots.SetSlotCosplayBtnVisible(slotId, visible, false);
        }

        /// <param name="ignoreSlotLock">Also where there is nothing to choose.</param>
        public void SetSlotCosplayBtnVisible(int slotID, bool isShow, bool ignoreSlotLock)
        {
            if (!ignoreSlotLock && (StoryDataManager.Instance.GetCosplayListBySlotId(slotID) is { Count: < FewestCostumes }
                    || Player.cosplayDataModel.isSlotLock(slotID)))
                return;
            if (slots.GetSlotMonoDataBySlotID(slotID) is not { } slot)
                return;
            // While a slot counts down it has no bubble.
            if (isShow && (ignoreSlotLock || slot.slotPosTran.Find(TownSlotManager.CosplayBuildInfo) is null))
                Show(slots, slot);
            else
                Hide(slot);
        }

        /// <summary>The bubble that points at the next task. With both false, those of all received tasks go.</summary>
        public void SetSlotCosplayBtnVisibleToTask(bool visible, bool nextTask)
        {
            if (QZStoryManager.Instance.isStorying)
                return;
            if (!visible && !nextTask)
                foreach (var task in Tasks.GetReceiveTaskList())
                    slots.SetSlotCosplayBtnVisible(task.ToTaskSlotID, false, true);
            else if (slots.GetToTaskSlotID() is > 0 and var slotId)
            {
                if (visible)
                    slots._slotMode = SlotManagerMode.SMM_TOTASK;
                slots.SetSlotCosplayBtnVisible(slotId, visible, true);
            }
        }

        /// <summary>The slot of the first task that is not counting down; -1 when there is none.</summary>
        public int GetToTaskSlotID() => slots.GetTaskToPointAt()?.ToTaskSlotID ?? -1;

        internal ITownTaskVO GetTaskToPointAt()
            => Tasks.GetUiIconTaskList()?.Find(static task => task.Timer < 1 || Tasks.GetTownTaskVO(task.TaskID) is null);
    }

    static void Show(TownSlotManager slots, SlotMonoData slot)
    {
        if (!slot.cosplayPosImageTran.Exists())
        {
            var bubble = GameObjectFactory<SlotCosplayBtnTouch>.Instance.GetTarget(
                slot.slotPosTran, anchor => slots.CreateSlot(anchor, TownSlotManager.COSPLAY_BTN_NAME)?.GetComponent<SlotCosplayBtnTouch>());
            if (bubble is null)
                return;
            bubble.GameObject.GetOrAdd<MakesRoom>().IsHiddenInStories = true;
            bubble.Transform.SetParent(slot.slotPosTran, false);
            bubble.Transform.LocalPosition = slot.cosplayImgLocalPosition;
            bubble.slotID = slot.slotID;
            bubble.initData();
            slot.cosplayPosImageTran = bubble.Transform;
        }
        slot.cosplayPosImageTran.SetSelfActive(true);
    }

    static void Hide(SlotMonoData slot)
    {
        if (slot.cosplayPosImageTran is not { } bubble || !bubble.Exists())
            return;
        slot.cosplayPosImageTran = null;
        bubble.SetSelfActive(false);
        bubble.SetParent(slot.slotPosTran.Parent, false);
        GameObjectFactory<SlotCosplayBtnTouch>.Instance.ReleaseTarget(bubble.GetComponent<SlotCosplayBtnTouch>());
    }
}
