using QTK;

/// <summary>How dialogs come and go: all with the same lively little bounce, over a backdrop that darkens what lies behind.</summary>
public static class MotionUITools
{
    /// <param name="popUITrans">The dialog's panel.</param>
    /// <param name="blackImageTrans">The backdrop, if there is one.</param>
    /// <param name="btnCycle">A button that breathes from then on, if there is one.</param>
    /// <param name="callback">The dialog is there.</param>
    /// <param name="alpha">How dark the backdrop gets; 0 is as dark as usual.</param>
    public static void DoEnterPopUIAnimation(Transform popUITrans, Transform blackImageTrans, Transform btnCycle, Action callback,
        float alpha = 0)
    {
        AudioManager.Instance.PlayEffect("sound_UI_on");
        ViewManager.Instance.HoldTouchMask(Enter(popUITrans, callback));
        DoEnterPopUIBlackImage(blackImageTrans, alpha > 0 ? alpha : GameConstant.BlackMaskDefaultAlpha);
        DoBtnCyclePopUI(btnCycle);
    }

    /// <param name="callback">The dialog is gone.</param>
    /// <param name="isPlayAudio">Leaving makes no sound so far.</param>
    public static void DoExitPopUIAnimation(Transform popUITrans, Transform blackImageTrans, Action callback, bool isPlayAudio = true)
    {
        ViewManager.Instance.HoldTouchMask(Exit(popUITrans, callback));
        DoExitPopUIBlackImageExit(blackImageTrans);
    }

    public static void DoEnterPopUI(Transform trans, Action callback) => Enter(trans, callback);
    public static void DoExitPopUI(Transform trans, Action callback) => Exit(trans, callback);

    public static void DoEnterPopUIBlackImage(Transform trans) => DoEnterPopUIBlackImage(trans, GameConstant.BlackMaskDefaultAlpha);

    public static void DoEnterPopUIBlackImage(Transform trans, float alpha)
    {
        if (!trans.Exists() || trans.GetComponent<Graphic>() is not { } backdrop)
            return;
        backdrop.Alpha = 0;
        backdrop.FadeTo(alpha, 0.4).SetEase(Ease.InOutSine);
    }

    public static void DoExitPopUIBlackImageExit(Transform trans)
    {
        if (trans.Exists() && trans.GetComponent<Graphic>() is { } backdrop)
            backdrop.FadeTo(0, 0.2).SetEase(Ease.InOutSine).SetDelay(0.1333);
    }

    public static void DoBtnCyclePopUI(Transform trans)
    {
        if (!trans.Exists())
            return;
        trans.LocalScale = Vector3.One;
        trans.ScaleTo(1.03f, 0.7).SetEase(Ease.InOutSine).SetLoops(-1, Loop.Yoyo);
    }

    static Sequence Enter(Transform panel, Action callback)
    {
        panel.LocalScale = new(0.5f);
        var group = panel.GameObject.GetOrAdd<CanvasGroup>();
        group.Alpha = 0;
        return Play(callback, new Sequence()
            .Append(panel.ScaleTo(1.1f, 0.3).SetEase(Ease.InOutSine))
            .Append(panel.ScaleTo(0.98f, 0.267).SetEase(Ease.InOutSine))
            .Append(panel.ScaleTo(1, 0.233).SetEase(Ease.InOutSine))
            .Insert(0, group.FadeTo(1, 0.3).SetEase(Ease.Linear)));
    }

    static Sequence Exit(Transform panel, Action callback)
        => Play(callback, new Sequence()
            .Append(panel.ScaleTo(1.05f, 0.1333).SetEase(Ease.InOutSine))
            .Append(panel.ScaleTo(0.5f, 0.133).SetEase(Ease.InOutSine))
            .Insert(0.133, panel.GameObject.GetOrAdd<CanvasGroup>().FadeTo(0, 0.133).SetEase(Ease.Linear)));

    /// <summary>Touches come through again when it has ended, also when the dialog was taken away on the way.</summary>
    static Sequence Play(Action callback, Sequence movement)
        => movement.OnComplete(callback).OnEnd(() => ViewManager.Instance.ReleaseTouchMask(movement));
}
