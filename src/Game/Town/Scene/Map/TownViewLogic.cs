using QTK;

/// <summary>The town behind the main screen. It opens while the game loads, and starts everything that lives in it.</summary>
[PrefabPath("TownView")]
public class TownViewLogic : BaseViewLogic
{
    const float DownloadAfter = 5;

    /// <summary>How often the town has come into sight. The first time it is only made, while the game loads.</summary>
    int m_enter_num;
    bool _isMusicOn;

    public MainMusicController musicController { get; private set; }

    public override void OnEnter()
    {
        var map = TownMapCtrl.Instance;
        map.InitMap(this, map.GetTownMapDic().ContainsKey(map.GetCurTownMapID()) ? map.GetCurTownMapID() : 1, false);
        QZStoryManager.Instance.Init();
        QZStoryManager.Instance.SetTownView(this);
        TownSlotManager.Instance.InitManager();
        TownSlotManager.Instance.SetCosplayMode(SlotManagerMode.SMM_NORMAL);
        TownWayPointManager.Instance.Init();
        InformationManager.Instance.Init();
        NpcManager.Instance.Init();
        NpcManager.Instance.AddOfflineReward();
        CarManage.Instance.Init();
        CarManage.Instance.SetTownView(this);
        TownCamera.FocusToCharacter();
        AddEventListener(UserEventType.ENTER_TOWN, Enter);
        AddEventListener(UserEventType.GAME_STATUS, OnGameStatus);
    }

    public override void OnExit()
    {
        base.OnExit();
        musicController.OnExit();
    }

    /// <summary>Shows or hides all of the world.</summary>
    public void SetTownViewVisible(bool vb) => ViewManager.Instance.gameLayer.SetSelfActive(vb);

    public void setUIVisible(bool isVisible) => GameObject.SetActive(isVisible);

    protected override void OnCreate() => musicController = new();

    protected override void OnEnable()
    {
        if (m_enter_num++ == 0)
            return;
        // Between a level and its results the town is there for a moment: a tune that nobody hears must not count as the latest.
        TimeManager.Instance.ScheduleOnce(musicController.PlayNext, musicController);
        _isMusicOn = true;
    }

    protected override void OnDisable()
    {
        if (_isMusicOn)
            musicController.StopMusic();
        _isMusicOn = false;
    }

    void Enter(int tag, object data)
    {
        SetTownViewVisible(true);
        if (GameConst.RES_TYPE == ResConstType.BASE)
            this.After(DownloadAfter, static () => HotPatchManager.Instance.ManualDownload(null));
        AnimalMrg.Instance.Init();
    }

    /// <summary>Behind a level nothing of the town is drawn or moved.</summary>
    void OnGameStatus(int tag, object data)
    {
        if (data is not bool isInLevel)
            return;
        setUIVisible(!isInLevel);
        TownCamera.Current.SetSelfActive(!isInLevel);
    }
}
