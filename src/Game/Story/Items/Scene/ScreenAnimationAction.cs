using Newtonsoft.Json.Linq;

/// <summary>Shows an animation over the whole screen while it lasts.</summary>
public abstract class ScreenAnimationAction : CinemaGlobalAction
{
    protected abstract string Template { get; }

    public override void Init(JObject data, TrackGroup group) => Register();
    public override void Trigger() => Manager.PlayAnimation(Template, null);
    public override void End() => Manager.Animation?.RemoveAnimation();
}
