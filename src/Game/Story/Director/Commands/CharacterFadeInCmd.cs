/// <summary>Fades somebody into sight.</summary>
public sealed class CharacterFadeInCmd : DirectorCmd<CharacterFadeInData>
{
    protected override void Run()
    {
        var actor = ActorOf(data.chaId);
        // Without an actor nobody would call back, so the script then goes on instead of waiting
        // forever.
        Run(data.isWait && actor is not null, done => actor?.FadeIn(data.duration, done));
    }
}
