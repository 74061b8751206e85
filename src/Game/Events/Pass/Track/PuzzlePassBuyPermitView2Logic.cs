/*
 * Replaces the closing after a golden pass purchase with a success animation in the same dialog.
 * Subclasses change only the prefab and the clip.
 */
using QTK;

/// <summary>From the second skin on the dialog stays after the purchase, and celebrates.</summary>
[PrefabPath("PuzzlePassBuyPermitView2")]
public class PuzzlePassBuyPermitView2Logic : PuzzlePassBuyPermitViewLogic
{
    public Animation purchaseSuccessAnim;

    protected virtual string Clip => "PuzzlePass_candy_jiangli_ani";

    protected override void ShowSuccess()
    {
        ContentBg.SetSelfActive(false);
        // HoldTouches is called before the clip starts, and the callback it returns runs when the
        // clip ends.
        purchaseSuccessAnim.SetSelfActive(true);
        AudioManager.Instance.PlayEffect("sound_main_libao");
        this.PlayClip(purchaseSuccessAnim, Clip, this.HoldTouches());
    }

    public override void ExitAnimation(Action onComplete)
        => MotionUITools.DoExitPopUIAnimation(ContentBg.GameObject.ActiveSelf ? ContentBg : purchaseSuccessAnim.Transform, GrayBg, onComplete);
}
