using Newtonsoft.Json.Linq;

/// <summary>Its group's character leaves the conversation. It needs a global track inside that group.</summary>
public sealed class QZRemovePotraitEvent : RegisteredEvent
{
    public override void Init(JObject data, TrackGroup group)
    {
        TakeIdOf(group);
        base.Init(data, group);
    }

    public override void Trigger()
    {
        if (ChaId > 0)
            Manager.Dialog?.RemovePotrait(ChaId);
    }
}
