using QTK;

/// <summary>Shows the prosperity that costumes have brought: it flies from the slot to the top bar, after the story if one is playing.</summary>
public static class CostumeProsperity
{
    /// <summary>The terrace's floor: it is everywhere, so the camera stays.</summary>
    const int Floor = 1013;
    const int NoSlot = -1;
    /// <summary>Up to this task, points that are still waiting fly when its story is over.</summary>
    const int LastShownTask = 38;
    const float UpgradeDelay = 0.1f;
    /// <summary>From when the camera has arrived behind a story's last curtain until the top bar is back.</summary>
    const float CurtainSeconds = 0.9f;

    static int waitingSlot = NoSlot;
    static int unshownPoints;
    static AnimationCurve curve;

    static CostumeProsperity() => Frame.Resetting += static () => (waitingSlot, unshownPoints, curve) = (NoSlot, 0, null);

    static TownSlotManager Slots => TownSlotManager.Instance;
    static ProsperityLevelManager Prosperity => ProsperityLevelManager.Instance;
    static ViewManager Screens => ViewManager.Instance;

    extension(CosplayChoseViewLogic)
    {
        /// <summary>The slot whose points wait for the story's end; -1 for none.</summary>
        public static int prosperitySlotId => waitingSlot;
        /// <summary>Points that are the player's, and have not been seen flying.</summary>
        public static int prosperityTotalNum => unshownPoints;

        public static void AddProsperityNum(int num) => unshownPoints += num;
        public static void SetCameraCurve(Transform tran) => curve ??= tran.GetComponent<UserCurve>()?.curve;

        public static void PlayProsperousRewardEffect(int slotId, bool focus, float time, bool isCurtain)
        {
            waitingSlot = QZStoryManager.Instance.isStorying && !isCurtain ? slotId : NoSlot;
            if (waitingSlot != NoSlot || unshownPoints == 0)
                return;
            object way = new();
            Screens.HoldTouchMask(way);
            Log.I("【 CosplayChose 】播放繁荣度特效。。。 (prosperity flies)");
            bool isShown = Slots.GetSlotMonoDataBySlotID(slotId) is not null;
            var point = isShown ? Slots.GetSlotFocusPos(slotId) : TownCamera.Current?.Transform.Position ?? default;
            Action fly = () => Fly(point, way);
            Action go = isCurtain ? () => Tween.After(CurtainSeconds, fly) : fly;
            if (focus && isShown && slotId != Floor)
                Slots.FocusToPosition(point, time, curve, go, SlotFocus.KeepZoom, Ease.OutCirc);
            else
                go();
        }

        public static void CheckProsperitySlotTKV(EndStoryParams obj)
        {
            if (obj is null)
                return;
            // A new place for staff is announced, unless a new level is about to be.
            if (!obj.isForceEnd)
                Player.npcEmployModel.JudgeUnlockNpcSlot_Task(Prosperity.GetUpgradeProsVOList() is not { Count: > 0 });
            if (QZStoryManager.Instance.curTaskID <= LastShownTask && waitingSlot != NoSlot)
                CosplayChoseViewLogic.PlayProsperousRewardEffect(waitingSlot, true, 1, false);
            else if (!CookBookManager.Instance.IsHaveCompleteCookBook())
                Tween.After(UpgradeDelay, static () =>
                {
                    Prosperity.JudgeIsCanUpgrade();
                    EventManager.Instance.DispatchEvent(UserEventType.ITEM_UPDATE, (int)EItemID.ProsperousNums);
                });
        }
    }

    /// <summary>The flight keeps touches away by itself. Before the town has any prosperity nothing flies.</summary>
    /// <param name="way">Holds touches until the camera has arrived; let go here.</param>
    static void Fly(Vector3 point, object way)
    {
        int points = unshownPoints;
        (unshownPoints, curve) = (0, null);
        if (points > 0 && Prosperity.JudgeProsperitySysIsOpen() && TownCamera.Current is { } town)
            Prosperity.FLyProsperityNumsAct(Screens.canvas.Camera.ScreenToWorld(town.m_camera.WorldToScreen(point)) with { Z = 0 }, points);
        Screens.ReleaseTouchMask(way);
    }
}
