/*
 * Runs a loop of choosing a task, paying energy for it and waiting for the waiter, until the event
 * ends, prosperity brings an upgrade or the player leaves. ShowList builds the list and selects
 * its first entry; OnClickSubEvent pays, books the gains and then either closes or returns to
 * ShowList by way of AfterWork. UpdateTime runs beside this on the timer and closes the view when
 * the event is over, but holds back while awaitsWaiter is set. Every way out goes through
 * CloseAni, which lets only the first caller in.
 */
using QTK;
using static TopUIInfoType;

/// <summary>Lends a hand at the event that is on. It lies at the edges, so that the player sees the waiter do it.</summary>
[PrefabPath("SceneSubEventView2")]
public sealed class SceneSubEventView2Logic : BaseViewLogic
{
    const int ProsperitySource = 8;
    /// <summary>Seconds: how long the screen waits for the waiter at most, and how often it looks.</summary>
    const double LongestWork = 8, Glance = 0.1;
    const float Dimmed = 0.45f;

    public Text lbTitle, lbTime_All, subItem_lbTitle, lbProsperNum, lbTimeNum, subItem_heartNum;
    public SliderAnimation Progress;
    public Image Emblem, subItem_icon;
    public Transform btnGift, subItem_ProsperityIcon;
    public Button subItem_btnDone;
    public CanvasGroup btnDoneLook;
    /// <summary>Keeps touches away while the waiter is at work.</summary>
    public GameObject touchMask;
    public GameObject energyTrail, Working;
    public ListView scrollView;
    public Animation anim;

    /// <summary>
    /// isCloseing is never cleared once set, so callbacks that arrive late can test it. isOpening
    /// holds back only the back button, for the first half second.
    /// </summary>
    bool isCloseing, awaitsWaiter, isOpening = true;
    /// <summary>
    /// Kept so that a newer call can kill the pending one instead of being undone by it.
    /// </summary>
    Tween unmasking, enabling;

    public List<CookieSenceSubEvent> SubEventVOList { get; private set; } = [];
    public CookieSenceSubEvent Selected { get; private set; }

    static SceneEventModel Model => Player.sceneEventModel;
    static SceneEventManager Stage => SceneEventManager.Instance;

    public override bool HasPlayer => true;

    public override void OnEnter()
    {
        this.After(0.5, () => isOpening = false);
        this.CoverHud(BOOMING, ENTERTAIN, COIN, MONEY, STAR).WithoutPlus();
        AddEventListener(UserEventType.UPDATE_TIMER, UpdateTime);
        Mask(0.2);
        ShowList();
        // Fills the clock and the bar now instead of at the first tick.
        UpdateTime(0, null);
    }

    /// <summary>However it closes, the waiter is free again and the bubble back.</summary>
    public override void OnExit() => Stage.CloseSubEvent();

    public override void SetLocalization(int tag, object data)
    {
        if (Model.RunningRow is not { } row)
            return;
        LocalizedLang.SetUITextLocalization(lbTitle, row.eventsName);
        Emblem.Sprite = Load<Sprite>(SceneEventItemLogic.EmblemOf(row.id));
    }

    public override bool OnBackPressed()
    {
        if (!isOpening)
            OnClickClose();
        return true;
    }

    public void OnClickSelectSubEvent(int clickIndex)
    {
        // An index outside the list, such as 0 on an empty one, or a task that is already done
        // leaves the choice as it was.
        if (SubEventVOList.ElementAtOrDefault(clickIndex) is not { SubEventVo: { } kind } chosen)
            return;
        Selected = chosen;
        // Done tasks go only after the index has been resolved, because removing them shifts the
        // places behind them.
        SubEventVOList.RemoveAll(static done => done.SubEventVo is null);
        scrollView.UpdateList(SubEventVOList, this);
        Stage.OpenSubEvent(chosen);
        subItem_icon.Sprite = Load<Sprite>(chosen.GetIcon(true));
        subItem_lbTitle.Value = LocalizedLang.GetUIValueByKey(chosen.GetName());
        (lbProsperNum.Value, lbTimeNum.Value, subItem_heartNum.Value) = ($"{chosen.GetProsperity()}", $"{kind.time}s", $"{kind.energy}");
        SetReady(false);
        // Each new choice starts the 0.8 s wait again, as SetReady kills the one before.
        enabling = Tween.After(0.8, () => SetReady(true)).SetTarget(this);
    }

    public void OnClickSubEvent()
    {
        // Pay stands last because it spends: a closing view or a missing choice must stop the tap
        // before any energy is gone.
        if (isCloseing || Selected is not { SubEventVo: { } kind } done || !Pay(kind.energy))
            return;
        // A second tap now finds no choice and cannot pay twice for the same task.
        Selected = null;
        SetReady(false);
        int gain = done.GetProsperity();
        var prosperity = ProsperityLevelManager.Instance;
        AnalyticInit.Send(SceneEventModel.Report, new
        {
            sceneSubEvent_finish = 1, sceneSubEvent_finish_type = kind.type, sceneSubEvent_finish_energy_num = kind.energy,
            sceneSubEvent_finish_prosperity_num = gain, sceneSubEvent_finish_time_num = kind.time,
            sceneSubEvent_finish_Event_id = Model.userSceneEventVO.SceneEventID,
        });
        // Comes before the time is added: that may end the event, and its guests would go back to their own orders.
        Stage.FinishSubEvent(done);
        if (kind.time > 0)
        {
            Model.AddBuffTime(kind.time);
            Progress.PlayAnim(Model.Progress, 0.5f);
        }
        if (gain > 0)
        {
            prosperity.ChangeProsperityNums(gain, false, ProsperitySource);
            this.After(0.5, () => prosperity.FLyProsperityNumsAct(subItem_ProsperityIcon.Position, gain));
        }
        // Nine seconds outlast the longest wait of eight, so touches stay blocked until AfterWork
        // has gone on.
        Mask(LongestWork + 1);
        Working.SetActive(true);
        // An upgrade closes the view after 0.8 s without waiting for the waiter. A finished event
        // waits at least 2.1 s and then shows its reward; otherwise the next task comes up after
        // at least 3.6 s.
        if (gain > 0 && prosperity.GetUpgradeProsVOList().Count > 0)
            CloseAni(0.8, null);
        else if (Model.GetEventFinishState())
            AfterWork(2.1, () => CloseAni(0, Model.ShowEventReward));
        else
            AfterWork(3.6, () =>
            {
                Mask(0.4);
                ShowList();
            });
    }

    public void OnClickGift()
    {
        if (Model.userSceneEventVO.RaisedRewards() is { Count: > 0 } rewards)
            ViewManager.Instance.ShowItem<CosplayRewardViewLogic>(new CosplayRewardViewData
            {
                rewardList = rewards, pos = btnGift.Position, autoClose = 3,
            }, btnGift.GameObject, this);
    }

    public void OnClickClose() => CloseAni(0, null);

    /// <summary>What was tapped comes first, then what pays best.</summary>
    void ShowList()
    {
        // The view may have begun to close while the waiter was still at work.
        if (isCloseing)
            return;
        int tapped = DataOrNew<SceneSubEventView2Data>().subEventID;
        // True sorts first in descending order: if the tapped task pays 10 and others 20 and 30,
        // the list runs 10, 30, 20. Dishes whose guest is gone are left out.
        SubEventVOList = [.. Model.CurSubEventVOList.Where(static live => live.SubEventVo is not null && (!live.IsDish || live.character.Exists()))
            .OrderByDescending(live => live.SubEventId == tapped).ThenByDescending(static live => live.GetProsperity())];
        Working.SetActive(false);
        OnClickSelectSubEvent(0);
    }

    void UpdateTime(int tag, object data)
    {
        if (isCloseing)
            return;
        lbTime_All.Value = TimeManager.Instance.GetSecondString(Math.Max(0, Model.SecondsLeft), true);
        // A running animation is already on its way to the new value, and setting the bar here
        // would make it jump.
        if (!Progress.mIsPlayAnim)
            Progress.SetSliderValue(Model.Progress);
        // While the waiter works, AfterWork decides what comes next. If the event runs out during
        // the longer wait, the first tick after it closes the view here.
        if (!Model.GetEventFinishState() || awaitsWaiter)
            return;
        SceneEventModel.Tell(SceneEventModel.Over);
        CloseAni(0, Model.ShowEventReward);
    }

    /// <summary>Offers more energy when there is too little.</summary>
    bool Pay(int energy)
    {
        var items = Player.itemDataModel;
        // Exactly enough energy passes; with less, nothing is spent and the choice stays for
        // another try.
        if (items.GetItemNum((int)EItemID.Energy) < energy)
        {
            ViewManager.Instance.ShowView<EnergyViewLogic>(new EnergyViewData { consumeNum = energy, isConsume = true }, ViewManager.ViewLayer.NORMAL, true);
            return false;
        }
        items.Spend((int)EItemID.Energy, energy, InfoReportSource.SceneSubEventUse);
        AudioManager.Instance.PlayEffect("sound_feiwu");
        DispatchEvent(UserEventType.TOPUI_STAR_FLY, new StarFlyData
        {
            EndPos = subItem_heartNum.Transform.Position, flyType = StarFlyData.FlyType.Type_Power, Scale = 0.3f, effect_task_star_tuowei_1 = energyTrail,
        });
        return true;
    }

    void CloseAni(double aniDelay, Action call)
    {
        // The first call wins, and the action of a later one is dropped.
        if (isCloseing)
            return;
        isCloseing = true;
        this.HoldTouches();
        this.After(aniDelay, () => this.PlayClip(anim, "SceneSubEventView_over_ani", () =>
        {
            CloseView(false);
            // This tween is not bound to the view, unlike the one in Mask, since it has to run
            // after the view has closed.
            if (call is not null)
                Tween.After(0.1, call);
        }));
    }

    void AfterWork(double leastSeconds, Action then, double waited = 0)
    {
        // Looks again every 0.1 s. With a least time of 3.6, a waiter done after 2 s still means
        // 3.6, one done after 5 s means about 5, and one who never finishes means about 8. The
        // flag is already false when the next step runs.
        awaitsWaiter = waited < leastSeconds || waited < LongestWork && NpcManager.Instance.IsServerAtWork;
        if (awaitsWaiter)
            this.After(Glance, () => AfterWork(leastSeconds, then, waited + Glance));
        else
            then();
    }

    /// <summary>The button looks as it answers.</summary>
    void SetReady(bool isReady)
    {
        enabling?.Kill();
        subItem_btnDone.Interactable = isReady;
        btnDoneLook.Alpha = isReady ? 1 : Dimmed;
    }

    void Mask(double seconds)
    {
        touchMask.SetActive(true);
        // The latest call decides even when it is shorter: the 0.4 s before a new list replace
        // what is left of the nine.
        unmasking?.Kill();
        unmasking = Tween.After(seconds, () => touchMask.SetActive(false)).SetTarget(this);
    }
}
