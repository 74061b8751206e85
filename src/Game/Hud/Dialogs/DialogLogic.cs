using QTK;

/// <summary>A panel that bounces in over a darkened screen, and out again.</summary>
public abstract class DialogLogic : BaseViewLogic, IBaseViewAnimation
{
    public Transform GrayBg;
    public Transform ContentBg;

    public virtual void EnterAnimation(Action onComplete) => MotionUITools.DoEnterPopUIAnimation(ContentBg, GrayBg, null, onComplete);
    public virtual void ExitAnimation(Action onComplete) => MotionUITools.DoExitPopUIAnimation(ContentBg, GrayBg, onComplete);
}
