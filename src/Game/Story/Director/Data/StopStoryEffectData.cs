/// <summary>
/// effectId must match the one that PlayStoryEffectData placed the effect with.
/// </summary>
public sealed class StopStoryEffectData
{
    public int effectId = -1;
}
