using QTK;

/// <summary>The server has stored an upload.</summary>
public sealed class UploadCallBack : ICallBack
{
    public void CallBack(object data)
    {
        var server = ServerManager.Instance;
        var archive = server.ParseServerData(Json.Write(data));
        (server.Record.SignDay, server.Record.SignTime) = (archive.SignDay, archive.SignTime);
        Log.I("<color=#ff0000>上传数据成功,存档ID为:</color><color=#00ff00> {0} </color> (uploaded; the save's number)", archive.ArchiveID);
        Acknowledge(server, archive);
    }

    /// <summary>Once nothing is left to upload, the server's archive becomes the mirror, and its counts the player's.</summary>
    internal static void Acknowledge(ServerManager server, ServerDataVO archive)
    {
        var record = server.Record;
        (record.OnLineDay, record.LastTaskId, record.Commit) = (archive.OnLineDay, archive.LastTaskId, archive.Commit);
        server.serverModel.SaveModel();
        if (server.IsSyncServerData)
            return;
        server.Queue.Acknowledge(archive.ArchiveID);
        // The server's counts are only right if it has had exactly the changes that were made here.
        if (record.IsUnsettled || archive.ArchiveID > record.ArchiveID || server.Queue.Records.Count == 0 && archive.ArchiveID < record.ArchiveID)
        {
            server.DataSelectionProcessing(archive);
            return;
        }
        server.Errors.Forget();
        if (server.Queue.HasChanges)
            return;
        server.serverModel.SetServerDataVo(archive);
        server.SyncServerItemDataToLocal(archive);
    }
}
