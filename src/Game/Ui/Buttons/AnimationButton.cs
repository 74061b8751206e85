/// <summary>A plain button that bounces when it is let go.</summary>
public sealed class AnimationButton : Button
{
    public override void OnPointerUp(PointerEvent e)
    {
        base.OnPointerUp(e);
        Transform.KillTweens();
        new Sequence().Append(Transform.ScaleTo(1.2f, 0.1)).Append(Transform.ScaleTo(0.9f, 0.2)).Append(Transform.ScaleTo(1, 0.15));
    }
}
