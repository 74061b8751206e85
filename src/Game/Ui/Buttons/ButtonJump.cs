namespace QTK;

/// <summary>A button that hops when it is let go.</summary>
public sealed class ButtonJump : AniButton
{
    const float UsualJump = 0.18f;

    static readonly (float Height, float Seconds)[] hops = [(1, 0.15f), (0.5f, 0.15f), (0.2f, 0.1f)];

    /// <summary>How high, in design units. 0 is a part of its own height.</summary>
    public float jumpValue;

    Sequence jump;
    Vector3 home;

    public void SetJumpValue(float value) => jumpValue = value;

    public override void OnPointerDown(PointerEvent e) { }

    public override void OnPointerUp(PointerEvent e)
    {
        if (jump is { IsActive: true })
            Transform.LocalPosition = home;
        home = Transform.LocalPosition;
        Transform.KillTweens();
        float height = jumpValue == 0 ? UsualJump * RectTransform.Height : jumpValue;
        jump = new Sequence();
        foreach (var (share, seconds) in hops)
            jump.Append(Transform.LocalMoveYTo(home.Y + height * share, seconds).SetEase(Ease.OutCubic))
                .Append(Transform.LocalMoveYTo(home.Y, seconds).SetEase(Ease.InCubic));
    }
}
