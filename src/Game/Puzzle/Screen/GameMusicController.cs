using QTK;

/// <summary>
/// The music of the levels: every tune once, by chance, with a breath in between, and then all over again. It outlives the level, which is hardly
/// longer than a tune.
/// </summary>
public class GameMusicController
{
    /// <summary>Cheers a win. It rings on over whatever the player opens next, and only then the music comes in.</summary>
    public const string Fanfare = "sound_game_win";

    const float Pause = 4, FadeSeconds = 1;

    static readonly string[] usual = ["music_Level_scene_1", "music_Level_scene_2", "music_Level_scene_3", "music_Level_scene_4"];
    static readonly string[] halloween = ["music_Level _scene_wanshengjie_1"];

    /// <summary>What has not been played yet this time round.</summary>
    protected readonly List<string> musicList = [];
    string latest;

    static GameMusicController() => Frame.Resetting += static () => OfLevels = new();

    public static GameMusicController OfLevels { get; private set; } = new();

    static string[] TunesOfLine => GameViewLogicData.m_Instance.m_gameCsvType == GameCSVType.Halloween ? halloween : usual;

    public virtual void PlayMusic() => PlayOne(TunesOfLine, Pause, FadeSeconds);

    public void PlayNext(float dt) => PlayMusic();

    /// <summary>The present tune plays to its end and none follows.</summary>
    public void StopMusic() => TimeManager.Instance.ClearSchedule(this);

    /// <param name="tunes">Those of the present place and line.</param>
    protected void PlayOne(string[] tunes, float pause, float fadeSeconds)
    {
        var sound = AudioManager.Instance;
        if (sound.MusicName == Fanfare && sound.MusicSecondsLeft is > 0 and var rest)
        {
            StopMusic();
            TimeManager.Instance.Schedule(this, PlayNext, rest, 1, -1);
            return;
        }
        if (!musicList.Exists(MayCome))
            musicList.AddRange(tunes.Except(musicList));
        var next = musicList.FindAll(MayCome);
        latest = next[Rng.Shared.Next(next.Count)];
        musicList.Remove(latest);
        StopMusic();
        sound.StopMusic();
        GoOnAfter(sound.PlayMusic(latest, false, true), pause);
        // The last level's music may still be fading away.
        sound.FadeInOutGameMusic(fadeSeconds, true);

        // The last one of a round isn't the first of the next.
        bool MayCome(string tune) => tunes.Contains(tune) && (tune != latest || tunes.Length == 1);
    }

    /// <summary>A tune that was switched off and on has begun anew: the next one waits for its end.</summary>
    void GoOnAfter(float seconds, float pause)
    {
        TimeManager.Instance.Schedule(this, dt =>
        {
            if (AudioManager.Instance.MusicSecondsLeft is > 0 and var left)
                GoOnAfter(left, pause);
            else
                PlayNext(dt);
        }, seconds + pause, 1, -1);
    }
}
