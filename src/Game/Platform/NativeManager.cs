namespace QTK;

/// <summary>What the game asks of the machine that it runs on.</summary>
[StandIn]
public class NativeManager
{
    public NativeConfigVO config = new();

    /// <summary>The game's version, such as "1.2.0".</summary>
    public virtual string GetVersionCode() => typeof(NativeManager).Assembly.GetName().Version.ToString(3);

    /// <summary>Opens the player's game on the server: it goes nowhere else.</summary>
    public virtual string GetDeviceID() => DeviceId.Value;

    /// <summary>0 when the game's server is out of reach.</summary>
    public virtual int GetNetWorkStatus() => ServerAddress.IsInReach ? 1 : 0;

    public virtual string GetAppChannel() => "desktop";
    public virtual string GetDeviceModel() => Device.Current.Model;
    public virtual string GetSystemLanguage() => Device.Current.Language;
    public virtual string GetNetworkCountryIso() => Device.Current.Country;
    public virtual string getOSVersion() => Environment.OSVersion.Version.ToString();
    /// <summary>The top, second, bottom and fourth margin of the display. A window has no notch.</summary>
    public virtual List<float> getSafeArea() => [0, 0, 0, 0];
    public virtual void OpenURL(string url) => Device.Current.OpenAddress(url);

    /// <summary>There is an address to write to.</summary>
    public static bool CanSendMail => SDKManager.Instance.nativeManager.config.supportMail.IsNotNullAndEmpty();

    /// <summary>Begins a mail to those who help, with what they need to know below.</summary>
    public virtual void SendMail(string title)
    {
        EventManager.Instance.DispatchEvent(EventManager.EVENT_UPDATE_MAIL_ID, null);
        string body = $"""
            My problem/suggestion is:





            ******
            Please don't delete the important info below!
            Version: {GetVersionCode()}
            UserID: {ObjectManager.GetInstance().userDataModel.UserId}
            DeviceModel: {Device.Current.Model}
            OSVersion: {getOSVersion()}
            Region: {GetNetworkCountryIso()}
            ScreenSize: ({Screen.Width},{Screen.Height})
            Language: {GetSystemLanguage()}
            """;
        OpenURL($"mailto:{config.supportMail}?subject={Uri.EscapeDataString(title)}&body={Uri.EscapeDataString(body)}");
    }

    /// <summary>Where the game can be rated. Nowhere yet.</summary>
    public virtual string GetPraiseUrl() => "";

    /// <summary>How much of the screen's four sides is covered. Windows have whole screens.</summary>
    public virtual string getDispalyMarginMethod() => "0/0/0/0";

    /// <summary>Phones show a picture of their own until then.</summary>
    public virtual void removeLaunch() { }

    /// <summary>The player has come in from the loading screen.</summary>
    public virtual void SetGameAppearListener(bool isAppear) { }

    public void SetNativeConfig(NativeConfigVO nativeConfig) => config = nativeConfig;
    public NativeConfigVO GetNativeConfig() => config;

    [StandIn] public virtual void SendShare(string content, string dialogTitle, string imgPath) { }
    public virtual bool IsNetAvailable() => GetNetWorkStatus() != 0;
}
