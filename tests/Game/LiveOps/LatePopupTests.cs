/*
 * Checks pop-ups whose reason has gone by the time their turn comes, or goes while they are open.
 * Requests enter through AddMainPop, PopShowUpdate starts the queue, and each pop decides by its
 * own check whether it is still due. Some tests read that decision directly through
 * CheckPopIdValue or IsDue, others by the views that are open afterwards.
 */
using QTK;
using static QTK.MainPopId;

namespace Tests;

/// <summary>An event may end while its pop-up waits behind another.</summary>
public sealed class LatePopupTests : HomeWorld
{
    static MainPopManager Pops => MainPopManager.Instance;

    [Fact]
    public void No_screen_stays_for_an_event_that_is_not_on_and_the_next_one_comes()
    {
        MainPopId[] events =
        [
            HALLOWEEN, CHRISTMAS, CHRISTMAS_GIFT, NEW_YEARS_DAY, EASTER_PREHEAT, EASTER_GIFT, EASTER, DINING_CAR, WeekendGoLevel, EXCHANGE, FURNITURE,
            RANKING, ICE_GIFT, PIG_BANK, COMMON_GOLD_GIFT, COMMON_PROP_GIFT, WHEEL, MONTH_CARD, CHALLENGE_LEVEL, TAKEAWAY, RICHMAN,
        ];
        // None of these events is running, so each must be passed over. The last request needs no
        // event, and it can open only if none before it blocks the queue. All are forced, so the
        // limit on ordinary pop-ups does not cut the list short.
        foreach (var id in events.Append(Challenge_Unlock_Stage))
            Pops.AddMainPop(new() { popId = id, isForcePop = true });
        Pops.PopShowUpdate(false);
        WaitFor(static () => Find<ChallengeUnlockStageViewLogic>() is not null);
        // Exactly one view is open, so no event screen was left behind below the last one.
        Assert.Equal(1, ViewManager.Instance.openViewIdx);
    }

    [Fact]
    public void The_market_and_the_wheel_leave_when_their_event_ends_under_the_players_eyes()
    {
        LevelOptions.JumpTo(31);
        var (market, wheel) = (Models.exchangeModel, Models.wheelModel);
        market.StartLocalRun(1);
        new ServerMenu { EventToStart = wheel.activityTypeId }.StartEvent();
        WaitFor(wheel.CheckOpen);
        BeAlone();
        (Action, ActivityBaseDataModel)[] screens =
            [(static () => ExchangeNewViewLogic.Show(ExchangeNewViewData.FromIcon), market), (wheel.showWheelView, wheel)];
        foreach (var (screen, run) in screens)
        {
            screen();
            Frame.Run(2);
            Assert.Equal(1, ViewManager.Instance.openViewIdx);
            // The event is stopped while its screen is open. The screen must leave by itself and
            // give home back, without a press.
            run.StopActivity("", false);
            Frame.Run(2.5);
            AssertHomeIsFree();
        }
    }

    [Fact]
    public void Nobody_is_invited_to_where_he_has_just_been()
    {
        LevelOptions.JumpTo(31);
        OrderSamples.StartTakeaway();
        BeAlone();
        // Takes away the mark of an earlier showing, so that it does not decide the answer below.
        Models.mainPopModel.RemovePopSign(TAKEAWAY);
        Assert.Equal(TAKEAWAY, Pops.CheckPopIdValue(TAKEAWAY, default).popId);
        Open<TakeawayViewLogic>();
        // Having opened the screen is enough: the same check now answers None.
        Assert.Equal(None, Pops.CheckPopIdValue(TAKEAWAY, default).popId);
    }

    [Fact]
    public void Nothing_opens_unseen_below_a_postcard()
    {
        Assert.True(SDKManager.Instance.ShowInterstitialAd());
        Pops.AddMainPop(new() { popId = Challenge_Unlock_Stage, isForcePop = true });
        Pops.PopShowUpdate(true);
        Frame.Run(3);
        // Three seconds are longer than the delay, yet nothing opens while the postcard covers the
        // game. The request is kept and comes once it is declined.
        Assert.Equal(0, ViewManager.Instance.openViewIdx);
        PhoneSheets.Decline();
        WaitFor(static () => Find<ChallengeUnlockStageViewLogic>() is not null);
    }

    [Fact]
    public void The_furniture_outlasts_the_exchange_by_a_day_and_pops_up_alone()
    {
        LevelOptions.JumpTo(31);
        var (exchange, furniture) = (Models.exchangeModel, Models.furnitureModel);
        exchange.SetOpenLocalMark(1);
        new DateOptions { DateToGoTo = "2025-03-31 12:00" }.GoToDate();
        WaitFor(exchange.CheckOpen);
        BeAlone();
        // Its first showing explains the event, and waits for no other visit.
        var request = new MainPopCheckData();
        // IsDue also writes to the request: the first showing marks it as forced, which is why the
        // request is kept in a variable.
        Assert.True(new ExchangePop().IsDue(request, default) && request.isForcePop);
        exchange.SetOpenNum(1);
        // After one opening the pop-up is due only if the player holds enough currency. Without it
        // the answer is no, and with 500 given it is yes again.
        Assert.False(new ExchangePop().IsDue(new(), default));
        Models.itemDataModel.Give(exchange.modelData.itemId, 500);
        Assert.True(new ExchangePop().IsDue(new(), default));
        Assert.True(furniture.JudgeFurnitureSysIsOpen());
        // The furniture's gift time starts 86400 seconds after the exchange ends.
        Assert.Equal(exchange.activityDataVo.endTime + TimeSpan.SecondsPerDay, furniture.furnitureDataVO.furnitureGiftStartTime);

        // The furniture is given a place in the order before both requests are queued.
        Pops.m_PopOrderList.Add(new(FURNITURE, 0));
        Pops.ExitUpdatePopList();
        Pops.AddMainPop(new() { popId = EXCHANGE });
        Pops.AddMainPop(new() { popId = FURNITURE });
        exchange.StopActivity("", false);
        Pops.PopShowUpdate(false);
        // The exchange ended while it was queued, so it is skipped and does not count: popNum is 1
        // for the furniture alone.
        Assert.Equal((true, 1), (Find<FurnitureGiftViewLogic>() is not null, Pops.popNum));
    }
}
