using Newtonsoft.Json.Linq;

/// <summary>An action of its group's character that the story's model knows of.</summary>
public abstract class RegisteredActorAction : CinemaActorAction
{
    public override void Init(JObject data, TrackGroup group)
    {
        TakeCharacterOf(group);
        Register();
    }

    public override void End(float startTimer, GameObject actor) { }
}
