/*
 * Holds the guide overlays and hides or clears them together, and plays the presentation of a new
 * prop. PlayNewFunAnim grows the icon in the middle, FlyTo carries it to its button, and
 * CloseNewFunAnim hides the parts before the caller's callback runs. Both sequences have the
 * icon's transform as their target, so killing the tweens of that one transform stops either
 * stage.
 */
using QTK;

/// <summary>Lies over all screens for as long as there are guides left. It carries their overlays, and presents each new prop.</summary>
[PrefabPath("GuideView")]
public sealed class GuideViewLogic : BaseViewLogic
{
    const double FlightSeconds = 0.8;

    public SpotlightViewLogic SpotlightView;
    public HighlightViewLogic HighlightView;
    public FingerViewLogic FingerView;
    public DialogueViewLogic DialogueView;
    public InterceptViewLogic InterceptView;
    public CanvasGroup NewFuncBg;
    public GameObject OpenBtnBg, OpenEffect;
    public Image OpenBtnImage;
    public Text OpenName;

    [NotCopied] public GuideViewData Data;

    public override void OnEnter()
    {
        Data = DataOrNew<GuideViewData>();
        ShowOverlays(false);
    }

    /// <summary>
    /// Otherwise a running sequence could still call back after the view has been left.
    /// </summary>
    public override void OnExit() => OpenBtnBg.Transform.KillTweens();

    /// <summary>
    /// True while the mask or the presentation of a prop is up.
    /// </summary>
    public override bool OnBackPressed() => InterceptView.GameObject.ActiveSelf || NewFuncBg.GameObject.ActiveSelf;

    /// <summary>The mask goes in any case: only a script brings it.</summary>
    public void ShowOverlays(bool isShown)
    {
        foreach (var overlay in (Component[])[SpotlightView, HighlightView, FingerView, DialogueView])
            overlay.SetSelfActive(isShown);
        InterceptView.HideIntercept();
    }

    /// <summary>Lets go whatever a guide has left behind.</summary>
    public void PutAway()
    {
        InterceptView.HideIntercept();
        HighlightView.HideHighlight();
        SpotlightView.HideSpotlight(null);
        FingerView.HideFinger(null);
        DialogueView.HideDialogue(null);
    }

    /// <summary>A new prop shows itself in the middle of the screen and flies to its button.</summary>
    public void PlayNewFunAnim(GameObject btnGo, int Type, Action onComplete)
    {
        var icon = OpenBtnBg.Transform;
        // A presentation still under way would go on moving the icon and hide the parts in the
        // middle of the new one.
        icon.KillTweens();
        foreach (var part in (GameObject[])[NewFuncBg.GameObject, OpenBtnBg, OpenEffect])
            part.SetActive(true);
        OpenBtnImage.Sprite = Load<Sprite>(GetSpriteNameByFunctionId(Type));
        OpenName.Value = LocalizedLang.GetUIValueByKey($"Guide_Prop_{Type}");
        (icon.LocalScale, icon.LocalPosition, NewFuncBg.Alpha) = (Vector3.Zero, Vector3.Zero, 0);
        NewFuncBg.FadeTo(1, 0.25);
        AudioManager.Instance.PlayEffect("sound_main_caipuchuxian");
        // Growing, settling and resting take 0.6 + 0.4 + 0.5 = 1.5 seconds; with the flight,
        // onComplete comes after about 2.3.
        new Sequence().Append(icon.ScaleTo(1.2f, 0.6).SetEase(Ease.InSine)).Append(icon.ScaleTo(1, 0.4).SetEase(Ease.InSine)).AppendInterval(0.5)
            .SetTarget(icon).OnComplete(() => FlyTo(btnGo, onComplete));
    }

    public void CloseNewFunAnim()
    {
        NewFuncBg.SetSelfActive(false);
        OpenEffect.SetActive(false);
        OpenBtnBg.SetActive(false);
        OpenBtnBg.Transform.LocalPosition = Vector3.Zero;
    }

    /// <summary>
    /// Ids other than the two named, even undefined ones, get the last sprite.
    /// </summary>
    public static string GetSpriteNameByFunctionId(int id) => (GuideNewFunctionType)id switch
    {
        GuideNewFunctionType.Lightning => "ui_guide_shandian",
        GuideNewFunctionType.Finger => "ui_guide_zhadan",
        _ => "ui_guide_dengpao",
    };

    void FlyTo(GameObject button, Action onComplete)
    {
        var icon = OpenBtnBg.Transform;
        // Aims at the centre of the rectangle, as the button's own position depends on its pivot.
        // If the button is gone, the icon shrinks where it is and onComplete still follows.
        var goal = button.Exists() ? button.Transform.ToWorld(new(button.RectTransform.Rect.Center, 0)) : icon.Position;
        new Sequence().Append(icon.MoveTo(goal, FlightSeconds).SetEase(Ease.InOutSine)).Join(icon.ScaleTo(0.5f, FlightSeconds).SetEase(Ease.InOutSine))
            .Join(NewFuncBg.FadeTo(0, FlightSeconds)).SetTarget(icon).OnComplete(() =>
            {
                // Hidden and recentred first, so that the callback may start another presentation.
                CloseNewFunAnim();
                onComplete?.Invoke();
            });
    }
}
