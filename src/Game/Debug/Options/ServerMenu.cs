/*
 * Shows the state of the server connection and acts on it: moves its clock, starts events, uploads
 * and logs in again. Other entries stage situations that are hard to reach by playing, such as a
 * save that lags behind or a new device. They work on the running ServerManager and the player's
 * real save, so ChangeId and BeNewPlayer cost progress.
 */
using System.Globalization;
using QTK;

[OptionCategory("服务器", "Server")]
public sealed class ServerMenu : DeveloperOptions
{
    static ServerManager Server => ServerManager.Instance;

    [Option("地址", "Address")] public string ServerAt => ServerAddress.Current;

    /// <summary>
    /// A text of 12, 3 means archive ID 12 with three changes still waiting to be sent.
    /// </summary>
    [Option("存档ID", "Changes made, and waiting")]
    public string ServerChanges => $"{Server.serverModel.ArchiveID}, {Server.UpdataMsg.mPayload.Count}";

    [Option("活动类型", "An event, such as 1007")] public string EventToStart { get; set; } = "1007";
    [Option("活动秒数", "Its seconds; 0 for three days")] public int EventSeconds { get; set; }

    [OptionCategory("服务器时间", "The server's clock"), Option("时间偏移（分钟）", "Minutes to move it by")] public int ServerDifference { get; set; }

    [OptionCategory("服务器时间"), Option("当前服务器时间", "It shows")]
    public string CurrentServerTime
        => TimeManager.Instance.GetDateTimeByTimeSpan(Server.ServerTime, true).ToString("yyyy MM dd HH mm ss", CultureInfo.InvariantCulture);

    /// <summary>
    /// The field holds minutes and the call gets them times 60, so 5 is passed as 300.
    /// </summary>
    [OptionCategory("服务器时间"), Option("设置服务器时间偏移", "Move it")] public void SetServerDifference() => Server.SetTimeDifference(ServerDifference * 60);
    [Option("重新连接服务器", "Log in again")] public void ResetLogin() => Server.LoginGameGetServerData();
    [Option("上传数据", "Upload now")] public void UploadData() => Server.SendServerVoToServer();
    [Option("账号", "Invite to an account")] public void OfferAccount() => Player.facebookModel.AutoPopFacebookLoginView();
    [Option("评分", "Ask for a rating")] public void AskRating() => new RatePop().Open(new());
    /// <summary>
    /// Zero or fewer seconds are passed on as null instead of a duration, which leaves the length
    /// to StartActivity.
    /// </summary>
    [Option("立即开启活动", "Start that event now")] public void StartEvent() => Server.StartActivity(EventToStart, EventSeconds > 0 ? EventSeconds : null);

    [OptionCategory("服务器时间"), Option("当前的本地时间", "This computer shows")]
    public string CurrentLocalTime => WallClock.Now.ToString("yyyy MM dd HH mm ss", CultureInfo.InvariantCulture);

    [Option("设置本地FaceBook登录信息", "Pretend to have an account")]
    public void SetLocalFBLogin()
    {
        // The present time stamp serves as the made-up login ID. It has to be set before the next
        // call saves the binding.
        Player.facebookModel.SetFBLoginID(TimeManager.Instance.GetTimeStamp(true).ToString(CultureInfo.InvariantCulture));
        Player.facebookModel.SaveFBindingSucceedID();
    }

    /// <summary>This save falls behind the server's, so that the next login has something to settle.</summary>
    [Option("修改存档ID", "Step the save back")]
    public void ChangeId()
    {
        var record = Player.gameDataModel.gameDataVO;
        // The stage steps back by one but not below 1, so on stage 1 only the archive ID can fall
        // behind.
        record.stage = Math.Max(1, record.stage - 1);
        GameViewLogicData.Instance.GameCsvType = GameCSVType.MainLine;
        Player.gameDataModel.SaveGameData();
        // Waiting changes are dropped so that a later upload can't carry them to the server. The
        // archive ID then steps back by one: 12 becomes 11, and 0 stays 0.
        Server.UpdataMsg.mPayload.Clear();
        Server.serverModel.ArchiveID = Math.Max(0, Server.serverModel.ArchiveID - 1);
    }

    /// <summary>Deleting what is saved is not enough: the server would bring it back.</summary>
    [Option("新设备", "Be a new player from the next start on")]
    public void BeNewPlayer()
    {
        // The store is emptied and closed before the device ID is forgotten. Quitting comes last,
        // because the running game still holds the old player in memory.
        Store.DeleteAll();
        Store.Close();
        DeviceId.Forget();
        Device.Current.Quit();
    }
}
