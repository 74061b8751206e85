/*
 * Offers both ways of signing in and shows the coins for a first binding. The choice goes to
 * AccountButton.SignIn with the opener's callback, and the view closes without waiting for the
 * answer.
 */
using QTK;

/// <summary>For phones that have two ways of signing in.</summary>
[PrefabPath("ThirdLoginView")]
public sealed class ThirdLoginViewLogic : BaseViewLogic
{
    public Text lbReward;

    public override void OnEnter() => lbReward.Value = $"+{Player.facebookModel.getFacebookBindingConfig()[0]}";

    public void OnClickApple() => SignIn(ThirdLoginType.AppleId);
    public void OnClickFacebook() => SignIn(ThirdLoginType.Facebook);
    public void OnClickClose() => CloseView(false);

    void SignIn(ThirdLoginType way)
    {
        AccountButton.SignIn(way, DataOrNew<ThirdLoginViewData>().loginCallback);
        CloseView(false);
    }
}
