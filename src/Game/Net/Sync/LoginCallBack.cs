/*
 * Handles the reply to a login by comparing the server's archive with the record kept here.
 * CallBack sends a game that is behind or has lost something to CatchUp, one the server doesn't
 * know to UploadAll, and the others to GoOn. Each path decides when uploads may start and which
 * progress stays; the record is saved only after that. Tags, mail and activities then take their
 * share of the same reply, whichever path was taken.
 */
using QTK;

/// <summary>Decides after a login or a binding whose game counts, and hands the rest of the reply to those whom it concerns.</summary>
public sealed class LoginCallBack : ICallBack
{
    const float UploadAfterSeconds = 1;

    /// <summary>
    /// The numbers go to analytics, and those after Comparing count on from it (FirstUpload is 4,
    /// LocalWins 7), so a member put in between would shift the later ones.
    /// </summary>
    enum Step { Arrived = 1, Comparing = 3, FirstUpload, NotBehind, ServerWins, LocalWins }

    static ServerManager Server => ServerManager.Instance;

    public void CallBack(object data)
    {
        Report(Step.Arrived);
        // The id is read before the reply is parsed, because it is compared below with the UserId
        // that stands afterwards.
        string json = Json.Write(data), knownPlayer = Player.userDataModel.UserId;
        var archive = Server.ParseServerData(json);
        var record = Server.Record;
        (record.OnLineDay, record.SignDay, record.SignTime, record.LastTaskId) = (archive.OnLineDay, archive.SignDay, archive.SignTime, archive.LastTaskId);
        Player.analyticsModel.SyncServerIAPData(json);
        Player.userTagModel.AddTagAmount(json);
        Log.I("<color=#ff0000>服务器的存档ID为:</color><color=#00ff00> {0} </color> (number of the server's save)", archive.ArchiveID);
        Report(Step.Comparing);
        // Ids only say something between two copies of the same game, not after a change of account or of server.
        record.IsUnsettled |= knownPlayer.IsNotNullAndEmpty() && knownPlayer != Player.userDataModel.UserId;
        bool isBehind = Server.Queue.IsBehind(archive.ArchiveID);
        // Once set, the mark stays set here. A device that knew no player counts as having lost
        // its game if the server has an archive; otherwise levels and tasks are compared, but only
        // when this game isn't behind.
        record.HasLost |= archive.ArchiveID > 0 && (knownPlayer.IsNullOrEmpty() || !isBehind && ArchiveChoice.HasLost(archive));
        if (isBehind || record.HasLost)
            CatchUp(archive);
        else
        {
            (Server.CanUploadData, Server.isProcessingFinish) = (true, true);
            if (archive.ArchiveID == 0)
                UploadAll();
            else
                GoOn(archive);
        }
        Server.serverModel.SaveModel();
        Player.userTagModel.InitUnivalenceTag();
        Player.userTagModel.LogicCheckUserTag(json);
        Player.userTagModel.SyncPassStageTagPassStageNum();
        Player.mailModel.addMailGMList(json);
        Player.richManGiftModel.SyncServerGoldRoad();
        ActivityManager.Instance.GetActivityCallback(data);
    }

    /// <summary>The server has changes that this device has not made.</summary>
    static void CatchUp(ServerDataVO archive)
    {
        // Differences in counts alone are taken over without the loading view.
        if (ArchiveChoice.IsAlike(archive))
        {
            (Server.CanUploadData, Server.isProcessingFinish) = (true, true);
            Adopt(archive);
            Report(Step.NotBehind);
            return;
        }
        if (!Server.CheckServerDataIsNew(archive))
        {
            (Server.CanUploadData, Server.isProcessingFinish) = (true, true);
            // KeepLocal restarts the queue, so KeepPrefs has to come after it.
            ArchiveChoice.KeepLocal(archive);
            KeepPrefs();
            Report(Step.LocalWins);
            LanguageModel.SyncLanguage(true);
            return;
        }
        // When files are missing, WaitsForFiles has already barred uploads and nothing is taken
        // over, yet ServerWins is still reported.
        if (!ArchiveChoice.WaitsForFiles(archive))
        {
            var profile = Player.userDataModel;
            Server.CanUploadData = true;
            profile.IsFirstEnterGame = false;
            Log.I("[userdata]:用户登录服务器成功，使用服务器数据覆盖本地数据，不需要添加初始数据 (signed in; the server's save replaces the one here: no first items)");
            profile.SetFinishEnterGame(true, true);
            profile.SetIsPlayFirstStory(false);
            profile.SetIsFirstEnterMain(false);
            ArchiveChoice.TakeServers(archive);
        }
        Report(Step.ServerWins);
    }

    static void GoOn(ServerDataVO archive)
    {
        // Read before Adopt makes the server's archive the mirror, so that the report below shows
        // the number this device came with.
        long local = Server.Record.ArchiveID;
        KeepPrefs();
        // With nothing queued, local 12 against the server's 10 leads to a comparison, and 10
        // against 10 to Adopt. With changes queued, both are uploaded, unless the record is
        // unsettled. KeepPrefs runs first so that what it queues counts here.
        if (Server.Record.IsUnsettled || !Server.Queue.HasChanges && local > archive.ArchiveID)
            Server.DataSelectionProcessing(archive);
        else if (Server.Queue.HasChanges)
            Server.UploadAfter(UploadAfterSeconds);
        else
            Adopt(archive);
        AnalyticInit.ServerDataParsing((int)Step.NotBehind, local, archive.ArchiveID);
        if (Server.GetServerItem(ServerKey.LanguageKey_Server) is null)
            LanguageModel.SyncLanguage(true);
    }

    static void Adopt(ServerDataVO archive)
    {
        ArchiveChoice.Adopt(archive);
        Server.SyncServerDataToLocal(archive, false);
        // Coming from CatchUp, the changes made here were queued again on top of the server's
        // archive and still have to be sent.
        if (Server.Queue.HasChanges)
            Server.UploadAfter(UploadAfterSeconds);
        // A game that has hardly begun on either side keeps its first-entry marks, so its
        // beginning still plays.
        if (Player.gameDataModel.gameDataVO.stage <= 1 && archive.LastTaskId <= 0)
            return;
        Player.userDataModel.IsFirstEnterGame = false;
        Log.I("[userdata]:用户登录服务器成功，同步服务器数据，不需要添加初始数据 (signed in; the server's save is taken over: no first items)");
        Player.userDataModel.SetIsPlayFirstStory(false);
    }

    /// <summary>The server knows nothing of this game yet.</summary>
    static void UploadAll()
    {
        // The empty archive stands for a server that has nothing, so what the models hand over is
        // queued in full, counted from archive number 0.
        ArchiveChoice.QueueLocal(new());
        KeepPrefs();
        LanguageModel.SyncLanguage(true);
        Report(Step.FirstUpload);
        Server.UploadAfter(UploadAfterSeconds);
    }

    static void KeepPrefs()
    {
        Player.gameDataModel.GetLevelId();
        ABTestManager.Instance.CheckShopTest();
        ABTestManager.Instance.SaveABTestToServer();
        Player.mailModel.SaveClaimsToServer();
    }

    static void Report(Step step) => AnalyticInit.ServerDataParsing((int)step, 0, 0);
}
