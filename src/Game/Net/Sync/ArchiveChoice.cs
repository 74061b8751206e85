using Newtonsoft.Json.Linq;
using QTK;

/// <summary>Whose game counts when this device and the server differ: the one that has come further, by its level, then by how many tasks are done.</summary>
static class ArchiveChoice
{
    const float PushAfterSeconds = 0.5f;
    /// <summary>Nobody misses a game that has come no further.</summary>
    const int FirstLevels = 5;

    static readonly string[] needRebuild =
        [ServerKey.GameStageData, ServerKey.ChapterId, ServerKey.BuildingTask, ServerKey.Skins, ServerKey.openarea, ServerKey.ServerPrefs];

    static ServerManager Server => ServerManager.Instance;
    static (int Level, int Tasks) Ours => (Player.gameDataModel.gameDataVO.level_id, TasksIn(Server.Record));

    internal static int LevelOf(ServerDataVO archive)
        => (archive.Find(ServerKey.ServerPrefs) as JObject)?[ServerKey.LevelId] is { } known && int.TryParse(known.ToString(), out int level)
            ? level
            : Player.gameDataModel.GetStageId(GameCSVType.MainLine, (int?)archive.Find(ServerKey.GameStageData) ?? 0);

    /// <summary>Another computer has gone on from the game that this one had sent: what was done here since can join what was done there.</summary>
    internal static bool CanJoin(ServerDataVO archive)
        => !Server.Record.IsUnsettled && !Server.Record.HasLost && Server.Queue.IsBehind(archive.ArchiveID);

    /// <summary>The server's game counts, with what this one can add to it. Of two that are equally far, a game that has lost something gives way.</summary>
    internal static bool IsFurther(ServerDataVO archive)
    {
        if (archive is null || CanJoin(archive))
            return true;
        int order = Compare(archive);
        return order > 0 || order == 0 && Server.Record.HasLost;
    }

    /// <summary>Both games have got somewhere, and one isn't simply a copy of the other.</summary>
    internal static bool IsWorthAsking(ServerDataVO archive)
        => Math.Min(LevelOf(archive), Ours.Level) > FirstLevels && (Compare(archive) != 0 || ChapterOf(archive) != ChapterOf(Server.Record));

    /// <summary>
    /// At a sign-in the account's game would replace this one. Of two that are equally far the one stays in which more was done, unless the account's
    /// has begun a task that hasn't come here yet.
    /// </summary>
    internal static bool WouldReplace(ServerDataVO archive)
        => Compare(archive) is var order && (order > 0 || order == 0 && (archive.ArchiveID > Server.Record.ArchiveID || HasLost(archive)));

    /// <summary>This game lacks levels or tasks that the server has had from it.</summary>
    internal static bool HasLost(ServerDataVO archive) => LevelOf(archive) > Player.gameDataModel.gameDataVO.level_id
        || ChapterOf(archive) > Player.townTaskModel.ReceiveTaskDic.Keys.DefaultIfEmpty().Max() || Player.townTaskModel.HasLostLists;

    /// <summary>The other game differs in counts at most, which can be taken over while the player goes on.</summary>
    internal static bool IsAlike(ServerDataVO archive)
    {
        if (!CanJoin(archive))
            return false;
        var ours = Unsent(archive);
        return Array.TrueForAll(needRebuild, key => JToken.DeepEquals(Server.Record.Find(key),
            ours.Find(change => change.ServerKey == key) is { } change ? ArchiveRules.Merge(key, archive.Find(key), change.ServerData) : archive.Find(key)));
    }

    internal static void Settle(ServerDataVO archive)
    {
        if (!IsFurther(archive))
        {
            KeepLocal(archive);
            return;
        }
        if (WaitsForFiles(archive))
            return;
        if (Player.gameDataModel.gameDataVO.stage > 1)
            Player.userDataModel.IsFirstEnterGame = false;
        TakeServers(archive);
    }

    /// <summary>A game that needs files which a small package has left out is taken only after they have come, with a new login.</summary>
    internal static bool WaitsForFiles(ServerDataVO archive)
    {
        if (archive.LastTaskId <= TownTaskModel.LastPackedTask)
            return false;
        ResMgr.Instance.CreatNeedAddResTag();
        if (StaticDataManager.instance.IsLoadFinish(false))
            return false;
        (Server.CanUploadData, Server.isLoginSuccess, Server.isProcessingFinish, Server.IsLogbackin) = (false, false, false, true);
        Log.I("<color=#ff0000>服务器有新数据需要同步，但是热更新资源未完成</color> (the server has a newer save, but updates are missing here)");
        return true;
    }

    internal static void TakeServers(ServerDataVO archive)
    {
        Server.serverModel.SyncArchive = archive.ArchiveID;
        // Open results would only pay while the town is made anew, and the server would never hear of it.
        Player.itemDataModel.PayAllOwed();
        Adopt(archive);
        Server.SyncServerDataByLoadingView();
    }

    /// <summary>The server's archive becomes the mirror, with what was done here on top of it.</summary>
    internal static void Adopt(ServerDataVO archive)
    {
        var ours = Unsent(archive);
        Server.serverModel.SetServerDataVo(archive);
        Server.Queue.Restart(archive.ArchiveID);
        ours.ForEach(static change => Server.Queue.Add(change.ServerKey, change.ServerData));
    }

    internal static void KeepLocal(ServerDataVO archive)
    {
        QueueLocal(archive);
        Server.UploadAfter(PushAfterSeconds);
    }

    /// <summary>Queues all that makes the server's archive equal to this game, the keys that it has never heard of included.</summary>
    internal static void QueueLocal(ServerDataVO archive)
    {
        Server.localSyncOver();
        Server.Queue.Restart(archive.ArchiveID);
        foreach (var (key, respond) in Server.RespondDic)
        {
            var theirs = archive.Find(key);
            if (key == ServerKey.ChapterId)
                Server.Record.KeepBefore(key, theirs);
            else
            {
                // The changes that follow count from the server's values.
                Server.Record.Remove(key);
                if (theirs is not null)
                    Server.serverModel.AddOrUpdateCache(key, theirs);
            }
            if (theirs is not null)
                respond.SpecialProcess(ServerRecords.ValueOf(theirs));
            else if (respond.Toobtain() is { } ours)
                Server.UpdateDataToServer(key, ours);
        }
        Server.Record.KeepBefore(ServerKey.ServerPrefs, archive.Find(ServerKey.ServerPrefs));
        Server.Record.KeepBefore(ServerKey.UserTagLabels, archive.Find(ServerKey.UserTagLabels));
        // No model hands these over on request: the mirror alone has them.
        foreach (string key in (string[])[ServerKey.ChapterId, ServerKey.UserTagLabels])
            if (Server.Record.Find(key) is { } ours && !JToken.DeepEquals(ours, archive.Find(key)))
                Server.Queue.Add(key, ours);
        Player.userADDataModel.SyncRemovedTimestamp(archive);
        Server.Record.ServerPrefsChange |= Server.Record.Find(ServerKey.ServerPrefs) is not null;
        Server.serverModel.SaveModel();
    }

    static List<ServerCacheData> Unsent(ServerDataVO archive)
        => CanJoin(archive) ? new ArchiveMerge(Server.Record, archive).Unsent(Server.Queue.Records) : [];

    /// <returns>Above 0 if the other game has come further than this one.</returns>
    static int Compare(ServerDataVO archive) => (LevelOf(archive), TasksIn(archive)).CompareTo(Ours);

    static int TasksIn(ServerDataVO archive) => Deeds.TasksDoneIn(archive.Find(ServerKey.BuildingTask));

    static int ChapterOf(ServerDataVO archive) => (int?)archive.Find(ServerKey.ChapterId) ?? 0;
}
