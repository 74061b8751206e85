/*
 * Shows one sentence and then destroys itself. Show picks one of four forms by type and package,
 * hands it the key and starts its entrance; Hide shrinks the form that Show has stored in Dialog,
 * so Show must come first.
 */
using QTK;

/// <summary>A sentence of the heroine's, in the form that its kind and the package ask for.</summary>
public sealed class GuideChaDialog : Component
{
    const double HideSeconds = 0.1667;

    public GuideDialog TextDialog, BtnDialog, MainDialog, MainBtnDialog;
    public Text TapText;

    [NotCopied] public GuideDialog Dialog;

    public void Show(ChaSpeaType type, Vector3 vec, string text, bool showArrow, Action endAct)
    {
        bool isMain = GameConst.GAME_TYPE == GameConstType.MAIN;
        Dialog = type == ChaSpeaType.TEXTANDBTN ? (isMain ? MainBtnDialog : BtnDialog) : isMain ? MainDialog : TextDialog;
        foreach (var form in (GuideDialog[])[TextDialog, BtnDialog, MainDialog, MainBtnDialog])
            form.SetSelfActive(form == Dialog);
        TapText.SetSelfActive(isMain && type == ChaSpeaType.TEXTANDTOPBTN);
        // Added to the place set in the prefab, so a second Show would shift it again.
        Dialog.Transform.LocalPosition += vec;
        TapText.Transform.LocalPosition += vec;
        (Dialog.text, Dialog.IsShowArrow) = (text, showArrow);
        var fade = GameObject.GetOrAdd<CanvasGroup>();
        fade.Alpha = 0;
        fade.FadeTo(1, 0.1);
        Dialog.PlayShowAnim(endAct);
    }

    public void Hide(Action endAct)
    {
        var fade = GetComponent<CanvasGroup>();
        // Hiding may begin within the 0.1 seconds of fading in, and the two fades would pull
        // against each other.
        fade.KillTweens();
        fade.BlocksRaycasts = false;
        fade.FadeTo(0, HideSeconds);
        Dialog.Transform.ScaleTo(0, HideSeconds).SetEase(Ease.InOutSine).OnComplete(() =>
        {
            Destroy(GameObject);
            endAct?.Invoke();
        });
    }
}
