/// <summary>
/// The way to the game's server. There is none yet: logging in and comparing progress answer that the player is offline, and this device's
/// progress counts.
/// </summary>
public sealed class ServerManager : QTK.Singleton<ServerManager>
{
    public readonly ServerModel serverModel = new();
    public bool isLoginSuccess;
    /// <summary>The server wants a newer game.</summary>
    public bool IsMandatoryUpgrade;
    /// <summary>The player has left the loading screen.</summary>
    public bool isEnterGame;
    /// <summary>Changes are kept for the server. Off until a login has begun.</summary>
    public bool CacheUploadedData;

    /// <summary>What is to go to the server.</summary>
    internal readonly List<(string Key, object Data)> Uploads = [];
    /// <summary>Texts that the server keeps beside the game's own data.</summary>
    internal readonly Dictionary<string, string> Prefs = [];

    ServerManager() { }

    public void LoginGameGetUserID() { }
    public void LoginGameGetServerData() { }
    public void SyncServerDataByLoadingView() { }

    /// <summary>The player goes in: now this game and the server's must agree.</summary>
    public void BringUpToDate()
    {
        if (!serverModel.SyncServerFinish)
            SyncServerDataByLoadingView();
        else if (!isLoginSuccess)
        {
            LoginGameGetServerData();
            ObjectManager.GetInstance().userDataModel.SaveActivityMark();
        }
    }

    public void GetGameNotice() { }

    public void Init() { }
    public void InitServerData() { }
    public void InitModelOver() { }
    public void Update(float dt) { }

    public void UpdateDataToServer(string dataKey, object data, bool immediately = false)
    {
        if (CacheUploadedData)
            Uploads.Add((dataKey, data));
    }

    public void SaveServerItem(string key, string value)
    {
        if (CacheUploadedData)
            Prefs[key] = value;
    }

    /// <summary>Nothing when the server has no such text.</summary>
    public string GetServerItem(string key) => Prefs.GetValueOrDefault(key);

    [StandIn] public void SendServerVoToServer() { }

    [StandIn] public object GetServerDataByKey(string serverKey) => null;
}
