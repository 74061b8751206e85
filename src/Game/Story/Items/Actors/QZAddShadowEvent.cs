using Newtonsoft.Json.Linq;

/// <summary>Moves the character that it names into the layer of those who throw shadows, or out of it.</summary>
public sealed class QZAddShadowEvent : CinemaActorEvent
{
    public bool isAdd;

    public override void Init(JObject data, TrackGroup group) => Register();

    public override void Trigger(GameObject actor)
    {
        if (isAdd)
            Manager.Character?.AddShadow(ChaId);
        else
            Manager.Character?.RemoveShadow(ChaId);
    }
}
