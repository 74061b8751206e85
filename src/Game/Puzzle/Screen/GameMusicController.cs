using QTK;

/// <summary>The music of the levels: every tune once, by chance, with a breath in between, and then all over again.</summary>
public class GameMusicController
{
    const float Pause = 4;

    static readonly string[] usual = ["music_Level_scene_1", "music_Level_scene_2", "music_Level_scene_3", "music_Level_scene_4"];
    static readonly string[] halloween = ["music_Level _scene_wanshengjie_1"];

    /// <summary>What has not been played yet this time round.</summary>
    protected readonly List<string> musicList = [];

    public GameMusicController() => musicList.AddRange(TunesOfLine);

    static string[] TunesOfLine => GameViewLogicData.m_Instance.m_gameCsvType == GameCSVType.Halloween ? halloween : usual;

    public virtual void PlayMusic()
    {
        if (musicList.Count == 0)
            musicList.AddRange(TunesOfLine);
        PlayOne(Pause);
    }

    public void PlayNext(float dt) => PlayMusic();

    /// <summary>The present tune plays to its end and none follows.</summary>
    public void StopMusic() => TimeManager.Instance.ClearSchedule(this);

    protected void PlayOne(float pause)
    {
        int chosen = Rng.Shared.Next(musicList.Count);
        StopMusic();
        AudioManager.Instance.StopMusic();
        float length = AudioManager.Instance.PlayMusic(musicList[chosen], false, true);
        musicList.RemoveAt(chosen);
        TimeManager.Instance.Schedule(this, PlayNext, length + pause, 1, -1);
    }
}
