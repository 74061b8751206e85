using QTK;

/// <summary>Offers to end a countdown for coins, or to shorten it for a video.</summary>
[PrefabPath("QuickBuildView")]
public sealed class QuickBuildViewLogic : DialogLogic
{
    const string VideoPlace = "8";
    const int Hour = 3600;

    public Text titleText, describeText, timer_text, reduceTimerText, quickCoinText;
    public Button quickCoinsBtn, quickAdBtn;
    public Image Engineer;

    /// <summary>Coins for each step that has begun, the step's seconds, and the seconds that a video takes off.</summary>
    [NotCopied] public int PRICE_PER = 50, PRICE_PER_TIME = 900, ADVIDEO_PER_TIME = 900;
    [NotCopied] public int m_price;
    [NotCopied] public QuickBuildViewData Data;

    /// <summary>Nothing more can be bought.</summary>
    bool isOver;
    bool isFinished;

    static GuideManager Guide => GuideManager.Instance;

    public override void OnEnter()
    {
        Data = DataOrNew<QuickBuildViewData>();
        if (StaticDataManager.instance.getConfigConstant("QuickBuildPrice", "").Split(';') is [var price, var step, var video, ..])
            (PRICE_PER, PRICE_PER_TIME, ADVIDEO_PER_TIME) = (price.ToInt(), Math.Max(1, step.ToInt()), video.ToInt());
        m_price = Guide.QuickBuideFree ? 0 : PRICE_PER;
        (titleText.Value, describeText.Value, reduceTimerText.Value) = (Data.title, Data.describe, $"-{ADVIDEO_PER_TIME / 60}min");
        Engineer.Sprite = Load<Sprite>(ITownTaskVO.PictureOf(Data.taskVo?.EngineerPath));
        UpdateView();
        // Nothing else can be opened at home meanwhile: it would come to lie below.
        this.CoverHud(TopUIInfoType.COIN);
        Schedule(_ => UpdateData(), 1, -1, -1);
        QZStoryAutoRun.Instance.TriggerCmd(RunCmdType.QUICK_TASK, OnClickQuickCoinEvent);
    }

    public override void SetLocalization(int tag, object data)
    {
        titleText.Value = LocalizedLang.GetUIValueByKey(LangTypeKey.QuickBuildTitle);
        describeText.Value = LocalizedLang.GetUIValueByKey(LangTypeKey.QuickBuildDes);
    }

    /// <summary>However it closes, the back key too.</summary>
    public override void OnExit()
    {
        isOver = true;
        Guide.QuickBuideFree = false;
        if (!isFinished)
            Data.action?.Invoke();
    }

    public override void OnBeforeHide() => isOver = true;

    /// <summary>Seconds that are left; -1 when nothing counts down.</summary>
    public long GetCompleteTime()
        => Data.slotID > 0 ? Player.townModel.GetCompleteTime(Data.slotID) : Data.taskVo is { } task ? Math.Max(0, task.GetCompleteTaskTime(true)) : -1;

    /// <summary>A countdown that runs out by itself needs no help.</summary>
    public void UpdateData()
    {
        if (isOver)
            return;
        UpdateView();
        if (GetCompleteTime() != 0)
            return;
        CloseViewAin();
        Guide.FinishCmd();
    }

    public void UpdateView()
    {
        if (GetCompleteTime() is >= 0 and var seconds)
        {
            m_price = Guide.QuickBuideFree ? 0 : PRICE_PER * (int)(seconds / PRICE_PER_TIME + 1);
            timer_text.Value = TimeManager.Instance.GetSecondString(seconds, seconds >= Hour);
        }
        quickCoinText.Value = $"{m_price}";
    }

    public void OnClickQuickCoinEvent()
    {
        Log.I("点击消耗金币加速按钮事件 (sped up with coins)");
        // It may have run out since the last look, and then costs nothing.
        UpdateData();
        if (isOver)
            return;
        if (m_price > 0)
        {
            if (!Player.itemDataModel.Spend((int)EItemID.Coin, m_price, InfoReportSource.QuickBuild, EItemChgReason.CutCoin))
            {
                onCoinNotEnoughLogic();
                return;
            }
        }
        StarQuickBuild();
    }

    public void OnClickQuickAdEvent()
    {
        Log.I("击看广告加速按钮事件 (sped up with a video)");
        if (!isOver)
            RewardVideo.Show(VideoPlace, ReduceBuildTime);
    }

    public void ReduceBuildTime()
    {
        if (Data.slotID > 0)
            Player.townModel.ReduceCompleteTime(Data.slotID, ADVIDEO_PER_TIME);
        else if (Data.taskVo is { } task)
            Player.townTaskModel.SetTaskLastTime(task.TaskID, ADVIDEO_PER_TIME);
        if (isOver)
            return;
        UpdateView();
        if (GetCompleteTime() < 1)
            StarQuickBuild();
    }

    public void OnCloseEvent() => CloseViewAin();

    void StarQuickBuild()
    {
        isFinished = true;
        quickCoinsBtn.Interactable = quickAdBtn.Interactable = false;
        CloseViewAin();
        Data.callback?.Invoke();
    }

    static void onCoinNotEnoughLogic()
        => ViewManager.Instance.ShowView<ShopViewLogic>(new ShopViewData { enterWay = EnterShopViewWay.CoinNotEnough }, ViewManager.ViewLayer.NORMAL, false);
}
