/// <summary>Two dark bars that wait beyond the top and the bottom of the screen.</summary>
public sealed class CinemaBars(RectTransform top, RectTransform bottom, float topWay)
{
    const double Seconds = 0.25;
    const double BeforeLeaving = 0.2;

    /// <summary>Counted from their anchors, so that they hold in a window of any size.</summary>
    readonly float topHidden = top.AnchoredPosition.Y, bottomHidden = bottom.AnchoredPosition.Y;
    Sequence slide;

    public void Place(bool isShown)
    {
        slide?.Kill();
        top.AnchoredPosition = top.AnchoredPosition with { Y = TopY(isShown) };
        bottom.AnchoredPosition = bottom.AnchoredPosition with { Y = BottomY(isShown) };
    }

    public void SlideIn(Action endCall) => Slide(new(), true, endCall);

    /// <param name="leaving">Called as they begin to move.</param>
    public void SlideOut(Action endCall, Action leaving = null)
        => Slide(new Sequence().AppendInterval(BeforeLeaving).AppendCallback(() => leaving?.Invoke()), false, endCall);

    void Slide(Sequence steps, bool isShown, Action endCall)
    {
        slide?.Kill();
        slide = steps.Append(top.AnchoredMoveYTo(TopY(isShown), Seconds).SetEase(Ease.InOutSine))
            .Join(bottom.AnchoredMoveYTo(BottomY(isShown), Seconds).SetEase(Ease.InOutSine)).SetTarget(top).OnComplete(endCall);
    }

    float TopY(bool isShown) => isShown ? topHidden - topWay : topHidden;
    float BottomY(bool isShown) => isShown ? bottomHidden + bottom.Height : bottomHidden;
}
