using Newtonsoft.Json.Linq;

/// <summary>An event of the whole story that the story's model knows of.</summary>
public abstract class RegisteredEvent : CinemaGlobalEvent
{
    public override void Init(JObject data, TrackGroup group) => Register();
}
