using QTK;

/// <summary>An icon at the side of the main screen. Every feature brings its own, built on this.</summary>
public class MainUIButtonLogic : Component
{
    [Optional] public Animation btnAnimation;
    [NotCopied] public ResLoader loader;
    /// <summary>What another screen than the main one wants to tell the icon.</summary>
    [NotCopied] public object parameter;
    public string showAnim = "TopUIView_begin_ani";
    public string hideAnim = "TopUIView_over_ani";

    /// <summary>Called whenever the icon is shown: it looks at its feature anew.</summary>
    public virtual void init() { }

    public virtual void PlayAim(bool show)
    {
        if (!btnAnimation.Exists())
            return;
        btnAnimation.Stop();
        btnAnimation.Play(show ? showAnim : hideAnim);
    }

    /// <summary>Icons don't answer when the player holds the town with several fingers.</summary>
    public static bool IsMutipleTouch() => Input.TouchCount > 1;
}
