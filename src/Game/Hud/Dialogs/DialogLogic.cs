using QTK;

/// <summary>A panel that bounces in over a darkened screen, and out again.</summary>
public abstract class DialogLogic : BaseViewLogic, IBaseViewAnimation
{
    public Transform GrayBg;
    public Transform ContentBg;
    /// <summary>A picture that fills the screen behind the panel: it fades, and never bounces.</summary>
    [Optional] public CanvasGroup Scenery;

    public virtual void EnterAnimation(Action onComplete)
    {
        if (Scenery.Exists())
        {
            Scenery.Alpha = 0;
            Scenery.FadeTo(1, 0.25);
        }
        MotionUITools.DoEnterPopUIAnimation(ContentBg, GrayBg, null, onComplete);
    }

    public virtual void ExitAnimation(Action onComplete)
    {
        if (Scenery.Exists())
            Scenery.FadeTo(0, 0.15).SetDelay(0.1333);
        MotionUITools.DoExitPopUIAnimation(ContentBg, GrayBg, onComplete);
    }

    /// <summary>The screen below never gets the key, also when it doesn't close this one.</summary>
    public override bool OnBackPressed()
    {
        base.OnBackPressed();
        return true;
    }
}
