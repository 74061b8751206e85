using QTK;

/// <summary>What stories do to slots, and what the town does when a story ends.</summary>
public static class SlotStoryHooks
{
    const int FirstSlot = 1001;
    const float CelebrateAfter = 0.2f;
    const float ProsperityFocusSeconds = 0.4f;

    extension(TownSlotManager slots)
    {
        /// <param name="slotId">Below 0 for the pier's old planks, which are no slot.</param>
        /// <param name="endCall">Called only when the slot's handler has something to replay.</param>
        public void PlaySlotAnimByType(int slotId, SlotAtionCmd slotAtionCmd, Action endCall)
        {
            Log.I($"PlaySlotAnimByType...{slotId}.....Action....{slotAtionCmd}");
            if (slotId < 0)
            {
                EventManager.Instance.DispatchEvent(UserEventType.R2_SPECIAHANDLE_MATOU, slotAtionCmd);
                return;
            }
            var answer = TownSlotSpecialHandle.ExecuteHandleRetT(slotId, new TKV<SlotAtionCmd, Action>(slotAtionCmd, null));
            if (answer.k != SlotAtionCmd.None)
                slots.PlaySlotAllCmd(slotId, endCall + answer.v);
        }

        /// <summary>Puts a named thing on a special slot, or takes it away. It is done, and the caller called, before this returns.</summary>
        public void SlotBuildOrDelete(int slotId, SlotAtionCmd slotAtionCmd, string parms, Action endCall)
        {
            Log.I("SlotBuildOrDelete.....slotID....{0}.....parms....{1}", slotId, parms);
            if (parms.IsNotNullAndEmpty())
            {
                string name = TownSlotSpecialHandle.ExecuteHandleRetT(slotId, parms);
                TownSlotSpecialHandle.ExcuteHandle(slotId, SpecialHandleType.Create, name.IsNullOrEmpty() ? parms : name, "", slotAtionCmd);
            }
            endCall?.Invoke();
        }

        /// <summary>Celebrates the area that the present task has finished, if it has, and only once.</summary>
        public void ShowAreaComplete(Action finish)
        {
            int taskId = Player.townTaskModel.curTaskID;
            if (StaticDataManager.instance.areaCompleteMap.GetItem(taskId) is not { } area || !Player.townModel.MarkAreaComplete(taskId))
            {
                finish?.Invoke();
                return;
            }
            // Nothing comes between the story and its postcard.
            ViewManager.Instance.HoldTouchMask(area);
            slots.After(CelebrateAfter, () =>
            {
                ViewManager.Instance.ReleaseTouchMask(area);
                var data = new AreaCompleteData { curIAreaComplete = area, action = finish };
                if (ViewManager.Instance.ShowView<AreaCompleteLogic>(data, ViewManager.ViewLayer.NORMAL, false) is null)
                    finish?.Invoke();
            });
        }

        public void EndStory(int val, object data)
        {
            PolygonTouchMrg.Instance.CalculteSlotIsRender();
            CosplayChoseViewLogic.CheckProsperitySlotTKV(data as EndStoryParams);
            Player.townModel.IsCanOpenTownMapFunByCondition();
            slots.SetSlotCosplayBtnVisibleToTask(true, true);
        }

        /// <summary>Behind a story's last curtain the camera goes to what its task was about.</summary>
        public void PlayCurtain(int val, object data)
        {
            if (StaticDataManager.instance.TaskMap.GetItem(QZStoryManager.Instance.curTaskID) is not { } task)
                return;
            if (task.BuildID < FirstSlot)
                slots.FocusToSlotById(task.MoveToSlotID, null, true, true);
            else if (task.Timer == 0 || task.TaskType == (int)TownTaskType.BUILD)
                CosplayChoseViewLogic.PlayProsperousRewardEffect(task.BuildID, true, ProsperityFocusSeconds, true);
        }
    }
}
