/// <summary>Places an effect in the town.</summary>
public sealed class PlayStoryEffectCmd : DirectorCmd<PlayStoryEffectData>
{
    protected override void Run()
    {
        Director.ShowEffect(data.effectId, data.effectPos);
        Done();
    }
}
