/*
 * Replaces the game on this device with the one in the server's record. Offer raises the flags,
 * bans operation and asks the player; Confirm then raises the curtain, which queues Steps, or runs
 * them on the spot if there is no curtain. Steps stops what is playing, works out the finished
 * tasks and returns the remaining work as a list of actions. Their order matters: archive, tasks
 * and models come first, then the old screen is cleared and new views open on the restored data.
 * GoOn comes last, lowers the flags and sends the server what it lacked.
 */
using QTK;

/// <summary>The server's game has won: the player is told, and then everything is made anew from its archive, which is the mirror by now.</summary>
static class Rebuild
{
    const int TasksPerStep = 5;
    const int CostumeCondition = 3;

    /// <summary>A rebuild takes nothing of this away, so the other computer must get it too.</summary>
    static readonly string[] keptOnBothSides =
        [ServerKey.UnlockSlotData, ServerKey.Skins, ServerKey.PhotoData, ServerKey.UnlockCharacterData, ServerKey.RecipeData];

    static ServerManager Server => ServerManager.Instance;
    static ViewManager Views => ViewManager.Instance;

    /// <summary>
    /// IsSyncServerData stays true from here until GoOn clears it, so a second call in between
    /// returns at once.
    /// </summary>
    internal static void Offer()
    {
        // Coming home asks again while the question is still on the screen.
        if (Server.IsSyncServerData)
            return;
        (Server.IsSyncServerData, Server.serverModel.SyncServerFinish, Server.isProcessingFinish) = (true, false, false);
        Server.localSyncOver();
        if (GuideManager.Instance.IsPlayGuide())
            GuideManager.Instance.FinishAllCmd();
        // GoOn sends the matching false, so the ban lasts through the question and the whole
        // rebuild.
        Dispatch(CustomEvent.EventTypeVal.BAN_OPERTION, true);
        var question = new CommonAlertViewData { content = LocalizedLang.GetUIValueByKey(LangTypeKey.Data_Conflict_Reload), SureCallback = Confirm };
        Views.ShowView<CommonAlertViewLogic>(question, ViewManager.ViewLayer.MESSAGE, true)?.GetComponent<CommonAlertViewLogic>().isBackground = true;
        AnalyticInit.OnEvent("g_dataOverlays_notice", "");
    }

    /// <summary>
    /// Calling this already does work: play is stopped and the server's tasks are read before the
    /// list is returned, because the number of task actions depends on how many tasks are finished.
    /// Those actions stand between steps 1 and 3, which is why no Step has the number 2.
    /// </summary>
    internal static List<Action> Steps()
    {
        // What still runs would write its own results over the restored ones when it ends.
        SpreadWork.Do(StopPlaying);
        List<Action> steps = [Step(1, "基础数据同步", "the save", ApplyArchive)];
        SpreadWork.Do(() => steps.AddRange(TaskSteps()));
        steps.AddRange(
        [
            Step(3, "清理本地缓存数据", "models", CatchUpModels),
            Step(4, "清理场景", "clears the screen", ClearScene),
            Step(5, "重新加载TopUI", "top bar", static () => Views.ShowView<TopUIViewLogic>(null, ViewManager.ViewLayer.POP, false)),
            Step(6, "重新加载主场景", "town", static () => Views.ShowView<TownViewLogic>(null, ViewManager.ViewLayer.GAME, false)),
            Step(7, "重新加载主界面UI", "home", static () => Views.ShowView<MainUIViewLogic>(null, ViewManager.ViewLayer.NORMAL, false)),
            Step(8, "刷新插槽", "slots", WakeTown),
            Step(9, "刷新指引", "guides", GoOn),
        ]);
        return steps;
    }

    static void Confirm()
    {
        AnalyticInit.OnEvent("g_dataOverlays_confirm", "");
        // Without its curtain the work is done in plain sight.
        if (!ServerLoadingViewLogic.Show())
            Steps().ForEach(SpreadWork.Do);
    }

    /// <summary>
    /// Nothing runs until the returned action is called. The number is reported before the work
    /// starts, so the last one reported names the step that was reached, not one that was
    /// completed.
    /// </summary>
    static Action Step(int number, string title, string english, Action work) => () =>
    {
        Log.I($"<color=#00ffff>{title}：{number}</color> ({english})");
        AnalyticInit.SyncDataStepAnalytic(number);
        work();
    };

    static void StopPlaying()
    {
        QZStoryManager.Instance.AbandonStory();
        // A recipe may have waited for that story.
        CookBookManager.Instance.MakeCookbookOngoing = false;
        MainPopManager.Instance.Turns.Clear();
        // FindAll gives a list of its own, so closing a view can change viewLogicList without
        // upsetting this loop.
        foreach (var view in ViewManager.viewLogicList.FindAll(static view => view is GameViewLogic or GameUIViewLogic))
            view.CloseView(false);
        GameViewLogicData.m_Instance.m_gameCsvType = GameCSVType.MainLine;
    }

    /// <summary>
    /// Item counts are cleared only if the record has goods to replace them; otherwise the local
    /// counts stay.
    /// </summary>
    static void ApplyArchive()
    {
        // What only the other game had does not come along.
        if (Server.Record.Find(ServerKey.GoodsData) is not null)
            Player.itemDataModel.ClearCounts();
        // The loop runs over a copy, so a Process call may change the record. BuildingTask is left
        // to TaskSteps, which takes it over in portions, and keys without a handler are passed
        // over.
        foreach (var entry in Server.Record.Entries.ToList())
            if (entry.ServerKey != ServerKey.BuildingTask && Server.RespondDic.TryGetValue(entry.ServerKey, out var respond))
                SpreadWork.Do(() => respond.Process(ServerRecords.ValueOf(entry.ServerData)));
    }

    /// <summary>
    /// Gives no actions if the record has no tasks. As for the gift: if GetTaskDay gives 10 and the
    /// record's ClaimedDay is "8", day 9 is taken out of TownReceiveAwardList.
    /// </summary>
    static IEnumerable<Action> TaskSteps()
    {
        if (Server.GetServerDataByKey(ServerKey.BuildingTask) is not { } theirs)
            return [];
        var tasks = Player.townTaskModel;
        // Read before CheckServerData takes in the server's tasks, as it is compared with the new
        // list further down.
        var before = tasks.TownTaskCompleteList;
        tasks.CheckServerData(theirs);
        Log.Yellow("服务器返回任务数据ServerData：{0} (tasks from the server)", Json.Write(theirs));
        var accepted = tasks.GetAllReceiveTaskList().ConvertAll(static task => task.TaskID);
        Log.I("服务器返回任务数据doingList：" + Json.Write(accepted) + " (tasks under way on the server)");
        var done = tasks.GetCompleteTaskListN(accepted, "server");
        Log.I("同步完成的任务：" + Json.Write(done) + " (tasks done on the server)");
        // Other stories have left other people in the town, or in other clothes.
        if (!done.SequenceEqual(before.Order()))
            Player.characterModel.ClearAll();
        // The other computer may have left yesterday's gift waiting.
        if (Server.GetServerItem(ServerKey.ClaimedDay) is { } claimed && claimed == $"{tasks.GetTaskDay() - 2}")
            tasks.TownReceiveAwardList.Remove(tasks.GetTaskDay() - 1);
        tasks.UpdateSynchronizedFinish();
        tasks.CheckNewTask(done);
        // Twelve finished tasks make three actions of 5, 5 and 2, logged as 2_0, 2_1 and 2_2. The
        // list is settled by now; only StepUpdateTaskData waits for its turn.
        return done.Chunk(TasksPerStep).Select<int[], Action>((group, index) => () =>
        {
            Log.I("任务数据分步同步。。。2_" + index + " (tasks taken over, part)");
            tasks.StepUpdateTaskData([.. group]);
        });
    }

    static void CatchUpModels() => EachOf(
        static () =>
        {
            if (!ConditionCtrl.GetConditionById(CostumeCondition))
                return;
            GuideManager.Instance.SetCosplayOpenState(true);
            GuideManager.Instance.SetFinishCosplayAnim(true);
        },
        static () =>
        {
            // The stage and the last task together tell a new game from a played one: stage 1 with
            // no task keeps its first-start flags, while stage 1 with task 3 loses them.
            if (Player.gameDataModel.gameDataVO.stage <= 1 && Server.Record.LastTaskId <= 0)
                return;
            // LoginMsg reads this flag too: once it is false, a login no longer carries the device
            // facts.
            Player.userDataModel.IsFirstEnterGame = false;
            Log.I("[userdata]:用户使用服务器数据覆盖本地数据，不需要添加初始数据 (the server's save replaces the one here: no first items)");
            Player.userDataModel.SetIsPlayFirstStory(false);
        },
        Player.townTaskModel._saveData,
        Player.characterModel.GatherCast,
        Player.npcModel.SyncNpcUnlockList,
        Player.mailModel.ReInstallRecordMailID,
        static () => Player.npcEmployModel.JudgeUnlockNpcSlot_Properity(false),
        static () => Player.npcEmployModel.JudgeUnlockNpcSlot_Task(false),
        Player.npcEmployModel.SyncStaffByServer,
        Player.userDataModel.SyncPetNameByServer,
        Player.cookBookModel.SyncMenuCardByServer,
        static () => Player.userADDataModel.SyncRemovedTimestamp(Server.Record),
        Player.shopDataModel.ResetReload,
        Player.monthCardModel.parseDataFromServer,
        Player.puzzlePassModel.SyncSeasonByServer,
        Player.challengeLevelModel.SyncChallengeByServer,
        static () => Server.serverModel.SyncServerFinish = true,
        MainPopManager.Instance.ExitUpdatePopList,
        ABTestManager.Instance.SyncServerABTest,
        Player.itemDataModel.SyncServerLimitItem);

    /// <summary>
    /// This has to come before steps 5 to 7, or CloseAllView would take the new views away again.
    /// </summary>
    static void ClearScene() => EachOf(
        Views.CloseAllView,
        GuideManager.Instance.CloseGuide,
        CarManage.Instance.RemoveEventListener,
        NpcManager.Instance.RemoveEventListener,
        TownMapCtrl.Instance.ResetMapData);

    static void WakeTown()
    {
        QZStoryManager.Instance.m_townCamera.SetSelfActive(true);
        QZStoryManager.Instance.FirstAddCharacter();
        PolygonTouchMrg.Instance.InitPolygonTouch();
    }

    /// <summary>
    /// The flags change before the events go out, so a listener that checks them finds the rebuild
    /// finished. From then on Offer can ask again.
    /// </summary>
    static void GoOn()
    {
        SpreadWork.Do(GuideManager.Instance.InitView);
        (Server.IsSyncServerData, Server.isProcessingFinish) = (false, true);
        Dispatch(CustomEvent.EventTypeVal.BAN_OPERTION, false);
        ABTestManager.Instance.SyncServerABTest();
        // Only now can the server be told of what its game did not have.
        Player.userADDataModel.SyncRemovedTimestamp(Server.Record);
        // A key added to keptOnBothSides needs a handler in RespondDic, since it is looked up here
        // without a check. A handler that returns null sends nothing.
        foreach (string key in keptOnBothSides)
            if (Server.RespondDic[key].Toobtain() is { } ours)
                Server.UpdateDataToServer(key, ours);
        // The login's events came before the player was far enough for them.
        Dispatch(UserEventType.REQUEST_ACTIVITY_LIST);
        Dispatch(UserEventType.ENTER_TOWN);
        Dispatch(UserEventType.LOGIN_GAME_PROCESSING_FINISH);
        Dispatch(UserEventType.ACTIVITY_SERVER_DATA_CLEAR);
        if (Server.IsBindingFacebook())
            Server.SendFacebookBinding();
        LanguageModel.SyncLanguage(false);
    }

    /// <summary>One model that fails must not bring the whole rebuild back at every start.</summary>
    static void EachOf(params ReadOnlySpan<Action> parts)
    {
        foreach (var part in parts)
            SpreadWork.Do(part);
    }

    static void Dispatch(object what, object data = null) => EventManager.Instance.DispatchEvent(what, data);
}
