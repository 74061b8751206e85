/*
 * Hands Facebook's sign-in and sign-out to the phone's bridge, which is told the receiver and
 * method for its answer.
 */
namespace QTK;

public sealed class ThirdAccountManager_Android : ThirdAccountManager
{
    readonly BridgeClass _jc = new("com.apphost.bridge.FacebookManager");

    public override void FacebookLogin(Action<FacebookLoginData> callback)
    {
        if (!HasNetwork())
            return;
        // Kept before the bridge is called, so that the answer finds it waiting.
        base.FacebookLogin(callback);
        _jc.CallStatic("loginFacebook", SDKManager.Receiver, nameof(SDKMessengerLogic.OnFacebookLoginComplete));
    }

    public override void FacebookLogout()
    {
        _jc.CallStatic("logOut");
        Log.I("qwm--:ThirdAccountManager_Android--FacebookLogout");
    }
}
