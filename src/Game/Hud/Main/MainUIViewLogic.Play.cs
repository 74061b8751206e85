/*
 * Starts the next main line level and keeps its button up to date. A press goes through DoPlayGame
 * to ExitAnim, which sends the buttons away under a touch mask and then lets the loading screen
 * take over. The arrow is a small state machine in arrowState and arrowTime; it moves on only when
 * UpdateArrow is called, so that has to happen again and again.
 */
using QTK;

// The one big button, and the arrow that points at it when nothing has happened for a while.
public sealed partial class MainUIViewLogic
{
    const float LeaveSeconds = 0.4f;
    const string LeafIcon = "icon_exchanger_leafs";

    public AniButton PlayGameBtn;
    public Animation PlayGameBtnAni;
    public Text PlayBtnText;
    /// <summary>Covers the button's usual colour before a hard level.</summary>
    public GameObject HardLook;
    /// <summary>What the next level brings for an event.</summary>
    public Image ExchangeIcon;
    public Transform PlayGameArrowNode;
    public float arrowTipTime = 10;
    public float arrowTipTimeShow = 3;

    /// <summary>The second in which the arrow came or went.</summary>
    [NotCopied] public long arrowTime;
    /// <summary>0 at rest, 1 waiting, 2 in sight.</summary>
    [NotCopied] public int arrowState;

    /// <summary>
    /// The saved stage is the one to play next. With 500 stages, 500 is still to be played and 501
    /// means that all are done.
    /// </summary>
    public static bool IsEveryLevelDone => GameDataModel.GetMaxStage() < Player.gameDataModel.GetGameDataVO(GameCSVType.MainLine).stage;

    public void DoPlayGame()
    {
        if (IsStorying)
            return;
        Report(2);
        if (IsEveryLevelDone)
        {
            // Returns before the button is disabled, so it can be pressed again after the message.
            CommonCompleteViewLogic.showLevelOver();
            return;
        }
        // Keeps a second press from starting the level twice while the buttons leave. OnEnable
        // makes the button usable again.
        PlayGameBtn.Interactable = false;
        ExitAnim(() =>
        {
            GameViewLogicData.Instance.GameCsvType = GameCSVType.MainLine;
            UILOGO2Logic.Show(resLoader ??= new(), Player.gameDataModel.DoPlayStageLogic);
        });
    }

    public void UpatePlayBtnView()
    {
        if (IsEveryLevelDone)
        {
            PlayBtnText.Value = LocalizedLang.GetUIValueByKey(LangTypeKey.Level_Done);
            // The last level may have been a hard one, so its look has to be taken off here too.
            HardLook.SetActive(false);
            return;
        }
        var progress = Player.gameDataModel;
        int stage = progress.GetGameDataVO(GameCSVType.MainLine).stage;
        // The table's name is put together from the stage file's name and its id. Without a row
        // the old caption and look stay as they are.
        if (CsvDataCached.GetCsvLineData<GameCsvData>($"{progress.stageFileName}_{GameDataModel.GetStageFileID()}", stage) is not { } row)
            return;
        // The player sees the row's level_id, which need not equal the stage used to look it up.
        PlayBtnText.Value = $"{LocalizedLang.GetUIValueByKey("Level")} {row.level_id}";
        HardLook.SetActive(row.isHardLevel == 1);
    }

    /// <summary>All buttons leave; then the callback may change the place.</summary>
    void ExitAnim(Action callback)
    {
        DispatchEvent(UserEventType.TOP_HIDE_SUB_UPDATE, TopUIViewLogic.AllSubList);
        // Changes only what is in sight. m_Current_TopSub and the stack keep their values, so
        // nothing has to be popped afterwards.
        UpdateSubVisble(MainUIInfoType.EMPTY);
        ViewManager.Instance.SetTouchMaskVisible(true);
        Schedule(_ =>
        {
            // The mask goes before the callback runs, so what the callback opens isn't covered by
            // it.
            ViewManager.Instance.SetTouchMaskVisible(false);
            callback();
        }, 0, 1, LeaveSeconds);
    }

    void _UpdatePlayGameExchangeIcon()
    {
        // Once HasShowCollectPanel is set, the stored key alone decides about the leaf; until then
        // the exchange's status does.
        bool isOn = Player.gameDataModel.GetGameDataVO(GameCSVType.MainLine).HasShowCollectPanel
            ? Player.gameDataModel.GetItem("GameDataModel_ExchangeItemConfigKey").IsNotNullAndEmpty()
            : Player.exchangeModel.GetStatus(true) == ActivityStatus.PLAYING;
        string icon = isOn ? LeafIcon : null;
        var easter = Player.commonEasterConversionModel;
        // Comes second so that the Easter currency replaces the leaf when both are on. If the
        // currency has no item entry, the leaf's result stands.
        if (easter.GetStatus(true) == ActivityStatus.PLAYING && Player.itemDataModel.GetIItemVOById(easter.GetConversionCurrencyId()) is { } currency)
            icon = currency.icon;
        ExchangeIcon.SetSelfActive(icon is not null);
        // The sprite's name tells whether the right picture is already there, which saves loading
        // it again.
        if (icon is null || ExchangeIcon.Sprite?.Name == icon)
            return;
        ExchangeIcon.Sprite = Load<Sprite>(icon);
        ExchangeIcon.SetNativeSize();
    }

    void UpdateArrow()
    {
        var popups = MainPopManager.Instance;
        // Whatever covers or occupies the main screen sets the arrow back to rest, so the wait
        // then begins anew instead of going on.
        if (m_Current_TopSub != MainUIInfoType.ALL || ViewManager.Instance.GetOpenViewIdx() > 0 || popups.currentSceneType != CurrentSceneType.MAIN
            || !popups.CanPop || GuideManager.Instance.IsPlayGuide() || IsStorying)
        {
            UpdateArrowShow(0, 0, false);
            return;
        }
        long now = TimeManager.Instance.GetTimeStamp(true);
        // One step per call. With the preset times, a wait begun at second 100 shows the arrow at
        // 110 and takes it away at 113; the next call starts waiting again.
        if (arrowState == 0)
            UpdateArrowShow(1, now, false);
        else if (arrowState == 1 && now - arrowTime >= arrowTipTime)
            UpdateArrowShow(2, now, true);
        else if (arrowState == 2 && now - arrowTime >= arrowTipTimeShow)
            UpdateArrowShow(0, 0, false);
    }

    /// <summary>
    /// State, time and visibility belong together, so they are set in one place. At rest the time
    /// is not read, and callers pass 0.
    /// </summary>
    public void UpdateArrowShow(int state, long time, bool isShow)
    {
        (arrowState, arrowTime) = (state, time);
        PlayGameArrowNode.SetSelfActive(isShow);
    }
}
