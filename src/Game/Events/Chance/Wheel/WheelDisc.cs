using QTK;

/// <summary>Turns a wheel, tick by tick: it gathers speed, runs, and slows evenly until a chosen angle stands under the pointer.</summary>
public sealed class WheelDisc : Component
{
    public const float SegmentAngle = 45;
    /// <summary>Speeds are degrees a tick, clockwise.</summary>
    const float MaxSpeed = 12, Acceleration = 5, FirstSpeed = 3;
    /// <summary>It runs for so long unless the player stops it: time enough to see that he can.</summary>
    const int MaxFlatSpeedFrame = 60, MinFlatSpeedFrame = 30;
    const string TickSound = "sound_main_zhuanpan_xunhuan";

    public Transform pointer, targetNode;
    [NotCopied] public SpeedState speedState = SpeedState.Speed_up;
    [NotCopied] public float wheelRotation;

    float curSpeed, acd, lastPointerRotation, prizeAngle;
    int curFlatSpeedFrame;
    bool isBraked;
    Tween pointerSequence;
    Action onSlowing, onStop;

    /// <summary>From the wind-up until it stands.</summary>
    public bool Spining => onStop is not null;

    public void TurnTo(float angle) => targetNode.LocalEulerAngles = new(0, 0, wheelRotation = angle);

    /// <param name="angle">Where the prize lies on the wheel.</param>
    /// <param name="windsUp">It swings back first.</param>
    public void Spin(float angle, bool windsUp, Action slowing, Action stop)
    {
        (prizeAngle, onSlowing, onStop, curSpeed, curFlatSpeedFrame, isBraked) = (angle, slowing, stop, FirstSpeed, 0, false);
        speedState = windsUp ? SpeedState.Speed_back : SpeedState.Speed_up;
        if (!windsUp)
            return;
        Swing(new Sequence().Append(Point(-30, 0.2)).Append(Point(-15, 0.1)));
        Tween.To(() => wheelRotation, TurnTo, wheelRotation + 15, 0.3).SetTarget(this).OnComplete(() => speedState = SpeedState.Speed_up);
    }

    /// <summary>Brakes early, but never before it has run a little.</summary>
    public void Brake() => isBraked = true;

    protected override void OnFrame()
    {
        if (!Spining || speedState == SpeedState.Speed_back)
            return;
        TurnTo(wheelRotation - curSpeed);
        KickPointer();
        if (speedState == SpeedState.Speed_up)
            (curSpeed, speedState) = curSpeed < MaxSpeed ? (curSpeed + Acceleration, speedState) : (MaxSpeed, SpeedState.Speed_flat);
        else if (speedState == SpeedState.Speed_flat && ++curFlatSpeedFrame >= (isBraked ? MinFlatSpeedFrame : MaxFlatSpeedFrame))
            CalculateAcd();
        else if (speedState == SpeedState.Speed_down && (curSpeed -= acd) <= 0)
            Stop();
    }

    void CalculateAcd()
    {
        float angle = (wheelRotation % 360 + 360) % 360 + prizeAngle + Rng.Shared.Next(-10, 10);
        if (angle < 360)
            angle += 360;
        (acd, speedState) = (curSpeed / (angle / (curSpeed / 2) - 1), SpeedState.Speed_down);
        Log.I($"qwm---wheel:{acd}:{curSpeed}:{angle / (curSpeed / 2)}");
        onSlowing();
    }

    void Stop()
    {
        var stopped = onStop;
        (onStop, speedState) = (null, SpeedState.Speed_up);
        stopped();
    }

    void KickPointer()
    {
        if (wheelRotation % SegmentAngle is not (>= -8 and < 0) || MathF.Abs(wheelRotation - lastPointerRotation) < 20)
            return;
        lastPointerRotation = wheelRotation;
        Swing(new Sequence().Append(Point(60, 0.06)).Append(Point(-30, 0.2)).Append(Point(0, 0.2)));
    }

    void Swing(Tween movement)
    {
        pointerSequence?.Kill();
        pointerSequence = movement.SetTarget(this);
        AudioManager.Instance.PlayEffect(TickSound);
    }

    Tween Point(float angle, double seconds) => pointer.LocalTurnTo(new Vector3(0, 0, angle), seconds);
}
