using Newtonsoft.Json.Linq;

/// <summary>A spotlight on a point of the screen.</summary>
public sealed class QZJuGuangDengEvent : ScreenAnimationAction
{
    /// <summary>Design units from the middle of the screen.</summary>
    public float x, y;

    protected override string Template => "uiEffect_juguangdeng2";

    public override void Init(JObject data, TrackGroup group) { }

    public override void Trigger()
    {
        if (Manager.Animation?.CreateAniObj(Template) is not { } light)
        {
            QTK.Log.E("没有找到UI动画-" + Template + " (no such view)");
            return;
        }
        if (light.Transform.Find("tranform") is RectTransform beam)
            beam.AnchoredPosition = new(x, y);
        base.Trigger();
    }
}
