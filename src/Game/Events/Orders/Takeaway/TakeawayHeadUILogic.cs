/*
 * Draws one customer and drives a delivery to its end on the screen. The pin stores only a
 * position and looks the customer up in the model each time. On the map, InitBoxData adds the
 * listeners; a timer tick, a finished order or the end of the event then leads to Serve, which has
 * the model pay, on to _UpdateOrderRewardUI, which shows the tips, and last to Leave, which
 * removes customer and pin. The slip's pin goes through UpdateHeadInfo instead, so it adds no
 * listeners and has no screen.
 */
using QTK;
using static TakeawayModelNpcData;

/// <summary>
/// A customer's pin: on the map, where it is tapped, counts down and shows the tips; or on the order slip, where it only shows who is chosen.
/// </summary>
public sealed class TakeawayHeadUILogic : BaseViewLogic
{
    public const string EntryClip = "TakeawayHeadUI_begin_ani", ExitClip = "TakeawayHeadUI_over1_ani";
    const string IdleClip = "TakeawayHeadUI_idle_ani";
    const float IdleSeconds = 5.5f, ChosenScale = 0.8f, UsualScale = 0.6f, TipsSeconds = 0.5f, FlightSeconds = 1;

    public GameObject ContentNode, LightEffect, RewardNode;
    public Image ImgBg, ImgHead;
    public Text LabTimer;
    public Transform RewardLayout;
    public GameObject RewardFinishItem;
    public Animation Anim;

    /// <summary>Null for the pin on the order slip.</summary>
    TakeawayViewLogic mMainLogic;
    /// <summary>
    /// No customer has position -1, so Customer is null until a position has been set.
    /// </summary>
    int mPositionIdx = -1;
    bool mIsSelect;

    static TakeawayModel Model => Player.takeawayModel;

    TakeawayModelNpcData Customer => Model.CustomerAt(mPositionIdx);

    internal static string TimeOf(long seconds) => TimeManager.Instance.GetTimeFormatString(seconds, false, true, true, false);

    /// <summary>Puts the pin on the map, and the van back on its road if it is under way.</summary>
    public void InitBoxData(TakeawayViewLogic screen, int positionIdx, bool isSelect)
    {
        (mMainLogic, mPositionIdx, mIsSelect) = (screen, positionIdx, isSelect);
        // A customer must already be stored at this position when the pin is created.
        if (Customer.guideState == 1)
            GameObject.Name = "GuideTakeawayHeadNode";
        _UpdateHead();
        if (Customer.state == Delivering)
        {
            // The van needs the seconds that have passed, not those left: of 60 seconds with 45
            // left, 15 have passed, and it starts a quarter of the way along.
            int seconds = Model.TypeOf(Customer).needTime;
            screen.CreateCarData(positionIdx, seconds, seconds - Customer.SecondsLeft);
        }
        this.PlayClip(Anim, EntryClip);
        Schedule(_PlayHeadAnimIdle, IdleSeconds, -1, IdleSeconds + Rng.Shared.NextSingle());
        AddEventListener(UserEventType.UPDATE_TIMER, _UpdateShowUI);
        AddEventListener(UserEventType.TAKEAWAY_SELECT_NPC, _EventUpdateSelectHead);
        AddEventListener(UserEventType.TAKEAWAY_UPDATE_ORDER_FINISH, _EventOrderFinish);
        AddEventListener(UserEventType.TAKEAWAY_STATE_REWARD, _EventStateReward);
    }

    public int GetPositionIdx() => mPositionIdx;

    /// <summary>For the pin on the order slip.</summary>
    public void UpdateHeadInfo(int posIdx)
    {
        (mPositionIdx, mIsSelect) = (posIdx, true);
        _UpdateHead();
    }

    public void OnClickHeadUI()
    {
        // The pin on the slip has no screen and so ignores taps, as do a chosen pin and a served
        // customer.
        if (mMainLogic.Exists() && !mIsSelect && Customer is { state: not Served })
            mMainLogic.Select(mPositionIdx);
    }

    void _UpdateHead()
    {
        if (Customer is not { } customer)
            return;
        bool showsTime = customer.state != Waiting && mMainLogic.Exists();
        if (mMainLogic.Exists())
            Transform.LocalScale = new(new Vector2(mIsSelect ? ChosenScale : UsualScale), 1);
        // Picture 2 is for an order that no longer waits, chosen or not; a waiting one gets 3 when
        // chosen and 1 otherwise.
        ImgBg.Sprite = Load<Sprite>($"ui_takeaway_arrow_bg{(customer.state != Waiting ? 2 : mIsSelect ? 3 : 1)}");
        // Rows of the name table are looked up from 1, positions count from 0. With no name the
        // picture stays as it was.
        if (Model.GetNpcHeadName(mPositionIdx + 1) is { Length: > 0 } face)
            ImgHead.Sprite = Load<Sprite>(face);
        ImgHead.SetSelfActive(!showsTime);
        LabTimer.SetSelfActive(showsTime);
        LabTimer.Value = TimeOf(customer.SecondsLeft);
        LightEffect.SetActive(Model.TypeOf(customer).IsSpecial);
    }

    void _PlayHeadAnimIdle(float dt)
    {
        if (!mIsSelect && Customer is { state: Waiting })
            this.PlayClip(Anim, IdleClip);
    }

    void _UpdateShowUI(int tag, object data)
    {
        // Serve makes the model set the state to Served, so later ticks stop here and the tips are
        // not paid twice.
        if (Customer is not { state: Delivering } customer)
            return;
        LabTimer.Value = TimeOf(customer.SecondsLeft);
        if (customer.IsDue)
            Serve(0);
        else if (mIsSelect)
            DispatchEvent(UserEventType.TAKEAWAY_SELECT_NPC_DETAILS, new[] { mPositionIdx, 0 });
    }

    /// <summary>Somebody has been chosen; with a second number of -1, a pizza has just left for them.</summary>
    void _EventUpdateSelectHead(int tag, object data)
    {
        if (data is not int[] { Length: >= 2 } choice || Customer is not { state: not Served })
            return;
        mIsSelect = choice[0] == mPositionIdx;
        // A pin that is not chosen, or is chosen without a pizza leaving, is just redrawn. With -1
        // the old look plays its exit first, and the redraw waits for the clip to end, so the
        // change to the timer happens between the two clips.
        if (!mIsSelect || choice[1] >= 0)
        {
            _UpdateHead();
            return;
        }
        this.PlayClip(Anim, ExitClip, () =>
        {
            _UpdateHead();
            this.PlayClip(Anim, EntryClip);
        });
    }

    void _EventOrderFinish(int tag, object data)
    {
        if (data is int[] order && order[0] == mPositionIdx && Customer is { state: Delivering })
            Serve(1);
    }

    /// <summary>The event is over: what is under way arrives at once, and whoever waits hangs up.</summary>
    void _EventStateReward(int tag, object data)
    {
        if (Customer is { state: Delivering })
            Serve(0);
        else if (Customer is not { state: Served })
            Leave();
    }

    /// <summary>The tips are paid now, and shown after a moment.</summary>
    void Serve(float delay)
    {
        // Whoever asks after the run's last day ends it, and the tips come by letter.
        bool isPlaying = Model.IsPlaying;
        if (Customer is not { } customer)
        {
            Leave();
            return;
        }
        // Held here because they are shown only after the delay; the cells then match what the
        // next call pays, even if the doubling changes meanwhile.
        var tips = Model.TipsOf(customer);
        if (Model.UpdateaNpcOrderFinishData(mPositionIdx, isPlaying) is { } next)
            DispatchEvent(UserEventType.TAKEAWAY_NPC_ADD, next.positionId);
        TakeawayReports.Served(Model.GetProgressNum(), Model.TypeOf(customer).npcType - 1);
        LabTimer.Value = TimeOf(0);
        // Each way on from here has to reach the Unlock at the end of _UpdateOrderRewardUI.
        DispatchEvent(UserEventType.TAKEAWAY_TOUCH_STATE, TakeawayViewLogic.Lock);
        this.After(delay, () => _UpdateOrderRewardUI(tips));
    }

    void _UpdateOrderRewardUI(List<ItemVO> tips)
    {
        ContentNode.SetActive(false);
        RewardNode.SetActive(true);
        Transform.LocalScale = Vector3.One;
        // The van for this position hears this, jumps to the end of its route and removes itself.
        DispatchEvent(UserEventType.TAKEAWAY_ORDER_REMOVE, mPositionIdx);
        // The served customer is neither waiting nor delivering, so the choice moves to someone
        // else, or to -1 when nobody is left.
        if (mIsSelect)
            mMainLogic.Select(Model.GetOpenNpcDataMinPosId());
        foreach (var tip in tips)
        {
            var cell = CloneGamemObject(RewardFinishItem, RewardLayout, default).GetComponent<TakeawayAwardItemLogic>();
            cell.InitAwardItemData(tip, Model.GetDoubleRewardMultiple() > 1);
            this.After(TipsSeconds, () =>
            {
                OrderScreenLogic.Fly(tip, cell.Transform);
                cell.Transform.LocalScale = Vector3.Zero;
            });
        }
        // With tips the pin leaves after 1.5 seconds, half a second of showing and one of flight;
        // without tips after 0.5.
        this.After(TipsSeconds + (tips.Count > 0 ? FlightSeconds : 0), () =>
        {
            DispatchEvent(UserEventType.TAKEAWAY_TOUCH_STATE, TakeawayViewLogic.Unlock);
            Leave();
        });
    }

    void Leave()
    {
        // Until this call the customer still occupies the position, and no new one can be placed
        // there.
        Model.RemoveNpcDataByPosIdx(mPositionIdx);
        Clear();
        Destroy(GameObject);
    }
}
