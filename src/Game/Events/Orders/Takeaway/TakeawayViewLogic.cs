/*
 * Runs the main screen of the takeaway, where the player picks a customer, sends a van and
 * collects boxes for deliveries made. OnEnter subscribes to the events, places heads and boxes and
 * fills the slip; from then on the heads, the slip and the progress bar hear of changes through
 * dispatched events. The position in chosen decides whose order the slip shows, and change holds
 * the animation that swaps it. A delivery goes from OnClickDelivery through a short animation to
 * SendVan, which books it in the model and then tells the listeners. Once the run is over,
 * _UpdateCountTimeShow switches to the closing display, and closing then means claiming.
 */
using QTK;
using static TakeawayModelNpcData;

/// <summary>The little town that orders pizza, with the vans on its roads; on the closing day, what the pizzas that are left are worth.</summary>
[PrefabPath("TakeawayView")]
public sealed class TakeawayViewLogic : OrderScreenLogic
{
    /// <summary>What TAKEAWAY_TOUCH_STATE carries.</summary>
    public const int Lock = 0, Unlock = 1;
    const string SpeedUpVideo = "18";

    public GameObject ProgressNode, ShowNodeRun, ShowNodeEnd, ShopBtn;
    public TakeawayOrderSlip DetailsNode;
    public GameObject BtnDeliver, VideoButton;
    public Animation AnimButtons;
    public Image EndAwardIcon;
    /// <summary>On the closing day: with pizzas to swap, and without.</summary>
    public GameObject EndAward, EndWithoutPizza;
    public Text EndAwardLab, EndBtnLab, OwnLab, LabOrderNum;
    public Transform OwnIcon, ImgCarNode;
    public Slider Slider;
    public GameObject gameObjBoxItem, gameObjHeadItem, gameObjCarItem;
    public List<Transform> npcPosNodeArr = [];

    /// <summary>The position whose order the slip shows, or is about to.</summary>
    int chosen = -1;
    /// <summary>
    /// Not null while one order makes way for another. Touches were then locked on its behalf, and
    /// its last step releases them.
    /// </summary>
    Tween change;
    /// <summary>
    /// Set once by _UpdateCountTimeShow and not taken back. From then on _CloseView claims the
    /// reward instead of just closing.
    /// </summary>
    bool mIsOver;

    static TakeawayModel Model => Player.takeawayModel;

    public override void OnEnter()
    {
        Player.mainPopModel.SavePopSign((int)MainPopId.TAKEAWAY);
        Model.ResetAutoPopIdx();
        Cover(LocalizedLang.GetUIValueByKey("Pizza_title"));
        AddEventListener(UserEventType.UPDATE_TIMER, _OnUpdateTime);
        AddEventListener(UserEventType.TAKEAWAY_SELECT_NPC_DETAILS, _EventUpdateDetailsUI);
        AddEventListener(UserEventType.TAKEAWAY_UPDATE_PROGRESS, (_, _) => _UpdateProgress(false));
        AddEventListener(UserEventType.TAKEAWAY_NPC_ADD, (_, position) => AddNpcHead((int)position));
        AddEventListener(UserEventType.TAKEAWAY_TOUCH_STATE, _EventTouchState);
        AddEventListener(CustomEvent.EventTypeVal.CloseTaskView, CloseSelf);
        _InitDataView();
        _UpdateCountTimeShow();
        // Sets only the bar and the number. Boxes that are already earned wait for OnAfterShow, so
        // their reward windows open over a screen that is visible.
        _UpdateProgress(true);
        // It shows a delivery, so it waits for the first pizza.
        if (Model.CheckRedPointState())
            Model.CheckGuideIsOpen(true);
        TakeawayReports.Opened(DataOrNew<TakeawayViewData>().state == FromIcon, Model.GetOwnItemNum());
    }

    public override void OnAfterShow() => _UpdateProgress(false);

    public override void _CloseView()
    {
        // Leaving on the closing day pays for the pizzas that are left, so the player does not
        // lose them by closing instead of claiming.
        if (mIsOver)
        {
            OnClickClamReward();
            return;
        }
        TakeawayReports.Closed(Model.GetOwnItemNum(), false);
        CloseViewAin();
    }

    public void CreateCarData(int positionIdx, float needTime, float fastTime)
        => CloneGamemObject(gameObjCarItem, ImgCarNode, default).GetComponent<TakeawayCarUILogic>().InitBoxData(positionIdx, needTime, fastTime);

    /// <summary>
    /// Two events, as the first goes out under the choice of a customer and the second reaches the
    /// slip. The 1 makes _EventUpdateDetailsUI play the change even if this position is already
    /// chosen.
    /// </summary>
    public void Select(int position)
    {
        DispatchEvent(UserEventType.TAKEAWAY_SELECT_NPC, new[] { position, position, 0 });
        DispatchEvent(UserEventType.TAKEAWAY_SELECT_NPC_DETAILS, new[] { position, 1 });
    }

    public void OnClickHelp() => ViewManager.Instance.ShowView<TakeawayHelpViewLogic>(null, ViewManager.ViewLayer.POP, true);

    public void OnClickShop()
        => ViewManager.Instance.ShowView<TakeawayShopViewLogic>(new TakeawayShopViewData { callBack = _UpdateSelectHead }, ViewManager.ViewLayer.NORMAL, true);

    public void OnClickDelivery()
    {
        // Kept in a local, since SendVan runs only after the animation and must serve the order
        // that was pressed, even if chosen has changed by then.
        int position = chosen;
        if (Model.CustomerAt(position) is not { state: Waiting } customer)
            return;
        bool hasTooFew = Model.GetOwnItemNum() < Model.TypeOf(customer).consumeNum;
        TakeawayReports.Delivery(hasTooFew);
        if (hasTooFew)
        {
            StarLackAlertViewLogic.Show(StarLackAlertViewLogic.Pizzas);
            return;
        }
        // Released at the end of SendVan, whether or not the model accepts the delivery.
        LockTouches();
        var (pizza, slot) = (CloneGamemObject(OwnIcon.GameObject, ContentBg, default).Transform, DetailsNode.ImgShow1Icon);
        pizza.Position = OwnIcon.Position;
        var curve = UIAnimationExtend.GetBeizerList(pizza.Position, pizza.Position with { X = slot.Position.X }, slot.Position, 11);
        // The flight runs beside the sequence below, whose first interval is just as long. The
        // slot therefore swells when the pizza lands, and the van leaves after 0.3 + 0.233 + 0.167
        // = 0.7 seconds.
        pizza.MoveAlong(curve, 0.3).SetEase(Ease.InOutSine).OnComplete(() => Destroy(pizza.GameObject));
        new Sequence().AppendInterval(0.3).AppendCallback(() => AudioManager.Instance.PlayEffect("sound_xiangqian"))
            .Append(slot.ScaleTo(1.2f, 0.233)).Append(slot.ScaleTo(1, 0.167)).AppendCallback(() => SendVan(position)).SetTarget(this);
    }

    public void OnClickVideo()
    {
        if (Model.CustomerAt(chosen) is not { state: Delivering } customer)
            return;
        // The van may arrive during the video, and somebody else may call from that house.
        RewardVideo.Show(SpeedUpVideo, () =>
        {
            // Compares the objects, not the positions: a new customer in the same house is another
            // object, and the video must not finish that order.
            if (Model.CustomerAt(customer.positionId) != customer)
                return;
            // With the screen still there, the event lets its listeners finish the order; without
            // it, the model is told directly, so the watched video still counts.
            if (this.Exists())
                DispatchEvent(UserEventType.TAKEAWAY_UPDATE_ORDER_FINISH, new[] { customer.positionId, 0 });
            else
                Model.UpdateaNpcOrderFinishData(customer.positionId, Model.IsPlaying);
        }, countsMiss: true);
    }

    /// <summary>
    /// Also called by _CloseView once the run is over. It pays first, then stops the run and
    /// closes.
    /// </summary>
    public void OnClickClamReward()
    {
        Fly(Model.PayLeftOver(), EndAwardIcon.Transform);
        Model.StopActivity("", false);
        CloseViewAin();
    }

    void _InitDataView()
    {
        // Must be set before the heads are made, as AddNpcHead marks the one whose position equals
        // it.
        chosen = Model.GetOpenNpcDataMinPosId();
        // Walks a copy, because customers are removed on the way. Those already served get no head
        // and leave the model here.
        foreach (var customer in Model.GetData().npcDataDic.Values.ToList())
            if (customer.state == Served)
                Model.RemoveNpcDataByPosIdx(customer.positionId);
            else
                AddNpcHead(customer.positionId);
        var thresholds = Model.GetBoxConfigList();
        // Places each box by its share of the bar, counted from the middle. With a width of 400
        // and a last threshold of 20, the box for 5 deliveries stands at 400 * (0.25 - 0.5) =
        // -100.
        for (int i = 0; i < thresholds.Count; i++)
            CloneGamemObject(gameObjBoxItem, Slider.Transform, new(Slider.RectTransform.Width * (ShareOf(thresholds[i]) - 0.5f), 0, 0))
                .GetComponent<TakeawayBoxUILogic>().InitBoxData(i, this);
        _UpdateSelectHead();
    }

    /// <summary>
    /// The last threshold stands for the full bar, so the list must rise: 5 of 20 gives 0.25. An
    /// empty list or a last value of 0 fails the pattern and gives 0 instead of a division by zero.
    /// </summary>
    static float ShareOf(int deliveries) => Model.GetBoxConfigList() is [.., > 0 and var last] ? (float)deliveries / last : 0;

    /// <summary>
    /// The position is used as an index into npcPosNodeArr, so each position that the model hands
    /// out needs a node there.
    /// </summary>
    void AddNpcHead(int position)
        => CloneGamemObject(gameObjHeadItem, npcPosNodeArr[position], default).GetComponent<TakeawayHeadUILogic>()
            .InitBoxData(this, position, position == chosen);

    void _UpdateSelectHead()
    {
        // The shop holds this method as its callBack and may call it when this screen is gone.
        if (!this.Exists())
            return;
        // With nobody at the position this is null, both patterns below fail, and the slip and its
        // two buttons are hidden.
        var customer = Model.CustomerAt(chosen);
        DetailsNode.SetSelfActive(customer is not null);
        BtnDeliver.SetActive(customer is { state: Waiting });
        VideoButton.SetActive(customer is { state: not Waiting });
        if (customer is not null)
            DetailsNode.Show(customer);
    }

    void _EventUpdateDetailsUI(int tag, object data)
    {
        var choice = (int[])data;
        // The first number is the position; a 1 as the second forces the animation. Other news of
        // the chosen customer only refreshes the slip, and not during a change, whose callback
        // reads the customer itself.
        if (choice[1] == 1 || choice[0] != chosen)
            _ChangeDetailsAnim(choice[0]);
        else if (change is null)
            _UpdateSelectHead();
    }

    /// <summary>The slip is pulled in, and comes out with the other order. A newer choice takes over from one that is under way.</summary>
    void _ChangeDetailsAnim(int position)
    {
        chosen = position;
        // A change that is killed below never reaches its own UnlockTouches. Its lock passes to
        // the new one, so locking again here would leave one lock too many if locks are counted.
        if (change is null)
            LockTouches();
        change?.Kill();
        var slip = DetailsNode.RectTransform;
        this.PlayClip(AnimButtons, "ShowNodeRun_over_ani");
        // The order is swapped after 0.1 + 0.2 = 0.3 seconds, when the slip has moved by its own
        // height and 30 more, so the player does not see the texts jump. The whole change takes
        // 0.8 seconds.
        change = new Sequence().Append(slip.LocalMoveYTo(-10, 0.1)).Append(slip.LocalMoveYTo(slip.Height + 30, 0.2)).AppendCallback(() =>
        {
            _UpdateSelectHead();
            this.PlayClip(AnimButtons, "ShowNodeRun_begin_ani");
            this.PlayClip(DetailsNode.m_SelectHeadLogic.Anim, TakeawayHeadUILogic.EntryClip);
        }).Append(slip.LocalMoveYTo(-10, 0.3)).Append(slip.LocalMoveYTo(0, 0.2)).AppendCallback(() =>
        {
            change = null;
            UnlockTouches();
        }).SetTarget(this);
    }

    void _EventTouchState(int tag, object data)
    {
        // Only an int of 1 unlocks; anything else, null included, locks.
        if (data is Unlock)
            UnlockTouches();
        else
            LockTouches();
    }

    void SendVan(int position)
    {
        // The model may refuse, and then no van, sound or event follows. The events come after the
        // booking, so that listeners find the customer already under way.
        if (Model.Deliver(position))
        {
            CreateCarData(position, Model.TypeOf(Model.CustomerAt(position)).needTime, 0);
            AudioManager.Instance.PlayEffect("sound_feiwu");
            OwnLab.Value = Digits(Model.GetOwnItemNum());
            DispatchEvent(UserEventType.TAKEAWAY_SELECT_NPC, new[] { position, -1, 1 });
            DispatchEvent(UserEventType.TAKEAWAY_SELECT_NPC_DETAILS, new[] { position, 1 });
            DispatchEvent(UserEventType.TAKEAWAY_UPDATE_PROGRESS, null);
        }
        UnlockTouches();
    }

    void _UpdateProgress(bool isInit)
    {
        int deliveries = Model.GetProgressNum();
        (Slider.Value, LabOrderNum.Value) = (ShareOf(deliveries), Digits(deliveries));
        if (isInit)
            return;
        // The box at index 0 has the key 1 in the model, and a missing key counts as unopened.
        // With thresholds of 5, 10 and 20 and 12 deliveries, boxes 1 and 2 open unless they have
        // been opened before. Zip stops at the shorter list, so a threshold without rewards opens
        // nothing.
        foreach (var (index, (threshold, rewards)) in Model.GetBoxConfigList().Zip(Model.GetBoxRewardList()).Index())
            if (threshold <= deliveries && Model.GetBoxState().GetValueOrDefault(index + 1) == 0)
                _OpenReward(rewards, index + 1);
    }

    static void _OpenReward(List<ItemVO> rewards, int key)
    {
        // Marked before the window is shown, so that a later _UpdateProgress does not open the
        // same box again.
        Model.SetBoxState(key, 1);
        // Costumes and other rewards travel in separate lists. Cast throws if something that
        // IsCostume accepts is not an ItemRewardVO.
        ViewManager.Instance.ShowView<CommonReceiveRewardsViewLogic>(new CommonReceiveRewardsViewData
        {
            rewardList = rewards.FindAll(reward => !RewardPicture.IsCostume(reward)),
            itemRewardList = [.. rewards.Where(RewardPicture.IsCostume).Cast<ItemRewardVO>()], from = InfoReportSource.Takeaway, alterBtnClamPosY = -18,
        }, ViewManager.ViewLayer.POP, false);
    }

    void _OnUpdateTime(int tag, object data)
    {
        // On the closing day the event still counts as open, so the screen stays for the claim; it
        // goes only when CheckOpen turns false.
        if (Model.CheckOpen())
            _UpdateCountTimeShow();
        else
            CloseViewAin();
    }

    void _UpdateCountTimeShow()
    {
        (CountDownTimeText.Value, OwnLab.Value) = (Model.GetCountDownShow(Model.HasMore), Digits(Model.GetOwnItemNum()));
        // The time and the pizza count above are refreshed on each call, but the switch below
        // happens once, on the first call after play has ended. OnEnter calls this too, so a
        // screen opened on the closing day starts with it.
        if (mIsOver || Model.IsPlaying)
            return;
        mIsOver = true;
        foreach (var part in (GameObject[])[ProgressNode, ShowNodeRun, ShopBtn])
            part.SetActive(false);
        ShowNodeEnd.SetActive(true);
        var reward = Model.GetOverConversionItemData();
        // Without an id or a picture name the icon keeps the sprite it has.
        if (reward.id > 0 && RewardPicture.NameOf(reward) is { Length: > 0 } picture)
            EndAwardIcon.Sprite = Load<Sprite>(picture);
        EndAward.SetActive(reward.num > 0);
        EndWithoutPizza.SetActive(reward.num == 0);
        EndAwardLab.Value = Digits(reward.num);
        EndBtnLab.Value = LocalizedLang.GetUIValueByKey(reward.num > 0 ? LangTypeKey.Claim_sign : LangTypeKey.Confirm);
        DispatchEvent(UserEventType.TAKEAWAY_STATE_REWARD, null);
    }

    void CloseSelf(int tag, object data)
    {
        TakeawayReports.Closed(Model.GetOwnItemNum(), true);
        CloseView(false);
    }
}
