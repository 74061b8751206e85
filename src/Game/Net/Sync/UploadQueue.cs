using Newtonsoft.Json.Linq;
using QTK;

/// <summary>
/// The changes that the server has not acknowledged yet, numbered without a gap. All of them travel with every upload until it has, and a record that
/// has once been sent never changes again: so the server can tell which ones it has seen.
/// </summary>
sealed class UploadQueue(ServerModel model, UpdateDataMsg upload)
{
    const int MostUnsent = 600;

    internal List<ServerVO> Records => upload.mPayload;
    internal bool HasChanges => Records.Count > 0 || model.serverDataVO.ServerPrefsChange;

    /// <summary>The server's archive has come from where this device hasn't been. What was sent without a receipt must be settled by then.</summary>
    internal bool IsBehind(long increment) => increment > model.ArchiveID || Records is [var first, ..] && increment >= first.id;

    /// <summary>What has left without a receipt, and may be in the server's archive or not.</summary>
    internal List<ServerVO> Unconfirmed(long increment)
        => model.serverDataVO.IsUnsettled ? [] : Records.FindAll(record => record.id <= Math.Min(model.LastSyncID, increment));

    internal void Add(string key, object data)
    {
        var value = ServerRecords.TokenOf(data);
        model.serverDataVO.KeepBefore(key, model.serverDataVO.Find(key));
        model.ArchiveID++;
        model.AddOrUpdateCache(key, value);
        upload.cacheNum++;
        Records.Add(ServerVO.Of(model.ArchiveID, key, value));
        if (model.ArchiveID - model.LastSyncID > MostUnsent)
            upload.mPayload = MergeUpdateList(Records);
        model.SaveUploadDateModel();
    }

    /// <summary>An older game didn't note what the server had. Of counts its waiting changes tell it, of the rest nothing is known.</summary>
    internal void NoteBefore()
    {
        var record = model.serverDataVO;
        var counts = record.Find(ServerKey.GoodsData)?.DeepClone();
        var waiting = Records.SelectMany(static change => change.payload).ToList();
        foreach (var change in waiting.Where(static change => change.ServerKey == ServerKey.GoodsData))
            foreach (var (id, added) in change.ServerData as JObject ?? [])
                if (counts?[id] is { } count)
                    counts[id] = (long)count - (long)added;
        waiting.ForEach(change => record.KeepBefore(change.ServerKey, change.ServerKey == ServerKey.GoodsData ? counts : null));
        if (record.ServerPrefsChange)
            record.KeepBefore(ServerKey.ServerPrefs, null);
    }

    internal void AddPrefs()
    {
        model.serverDataVO.ServerPrefsChange = false;
        Add(ServerKey.ServerPrefs, model.serverDataVO.Find(ServerKey.ServerPrefs) as JObject ?? []);
    }

    /// <summary>What a request that leaves now carries; null for no body.</summary>
    internal string TakeBody()
    {
        if (model.serverDataVO.IsUnsettled || !model.SyncServerFinish)
            return null;
        if (model.serverDataVO.ServerPrefsChange)
            AddPrefs();
        model.LastSyncID = model.ArchiveID;
        Log.I("<color=#ff0000>最后一次上传数据的存档ID标识：</color><color=#00ff00>{0}</color> (number of the last upload)", model.LastSyncID);
        string body = upload.GetData();
        if (GameConst.GAME_MODE == GameConstMode.DEBUG)
            Log.I("<color=#00ffff> >>--> 上传缓存队列的数据: {0} </color> (what is uploaded)", body);
        return body;
    }

    /// <summary>Drops what the server has stored.</summary>
    internal void Acknowledge(long increment)
    {
        int stored = Records.TakeWhile(record => record.id <= increment).Count();
        model.serverDataVO.MoveBefore(Records.Take(stored));
        Records.RemoveRange(0, stored);
        model.SaveModel();
        model.SaveUploadDateModel();
    }

    /// <summary>Begins an empty queue that goes on where the server's archive stands.</summary>
    internal void Restart(long increment)
    {
        Records.Clear();
        model.serverDataVO.IsUnsettled = model.serverDataVO.HasLost = false;
        model.serverDataVO.ForgetBefore();
        model.ArchiveID = model.LastSyncID = increment;
        model.SaveModel();
        model.SaveUploadDateModel();
    }

    /// <summary>Throws the changes away. They are not lost: the comparison that follows queues again whatever differs.</summary>
    internal void Drop()
    {
        Records.Clear();
        model.serverDataVO.IsUnsettled = true;
        model.SaveModel();
        model.SaveUploadDateModel();
    }

    /// <summary>Leaves only the number of a record that the server can't read.</summary>
    internal void Empty(long id)
    {
        Records.Find(record => record.id == id)?.payload = [new()];
        model.SaveUploadDateModel();
    }

    /// <summary>Folds what has not been sent yet into one record for each type.</summary>
    internal List<ServerVO> MergeUpdateList(List<ServerVO> loadList)
    {
        var merged = loadList.FindAll(record => record.id <= model.LastSyncID);
        long id = model.LastSyncID;
        foreach (var ofType in loadList.Where(record => record.id > model.LastSyncID).GroupBy(static record => record.type))
        {
            var folded = new ServerVO { id = ++id, type = ofType.Key, ts = TimeManager.Instance.GetTimeStamp(true) };
            foreach (var entry in ofType.SelectMany(static record => record.payload))
                folded.Merge(entry.ServerKey, entry.ServerData);
            merged.Add(folded);
        }
        model.ArchiveID = id;
        return merged;
    }
}
