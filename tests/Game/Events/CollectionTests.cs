/*
 * Plays the leaf market, the shop of looks and the weekend race over several days of one save,
 * mostly by tapping what the screens show. ComeOn starts the game anew on a given day and clears
 * the home screen, so what is asserted after it has survived a restart. The other helpers open a
 * screen, confirm a look or fetch a chest, and wait until touches are no longer masked or the next
 * view is there. The tests read the results from the models, the saved progress and the visible
 * texts.
 */
using Look;
using QTK;

namespace Tests;

/// <summary>The leaf market, the shop of looks and the weekend race, from the server's calendar to the save.</summary>
public sealed class CollectionTests : GuideWorld
{
    const int Leaf = 1005, Level = 31;
    /// <summary>
    /// The value under this key holds one | for each leaf hidden in the level, which is how the
    /// market test counts them.
    /// </summary>
    const string TokenCells = "GameDataModel_ExchangeItemConfigKey";

    /// <summary>
    /// A Monday and a Friday: the days added to them below move through the week, so raceDay plus 1
    /// is Saturday and plus 2 is Sunday.
    /// </summary>
    static readonly DateTime marketDay = new(2025, 3, 31, 12, 0, 0), raceDay = new(2025, 3, 14, 12, 0, 0);

    static ExchangeModel Market => Models.exchangeModel;
    static WeekendGoLevelModel Race => Models.weekendGoLevelModel;
    static WeekendGoLevelVO RaceRecord => Race.userWeekendGoLevelVO;

    [Fact]
    public void The_market_runs_from_its_first_level_to_its_next_run()
    {
        ComeOn(marketDay);
        Assert.False(Market.CheckOpen());
        // The mark takes effect with the next start, so the market is looked at again only after
        // another ComeOn.
        Market.SetOpenLocalMark(1);
        ComeOn(marketDay);
        Assert.True(Market.CheckOpen());

        Play(Level);
        string cells = Progress.GetItem(TokenCells);
        int hidden = cells.Count(sign => sign == '|');
        Assert.InRange(hidden, 3, 6);
        ComeOn(marketDay);
        Find<MainUIViewLogic>().DoPlayGame();
        WaitFor(() => IsPlaying);
        // A level that is begun again after a restart must keep its leaves in the same cells, or
        // they could be drawn anew until there are many.
        Assert.Equal(cells, Progress.GetItem(TokenCells));
        Assert.Equal([$"{hidden}"], Win().exchangeLogic.dropRelayList.Select(tag => tag.NumText.Value));
        Assert.Equal((hidden, hidden), (Market.Tokens, Market.exchangeCollectNum));

        ComeOn(marketDay);
        var road = Market.GetRoad();
        Assert.Equal((hidden, false), (Market.Tokens, Market.CheckRedPoint()));
        // The last row has no price to pay and is left out of the sum. With 4 leaves from the
        // level and prices adding up to S, S + 36 are added, and 40 remain once the road is
        // bought.
        Models.itemDataModel.ChangeItemNum(Leaf, road.SkipLast(1).Sum(row => row.price) + 40 - hidden);
        OpenMarket();
        for (int i = 0; i < road.Count - 1; i++)
        {
            // With leaves for more one is led back to the market.
            Assert.True(Market.CheckRedPoint());
            WaitFor(() => Find<ExchangeNewViewLogic>() is not null && !IsMasked);
            // Single also asserts that just one row can be bought at a time, so the road is walked
            // in order.
            Tap(Find<ExchangeNewViewLogic>().mRoadLogic.mRewardLogic.Single(cell => cell.ConfirmButton.GameObject.ActiveSelf).ConfirmButton.Transform);
            ConfirmPicker();
        }
        WaitFor(() => Find<ExchangeNewBoxPreviewViewLogic>() is not null);
        Frame.Run(1);
        Tap(Find<ExchangeNewBoxPreviewViewLogic>().ClamBtn.Transform);
        ConfirmPicker();

        ComeOn(marketDay.AddDays(6));
        // Each look of the road, the gift at its end included, is worn in its slot after the
        // restart, not merely owned.
        Assert.All(road, row => Assert.Equal(row.num, Models.townModel.GetCurCosplayIdBySlotId(row.itemId)));
        Assert.Equal((ActivityStatus.SHOW, 40), (Market.GetStatus(true), Market.Tokens));
        var (coins, hints, stall) = (Count(EItemID.Coin), Count(EItemID.Hint), OpenMarket());
        Assert.True(stall.mIsTypeItemUI);
        // The three taps together cost 35 of the 40 leaves, and the 5 left over must still be
        // there when the market runs again four weeks later.
        foreach (int place in (int[])[0, 1, 0])
        {
            Tap(stall.ItemLogicArr[place].ConfirmButton.Transform);
            Frame.Run(2);
            Picture("stall");
        }
        Assert.Equal((5, coins + 100, hints + 1, false), (Market.Tokens, Count(EItemID.Coin), Count(EItemID.Hint), IsMasked));

        ComeOn(marketDay.AddDays(7));
        Assert.Equal((false, ""), (Market.CheckOpen(), Market.modelData.onlyId));
        ComeOn(marketDay.AddDays(28));
        Assert.Equal((ActivityStatus.PLAYING, 5), (Market.GetStatus(true), Market.Tokens));
    }

    [Fact]
    public void A_server_run_only_prolongs_the_first_market_and_a_bad_row_stops_nothing()
    {
        Market.StartLocalRun(1);
        var (prices, end) = (Market.modelData.reward, Market.modelData.activityTime);
        // The server's run arrives while the local one is on. It gives its id and its later end,
        // but the prices stay, and activityEndTime remains one day of 86400 seconds after the
        // first end instead of following showTime.
        Market.SetNewActivityData(new() { id = "7", activityId = "1006", type = ActivityVO.UpdatedByModel, endTime = end + 9, showTime = end + 10 });
        Assert.Equal(("7", prices, end + 9, end + 86400), (Market.modelData.onlyId, Market.modelData.reward, Market.modelData.activityTime,
            Market.modelData.activityEndTime));
        // The first row is too short and the second has an x where a number belongs, so both are
        // dropped. The third keeps index 2, its place counted from 0 with the bad rows included.
        Assert.Equal([2], new ExchangeActivityVO { reward = "1|1001;1|1001|5|x|1|0;1|2002|1|9|1|0" }.GetRewardList().Select(row => row.rewardIdx));
    }

    [Fact]
    public void Looks_are_tried_in_the_town_and_the_market_comes_back()
    {
        Market.StartLocalRun(1);
        OpenMarket().OnClickLook();
        Frame.Run(3);
        Picture("market-in-town");
        ViewManager.Instance.OnBackPressed();
        WaitFor(() => Find<ExchangeNewViewLogic>() is not null);
        // The player has no leaves yet, so confirming the look brings the alert about what he
        // lacks, and closing both views must lead back to the market.
        Find<ExchangeNewViewLogic>().mRoadLogic.mRewardLogic[0].OnClickConfirm();
        Frame.Run(2);
        Find<CosplayChoseViewLogic>().OnClickOk();
        Frame.Run(1);
        Find<StarLackAlertViewLogic>().OnClickClose();
        Find<CosplayChoseViewLogic>().OnClickClose();
        WaitFor(() => Find<ExchangeNewViewLogic>() is not null);

        // The gift at the road's end is not for sale.
        Models.itemDataModel.ChangeItemNum(Leaf, 200);
        Find<ExchangeNewViewLogic>().OnClickGift();
        Frame.Run(1);
        Find<ExchangeNewBoxPreviewViewLogic>().OnClickPreview();
        Frame.Run(3);
        Find<CosplayChoseViewLogic>().OnClickOk();
        // With 200 leaves in hand a refusal cannot come from a lack of them: the preview's OK must
        // take nothing and give nothing.
        Assert.Equal(200, Market.Tokens);
        Assert.DoesNotContain(Market.GetRoad(), row => row.IsOwned);
    }

    [Fact]
    public void The_shop_sells_a_set_one_look_after_the_other()
    {
        Assert.False(Models.moneyForSkinModel.CheckOpen());
        Tasks.SetTaskDay(8, 0);
        ComeOn(raceDay.AddDays(-2));
        // Adding the difference sets the coins to exactly 450 whatever the save held, so the 50
        // left below show a price of 400.
        Models.itemDataModel.ChangeItemNum((int)EItemID.Coin, 450 - Count(EItemID.Coin));
        Tap(OpenFirstSet().Single(cell => cell.ConfirmButton.GameObject.ActiveSelf).ConfirmButton.Transform);
        ConfirmPicker();
        ComeOn(raceDay.AddDays(-2));
        Assert.Equal((50, 106), (Count(EItemID.Coin), Models.townModel.GetCurCosplayIdBySlotId(1201)));
        var looks = OpenFirstSet();
        // The look just bought has moved to the end of the list with its tick, and only the next
        // one has a button.
        Assert.Equal([true, false, false, false], looks.Select(cell => cell.ConfirmButton.GameObject.ActiveSelf));
        Assert.Equal(("5", true), (looks[0].ConfirmText.Value, looks[3].CompleteImg.ActiveSelf));
        Assert.Equal([true, false, false], Find<MoneyForSkinViewLogic>().mItemLogicList.SkipLast(1).Select(set => set.ContentNode1.Interactable));
    }

    [Fact]
    public void The_race_pays_each_gift_once_from_Friday_to_the_next_race()
    {
        ComeOn(raceDay.AddDays(2));
        Market.StartLocalRun(1);
        // With 11 wins set, the level won below makes 12, which the results show as 12/15.
        RaceRecord.Wins(3) = 11;
        Play(Level);
        var tags = Win().exchangeLogic.dropRelayList;
        Frame.Run(1);
        Picture("results");
        Assert.Equal(["12/15", $"{Market.Tokens}"], tags.Select(tag => tag.NumText.Value));

        ComeOn(raceDay.AddDays(2));
        Picture("home");
        Assert.NotNull(Find<ExchangeIconViewLogic>());
        int coins = Count(EItemID.Coin);
        Find<WeekendGoLevelIconLogic>().OnClickWeekendGoLevelIcon();
        ClaimChest();
        WaitFor(() => Find<TaskView_openbox_nodeLogic>() is not null);
        // The game is started anew while the second chest lies open and unclaimed. Both milestones
        // must then be in the list, and the coins show 140 for the two together, so neither is
        // lost or paid twice.
        ComeOn(raceDay.AddDays(2));
        Find<WeekendGoLevelIconLogic>().OnClickWeekendGoLevelIcon();
        Frame.Run(4);
        Assert.Equal([0, 1], RaceRecord.SecondSectionClaimList);
        Assert.Equal((coins + 140, 12f, false), (Count(EItemID.Coin), Find<WeekendGoLevelView2Logic>().passLevel_run, IsMasked));

        // From Sunday to Monday the race ends, and its open screen must close by itself.
        WallClock.Skip(TimeSpan.FromDays(1));
        Frame.Run(2);
        Assert.Null(Find<WeekendGoLevelView2Logic>());
        ComeOn(raceDay.AddDays(14));
        Assert.Equal((1, 0), (Race.GetCurActivitySection(), RaceRecord.SecondSectionPassStage));
        // The first win falls one second before the second section starts and counts for the
        // first; the two at its very start count for the second. The record calls sections 1, 2
        // and 3 Zero, Frist and Second, hence 1 and 2 below.
        foreach (int second in (int[])[-1, 0, 0])
        {
            WallClock.Set(DateTimeOffset.FromUnixTimeSeconds(RaceRecord.activityTime_start_S2 + second).LocalDateTime);
            Race.AddWeekendGoLevelNum();
        }
        Assert.Equal((1, 2), (RaceRecord.ZeroSectionPassStage, RaceRecord.FristSectionPassStage));
    }

    [Fact]
    public void An_empty_milestone_and_the_end_of_the_race_leave_nobody_stuck()
    {
        ComeOn(raceDay.AddDays(2));
        // A milestone without rewards has no chest to show. It must be marked as claimed all the
        // same, so that the chest of milestone 1 follows.
        RaceRecord.Milestones(3)[0].rewardList.Clear();
        RaceRecord.Wins(3) = 10;
        Find<WeekendGoLevelIconLogic>().OnClickWeekendGoLevelIcon();
        WaitFor(() => Find<TaskView_openbox_nodeLogic>() is not null);
        Assert.Equal([0, 1], RaceRecord.SecondSectionClaimList);
        // The race ends while the chest is open; claiming it afterwards must still clear the
        // screen, the touch mask and the count of open views.
        WallClock.Skip(TimeSpan.FromDays(1));
        ClaimChest();
        Frame.Run(4);
        Assert.Equal((null, false, 0), (Find<WeekendGoLevelView2Logic>(), IsMasked, ViewManager.Instance.openViewIdx));
    }

    [Fact]
    public void The_flower_race_pays_its_first_gift_and_each_milestone_once()
    {
        ComeOn(raceDay.AddDays(1));
        int coins = Count(EItemID.Coin);
        DeveloperOption.Find("AddWeekendGoLevelPassLevel").Write("4");
        // Both visits are compared with the coins counted before the first, so a second payment
        // would show in the second round. An unclaimed reward of -1 means that none is left.
        for (int visit = 0; visit < 2; visit++)
        {
            DeveloperOption.Find("OpenWeekendPreView").Press();
            Frame.Run(1);
            Find<WeekendGoLevelPreViewLogic>().OnClickClose();
            if (visit == 0)
            {
                ClaimChest();
                WaitFor(() => Find<TaskView_openbox_nodeLogic>() is not null);
            }
            ComeOn(raceDay.AddDays(1));
            Assert.Equal((coins + 100, -1), (Count(EItemID.Coin), Race.GetUnClaimSectionReward(2)));
        }
    }

    /// <summary>Starts the game on that day, with nothing popping up.</summary>
    static void ComeOn(DateTime day)
    {
        // Only a save below level 31 is lifted, so a later ComeOn leaves the progress of the test
        // as it is.
        if (StoreReports.Level < Level)
        {
            CsvDataCached.LoadGamePlayData(CsvDataCached.FileNumber(Level));
            Progress.GotoStageLogic(Level, Level);
        }
        var now = WallClock.Now;
        Frame.Reset();
        // The clock is never set back: a second ComeOn on the same day goes on from the present
        // time.
        WallClock.Set(day > now ? day : now);
        Start();
        for (int i = 0; i < 120; i++)
        {
            // This is repeated before each tick, so that nothing in the start can allow pop-ups
            // for longer than one frame.
            MainPopManager.Instance.CanPop = false;
            Frame.Tick();
        }
        MainPopManager.Instance.ExitUpdatePopList();
        MainPopManager.Instance.m_PopOrderList.Clear();
        // FindAll makes a list of its own, so closing a view may change viewLogicList during the
        // loop.
        foreach (var view in ViewManager.viewLogicList.FindAll(view => view is IBaseViewCounter))
            view.CloseView(false);
        Frame.Run(0.6);
        MainPopManager.Instance.CanPop = true;
        Assert.False(IsMasked);
    }

    static ExchangeNewViewLogic OpenMarket()
    {
        ExchangeNewViewLogic.Show(ExchangeNewViewData.FromIcon);
        WaitFor(() => !IsMasked);
        Picture("market");
        return Find<ExchangeNewViewLogic>();
    }

    /// <summary>
    /// Needs the shop's icon on the home screen. The list returned belongs to the set that was
    /// tapped open, so its buttons can be tapped directly.
    /// </summary>
    static List<MoneyForSkinSecondItemLogic> OpenFirstSet()
    {
        Find<MoneyForSkinIconUIViewLogic>().OnClickIcon();
        WaitFor(() => !IsMasked);
        var set = Find<MoneyForSkinViewLogic>().mItemLogicList[0];
        Tap(set.ContentNode1.Transform);
        Frame.Run(1);
        Picture("shop");
        return set.mSecondItemLogicList;
    }

    /// <summary>
    /// Expects the picker to be open or about to open, and returns only when it is gone and touches
    /// are free, so the caller can look for the next view at once.
    /// </summary>
    static void ConfirmPicker()
    {
        Frame.Run(2);
        Picture("picker");
        var picker = Find<CosplayChoseViewLogic>();
        // Some of the market's looks stand at the map's lower edge, and must not lie behind the cards.
        var seen = TownCamera.Current.m_camera.WorldToScreen(TownSlotManager.Instance.GetSlotFocusPos(picker.Data.slotId));
        // Y grows upwards here, so the slot must stand above the lowest third: on a screen 1920
        // high, above 640.
        Assert.True(seen.Y > Screen.Height / 3f, $"slot {picker.Data.slotId} is seen at {seen.Y} of {Screen.Height}");
        picker.OnClickOk();
        WaitFor(() => Find<CosplayChoseViewLogic>() is null && !IsMasked);
    }

    static void ClaimChest()
    {
        WaitFor(() => Find<TaskView_openbox_nodeLogic>() is { isEnableClick: true });
        Find<TaskView_openbox_nodeLogic>().ClickClose();
        // One frame passes before the caller looks for the next chest.
        Frame.Tick();
    }

    static void Picture(string name)
    {
        if (Environment.GetEnvironmentVariable("GUIDE_PICTURES") is { } folder)
            new Film(folder).Picture(name);
    }
}
