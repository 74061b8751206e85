/*
 * Hands objName to the base class as the view to play, and only logs a warning when it is empty.
 */
using Newtonsoft.Json.Linq;

/// <summary>Shows any template over the whole screen.</summary>
public sealed class QZPlayUIAniEvent : ScreenAnimationAction
{
    public string objName = "";

    protected override string Template => objName;

    /// <summary>
    /// Skips the base class's Register call.
    /// </summary>
    public override void Init(JObject data, TrackGroup group) { }

    public override void Trigger()
    {
        if (objName.Length == 0)
            QTK.Log.W("UI动画名称为空! (no view is named)");
        else
            base.Trigger();
    }
}
