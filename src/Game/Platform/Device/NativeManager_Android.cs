/*
 * Answers the game's questions about the device by static calls to the phone's bridge class, in
 * place of the base class's fixed answers. What is not overridden still comes from the base, such
 * as the device id and the player's id. The base also does the arithmetic on the screen texts
 * returned here, and SendMail and SendShare read the addresses in its config.
 */
namespace QTK;

public sealed class NativeManager_Android : NativeManager
{
    readonly BridgeClass _jc = new("com.apphost.bridge.NativeManager");

    public override string GetPackageName() => _jc.CallStatic<string>("getAppPackageName");
    public override string GetAppName() => _jc.CallStatic<string>("getAppName");
    public override string GetVersionCode() => _jc.CallStatic<string>("getVersionCode");
    public override string GetAppInstallTime() => _jc.CallStatic<string>("getAppInstallTime");
    public override string GetAppChannel() => _jc.CallStatic<string>("getAppChannel");
    /// <summary>
    /// Asks the bridge, whereas GetOpenUDID is inherited and returns the id in the player's data,
    /// so the two need not match.
    /// </summary>
    public override string GetUserID() => _jc.CallStatic<string>("GetOpenUDID");

    public override string GetSystemLanguage() => _jc.CallStatic<string>("getSysLanguage");
    public override string GetRealSysLanguage() => _jc.CallStatic<string>("GetRealSysLanguage");
    public override string GetNetworkCountryIso() => _jc.CallStatic<string>("getNetworkCountryIso");
    public override string GetDeviceModel() => _jc.CallStatic<string>("getDeviceModel");
    public override string GetDeviceOSVersion() => _jc.CallStatic<string>("getDeviceOSVersion");
    public override string getOSVersion() => _jc.CallStatic<string>("getOSVersion");
    public override int getOSSDKVersion() => _jc.CallStatic<int>("getOSSDKVersion");
    public override int GetBatteryLevel() => _jc.CallStatic<int>("getBatteryLevel");
    /// <summary>
    /// The base looks first whether the game's server is in reach. If not, the result is 0 even on
    /// a phone with a working connection, and the bridge isn't asked; IsNetAvailable follows this
    /// number.
    /// </summary>
    public override int GetNetWorkStatus() => base.GetNetWorkStatus() == 0 ? 0 : _jc.CallStatic<int>("getInternetConnectionStatus");

    /// <summary>
    /// Must keep the form "top/second/bottom/fourth" in pixels, since getSafeArea splits it at the
    /// slashes. With "80/0/40/0" and a scale of 2 the margins become 160, 0, 80 and 0. They are
    /// worked out once and kept, so a later change here goes unseen.
    /// </summary>
    public override string getDispalyMarginMethod() => _jc.CallStatic<string>("getDispalyMarginMethod");
    /// <summary>
    /// Sets the banner's height: the base divides the design height by this number and multiplies
    /// by 50. Text that is no positive whole number counts as a scale of 1.
    /// </summary>
    public override string getDeviceScreenHeight() => _jc.CallStatic<string>("getDeviceScreenHeight");
    /// <summary>
    /// The base reads the part after the slash as the height, 1136 in "640/1136", to turn pixels
    /// into design units.
    /// </summary>
    public override string getWindowSize() => _jc.CallStatic<string>("getWindowSize");

    public override string GetPraiseUrl() => PRAISE_URL_ANDROID + GetPackageName();
    public override void OpenURL(string url) => _jc.CallStatic("openURL", url);

    public override void SendMail(string title, string alertTitle = null, string alertMessage = null, string alertBtnTitle = null)
    {
        // Whoever hears of it chooses the address.
        base.SendMail(title, alertTitle, alertMessage, alertBtnTitle);
        // The closing quotes set how much indentation is cut from each line, so move the text and
        // the quotes together. UserID is the player's id from GetOpenUDID; the device id stays out
        // because it opens the game on the server.
        string body = $"""
            My problem/suggestion is:





            ******
            Please don't delete the important info below!
            Version: {GetVersionCode()}
            Platform: {GetAppChannel()}
            PackageName: {GetPackageName()}
            UserID: {GetOpenUDID()}
            DeviceModel: {GetDeviceModel()}
            OSVersion: {GetDeviceOSVersion()}
            Region: {GetNetworkCountryIso()}
            ScreenSize: ({Screen.Width},{Screen.Height})
            Language: {GetSystemLanguage()}
            """;
        // Only the address, title and body reach the phone; the three alert texts go no further
        // than the base, which ignores them.
        _jc.CallStatic("sendMail", config.supportMail, title, body);
    }

    /// <summary>
    /// The link is looked up by package name among the Android links, which InitShareUrl fills from
    /// the table. Without a matching row it is empty, and the share is still sent.
    /// </summary>
    public override void SendShare(string content, string dialogTitle, string imgPath)
        => _jc.CallStatic("shareToFriends", GetShareUrl(GetPackageName()), content, dialogTitle, imgPath);

    public override void CopyClipboardByText(string text) => _jc.CallStatic("CopyClipboardByText", text);
    public override void Vibrate(int duration) => _jc.CallStatic("vibrate", duration);
    public override bool JoinQQGroup(string groupKey) => _jc.CallStatic<bool>("joinQQGroup", groupKey);
    public override void ShowFirebaseADPN() => _jc.CallStatic("showFirebaseADPN");
    public override void ShowFAQs() => _jc.CallStatic("ShowFAQs");
    public override void ShowConversation() => _jc.CallStatic("ShowConversation");
    public override void removeLaunch() => _jc.CallStatic("removeLaunch");

    public override void setCrashUserId(string userId) => _jc.CallStatic("setCrashUserId", userId);
    public override void setCrashBool(string key, bool value) => _jc.CallStatic("setCrashBool", key, value);
    public override void setCrashString(string key, string value) => _jc.CallStatic("setCrashString", key, value);
    public override void reportCrash(string err, string stackTrace) => _jc.CallStatic("reportCrash", err, stackTrace);

    public override string ConsentReset() => _jc.CallStatic<string>("ConsentReset");
}
