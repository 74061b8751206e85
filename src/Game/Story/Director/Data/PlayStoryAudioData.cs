/// <summary>
/// times counts only with isWait; otherwise the sound plays once.
/// </summary>
public sealed class PlayStoryAudioData
{
    public int audioId = -1;
    public bool isWait;
    public int times = 1;
}
