/*
 * Runs the dining car screen in one of two layouts, chosen by InitUIView: the counter with
 * customers and chests while the run plays, or the swap of left-over letters afterwards. A press
 * on the button lets the model book all ice creams at once; Make, _ComposeMoveAni and
 * _ComposeCheckAllFinish then show that result batch by batch. Touches stay locked until
 * mComposeAniIdx is back at 0. Chests become ready by mCurProgress, the progress shown, so they
 * open only after the customers have been seen off.
 */
using QTK;

/// <summary>The ice cream van by the sea with its three customers; on the closing day, the coins for the letters that are left.</summary>
[PrefabPath("DiningCarView")]
public sealed class DiningCarViewLogic : OrderScreenLogic
{
    const int Chests = 3, FinestChestLook = 3;
    const float FlightGap = 0.2f, MakingSeconds = 1.85f;

    enum BoxState { Locked, Ready, Opened }

    public Button UiBtn;
    public Text UiBtnLab;
    public GameObject UiBtnGrey;
    public Text UiBtnLabGrey;
    public GameObject ProgressNode, ItemNode, PeopleNode, EndNode;
    /// <summary>On the closing day: with letters to swap, and without.</summary>
    public GameObject EndAward, EndWithoutLetters;
    public Animation RewardBoxContentNode;
    public Slider Slider;
    public List<Transform> BoxNode = [];
    public List<Text> BoxLab = [];
    public Text OrderLab, EndAwardLab;
    public Transform EndAwardItem;
    public List<DiningCarPeopleItemLogic> m_PeopleItem = [];
    /// <summary>A, E, I, O, U.</summary>
    public List<DiningCarTub> Tub = [];
    /// <summary>An ice cream in the making; its child "trans1" is the ice cream itself.</summary>
    public GameObject m_FlyEffect;

    /// <summary>The orders as far as the screen has shown them; the model is ahead while ice creams fly.</summary>
    int mCurProgress;
    /// <summary>
    /// Batches still being shown. It rises as they are scheduled and falls as each one ends; above
    /// 0 the button is off.
    /// </summary>
    int mComposeAniIdx;
    /// <summary>
    /// The layout now on screen, which can lag behind Model.IsPlaying until OnUpdateTime rebuilds
    /// the view.
    /// </summary>
    bool isEndLayout;

    static DiningCarModel Model => Player.diningCarModel;
    /// <summary>
    /// The appended 1 keeps this above 0 for the divisions below: thresholds 4, 8 and 12 give 12,
    /// an empty list gives 1.
    /// </summary>
    static int MaxProgress => Model.GetFoodConfigList().Append(1).Max();

    public static void Open(int state)
        => ViewManager.Instance.ShowView<DiningCarViewLogic>(new DiningCarViewData { state = state }, ViewManager.ViewLayer.NORMAL, true);

    public override void OnEnter()
    {
        Player.mainPopModel.SavePopSign((int)MainPopId.DINING_CAR);
        var data = DataOrNew<DiningCarViewData>();
        DispatchEvent(UserEventType.POLYGONTOUCH_IGNORE_CLICK, new HoldChange(this, true));
        if (data.showType == (int)DiningCarViewShowType.SETTLEMENT)
            Model.ResetAutoPopIdx();
        DiningCarModel.EventDotDiningCarMethon(DiningCarReport.Opened, 1, data.state == FromIcon ? 1 : 2);
        Cover(LocalizedLang.GetUIValueByKey(LangTypeKey.ice_cream));
        AddEventListener(UserEventType.UPDATE_TIMER, (_, _) => OnUpdateTime());
        AddEventListener(CustomEvent.EventTypeVal.CloseTaskView, CloseSelf);
        AddEventListener(UserEventType.DiningCar_UpdateProgress, (_, _) => UpdateBoxUI());
        InitUIView();
    }

    public override void OnExit()
    {
        base.OnExit();
        // Gives back the hold taken in OnEnter; without it clicks on the town would go on being
        // ignored.
        DispatchEvent(UserEventType.POLYGONTOUCH_IGNORE_CLICK, new HoldChange(this, false));
    }

    public override void _CloseView()
    {
        // Closing the final layout goes the same way as its button, so the coins are paid however
        // the player leaves.
        if (isEndLayout)
            _ReceiveEndReward();
        else
            CloseViewAin();
    }

    public void OnClickHelp() => ViewManager.Instance.ShowView<DiningHelpViewLogic>(null, ViewManager.ViewLayer.POP, true);

    /// <summary>
    /// Chests are numbered from 1 here, while BoxNode and the reward lists count from 0.
    /// </summary>
    public void OnClickBox(int idx)
    {
        if (_CheckBoxState(idx) == BoxState.Ready)
            _OpenReward(idx);
        else
            _PreViewReward(idx, -1);
    }

    public void OnClickCompose()
    {
        if (isEndLayout)
        {
            _ReceiveEndReward();
            return;
        }
        if (mComposeAniIdx > 0 || !Model.IsPlaying)
            return;
        bool canMake = Model.IsCheckCompose();
        DiningCarModel.EventDotDiningCarMethon(DiningCarReport.Made, canMake ? 1 : 2);
        if (!canMake)
        {
            StarLackAlertViewLogic.Show(StarLackAlertViewLogic.Cream);
            return;
        }
        LockTouches();
        // From here the model is ahead of the screen, so the tubs, rows and progress are redrawn
        // only as the flights arrive.
        var made = Model.OnekeyCompose();
        // The counter sets the delay before it rises, so three batches start at 0, 0.2 and 0.4 s
        // and leave it at 3.
        foreach (var batch in made.npcList.OrderBy(batch => DiningCarModel.TurnOf(batch.itemId)))
            this.After(FlightGap * mComposeAniIdx++, () => Make(made, batch));
        UpdateCountTimeShow();
    }

    /// <summary>
    /// Runs on opening and again when the run ends while the screen is open, so it sets each part
    /// for both layouts.
    /// </summary>
    void InitUIView()
    {
        isEndLayout = !Model.IsPlaying;
        foreach (var part in (GameObject[])[ItemNode, ProgressNode, PeopleNode])
            part.SetActive(!isEndLayout);
        EndNode.SetActive(isEndLayout);
        int coins = Model.CoinsForLetters;
        EndAward.SetActive(coins > 0);
        EndWithoutLetters.SetActive(coins == 0);
        EndAwardLab.Value = Digits(coins);
        UiBtnLab.Value = LocalizedLang.GetUIValueByKey(!isEndLayout ? LangTypeKey.make : coins > 0 ? LangTypeKey.Claim_sign : LangTypeKey.Confirm);
        UpdateCountTimeShow();
        for (int kind = 0; kind < Tub.Count; kind++)
            UpdateCenterUI(kind);
        foreach (var (tub, name) in Tub.Zip(Model.GetWordLetterIconNameList()))
            tub.m_ItemIcon.Sprite = tub.m_NeedIcon.Sprite = Load<Sprite>(name);
        UpdateBoxUI();

        // InitFinishUI takes this lock off, after 0.7 s in the final layout or once the last
        // customer has arrived.
        LockTouches();
        if (isEndLayout)
        {
            this.After(0.7f, InitFinishUI);
            return;
        }
        Model.InitPeopleData();
        // The customers start at 0.15, 0.35 and 0.55 s. Only the last place gets the callback,
        // since it finishes after the others.
        for (int place = 1; place <= DiningCarModel.Places; place++)
            m_PeopleItem[place - 1].InitNpcUI(Model.GetData().mNpcDic[place], 0.2f * place - 0.05f, place == DiningCarModel.Places ? InitFinishUI : null);
    }

    void InitFinishUI()
    {
        UnlockTouches();
        if (!OpenFirstReadyBox() && !isEndLayout && _CheckBoxState(Chests) != BoxState.Opened)
            _PreViewReward(Chests, 2);
    }

    /// <summary>
    /// An empty countdown closes the screen. The change to the final layout waits until the touch
    /// mask is gone, so that it does not cut into running flights.
    /// </summary>
    void OnUpdateTime()
    {
        if (Model.GetCountDownShow().Length == 0)
            CloseViewAin();
        else if (!isEndLayout && !Model.IsPlaying && !ViewManager.Instance.GetTouchMaskVisible() && ViewManager.Instance.openViewIdx == 1)
            InitUIView();
        else
            UpdateCountTimeShow();
    }

    void UpdateCountTimeShow()
    {
        bool isDoing = Model.IsPlaying;
        CountDownTimeText.Value = Model.GetCountDownShow(Model.HasMore);
        // The final layout keeps its button on; otherwise the run must be playing with no batch
        // under way.
        UiBtn.Interactable = isEndLayout || isDoing && mComposeAniIdx == 0;
        UiBtnGrey.SetActive(!UiBtn.Interactable);
        UiBtnLabGrey.Value = LocalizedLang.GetUIValueByKey(isDoing ? LangTypeKey.make : LangTypeKey.EventEnded);
    }

    void UpdateCenterUI(int kind) => Tub[kind].Show(Model.GetOwnDataByIdx(kind), Model.GetIceCreamNeedDic()[(IceCreamElement)kind]);

    void UpdateBoxUI()
    {
        var thresholds = Model.GetFoodConfigList();
        ShowProgress(Model.GetDiningCarProgressNum());
        for (int i = 0; i < Chests; i++)
        {
            BoxNode[i].SetSelfActive(i < thresholds.Count && _CheckBoxState(i + 1) != BoxState.Opened);
            if (i >= thresholds.Count)
                continue;
            BoxLab[i].Value = Digits(thresholds[i]);
            // The place is measured from the slider's middle: with thresholds 4, 8 and 12, the
            // first chest sits at 4 / 12 - 0.5, a sixth of the width to the left, and the last at
            // the right end. The cast prevents an integer division.
            BoxNode[i].LocalPosition = BoxNode[i].LocalPosition with { X = Slider.RectTransform.Width * ((float)thresholds[i] / MaxProgress - 0.5f) };
        }
    }

    void ShowProgress(int orders)
    {
        mCurProgress = orders;
        Slider.Value = (float)orders / MaxProgress;
        // Only the number shown is capped; mCurProgress keeps orders beyond the last threshold.
        OrderLab.Value = Digits(Math.Min(orders, MaxProgress));
    }

    /// <summary>
    /// Opened comes from the model but Ready from the progress shown, so a chest cannot open ahead
    /// of the flights. A number without a threshold is Locked.
    /// </summary>
    BoxState _CheckBoxState(int n)
    {
        if (n < 1 || n > Model.GetFoodConfigList().Count)
            return BoxState.Locked;
        if (Model.GetBoxState().GetValueOrDefault(n) == 1)
            return BoxState.Opened;
        return mCurProgress >= Model.GetFoodConfigList()[n - 1] ? BoxState.Ready : BoxState.Locked;
    }

    /// <summary>
    /// Opens at most one chest, the lowest that is ready, and tells the caller whether it did.
    /// </summary>
    bool OpenFirstReadyBox()
    {
        int ready = Enumerable.Range(1, Chests).FirstOrDefault(n => _CheckBoxState(n) == BoxState.Ready);
        if (ready > 0)
            _OpenReward(ready);
        return ready > 0;
    }

    void _PreViewReward(int n, float autoClose)
    {
        if (Model.GetFoodRewardList().ElementAtOrDefault(n - 1) is not { Count: > 0 } rewards)
            return;
        CosplayRewardViewLogic.Show(this, new() { rewardList = rewards, pos = BoxNode[n - 1].Position, isBelow = true, autoClose = autoClose });
    }

    void _OpenReward(int n)
    {
        // The chest is marked before the check below, which would otherwise never find the last
        // one opened.
        Model.SetDiningCarBoxState(n, 1);
        BoxNode[n - 1].SetSelfActive(false);
        bool isNewCycle = Enumerable.Range(1, Chests).All(other => _CheckBoxState(other) == BoxState.Opened);
        if (isNewCycle)
        {
            Model.ResetDiningCarBoxState();
            // Read again after the reset, so that chest states are judged by the new cycle's
            // progress before the slider is redrawn.
            mCurProgress = Model.GetDiningCarProgressNum();
        }
        DiningCarModel.EventDotDiningCarMethon(DiningCarReport.Paid, n + 1);
        Action then = isNewCycle ? _PlayUpdateBoxEffect : null;
        // Without rewards there is no chest view to call back, so the new cycle's animation has to
        // start here.
        if (Model.GetFoodRewardList().ElementAtOrDefault(n - 1) is not { Count: > 0 } rewards)
        {
            then?.Invoke();
            return;
        }
        // The look falls as the chest number rises: 3 + 3 - n gives 5, 4 and 3 for chests 1, 2 and
        // 3.
        ViewManager.Instance.ShowView<TaskView_openbox_nodeLogic>(new TaskView_openbox_nodeData
        {
            RewardList = rewards, isExtendReward = true, boxType = FinestChestLook + Chests - n, reportTag = InfoReportSource.DiningCar,
            starItem = BoxNode[n - 1].Position, EndCallback = then,
        }, ViewManager.ViewLayer.NORMAL, false);
    }

    void _PlayUpdateBoxEffect()
    {
        // The chest view calls this when it ends, and this screen may be gone by then.
        if (this.Exists())
            this.PlayClip(RewardBoxContentNode, "DiningCarNodeMove_ani");
    }

    void Make(DiningCarComposeReturenData made, DiningCarComposeData batch)
    {
        var flight = CloneGamemObject(m_FlyEffect, ContentBg, default).Transform;
        flight.Position = Tub[batch.itemId].m_EffectPos.Position;
        flight.Find("trans1").GetComponent<Image>().Sprite = Load<Sprite>($"ui_dining_car_icon_{batch.itemId + 1}");
        AudioManager.Instance.PlayEffect("sound_huodong_canche_dabingjilin");
        this.After(MakingSeconds, () => _ComposeMoveAni(made, batch, flight));
    }

    void _ComposeMoveAni(DiningCarComposeReturenData made, DiningCarComposeData batch, Transform flight)
    {
        var original = flight.Find("trans1");
        // The tub drops to the model's count only now, when the ice cream is made.
        UpdateCenterUI(batch.itemId);
        foreach (var served in batch.npcList)
        {
            var cone = CloneGamemObject(original.GameObject, ContentBg, default).Transform;
            cone.Position = original.Position;
            // All cones of a batch leave together and fly equally long, so the callback on the
            // last one stands for the whole batch.
            m_PeopleItem[served.npcId - 1].MoveToItemIdx(cone, served.itemIdx, served == batch.npcList[^1] ? () => _ComposeCheckAllFinish(made, batch) : null);
        }
        Destroy(flight.GameObject);
        AudioManager.Instance.PlayEffect("sound_feiwu");
    }

    void _ComposeCheckAllFinish(DiningCarComposeReturenData made, DiningCarComposeData batch)
    {
        // A customer leaves only with the batch that brought the item named in npcFinishDic. If
        // items 0 and 1 come in two batches and the entry is 1, the batch with item 0 sends nobody
        // away. Each served customer needs an entry, or the lookup throws.
        var leaving = batch.npcList.FindAll(served => made.npcFinishDic[served.npcId] == served.itemIdx && m_PeopleItem[served.npcId - 1].IsServed);
        foreach (var served in leaving)
        {
            m_PeopleItem[served.npcId - 1].FlyReward();
            m_PeopleItem[served.npcId - 1].ChangeNpcAni(Model.UpdateNpcData(served.npcId, true));
            ShowProgress(mCurProgress + 1);
        }
        // The 2 s cover the change of customers, which takes about 1.96 s, so touches do not
        // return while somebody is still walking.
        this.After(leaving.Count > 0 ? 2 : 0.5f, () =>
        {
            if (--mComposeAniIdx > 0)
                return;
            UnlockTouches();
            OpenFirstReadyBox();
            UpdateCountTimeShow();
        });
    }

    /// <summary>Chests that were earned come first: the run's end would take them along.</summary>
    void _ReceiveEndReward()
    {
        // One press opens one chest; the coins follow on the press that finds none ready.
        if (OpenFirstReadyBox())
            return;
        // The letters are paid out before the run that they belong to is stopped.
        Fly(Model.PayLeftOver(), EndAwardItem);
        Model.StopActivity("", false);
        CloseViewAin();
    }

    /// <summary>
    /// Reached through CloseTaskView, and reported as going to a level, which the other ways out do
    /// not send.
    /// </summary>
    void CloseSelf(int tag, object data)
    {
        CloseView(false);
        DiningCarModel.EventDotDiningCarMethon(DiningCarReport.WentToLevel);
    }
}
