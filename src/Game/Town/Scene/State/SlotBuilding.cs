using QTK;
using static CosplayConsumeType;
using static SlotAtionCmd;
using static SlotBuildStatus;

/// <summary>Builds and dresses slots. The state changes when the player pays; the town shows it when the story gets there.</summary>
public static class SlotBuilding
{
    /// <summary>Costumes above this come from events.</summary>
    public const int LastPlainCostume = 100;

    /// <summary>How prosperity from a costume is reported.</summary>
    const int CostumeSource = 2;
    const float CountdownScale = 0.5f;

    static TownModel Town => Player.townModel;
    static CosplayDataModel Costumes => Player.cosplayDataModel;
    static StoryDataManager Tables => StoryDataManager.Instance;

    extension(TownSlotManager slots)
    {
        public void BuildSlot(int slotId, int taskId)
        {
            slots.BuildSlotLogic(slotId, taskId);
            slots.BuildSlotView(slotId, false);
            slots.FocusToSlotById(slotId, null, false, false);
        }

        /// <summary>A task with a timer puts up the scaffold; any other stores the first costume, unseen.</summary>
        public void BuildSlotLogic(int slotId, int taskId)
        {
            if (Town.StartBuildingByTask(slotId, taskId, false) is { BuildStatus: SBS_COSPLAYED })
            {
                slots.DoUnlockSlotFirstFreeCosplay(slotId);
                return;
            }
            slots.CreateSlotSimpleCmd(slotId, 0, Slot_DelayBuild);
            slots.PlaySlotCacheLastCmd(slotId);
            TellBuilt(slotId);
        }

        /// <summary>Shows what was built: the scaffold, or the first costume with its reveal, and then the choice if there are more.</summary>
        public void BuildSlotView(int slotId, bool onlyOneShowChooseView)
        {
            TownSlotSpecialHandle.ExcuteHandle(slotId, SpecialHandleType.Create, 0);
            if (Town.GetSlotVOById(slotId) is not { } slot)
            {
                Log.E("未找到 slotId: " + slotId + " !! (no such slot)");
                return;
            }
            var rows = slot.BuildStatus == SBS_COSPLAYED ? Tables.GetCosplayListBySlotId(slotId) ?? [] : [];
            if (rows.Count < 2)
                slots.PlaySlotCacheLastCmd(slotId);
            else
                Reveal(slots, slot, rows.Count == 2 ? rows[1].id : Town.GetCurCosplayIdBySlotId(slotId), rows.Count > 2 || onlyOneShowChooseView);
            TownSlotSpecialHandle.ExcuteHandle(slotId, SpecialHandleType.Delete, MenuCardState.Create);
        }

        /// <summary>For developers: every slot of the map that has a first costume wears it.</summary>
        public void BuildAllSlot()
        {
            foreach (int slotId in slots.townMapPartsDic.Keys.ToArray())
                if (slots.GetSlotMonoDataBySlotID(slotId) is not { } slot || !slot.slotPosTran.Exists())
                    Log.I("BuildAllSlot....kv.Value.slotPosTran==null...." + slotId);
                else if (Tables.GetCosplayItemByCoplayId(slotId, 1) is not null)
                {
                    slots.CreateCmdAndSaveStatuSaveCosplay(slotId, 1, 0, true);
                    slots.PlaySlotCacheLastCmd(slotId);
                }
        }

        /// <summary>A slot that is dressed already keeps what it wears, and brings no prosperity a second time.</summary>
        public void DoUnlockSlotFirstFreeCosplay(int slotId)
        {
            if (Town.GetSlotVOById(slotId) is { curCosplayId: > 0 } slot && slot.GetCurCosplayValue() is not null)
                return;
            var rows = Tables.GetCosplayListBySlotId(slotId) ?? [];
            var free = rows is [var only] ? only : rows.Skip(1).FirstOrDefault(static row => row.consumeType is not (CCT_COIN or CCT_MONEY or CCT_ADVIDEO));
            if (free is not { id: >= 0 })
                return;
            slots.ChangeProsperityNums(slotId, free.id, true);
            slots.CreateSlotSimpleCmd(slotId, free.id, Slot_CosplayStatic);
        }

        /// <summary>Starts a task's timer on a slot that it doesn't build.</summary>
        public void PropTimerLogic(int slotId, int taskId) => Town.StartBuildingByTask(slotId, taskId, true);

        public void CreateSlotBuildTimerBySlotId(int slotId)
        {
            if (Town.GetSlotVOById(slotId) is { BuildStatus: SBS_BUILDING or SBS_BUILDED })
                slots.CreateSlotBuildTimer(slotId);
        }

        /// <summary>The countdown over a slot; there is one at most.</summary>
        public GameObject CreateSlotBuildTimer(int slotId)
        {
            if (slots.GetSlotMonoDataBySlotID(slotId) is not { } slot)
                return null;
            if (slot.slotPosTran.Find(TownSlotManager.CosplayBuildInfo) is { } present && present.Exists())
                return present.GameObject;
            if (slots.CreateSlot(slot.slotPosTran, TownSlotManager.CosplayBuildInfo) is not { } countdown)
                return null;
            countdown.AddComponent<MakesRoom>().IsHiddenInStories = true;
            countdown.Transform.LocalScale = new(CountdownScale);
            countdown.Transform.LocalPosition = slot.cameraLocalPosition;
            var info = countdown.GetComponent<CosplayBuildInfo>();
            info.SetDataByTransform(slotId);
            PolygonTouchMrg.Instance.SetCosplayBuildInfo(info);
            return countdown;
        }

        /// <summary>Builds a slot with a costume, without showing anything. What the player wins or buys comes through <see cref="CosplayDataModel.Give"/>.</summary>
        /// <param name="taskId">Below 0 when no task has built it.</param>
        public void CreateCmdAndSaveStatuSaveCosplay(int slotId, int cosplayId, int taskId, bool isCreateCmd)
        {
            if (taskId < 0)
                Town.SetSlotVoStatus(slotId, SBS_COSPLAYED);
            else
                Town.SetSlotVoStatusAndTaskId(slotId, SBS_COSPLAYED, taskId);
            if (isCreateCmd)
            {
                if (cosplayId > LastPlainCostume && Tables.GetSlotById(slotId) is { slotType: ITownSlotType.Scene_sculpture_or_scence })
                    TownMapCtrl.Instance.GOOpenTownMapAreaBySlotID(slotId, false);
                slots.CreateSlotSimpleCmd(slotId, cosplayId, Slot_CosplayStatic);
            }
            Costumes.SaveCosplaySlot(slotId, cosplayId, false);
        }

        /// <summary>Stores a costume, with its reveal if wanted. The caller replays the slot.</summary>
        public void CreaetCmdAnimAndSaveCosplay(int slotId, int cosplayId, bool cmdAnim)
        {
            if (Town.GetSlotVOById(slotId) is { BuildStatus: SBS_UNBUILD })
                Town.SetSlotVoStatus(slotId, SBS_COSPLAYED);
            if (!cmdAnim)
            {
                slots.CreateSlotSimpleCmd(slotId, cosplayId, Slot_CosplayStatic);
                return;
            }
            slots.CreateSlotAnimCmdList(slotId, cosplayId);
            Costumes.SaveCosplaySlot(slotId, cosplayId, true);
        }

        /// <summary>Ends a preview: wreck, scaffold and countdown, or the costume, stand there as they are stored.</summary>
        public void PutStoredLookBack(int slotId)
        {
            if (slots.GetSlotMonoDataBySlotID(slotId) is null)
                return;
            if (Town.GetTownSlotCmdPairBySlotID(slotId) is not { Count: > 0 })
                slots.PlaySlotCmdPair(slotId, slots.CreateSlotCmdPair(slotId, 0, Slot_CosplayStatic), null);
            slots.InitSlotBySlotID(null, slotId);
        }

        /// <summary>Shows a costume at once. Saving builds nothing: on a wreck or a building site it only puts back what stood there.</summary>
        public void CreateSlotPreviewCmdAndPlay(int slotId, int cosplayId, Action endCall, bool isSave)
        {
            var pair = slots.CreateSlotCmdPair(slotId, cosplayId, Slot_CosplayStatic);
            slots.PlaySlotCmdPair(slotId, pair, TownSlotManager.WithMenuCard(slotId, endCall));
            if (!isSave)
                return;
            if (Town.GetSlotVOById(slotId)?.BuildStatus is SBS_BUILDING or SBS_BUILDED || cosplayId <= 0)
            {
                slots.PutStoredLookBack(slotId);
                return;
            }
            Town.SetSlotVoStatus(slotId, SBS_COSPLAYED);
            Town.SetSlotActionCmdAndSave(slotId, cosplayId, pair, true);
            Costumes.SaveCosplaySlot(slotId, cosplayId, true);
        }

        /// <param name="needAddNum">The points are still to be shown flying from the slot.</param>
        public void ChangeProsperityNums(int slotId, int copslayId, bool needAddNum)
        {
            int points = Tables.GetCosplayProsperityBySlotIdAndCosplayId(slotId, copslayId);
            if (points < 1)
                return;
            ProsperityLevelManager.Instance.ChangeProsperityNums(points, false, CostumeSource);
            if (needAddNum)
                CosplayChoseViewLogic.AddProsperityNum(points);
        }

        /// <summary>Notes a task of a new task table, whose slot is fitted to it when the town is next built.</summary>
        public void CoverSlotData(ITownTaskVO taskVo)
        {
            if (taskVo is not null)
                slots.taskStoryDic[taskVo.TaskID] = taskVo;
        }

        public void ExcuteConverSlotData()
        {
            foreach (var task in slots.taskStoryDic.Values.ToArray())
                slots.CoverSlotDataFunc(task);
            slots.taskStoryDic.Clear();
        }

        public void CoverSlotDataFunc(ITownTaskVO taskVo)
        {
            if (taskVo.BuildID != 0 && taskVo.TaskType == (int)TownTaskType.BUILD)
                FitBuiltSlot(slots, taskVo);
            if (StaticDataManager.instance.storyMap.GetItem(taskVo.StoryID) is { } story)
                TownSlotSpecialHandle.ExcuteConverDataCmd(story.SlotActionId, taskVo);
        }
    }

    static void Reveal(TownSlotManager slots, TownSlotVO slot, int costume, bool hasChoice)
    {
        Showpiece.Show(slot);
        if (slots.GetSlotMonoDataBySlotID(slot.id) is null)
        {
            GoOn();
            return;
        }
        slots.CreateSlotAnimCmdList(slot.id, costume);
        slots.PlaySlotAllCmd(slot.id, GoOn);

        void GoOn()
        {
            if (hasChoice)
                ViewManager.Instance.ShowView<CosplayChoseViewLogic>(
                    new CosplayChoseViewData { slotId = slot.id, unlock = true, openType = 1 }, ViewManager.ViewLayer.NORMAL, false);
            else
                TellBuilt(slot.id);
            Showpiece.Leave(slot);
        }
    }

    static void TellBuilt(int slotId) => EventManager.Instance.DispatchEvent(UserEventType.SLOT_UNLOCK_COMPLETE, slotId);

    /// <summary>A finished task may build another slot now: that one gets the old one's costumes.</summary>
    static void FitBuiltSlot(TownSlotManager slots, ITownTaskVO task)
    {
        int slotId = task.BuildID;
        var old = Town.GetUnLockSLotVoByTaskId(task);
        if (old is null)
        {
            Log.I("旧任务没有解锁  解锁新任务插槽默认皮肤....SlotId..{0}..taskId..{1} (the old task built nothing; the new one gives this slot its first look)", slotId, task.TaskID);
            slots.CreateCmdAndSaveStatuSaveCosplay(slotId, Costumes.GetSlotCosplayIdByServerData(slotId), task.TaskID, true);
        }
        else if (old.id != slotId)
        {
            Log.I("解锁数据不相同..oldSLotId..{0}..newSLotId..{1}..TaskId..{2} (the new task builds another slot)", old.id, slotId, task.TaskID);
            old.buildTaskId = -1;
            Town.SaveSlot(old.id, true);
            if (Costumes.GetSlotCosplayIds(old.id) is not { Count: > 0 } owned)
                return;
            slots.CreateCmdAndSaveStatuSaveCosplay(slotId, owned[^1], task.TaskID, true);
            Costumes.SaveCosplaySlotOwn(slotId, owned);
        }
        else if (Costumes.isSlotLock(slotId))
            slots.CreateCmdAndSaveStatuSaveCosplay(slotId, 1, task.TaskID, true);
    }
}
