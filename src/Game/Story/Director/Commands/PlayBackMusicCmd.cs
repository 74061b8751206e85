/*
 * Stops the current music, then starts the track of audioId's row and lets the script go on; an id
 * without a row leaves silence.
 */
using QTK;

/// <summary>Changes the music.</summary>
public sealed class PlayBackMusicCmd : DirectorCmd<PlayBackMusicData>
{
    protected override void Run()
    {
        AudioManager.Instance.StopMusic();
        if (Tables.GetStoryAudioById(data.audioId) is { } row)
            AudioManager.Instance.PlayMusic(row.audioPath, true, true);
        Done();
    }
}
