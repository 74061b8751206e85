using System.Globalization;
using QTK;

[OptionCategory("服务器", "Server")]
public sealed class ServerMenu : DeveloperOptions
{
    static ServerManager Server => ServerManager.Instance;

    [Option("地址", "Address")] public string ServerAt => ServerAddress.Current;

    [Option("存档ID", "Changes made, and waiting")]
    public string ServerChanges => $"{Server.serverModel.ArchiveID}, {Server.UpdataMsg.mPayload.Count}";

    [Option("活动类型", "An event, such as 1015")] public string EventToStart { get; set; } = "1015";
    [Option("活动秒数", "Its seconds; 0 for three days")] public int EventSeconds { get; set; }

    [OptionCategory("服务器时间", "The server's clock"), Option("时间偏移（分钟）", "Minutes to move it by")] public int ServerDifference { get; set; }

    [OptionCategory("服务器时间"), Option("当前服务器时间", "It shows")]
    public string CurrentServerTime
        => TimeManager.Instance.GetDateTimeByTimeSpan(Server.ServerTime, true).ToString("yyyy MM dd HH mm ss", CultureInfo.InvariantCulture);

    [OptionCategory("服务器时间"), Option("设置服务器时间偏移", "Move it")] public void SetServerDifference() => Server.SetTimeDifference(ServerDifference * 60);
    [Option("重新连接服务器", "Log in again")] public void ResetLogin() => Server.LoginGameGetServerData();
    [Option("上传数据", "Upload now")] public void UploadData() => Server.SendServerVoToServer();
    [Option("立即开启活动", "Start that event now")] public void StartEvent() => Server.StartActivity(EventToStart, EventSeconds > 0 ? EventSeconds : null);

    /// <summary>Deleting what is saved is not enough: the server would bring it back.</summary>
    [Option("新设备", "Be a new player from the next start on")]
    public void BeNewPlayer()
    {
        Store.DeleteAll();
        Store.Close();
        DeviceId.Forget();
        Device.Current.Quit();
    }
}
