using QTK;

/// <summary>A panel that bounces in over a darkened screen, and out again.</summary>
public abstract class DialogLogic : BaseViewLogic, IBaseViewAnimation
{
    public Transform GrayBg;
    public Transform ContentBg;

    public virtual void EnterAnimation(Action onComplete) => MotionUITools.DoEnterPopUIAnimation(ContentBg, GrayBg, null, onComplete);
    public virtual void ExitAnimation(Action onComplete) => MotionUITools.DoExitPopUIAnimation(ContentBg, GrayBg, onComplete);

    /// <summary>The screen below never gets the key, also when it doesn't close this one.</summary>
    public override bool OnBackPressed()
    {
        base.OnBackPressed();
        return true;
    }
}
