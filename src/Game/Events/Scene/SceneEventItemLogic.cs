using QTK;

/// <summary>A town event in a list: what it pays, how long it takes, and the ways to start it.</summary>
public sealed class SceneEventItemLogic : Component
{
    const string VideoPlace = "14";
    const int Free = 1, ForStars = 2, ForVideo = 3;
    static readonly Color raised = Color.Parse("#3E9A1E"), plain = Color.Parse("#7A4A2E");

    public GameObject eventTag, btnStart, btnVideo, btnRequire;
    public Image Emblem;
    public Text lbTitle, lbTime2, lbTime3, lbProsperNum, lbCoinNum, lbMoneyNum, lbBtnStarNum, lbBtnVideoFreeNum, lbBtnRequireLevel;
    public Transform star;
    public GameObject starTuoWeiMode;

    ISceneEventVO senceEventVO;
    BaseViewLogic parentLogic;
    int buffTime, buffProsperity, eventLevel;
    bool canClick;

    static SceneEventModel Model => Player.sceneEventModel;
    int Map => TownMapCtrl.Instance.GetMapIDByAiAreaID(senceEventVO.rangeID);
    int Price => Model.userSceneEventVO.FreeSceneEvent ? 0 : senceEventVO.starNums;

    public static string EmblemOf(int eventId) => $"ui_sevent_emblem_{eventId}";

    /// <param name="buff_time">Seconds that the room's staff save.</param>
    /// <param name="buff_prosperity">Percent more prosperity.</param>
    public void init(ISceneEventVO eventVO, BaseViewLogic logic, float buff_time, float buff_prosperity, int eventlevel)
    {
        (senceEventVO, parentLogic, buffTime, buffProsperity, eventLevel, canClick) = (eventVO, logic, (int)buff_time, (int)buff_prosperity, eventlevel, true);
        lbTitle.Value = LocalizedLang.GetUIValueByKey(eventVO.eventsName);
        Emblem.Sprite = logic.Load<Sprite>(EmblemOf(eventVO.id));
        eventTag.SetActive(ABTestManager.Instance.GetEventState());
        lbTime2.SetSelfActive(buff_time <= 0);
        lbTime3.SetSelfActive(buff_time > 0);
        lbTime2.Value = lbTime3.Value = TimeManager.Instance.GetSecondString(Math.Max(0, eventVO.duration - buffTime), true);
        ShowReward(lbProsperNum, EItemID.ProsperousNums);
        ShowReward(lbCoinNum, EItemID.Coin);
        ShowReward(lbMoneyNum, EItemID.Money);
        lbProsperNum.Color = buff_prosperity > 0 ? raised : plain;
        ShowButtons();
    }

    public void OnClickStarNow()
    {
        if (!canClick)
            return;
        if (Player.itemDataModel.GetItemNum((int)EItemID.Star) < Price)
        {
            StarLackAlertViewLogic.Show(StarLackAlertViewLogic.Stars);
            return;
        }
        canClick = false;
        double delay = Map == TownMapCtrl.Instance.GetCurTownMapID() ? 0 : 1;
        Player.townModel.OpenTownMapByTownID(Map, () => Tween.After(delay, PlayStarAni).SetTarget(this), SwitchMapSource.SceneEvent);
    }

    public void OnClickVideo()
    {
        if (canClick)
            RewardVideo.Show(VideoPlace, OnWatched);
    }

    void ShowReward(Text count, EItemID item)
    {
        count.Transform.Parent.GameObject.SetActive(senceEventVO.RewardOf(item) > 0);
        count.Value = $"x{senceEventVO.RewardOf(item)}";
    }

    void ShowButtons()
    {
        bool isOpen = SceneEventModel.IsUnlocked(senceEventVO);
        var videos = RewardText.Numbers(StaticDataManager.instance.getConfigConstant("EventAdConfig", "3;3"), '|', ';').FirstOrDefault([]);
        int dearest = videos.ElementAtOrDefault(0), left = videos.ElementAtOrDefault(1) - Model.GetTodayVideoEventNum();
        btnStart.SetActive(isOpen);
        btnStart.Name = eventLevel == 1 ? "btnStartEventGuide" : nameof(btnStart);
        lbBtnStarNum.Value = Model.userSceneEventVO.FreeSceneEvent ? LocalizedLang.GetUIValueByKey("Free") : $"{Price}";
        btnVideo.SetActive(isOpen && !Model.userSceneEventVO.FreeSceneEvent && left >= 1 && dearest >= senceEventVO.starNums);
        lbBtnVideoFreeNum.Value = $"{left}";
        btnRequire.SetActive(!isOpen);
        lbBtnRequireLevel.Value = LocalizedLang.GetUIValueByKey(LangTypeKey.Prosperity_lv_value, $"{senceEventVO.prosperityLevel}");
    }

    void PlayStarAni()
    {
        if (Price < 1)
        {
            OpenEvent(Free);
            return;
        }
        EventManager.Instance.DispatchEvent(UserEventType.TOPUI_STAR_FLY,
            new StarFlyData { StarNum = Price, Scale = 0.3f, EndPos = star.Position, effect_task_star_tuowei_1 = starTuoWeiMode });
        this.After(0.5, parentLogic.HoldTouches() + (() => OpenEvent(ForStars)));
    }

    /// <summary>The event is booked at once; the journey to it may take a while.</summary>
    void OnWatched()
    {
        canClick = false;
        if (!Book(ForVideo))
            return;
        Model.AddTodayVideoEventNum();
        Player.townModel.OpenTownMapByTownID(Map, Present, SwitchMapSource.SceneEvent);
    }

    void OpenEvent(int costType)
    {
        if (Book(costType))
            Present();
    }

    /// <returns>False when another event has been started meanwhile, or the stars are gone.</returns>
    bool Book(int costType)
    {
        var items = Player.itemDataModel;
        int stars = costType == ForStars ? Price : 0;
        if (Model.IsRunning || items.GetItemNum((int)EItemID.Star) < stars)
            return false;
        if (stars > 0)
            items.Spend((int)EItemID.Star, stars, InfoReportSource.SceneEventUse);
        Model.InitSceneEvent(senceEventVO, buffTime, buffProsperity, eventLevel, Model.sceneEventViewFrom, costType);
        return true;
    }

    void Present()
    {
        SceneEventManager.Instance.InitEvent();
        if (!parentLogic.Exists())
            ShowStart();
        else if (parentLogic is TaskViewLogic tasks)
            tasks.hide(ShowStart);
        else
            parentLogic.CloseViewAin(ShowStart, false);

        static void ShowStart() => ViewManager.Instance.ShowView<SceneEventStartViewLogic>(null, ViewManager.ViewLayer.NORMAL, false);
    }
}
