/// <summary>
/// audioId names a row of the story audio table, which holds the path.
/// </summary>
public sealed class PlayBackMusicData
{
    public int audioId = -1;
}
