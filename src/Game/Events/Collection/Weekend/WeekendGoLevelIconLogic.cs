/*
 * Keeps the icon in step with the race: the day's cake, the time left, and hidden when no day is
 * on. While enabled it listens to UPDATE_TIMER, and each tick in the main scene refreshes it
 * through ShowSection. If that changes CurSection to another running day, the tick may also open
 * the race's view.
 */
using QTK;

/// <summary>The weekend race's icon, with another cake each day. When a day begins before the player's eyes it opens the race.</summary>
public sealed class WeekendGoLevelIconLogic : MainUIButtonLogic
{
    public Text lbTime;
    public List<GameObject> iconSection_ = [];

    int CurSection;
    /// <summary>
    /// Counts timer ticks in a row in the main scene; any other scene, or no running day, sets it
    /// back to 0.
    /// </summary>
    int inMainSceneTime;

    static WeekendGoLevelModel Model => Player.weekendGoLevelModel;

    protected override void OnEnable() => EventManager.Instance.AddEventListener(UserEventType.UPDATE_TIMER, OnUpdateTime);
    protected override void OnDisable() => EventManager.Instance.RemoveEventListener(UserEventType.UPDATE_TIMER, OnUpdateTime);

    public override void init() => ShowSection();

    public void OnClickWeekendGoLevelIcon()
    {
        if (!IsMutipleTouch() && Model.GetCurActivitySection() != 0)
            Open(true);
    }

    static void Open(bool isClick)
        => ViewManager.Instance.ShowView<WeekendGoLevelView2Logic>(new WeekendGoLevelView2Data { isClickOpen = isClick }, ViewManager.ViewLayer.NORMAL, true);

    void OnUpdateTime(int tag, object data)
    {
        inMainSceneTime = MainPopManager.Instance.currentSceneType == CurrentSceneType.MAIN ? inMainSceneTime + 1 : 0;
        if (inMainSceneTime == 0)
            return;
        int before = CurSection;
        ShowSection();
        // From the second tick on, a change means that the day began while the player was
        // watching; on the first it may just be the refresh after coming back.
        if (CurSection == before || CurSection == 0 || inMainSceneTime < 2 || ViewManager.Instance.GetOpenViewIdx() > 0
            || QZStoryManager.Instance.isStorying || !Model.TodayCanAutoPopWeekendActivityView())
            return;
        // It would open twice if it waits among the pop-ups already.
        if (MainPopManager.Instance.popDic.GetValueOrDefault(MainPopId.WeekendGoLevel) is { showNum: >= 1 })
            return;
        Open(false);
        // Uses up today's automatic opening, which WeekendGoLevelPop checks too.
        Model.RecordTodayAutoPopWeekendActivityView();
    }

    void ShowSection()
    {
        CurSection = Model.GetCurActivitySection();
        if (CurSection == 0)
        {
            inMainSceneTime = 0;
            GameObject.SetActive(false);
            return;
        }
        lbTime.Value = TimeUtils.GetTimeFormat(Model.userWeekendGoLevelVO.EndOf(CurSection) - TimeManager.Instance.GetTimeStamp(true));
        // Sections count from 1, the list from 0.
        for (int i = 0; i < iconSection_.Count; i++)
            iconSection_[i].SetActive(i + 1 == CurSection);
    }
}
