/*
 * Builds the track from two templates, keeps its bar, button and countdown up to date, and starts
 * the event's levels. OnEnter loads the Halloween stage, creates the cells and then subscribes to
 * the timer and to HALLOWEEN_REFRESH_ITEM. Progress and rewards stay in HalloweenModel; the screen
 * only holds the cells and the bar's section lengths, both in track order. Each timer tick checks
 * whether the levels have ended, which redraws the screen once, or the event has closed, which
 * closes it.
 */
using QTK;

/// <summary>Halloween's screen: the track of rewards beside a bar that runs down it, and the way into the event's levels.</summary>
[PrefabPath("HalloweenView")]
public sealed class HalloweenViewLogic : CountedDialogLogic
{
    /// <summary>Above the first cell, where the bar begins.</summary>
    const float Head = 56, Foot = 12;

    public Text CountDownTimeText, ConfirmText, TipText;
    public ScrollView ScrollView;
    /// <summary>
    /// Templates that CopyAt clones for each reward; ItemCell's height also sets the distance
    /// between rows.
    /// </summary>
    public RectTransform ItemCell, ProgressIconImg;
    public Slider Slider;
    public AniButton ConfirmButton;

    [NotCopied] public HalloweenViewData Data;
    [NotCopied] public List<HalloweenItemLogic> itemList = [];
    /// <summary>The length of the bar for each reward.</summary>
    [NotCopied] public List<float> iconList = [];

    /// <summary>
    /// The first is set by InitInfoData for OnAfterShow; the second lets the end of play redraw the
    /// screen just once.
    /// </summary>
    bool m_IsGuide, m_IsShowUpdate;

    static HalloweenModel Model => Player.halloweenModel;

    RectTransform Content => ScrollView.Content;

    public static void Open()
        => ViewManager.Instance.ShowView<HalloweenViewLogic>(new HalloweenViewData { state = HalloweenViewData.ByPlayer }, ViewManager.ViewLayer.NORMAL, true);

    public override void OnEnter()
    {
        Data = DataOrNew<HalloweenViewData>();
        // Only the pop-up after won levels restarts their count; opening the screen by hand leaves
        // it alone.
        if (Data.showType == HalloweenViewData.AfterLevels)
            Model.ResetAutoPopIdx();
        // Comes before the report and the button, which both read the Halloween stage id.
        Player.gameDataModel.LoadHalloweenGameVO();
        Model.EventDotHalloweenMethon(0, 1, Data.state == HalloweenViewData.ByPlayer ? 1 : 2, 0);
        // Must precede ShowTime, which looks through itemList for a reward that can be bought.
        InitInfoData();
        ShowGoButton();
        ShowTime();
        AddEventListener(UserEventType.UPDATE_TIMER, (_, _) => ShowTime());
        AddEventListener(UserEventType.HALLOWEEN_REFRESH_ITEM, (_, _) => Refresh());
        this.CoverHud(TopUIInfoType.COIN, TopUIInfoType.MONEY).WithoutPlus();
    }

    public override void OnAfterShow()
    {
        if (m_IsGuide)
            DispatchEvent(UserEventType.GUIDE_OPEN_NEW_FUNCTION, GuideNewFunctionType.Hallown);
    }

    public void OnClickClose(int clickType)
    {
        CloseViewAin();
        Model.EventDotHalloweenMethon(1, 1, clickType + 1, 0);
    }

    public void OnClickHelp() => ViewManager.Instance.ShowView<HalloweenHelpViewLogic>(null, ViewManager.ViewLayer.POP, true);
    public void OnClickPreview() => EventPrizes.Preview(Model.GetRewardData(), CloseViewAin, Open);

    public void OnClickGoTo()
    {
        if (QZStoryManager.Instance.isStorying || !Model.CanPlay)
            return;
        // Ends the queue of pop-ups first, so that none follows when this screen closes.
        MainPopManager.Instance.ExitUpdatePopList();
        GameViewLogicData.Instance.GameCsvType = GameCSVType.Halloween;
        UILOGO2Logic.Show(resLoader ??= new(), Player.gameDataModel.DoPlayStageLogic);
        CloseViewAin();
    }

    void InitInfoData()
    {
        int count = Model.GetRewardData().Count;
        float height = ItemCell.Height;
        Content.SetSize(1, Head + height * count + Foot);
        for (int i = 0; i < count; i++)
        {
            var cell = CopyAt(ItemCell, i).GetComponent<HalloweenItemLogic>();
            cell.InitItem(i, this);
            itemList.Add(cell);
            CopyAt(ProgressIconImg, i).GetComponentInChildren<Text>().Value = $"{Model.GetSpaceNum() * (i + 1)}";
            // The first section is shorter, as it ends near the middle of the first cell. With
            // cells 200 high the sections are 114, 200, 200, and three of them make a bar of 514.
            iconList.Add(i == 0 ? height / 2 + Head / 4 : height);
        }
        Slider.RectTransform.SetSize(1, iconList.Sum());
        // The guide points at the first usable reward. While there is none, the index is -1 and
        // the guide stays unasked for a later visit.
        int guided = Model.GetData().guide == 0 ? itemList.FindIndex(static cell => cell.GetItemCellState() == HalloweenItemState.CANUSE) : -1;
        m_IsGuide = guided >= 0;
        UpdatePhaseProgress(!m_IsGuide, guided);
        if (!m_IsGuide)
            return;
        itemList[guided].SetUseItBtnName();
        // Saved at once, so the guide is asked for only once, even if the player leaves it.
        Model.SetGuideState(1);
    }

    /// <summary>The models lie where the first reward belongs.</summary>
    GameObject CopyAt(RectTransform model, int row)
    {
        var copy = Instantiate(model.GameObject, Content);
        copy.RectTransform.AnchoredPosition = model.AnchoredPosition - new Vector2(0, ItemCell.Height * row);
        copy.SetActive(true);
        return copy;
    }

    /// <param name="inCenter">Scrolls to where the bar's fill ends.</param>
    /// <param name="isGuide">Otherwise scrolls to this cell, if it is one.</param>
    void UpdatePhaseProgress(bool inCenter, int isGuide)
    {
        var (step, reached, total) = (Model.GetSpaceNum(), Model.Reached, iconList.Sum());
        // The part of the next section already won. The checks avoid a remainder by zero and an
        // index past the last reward. With 5 levels for each reward, a progress of 12 and sections
        // 114, 200, 200, it is 200 * 2 / 5 = 80, so the fill is 394 of 514.
        float begun = step > 0 && reached < iconList.Count ? iconList[reached] * (Model.GetHalloweenProgressNum() % step) / step : 0;
        float fill = iconList.Take(reached).Sum() + begun;
        Slider.Value = total > 0 ? fill / total : 0;
        // Refresh passes false and -1: the bar moves, but the player's scroll position stays.
        if (!inCenter && isGuide < 0)
            return;
        float target = Head + (inCenter ? fill : iconList.Take(isGuide + 1).Sum()), window = ScrollView.RectTransform.Height;
        // Puts the target in the middle of the window, within the content's ends. A target of 450
        // in a window of 400 scrolls by 250. The inner Max keeps the upper bound from going below
        // 0 when the content is shorter than the window, which Clamp would reject.
        Content.AnchoredPosition = Content.AnchoredPosition with { Y = Math.Clamp(target - window / 2, 0, Math.Max(0, Content.Height - window)) };
    }

    void ShowGoButton()
    {
        string level = $"{Player.gameDataModel.GetStageId(GameCSVType.Halloween)}";
        ConfirmButton.SetUsable(Model.CanPlay);
        ConfirmText.Value = !Model.IsPlaying ? LocalizedLang.GetUIValueByKey(LangTypeKey.EventEnded)
            : !Model.CanPlay ? LocalizedLang.GetUIValueByKey(LangTypeKey.Levelsfinished_tips)
            : Model.GetData().firstMark == 1 ? LocalizedLang.GetUIValueByKey(LangTypeKey.Playlevel_button, level)
            : LocalizedLang.GetUIValueByKey(LangTypeKey.EnterLevel_button);
        // Marked only after the label is chosen, so the first visit reads differently from later
        // ones. The mark also stops HalloweenPop from introducing the event again.
        if (Model.CanPlay && Model.GetData().firstMark == 0)
            Model.SetFirstMark(1);
    }

    void ShowTime()
    {
        // The countdown text depends on whether a reward is waiting to be bought.
        CountDownTimeText.Value = Model.GetCountDownShow(itemList.Exists(static cell => cell.GetItemCellState() == HalloweenItemState.WAIT_UNLOCK));
        TipText.Value = LocalizedLang.GetUIValueByKey(Model.IsPlaying ? "Activity_tips" : "Halloween_lastDay");
        if (!Model.CheckOpen())
            CloseViewAin();
        else if (!Model.IsPlaying && !m_IsShowUpdate)
        {
            // Without this flag every later tick would set up all cells again.
            m_IsShowUpdate = true;
            ShowGoButton();
            Refresh();
        }
    }

    void Refresh()
    {
        // Sets up the existing cells anew instead of copying more, so itemList and iconList keep
        // matching the track.
        foreach (var (i, cell) in itemList.Index())
            cell.InitItem(i, this);
        UpdatePhaseProgress(false, -1);
    }
}
