namespace Engine;

/// <summary>The knob of a switch: it lies at one end of the toggle above and slides to the other when that is on.</summary>
public sealed class SwitchKnob : Component
{
    const double SlideTime = 0.15;

    Toggle toggle;
    float rest;

    /// <summary>How far it slides to the right, in design units.</summary>
    public float Travel = 48;

    protected override void OnCreate()
    {
        toggle = GetComponentInParent<Toggle>();
        rest = RectTransform.AnchoredPosition.X;
    }

    protected override void OnEnable()
    {
        toggle.ValueChanged.Add(Slide);
        RectTransform.AnchoredPosition = new(Goal, RectTransform.AnchoredPosition.Y);
    }

    protected override void OnDisable() => toggle.ValueChanged.Remove(Slide);

    float Goal => toggle.Value ? rest + Travel : rest;

    void Slide(bool on)
    {
        RectTransform.KillTweens();
        RectTransform.AnchoredMoveXTo(Goal, SlideTime);
    }
}
