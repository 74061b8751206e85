/*
 * Shows the loading picture for the levels-only package and opens the game without waiting for a
 * tap. When the states are done, LoadFinish brings up the first stage or the level list, then
 * plays the logo's end animation. Its completion calls Open, which plays the background's and
 * finally closes this view.
 */
using QTK;

/// <summary>The first screen of the package that has levels only. It goes on by itself.</summary>
[PrefabPath("LoadingSubView")]
public sealed class LoadingSubViewLogic : LoadingViewLogic
{
    const float LogoSeconds = 0.5f, LeaveSeconds = 1.4f;

    public Puppet BgSpine;
    public Puppet LogoSpine;
    public Text Version;

    public override void OnEnter()
    {
        viewData ??= new LoadingSubViewData();
        base.OnEnter();
        Version.Value = SDKManager.Instance.nativeManager.GetVersionCode();
        StageCover.Fit(BgSpine);
    }

    protected override void LoadFinish()
    {
        // The user data comes first, then the next screen, so that something is there when this
        // view goes.
        Player.userDataModel.InitUserData();
        var progress = Player.gameDataModel;
        if (progress.gameDataVO.stage == 1)
            progress.DoPlayStageLogic();
        else
            ViewManager.Instance.ShowView<UILevelMainLogic>(null, ViewManager.ViewLayer.NORMAL, false);
        this.After(LogoSeconds, () => LogoSpine.SetAnimation(0, "over", false).Completed += Open);
    }

    void Open(PuppetTrack logo)
    {
        // The view closes 1.4 seconds after the background's animation has ended, not after it has
        // begun.
        BgSpine.SetAnimation(1, "over", false).Completed += _ => this.After(LeaveSeconds, () => CloseView(false));
        AudioManager.Instance.PlayEffect("sound_loading_over");
        SetProbarVisble(false);
        Version.SetSelfActive(false);
        Explain.SetSelfActive(false);
    }
}
