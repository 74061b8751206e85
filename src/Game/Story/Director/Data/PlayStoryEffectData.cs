/// <summary>
/// effectId is also what StopStoryEffectCmd later removes the effect by.
/// </summary>
public sealed class PlayStoryEffectData
{
    public int effectId = -1;
    public Vector2 effectPos;
}
