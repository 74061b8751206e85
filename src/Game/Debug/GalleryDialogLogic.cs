using QTK;

/// <summary>A dialog that says where it lies, and can open others.</summary>
[PrefabPath("GalleryDialog")]
public sealed class GalleryDialogLogic : BaseViewLogic, IBaseViewAnimation
{
    public Transform ContentBg;
    public Transform GrayBg;
    public Text Title;
    public Text Place;

    public override void OnEnter()
    {
        int number = ViewManager.viewLogicList.Count;
        Title.Value = viewData?.ToString() ?? "Dialog";
        Place.Value = $"Number {number} on the stack";
        // A little lower than the one below it.
        ContentBg.Translate(new(0, number % 6 * -0.14f, 0));
    }

    public void OnClickClose() => CloseViewAin();

    public void EnterAnimation(Action onComplete) => MotionUITools.DoEnterPopUIAnimation(ContentBg, GrayBg, null, onComplete);
    public void ExitAnimation(Action onComplete) => MotionUITools.DoExitPopUIAnimation(ContentBg, GrayBg, onComplete, true);
}
