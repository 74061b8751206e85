using QTK;

/// <summary>A bubble that grows, stays for a while and then goes back to the <see cref="BubbleViewLogic"/>.</summary>
public abstract class BubbleBase : BaseViewLogic
{
    const float QuickPart = 0.15f, SlowPart = 0.2f;
    static readonly Vector3 swollen = new(1.05f, 1.05f, 1);

    protected Action _autoHideCall;
    Sequence _sequence;
    /// <summary>The countdown leaves out the time of growing, and waits for its end.</summary>
    bool isGrowing;

    /// <summary>It counts down to its end.</summary>
    public bool isAutoDestroy { get; set; }
    public float DownTime { get; set; }

    /// <summary>It has its full size and waits for its time to run out.</summary>
    internal bool IsCountingDown => isAutoDestroy && !isGrowing;

    /// <summary>Whether it shrinks away when its time is up, or just vanishes.</summary>
    protected virtual bool ShrinksAway => true;

    public override void OnEnter() => Transform.LocalScale = Vector3.UnitZ;

    public override void OnExit() => _sequence?.Kill();

    /// <param name="time">Seconds; with 0 it stays until it is hidden.</param>
    /// <param name="endCall">When it has its full size.</param>
    /// <param name="hideCall">When it has gone by itself.</param>
    public void ShowBubble(bool isAction, float time, Action endCall = null, Action hideCall = null)
    {
        (_autoHideCall, isAutoDestroy, DownTime) = (hideCall, time > 0, time - QuickPart - SlowPart);
        isGrowing = true;
        Resize(isAction, QuickPart, Vector3.One, SlowPart, () =>
        {
            isGrowing = false;
            endCall?.Invoke();
        });
    }

    public virtual void HideBubble(bool isAction, Action endCall = null)
    {
        isAutoDestroy = false;
        Resize(isAction, SlowPart, Vector3.UnitZ, QuickPart, () =>
        {
            endCall?.Invoke();
            HandBack((BubbleViewLogic)parentViewLogic);
        });
    }

    protected abstract void HandBack(BubbleViewLogic view);

    protected override void OnFrame()
    {
        if (IsCountingDown && (DownTime -= Clock.Delta) < 0)
            HideBubble(ShrinksAway, _autoHideCall);
    }

    void Resize(bool isAction, float swelling, Vector3 scale, float settling, Action done)
    {
        _sequence?.Kill();
        if (isAction)
        {
            _sequence = new Sequence().Append(Transform.ScaleTo(swollen, swelling).SetEase(Ease.InOutSine))
                .Append(Transform.ScaleTo(scale, settling).SetEase(Ease.InOutSine)).OnComplete(done);
            return;
        }
        Transform.LocalScale = scale;
        done?.Invoke();
    }
}
