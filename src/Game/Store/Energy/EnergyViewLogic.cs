/*
 * Sells energy in one dialog, for a video or for an item. OnEnter has InitView read the amounts,
 * the price and the videos left, then follows the countdown that keeps the energy and its timer
 * current. A watched video and a purchase both end in Give, which credits the energy, shows the
 * reward and closes the dialog. Both use the figures that InitView stored, so it has to run before
 * either button is pressed.
 */
using QTK;
using static TopUIInfoType;

/// <summary>More energy at once: for a few videos a day, or for a price that rises with each purchase of the day.</summary>
[PrefabPath("EnergyView")]
public sealed class EnergyViewLogic : CountedDialogLogic
{
    const int Energy = (int)EItemID.Energy;
    const string VideoPlace = "11";
    /// <summary>Places in the constant "EnergyConfig".</summary>
    const int PerVideo = 2, VideosADay = 3, FirstTier = 4;
    /// <summary>
    /// Sent as g_close_type when the dialog closes.
    /// </summary>
    const int ClosedByCross = 1, ClosedByVideo = 3, ClosedByPurchase = 4;

    public static readonly TopUIInfoType[] TopSub = [COIN, MONEY, BOOMING, ENTERTAIN];

    public Text TitleLab, NumLab, InfoLab, InfoLab2, VideoTipLab, VideoAddLab, VideoInfoLab, BuyLab, BuyAddLab, BuyInfoLab;
    public GameObject VideoButton, VideoGray;
    public Transform VideoAddNode, BuyAddNode;
    public Image BuyIcon;

    [NotCopied] public EnergyViewData Data;
    [NotCopied] public ItemVO buyNeedItem = new();

    int m_RewardNumAD, m_RewardNumBuy, videosLeft;

    /// <summary>
    /// Worked out on each read, so it follows the energy held at that moment. Holding exactly
    /// consumeNum is enough.
    /// </summary>
    bool IsShort => Data.isConsume && Items.GetItemNum(Energy) < Data.consumeNum;
    static UserDataModel User => Player.userDataModel;
    static ItemDataModel Items => Player.itemDataModel;

    public override void OnEnter()
    {
        // Comes before InitView, which picks the title through IsShort and so needs Data.
        Data = DataOrNew<EnergyViewData>();
        InitView();
        // Coming from the help wins over a shortage: 3 from the help, 2 when short, otherwise 1.
        AnalyticInit.Send("g_energy_open", new
        {
            g_open_type = Data.isAutoOpen ? 3 : IsShort ? 2 : 1, g_prosperity_id = ProsperityLevelManager.Instance.GetCurProsperityLevel(),
            g_level_id = StoreReports.Level, g_task_id = StoreReports.ReceivedTask,
        });
        this.CoverHud(TopSub).WithoutPlus();
        // Registered before UpdateEnergyAddTime, so that a countdown raised by that call is heard.
        AddEventListener(UserEventType.UPDATE_ENERGY_COUNTDOWN, EventCountDownEnergy);
        Player.prosperityLevelModel.UpdateEnergyAddTime();
    }

    public override void OnExit() => Data.CallBackClose?.Invoke();

    public override bool OnBackPressed()
    {
        // During an animation the press does nothing, yet the result is true either way.
        if (!isPlayAnimation)
            OnClickClose(ClosedByCross);
        return true;
    }

    /// <summary>Hears the seconds until the next energy; below 0 none is coming.</summary>
    public void EventCountDownEnergy(int tag, object val)
    {
        // A null value converts to 0, which still counts as energy on its way; only a negative
        // number hides InfoLab.
        int seconds = Convert.ToInt32(val);
        NumLab.Value = $"{Items.GetItemNum(Energy)}";
        InfoLab.SetSelfActive(seconds >= 0);
        InfoLab2.Value = seconds < 0
            ? LocalizedLang.GetUIValueByKey(LangTypeKey.Piggy_tips)
            : TimeManager.Instance.GetTimeFormatString(seconds, false, true, true, false);
    }

    public void OnClickClose(int closeType)
    {
        CloseViewAin();
        AnalyticInit.Send("g_energy_close", new { g_close_type = closeType });
    }

    public void OnClickHelp() => ViewManager.Instance.ShowView<EnergyHelpViewLogic>(null, ViewManager.ViewLayer.POP, true);

    public void OnClickSeeVideo()
    {
        // Copied now because the callback runs later, when InitView may have changed the field.
        int amount = m_RewardNumAD;
        if (videosLeft < 1)
            TipViewLogic.Show(LocalizedLang.GetUIValueByKey("Energy_NoVideos"));
        else
            RewardVideo.Show(VideoPlace, () =>
            {
                // Set before Give, whose InitView reads the count again for the videos left.
                User.SetEnergyRecoveryNum();
                Give(amount, InfoReportSource.EnergyGetVideo, VideoAddNode, ClosedByVideo);
            }, countsMiss: true);
    }

    public void OnClickBuy()
    {
        // Without an item to pay with there is no sale.
        if (buyNeedItem.id < 1)
            return;
        if (!Items.Spend(buyNeedItem.id, buyNeedItem.num, InfoReportSource.UseMoneyGetEnergy))
        {
            // Nothing has been spent or counted here. The dialog is hidden, not closed, because
            // the shop is handed it.
            SetViewVisible(false);
            ShopViewLogic.Open(EnterShopViewWay.MoneyNotEnough, this);
            return;
        }
        // Counted only after payment; the count picks the price tier the next time InitView runs.
        User.SetEnergyBuyNum();
        Give(m_RewardNumBuy, InfoReportSource.EnergyGetBuy, BuyAddNode, ClosedByPurchase);
    }

    void InitView()
    {
        // Must precede the reads below, so that a reset is already in the purchase and video
        // counts.
        User.CheckEnergyReset();
        string[] config = User.GetEnergyConfig() ?? [];
        // Tiers fill the list from place 4 to its end, and the last one repeats. With 7 entries, 1
        // purchase picks place 5, and 5 purchases pick min(9, 6) = 6. A tier needs exactly four
        // parts, the first of which is ignored: "0;10;2;50" gives 10 energy for 50 of item 2.
        // Otherwise the former values stay.
        if (config.Length > FirstTier
            && config[Math.Min(FirstTier + User.GetEnergyBuyNum(), config.Length - 1)].Split(';') is [_, var gain, var item, var price])
            (m_RewardNumBuy, buyNeedItem.id, buyNeedItem.num) = (gain.ToInt(), item.ToInt(), price.ToInt());
        m_RewardNumAD = config.ElementAtOrDefault(PerVideo).ToInt();
        // Kept from going below 0: a limit of 5 with 6 used gives 0.
        videosLeft = Math.Max(0, config.ElementAtOrDefault(VideosADay).ToInt() - User.GetEnergyRecoveryNum());
        // For Money the picture that BuyIcon already has stays.
        if (buyNeedItem.id != (int)EItemID.Money && Items.GetIItemVOById(buyNeedItem.id) is { } row)
            BuyIcon.Sprite = Load<Sprite>(row.icon);

        TitleLab.Value = LocalizedLang.GetUIValueByKey(IsShort ? LangTypeKey.NewEnergy_Passive_Title : LangTypeKey.Energy_Title);
        (NumLab.Value, BuyLab.Value, VideoTipLab.Value) = ($"{Items.GetItemNum(Energy)}", $"{buyNeedItem.num}", $"{videosLeft}");
        (VideoAddLab.Value, BuyAddLab.Value) = ($"{m_RewardNumAD}", $"{m_RewardNumBuy}");
        // Reads back the label written just above, so the amounts have to be set first.
        VideoInfoLab.Value = LocalizedLang.GetUIValueByKey(LangTypeKey.NewEnergy_Active_Content, VideoAddLab.Value);
        BuyInfoLab.Value = LocalizedLang.GetUIValueByKey(LangTypeKey.NewEnergy_Active_Content, BuyAddLab.Value);
        // Exactly one of the button and its grey twin is visible.
        VideoButton.SetActive(videosLeft > 0);
        VideoGray.SetActive(videosLeft < 1);
    }

    /// <summary>A video pays even when the dialog has gone meanwhile.</summary>
    void Give(int amount, InfoReportSource source, Transform from, int closeType)
    {
        // Credited before anything is shown, so the energy does not depend on the reward view or
        // on this dialog.
        Items.Give(Energy, amount, source, needNotice: false);
        AudioManager.Instance.PlayEffect("sound_feiwu");
        Items.OpenRewardView(new() { id = Energy, num = amount }, () => FloatOverCounter(amount), from, null, RewardType.Energy, 1);
        // From here on only the dialog itself is touched, and it may have closed during the video.
        if (!this.Exists())
            return;
        if (closeType == ClosedByVideo)
            InitView();
        OnClickClose(closeType);
    }

    static void FloatOverCounter(int amount)
    {
        // Without a top bar in the list nothing floats; the energy has been credited already.
        if (ViewManager.viewLogicList.OfType<TopUIViewLogic>().FirstOrDefault() is { } bar)
            ViewManager.Instance.ShowItem<Ani_UIpiaoziLogic>(null, bar.EntertainNode.GameObject, bar).GetComponent<Ani_UIpiaoziLogic>()
                .PlayTextAnim(amount, null);
    }
}
