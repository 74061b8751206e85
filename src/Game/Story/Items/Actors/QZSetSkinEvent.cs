using Newtonsoft.Json.Linq;

/// <summary>The change of clothes of older story files. It is read and changes nothing.</summary>
public sealed class QZSetSkinEvent : CinemaActorEvent
{
    public string SkinName = "";

    public override void Init(JObject data, TrackGroup group)
    {
        TakeIdOf(group);
        Register();
    }

    public override void Trigger(GameObject actor) { }
}
