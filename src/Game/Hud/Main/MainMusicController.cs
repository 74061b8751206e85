using QTK;

/// <summary>The music of the town: each map has its tunes, and in winter one of its own takes turns with them.</summary>
public sealed class MainMusicController : GameMusicController
{
    const float Pause = 7;
    const float FadeSeconds = 3.5f;
    const int FirstMap = 10;
    const int SecondMap = 20;
    const string Winter = "music_main_scene_shengdanjie_1";

    static readonly string[] single = ["music_main_scene_1"];
    static readonly string[] firstTown = ["music_main_scene_1", "music_main_scene_2", "music_main_scene_3", "music_main_scene_4"];
    static readonly string[] secondTown = ["music_main_scene_R2_1", "music_main_scene_R2_2"];

    string[] musicArray;
    CosplayChooseType activeType;

    bool IsWinter => activeType is CosplayChooseType.Christmas or CosplayChooseType.NewYear;

    public MainMusicController()
        => EventManager.Instance.AddEventListener(UserEventType.TOWNMAP_ACTIVE_HANDLE, TownMapActiveHandle);

    public override void PlayMusic()
    {
        if (musicArray is null)
            UpdateMusicArray();
        PlayOne(musicArray, Pause, FadeSeconds);
    }

    /// <summary>Begins anew with the tunes of the present town.</summary>
    public void ResetData()
    {
        UpdateMusicArray();
        PlayMusic();
    }

    public void UpdateMusicArray()
    {
        string[] tunes = TownMapCtrl.Instance.GetCurTownMapID() is >= 0 and var map ? TunesOf(map) : null;
        tunes ??= musicArray?.Except([Winter]).ToArray() ?? single;
        musicArray = IsWinter ? [.. tunes, Winter] : tunes;
    }

    public void TownMapActiveHandle(int val, object data)
    {
        if (data is not CosplayChooseType type || type == activeType)
            return;
        bool wasWinter = IsWinter;
        activeType = type;
        UpdateMusicArray();
        if (IsWinter == wasWinter)
            return;
        // Winter begins with its own tune.
        musicList.Clear();
        if (IsWinter)
            musicList.Add(Winter);
        // A level has a tune of its own.
        if (!GuideManager.Instance.mGameViewLogic.Exists())
            PlayMusic();
    }

    public void OnExit() => EventManager.Instance.RemoveEventListener(UserEventType.TOWNMAP_ACTIVE_HANDLE, TownMapActiveHandle);

    /// <summary>Null for a map without tunes of its own.</summary>
    static string[] TunesOf(int map)
    {
        if (!StaticDataManager.instance.IsLoadFinish(false))
            return single;
        return TownMapCtrl.Instance.GetMapNameByMapIDAreaID(map, 0) switch
        {
            FirstMap => firstTown,
            SecondMap => secondTown,
            _ => null,
        };
    }
}
