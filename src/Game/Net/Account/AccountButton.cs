/*
 * Works out from the loaded tables and from Player.facebookModel which step follows a press, and
 * runs the steps that the login views share. Press leads to Connect, Connect goes through SignIn
 * when no login id is kept, and SignIn runs its continuation after a successful answer. The
 * binding itself is left to ServerManager.
 */
using QTK;

/// <summary>What a press on an account button leads to.</summary>
public static class AccountButton
{
    /// <summary>Signs in, ties the game to the account, or offers to untie it: whichever comes next.</summary>
    public static void Press()
    {
        var views = ViewManager.Instance;
        if (!StaticDataManager.instance.IsLoadFinish(false))
            views.ShowView<FacebookLoginFailViewLogic>(new FacebookLoginFailViewLogicData { UnHotUpdatedTipsView = true }, ViewManager.ViewLayer.POP, true);
        else if (Player.facebookModel.isFBBinding())
            views.ShowView<FacebookLogoutViewLogic>(null, ViewManager.ViewLayer.POP, true);
        else
            Connect(ThirdLoginType.Facebook);
    }

    internal static void Connect(ThirdLoginType way)
    {
        if (Player.facebookModel.isFBLogin())
            ServerManager.Instance.FacebookBinding();
        else
            SignIn(way, ServerManager.Instance.FacebookBinding);
    }

    internal static void SignIn(ThirdLoginType way, Action then)
    {
        var phone = SDKManager.Instance.thridAccountManager;
        // Read back by the retry button of FacebookLoginFailViewLogic, so that a new try goes the
        // same way.
        phone.WantLoginUseType = way;
        if (way == ThirdLoginType.AppleId)
            phone.AppleIDLogin(Answered);
        else
            phone.FacebookLogin(Answered);

        void Answered(FacebookLoginData answer)
        {
            if (answer.isLoginSuccess)
                then?.Invoke();
        }
    }
}
