using Newtonsoft.Json.Linq;

/// <summary>Strolls by himself from now on, also after a restart.</summary>
public sealed class QZSetChaAIEvent : CinemaActorEvent
{
    /// <summary>The file of the stroll.</summary>
    public string AIId = "";

    public override void Init(JObject data, TrackGroup group)
    {
        TakeIdOf(group);
        Register();
    }

    public override void Trigger(GameObject actor)
    {
        Manager.AddCharacterAI(ChaId, AIId);
        Player.characterModel.SetChaAiId(ChaId, AIId);
    }
}
