using Newtonsoft.Json.Linq;

/// <summary>Blends an object that it is handed over to a clip. Tracks hand it none.</summary>
public sealed class QZCrossFadeEvent : CinemaActorEvent
{
    public string Animation = "";
    public string AnimationDes = "";
    public float TargetWeight = 0.2f;
    public int PlayMode;
    public int WrapMode = 2;

    public override void Init(JObject data, TrackGroup group)
    {
        TakeCharacterOf(group);
        Register();
    }

    public override void Trigger(GameObject actor)
    {
        if (actor?.GetComponentInChildren<Animation>()?.CrossFade(Animation, TargetWeight, (PlayMode)PlayMode) is { } state)
            state.WrapMode = (WrapMode)WrapMode;
    }

    public override void Reverse(GameObject actor) => actor?.GetComponentInChildren<Animation>()?.Stop();
}
