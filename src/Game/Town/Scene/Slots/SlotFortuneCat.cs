using QTK;

/// <summary>A decoration that answers a tap with a clip, and can't be dressed by a long press.</summary>
public sealed class SlotFortuneCat : SlotTouchMono
{
    const string ClickClip = "buildAnim_click";
    const string IdleClip = "buildAnim_idle";

    Animation animation;
    bool isPlayClick;

    public override void initData() => animation = GetComponent<Animation>();
    public override void OnTouchDown() => isSelected = true;
    public override void OnTouchMove() => isSelected = false;

    /// <summary>Holding it fills no gauge.</summary>
    public override void UpdateView() { }

    public override void OnTouchUp()
    {
        if (!isSelected || isPlayClick || animation?.Play(ClickClip) is not { } click)
            return;
        isPlayClick = true;
        if (animation.Has(IdleClip))
            this.After(click.Length, Rest);
    }

    void Rest()
    {
        isPlayClick = false;
        animation.Play(IdleClip);
    }
}
