/// <summary>Takes an effect away.</summary>
public sealed class StopStoryEffectCmd : DirectorCmd<StopStoryEffectData>
{
    protected override void Run()
    {
        // The id alone picks the effect, and the script goes on at once.
        Director.RemoveEffec(data.effectId);
        Done();
    }
}
