/*
 * Plays an opening clip and then an idle one, and closes when FB_LOGIN is dispatched as well as on
 * a press. The login button only starts the sign-in; the event comes from
 * FacebookModel.SetFBLoginID.
 */
using QTK;

/// <summary>Invites the player to get an account.</summary>
[PrefabPath("FacebookLoginView")]
public sealed class FacebookLoginViewLogic : CountedDialogLogic
{
    public Text lbReward;
    public Animation Show;

    bool isClosing;

    public override void OnEnter()
    {
        this.PlayClip(Show, "FacebookLoginView_begin_ani", () =>
        {
            // The player may close during the opening clip; the idle clip would then take the
            // place of the closing one on the same Animation.
            if (!isClosing)
                Show.Play("FacebookLoginView_idle_ani");
        });
        this.CoverHud();
        AddEventListener(UserEventType.FB_LOGIN, (_, _) => OnClickClose());
    }

    public override void SetLocalization(int tag, object data)
        => lbReward.Value = LocalizedLang.GetUIValueByKey(LangTypeKey.Facebook_Reward,
            $"{Player.facebookModel.getFacebookBindingConfig()[0]}");

    public override void ExitAnimation(Action onComplete)
    {
        this.PlayClip(Show, "FacebookLoginView_over_ani");
        base.ExitAnimation(onComplete);
    }

    public void OnClickLogin() => AccountButton.SignIn(ThirdLoginType.Facebook, ServerManager.Instance.FacebookBinding);

    public void OnClickClose()
    {
        isClosing = true;
        CloseViewAin();
    }
}
