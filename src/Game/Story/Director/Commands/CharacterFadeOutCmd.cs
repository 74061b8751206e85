/// <summary>Fades somebody out of sight.</summary>
public sealed class CharacterFadeOutCmd : DirectorCmd<CharacterFadeOutData>
{
    protected override void Run()
    {
        // Null when nobody has this id or he is no Character; then there is no callback to wait
        // for.
        var actor = ActorOf(data.chaId);
        Run(data.isWait && actor is not null, done => actor?.FadeOut(data.duration, done));
    }
}
