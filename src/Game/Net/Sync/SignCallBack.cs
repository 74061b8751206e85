using QTK;

/// <summary>The server has counted a day of signing in, and stored the upload that came with it.</summary>
public sealed class SignCallBack : ICallBack
{
    public void CallBack(object data)
    {
        Log.I("<color=#ff0000>签到时上传数据成功</color> (uploaded with the daily gift)");
        var server = ServerManager.Instance;
        var (archive, record) = (server.ParseServerData(Json.Write(data)), server.Record);
        if (archive.SignDay != record.SignDay)
            (record.SignDay, record.SignTime, record.IsShowSign) = (archive.SignDay, archive.SignTime, true);
        UploadCallBack.Acknowledge(server, archive);
    }
}
