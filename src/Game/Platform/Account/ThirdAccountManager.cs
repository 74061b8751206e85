/*
 * Takes a sign-in's answer as JSON, through one entry for Facebook and one for Apple, and leads
 * both to FacebookLoginCallback. That stores the account in Player.facebookModel, welcomes the
 * player, raises the login event and calls the waiting callback. The callback waits in a field
 * from FacebookLogin until a success uses it up. This class contacts no service itself; a
 * platform's subclass overrides the login methods for that.
 */
namespace QTK;

/// <summary>Signs the player in to an account. Tying the game to it is the business of the server's side.</summary>
public class ThirdAccountManager
{
    const float WelcomeSeconds = 1.5f;

    /// <summary>The way that a retry takes.</summary>
    public ThirdLoginType WantLoginUseType;
    /// <summary>Called only after a success: it outlasts a failure.</summary>
    public Action<FacebookLoginData> facebookLoginCallback;

    public virtual void FacebookLogin(Action<FacebookLoginData> callback) => facebookLoginCallback = callback;
    public virtual void AppleIDLogin(Action<FacebookLoginData> callback) { }
    public virtual void FacebookLogout() { }

    public void FacebookLoginComplete(string json)
    {
        if (Read(json) is { } answer)
            FacebookLoginCallback(answer, false);
    }

    public void AppleIDLoginComplete(string json)
    {
        if (Read(json) is not { } answer)
            return;
        // Hashed before the answer goes any further, so the log, the account and the callback see
        // the digest instead of the id.
        answer.id = MD5.GetStringMd5(answer.id);
        FacebookLoginCallback(answer, true);
    }

    public void FacebookLoginCallback(FacebookLoginData loginData, bool isAppleIDLogin)
    {
        Log.I("qwm--FB:_isLoginSuccess:" + loginData.isLoginSuccess);
        Log.I("qwm--FB:facebookLoginID:" + loginData.id);
        Log.I("qwm--FB:_photoUrl:" + loginData.photoUrl);
        Log.I(loginData.isLoginSuccess ? "qwm--FB:Login-Success:" : "qwm--FB:Login-Fail:");
        if (!loginData.isLoginSuccess)
        {
            // The event carries null after a success and a failure alike, so it tells listeners
            // that the attempt is over, not how it ended.
            EventManager.Instance.DispatchEvent(EventManager.EVENT_FACEBOOK_LOGIN_CALLBACK, null);
            return;
        }
        var account = Player.facebookModel;
        // The account is filled before the event and the callback, so that whoever they reach
        // finds its type, token and id in place.
        account.SetThirdLoginType(isAppleIDLogin ? ThirdLoginType.AppleId : ThirdLoginType.Facebook);
        account.Token = loginData.token;
        account.SetFBLoginID(loginData.id);
        var welcome = new TipViewData { text = LocalizedLang.GetUIValueByKey("Login_Success_Tips"), duration = WelcomeSeconds };
        ViewManager.Instance.ShowView<TipViewLogic>(welcome, ViewManager.ViewLayer.NORMAL, false);
        EventManager.Instance.DispatchEvent(EventManager.EVENT_FACEBOOK_LOGIN_CALLBACK, null);
        var callback = facebookLoginCallback;
        // Emptied before the call: a callback that starts another login sets this field anew, and
        // clearing it afterwards would lose that one.
        facebookLoginCallback = null;
        callback?.Invoke(loginData);
    }

    /// <summary>Tells the player when there is none.</summary>
    public bool HasNetwork()
    {
        if (SDKManager.Instance.nativeManager.IsNetAvailable())
            return true;
        TipViewLogic.Show(LocalizedLang.GetUIValueByKey("NO_NETWORK_TIPS"));
        return false;
    }

    static FacebookLoginData Read(string json)
    {
        if (json.IsNotNullAndEmpty())
            return RecordJson.Read<FacebookLoginData>(json);
        Log.E("Not Found FacebookLoginData");
        return null;
    }
}
