using System.Globalization;

namespace QTK;

/// <summary>What the game asks of the machine that it runs on. These are the answers without a phone.</summary>
public class NativeManager
{
    public const string PRAISE_URL_ANDROID = "market://details?id=";
    const int Sides = 4, BannerUnits = 50;

    public NativeConfigVO config = new();
    public readonly List<float> SafeArea = [];
    public float BannerHeight;

    /// <summary>There is an address to write to.</summary>
    public static bool CanSendMail => SDKManager.Instance.nativeManager.config.supportMail.IsNotNullAndEmpty();

    public static void WriteToSupport() => SDKManager.Instance.nativeManager.SendMail(
        LocalizedLang.GetUIValueByKey(LangTypeKey.Email_Title), LocalizedLang.GetUIValueByKey(LangTypeKey.Email_AlertTitle),
        LocalizedLang.GetUIValueByKey(LangTypeKey.Email_AlertMessage), LocalizedLang.GetUIValueByKey(LangTypeKey.Email_AlertBtnTitle));

    public virtual string GetPackageName() => "";
    public virtual string GetAppName() => "";
    /// <summary>The game's version, such as "1.2.0".</summary>
    public virtual string GetVersionCode() => typeof(NativeManager).Assembly.GetName().Version.ToString(3);
    /// <summary>Opens the player's game on the server: it goes nowhere else, not even to the phone.</summary>
    public virtual string GetDeviceID() => DeviceId.Value;
    public virtual string GetOpenUDID() => Player.userDataModel.UserId;
    public virtual string GetUserID() => GetOpenUDID();
    public virtual string GetAppInstallTime() => "";
    public virtual string GetAppChannel() => "";

    public virtual string GetSystemLanguage() => Device.Current.Language;
    public virtual string GetRealSysLanguage() => Device.Current.Language;
    public virtual string GetNetworkCountryIso() => Device.Current.Country;
    public virtual string GetDeviceModel() => "";
    public virtual string GetDeviceOSVersion() => "";
    public virtual string getOSVersion() => "";
    public virtual int getOSSDKVersion() => 0;
    public virtual int GetBatteryLevel() => 0;

    /// <summary>0 when the game's server is out of reach.</summary>
    public virtual int GetNetWorkStatus() => ServerAddress.IsInReach ? 1 : 0;
    public virtual bool IsNetAvailable() => GetNetWorkStatus() != 0;

    /// <summary>How many pixels of the screen's four sides are covered; the first is the top, the third the bottom.</summary>
    public virtual string getDispalyMarginMethod() => "0/0/0/0";
    public virtual string getDeviceScreenHeight() => "1136";
    public virtual string getWindowSize() => "640/1136";

    /// <summary>Where the game can be rated.</summary>
    public virtual string GetPraiseUrl() => "";
    public virtual void OpenURL(string url) => Device.Current.OpenAddress(url);

    /// <summary>Begins a mail to those who help, with what they need to know below.</summary>
    public virtual void SendMail(string title, string alertTitle = null, string alertMessage = null, string alertBtnTitle = null)
        => EventManager.Instance.DispatchEvent(EventManager.EVENT_UPDATE_MAIL_ID, null);

    public virtual void SendShare(string content, string dialogTitle, string imgPath) { }
    public virtual void CopyClipboardByText(string text) { }
    public virtual void Vibrate(int duration) { }
    public virtual bool JoinQQGroup(string groupKey) => false;
    public virtual void ShowFirebaseADPN() { }
    public virtual void ShowFAQs() { }
    public virtual void ShowConversation() { }
    /// <summary>Phones show a picture of their own until then.</summary>
    public virtual void removeLaunch() { }
    /// <summary>The player has come in from the loading screen.</summary>
    public virtual void SetGameAppearListener(bool isAppear) { }

    public virtual void setCrashUserId(string userId) { }
    public virtual void setCrashBool(string key, bool value) { }
    public virtual void setCrashString(string key, string value) { }
    public virtual void reportCrash(string err, string stackTrace) { }

    public virtual bool CanPrivacyTrackShowPop() => false;
    public virtual bool IsGrantPermission() => false;
    public virtual void RequestPrivacyTrack() { }
    /// <summary>Asks the player anew what may be recorded.</summary>
    public virtual string ConsentReset() => "";

    public void SetNativeConfig(string jsonData) => config.FromJsonOverwrite(jsonData);
    public void SetNativeConfig(NativeConfigVO nativeConfig) => config = nativeConfig;
    public NativeConfigVO GetNativeConfig() => config;

    public string GetShareUrl(string packageName) => config.shareUrl_android.Find(pair => pair.key == packageName)?.value ?? "";

    /// <summary>Design units for a pixel.</summary>
    public float getOnePxHeight() => UnitsFor((getWindowSize() ?? "").Split('/').ElementAtOrDefault(1));
    public float getOneDpHeight() => UnitsFor(getDeviceScreenHeight());
    public float GetBannerHeight() => BannerHeight > 0 ? BannerHeight : BannerHeight = BannerUnits * getOneDpHeight();

    /// <summary>The four margins in design units.</summary>
    public List<float> getSafeArea()
    {
        if (SafeArea.Count == Sides)
            return SafeArea;
        SafeArea.Clear();
        string[] margins = (getDispalyMarginMethod() ?? "").Split('/');
        float scale = getOnePxHeight();
        for (int side = 0; side < Sides; side++)
            SafeArea.Add(margins.ElementAtOrDefault(side).ToInt(0) * scale);
        return SafeArea;
    }

    static float UnitsFor(string screenHeight)
        => int.TryParse(screenHeight, CultureInfo.InvariantCulture, out int height) && height > 0 ? Display.DesignScreenHeight / height : 1;
}
