/*
 * Shows the pass on the main screen with its countdown, skin picture and red dot. The dot is set
 * in init and again on each RED_POINT event that names this button, while the icon is enabled. A
 * flag in the model asks for the collecting animation once.
 */
using QTK;

public sealed class PuzzlePassIconLogic : OfferIconLogic
{
    public Image Icon;
    public GameObject RedImage;
    public Animation puzzlePassCollectAnim;

    static PuzzlePassModel Pass => Player.puzzlePassModel;

    /// <summary>
    /// Null stands for no time left, so zero or less is never passed on as a countdown.
    /// </summary>
    protected override long? SecondsLeft => Pass.GetCountDownTime() is > 0 and var seconds ? seconds : null;

    protected override void OnEnable()
    {
        base.OnEnable();
        EventManager.Instance.AddEventListener(UserEventType.RED_POINT, OnRedPoint);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        // Mirrors OnEnable; a listener left behind would still be called while the icon is
        // disabled.
        EventManager.Instance.RemoveEventListener(UserEventType.RED_POINT, OnRedPoint);
    }

    public override void init()
    {
        base.init();
        _setRedPointShow();
        Icon.Sprite = Assets.Load<Sprite>($"ui_puzzlepass{Pass.Skin}_big_icon");
        if (Pass.playIconCollectAnim)
            this.After(1, () => this.PlayClip(puzzlePassCollectAnim, "PuzzlePassIcon_shouji_ani"));
        // Cleared at once rather than when the clip starts a second later, so another init in
        // between doesn't play it twice.
        Pass.playIconCollectAnim = false;
    }

    protected override void Open() => Pass.ShowPuzzlePassView(new() { openType = 1 });

    void OnRedPoint(int tag, object data)
    {
        if (data is RedPointConditionType.Condition_PuzzlePassBtn)
            _setRedPointShow();
    }

    /// <summary>Something can be claimed, or pieces wait to become steps.</summary>
    void _setRedPointShow() => RedImage.SetActive(Pass.JudgeIsHadNotClaimReward() || Pass.JedgeCanUpgrade());
}
