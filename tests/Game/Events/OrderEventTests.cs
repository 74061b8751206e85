/*
 * Plays the ice cream van, which takes vowels from levels, and the takeaway, which delivers
 * pizzas, through their views and models. The tests move the clock forward and restart with
 * ComeBack, so that a run ages, ends and is paid out as it would for a player. Helpers set up
 * orders and stock directly, then the views do the serving and paying. The takeaway is started
 * through the server call in ComeToTakeaway, which has to come before its map is opened. Coin
 * totals are compared before and after, often across a restart, to catch a payment that is lost or
 * made twice.
 */
using QTK;

namespace Tests;

/// <summary>The ice cream van and the takeaway, from their first day to their next run.</summary>
public sealed class OrderEventTests : StoreWorld
{
    /// <summary>
    /// Places in the van's letter counts, which run a, e, i, o, u. The panel in the level lists
    /// them in another order, u, e, a, i, o.
    /// </summary>
    const int A = 0, E = 1, U = 4;

    static DiningCarModel Car => Models.diningCarModel;
    static TakeawayModel Pizza => Models.takeawayModel;
    static TakeawayViewLogic Map => Find<TakeawayViewLogic>();

    public OrderEventTests() => LevelOptions.JumpTo(31);

    /// <summary>Starts the game so much later, and sends away whatever pops up.</summary>
    static void ComeBack(double days = 0, double seconds = 0)
    {
        // Time moves on from where it stands; without arguments this is a plain restart at the
        // same time.
        WallClock.Skip(TimeSpan.FromDays(days) + TimeSpan.FromSeconds(seconds));
        Restart();
        BeAlone();
    }

    static void Settle()
    {
        // Runs a little first, because a mask that has not yet gone up would let the wait end at
        // once.
        Frame.Run(1.1);
        WaitFor(() => !ViewManager.Instance.GetTouchMaskVisible());
    }

    static void Watch()
    {
        Frame.Run(6);
        // Escape is pressed only if a phone sheet is up, so the key cannot reach the game's own
        // view instead.
        if (Phone.Handset.Current.Sheet is not null)
            Input.PressKey(Key.Escape);
        Frame.Run(0.5);
    }

    /// <summary>
    /// Expects that a click has just brought up the shortage alert, and leaves the results open;
    /// callers go home with ComeBack.
    /// </summary>
    static void WinFromShortage()
    {
        Settle();
        Find<StarLackAlertViewLogic>().OnClickGotoLevel();
        WaitFor(() => IsPlaying);
        Frame.Run(2);
        foreach (string word in GuideManager.Instance.mGameViewLogic.nowPlane.GetUnDoneWordList())
            Swipe(word);
        WaitFor(() => Find<SuccessViewLogic>() is not null);
    }

    /// <summary>
    /// Replaces whoever stands at this place by a customer with one order of one kind, of which
    /// nothing has been served.
    /// </summary>
    static void Wants(int place, int kind, int portions)
        => Car.GetData().mNpcDic[place] = new() { nameId = place, needList = [kind], needNumList = [portions], haveNumList = [0] };

    static void Stock(params int[] letters)
    {
        // Sets counts by adding the difference: with 3 in hand and 5 wanted, 2 are added. Kinds
        // that are not passed keep their number, so Stock(7) touches just the a.
        foreach (var (kind, count) in letters.Index())
            Car.AddOwnDataByIdx(kind, count - Car.GetOwnDataByIdx(kind));
    }

    static void OpenCar()
    {
        Find<DiningCarIconViewLogic>().OnClickUI();
        Settle();
    }

    static void OpenMap()
    {
        Find<TakeawayIconUIViewLogic>().OnClickUI();
        Settle();
    }

    static void ComeToTakeaway()
    {
        WallClock.Set(new DateTime(2025, 6, 1, 10, 0, 0, DateTimeKind.Local));
        ComeBack();
        ServerManager.Instance.StartActivity("1022", null);
        Frame.Run(1);
        // The second start brings up the home screen with the run already going, and clears what
        // popped up.
        ComeBack();
    }

    /// <summary>Sends a van to a customer of this type, on the open map.</summary>
    static TakeawayModelNpcData Deliver(int type)
    {
        var customer = Pizza.GetData().npcDataDic.Values.First(other => other.state == TakeawayModelNpcData.Waiting);
        // The type must be set before the pizzas are added, since their number is read from it.
        // Exactly one order's worth is added, so the player's own pizzas are left over afterwards.
        customer.id = type;
        Pizza.AddOwnItemNum(Pizza.TypeOf(customer).consumeNum);
        Map.Select(customer.positionId);
        Settle();
        Map.OnClickDelivery();
        Settle();
        return customer;
    }

    [Fact]
    public void Nobody_waits_for_a_letter_that_is_far_away()
    {
        ComeBack();
        string coming = string.Concat(Models.gameDataModel.NextWheels(8));
        Assert.DoesNotContain("u", coming);
        // Asked forty times, because a single order without a u would prove little.
        Assert.All(Enumerable.Range(0, 40), _ => Assert.DoesNotContain(U, Car.UpdateNpcData(1, false).needList));
    }

    [Fact]
    public void Vowels_become_ice_creams_and_those_left_over_become_coins()
    {
        ComeBack();
        Assert.NotNull(Find<DiningCarMouldLogic>());
        OpenCar();
        Find<DiningCarViewLogic>().OnClickCompose();
        var found = new int[5];
        // The tally listens from before the level, so it counts the letters the level reports; the
        // check against zero below keeps two empty tallies from passing as equal.
        EventManager.Instance.AddEventListener(CustomEvent.EventTypeVal.UploadCollectLetter, (_, kind) => found[(int)kind]++);
        WinFromShortage();
        ComeBack();
        Assert.NotEqual(0, found.Sum());
        Assert.Equal(found, Enumerable.Range(0, 5).Select(Car.GetOwnDataByIdx));

        // Letters for one portion of E: the last place gets it, and that is the fourth order.
        Wants(1, U, 3);
        Wants(2, E, 1);
        Wants(3, E, 1);
        // A portion takes 4 letters, so 5 serve one order and leave 1, and the second click finds
        // too few.
        Stock(0, 5, 0, 0, 0);
        Car.SetDiningCarProgressNum(3);
        int coins = Coins;
        OpenCar();
        Find<DiningCarViewLogic>().OnClickCompose();
        Find<DiningCarViewLogic>().OnClickCompose();
        Assert.Equal((coins + 10, 1, 0), (Coins, Car.GetOwnDataByIdx(E), Car.GetData().mNpcDic[2].haveNumList[0]));
        WaitFor(() => Find<TaskView_openbox_nodeLogic>() is not null);
        ComeBack();
        // The fourth order pays 10 and its chest 50, which makes 60; the chest is marked as
        // opened.
        Assert.Equal((coins + 60, 4, 1), (Coins, Car.GetDiningCarProgressNum(), Car.GetBoxState()[1]));

        Stock(4, 4, 3, 0, 0);
        ComeBack();
        coins = Coins;
        OpenCar();
        // The run ends while its screen is open.
        WallClock.Skip(TimeSpan.FromDays(3));
        // Gives the game time to notice the end before the clicks, which must neither serve an
        // order nor pay twice. The 11 letters bring 3 coins in all.
        Frame.Run(3);
        Find<DiningCarViewLogic>().OnClickCompose();
        Find<DiningCarViewLogic>().OnClickCompose();
        Frame.Run(3);
        Assert.Equal(coins + 3, Coins);
        Assert.Null(Find<DiningCarIconViewLogic>());
        Assert.Null(Find<DiningCarMouldLogic>());

        // The calendar's runs come once the exchange has had its turn.
        ComeBack();
        ComeBack(days: 20);
        // Looks for the next run in steps of four days, at most eight of them. If none has come,
        // the check below fails.
        for (int week = 0; week < 8 && !Car.CheckOpen(); week++)
            ComeBack(days: 4);
        Assert.Equal((true, 0, 0), (Car.CheckOpen(), Car.GetDiningCarProgressNum(), Car.GetOwnData().Count));
    }

    [Fact]
    public void A_level_entered_straight_from_the_title_counts_each_vowel_once_also_those_of_hints()
    {
        ComeBack();
        // Opens the game by hand and goes into a level from the title, so the home screen has no
        // chance to prepare the van first.
        Frame.Reset();
        OpenGame();
        WaitFor(() => Find<LoadingMainViewLogic>().loginBtn.ActiveSelf);
        Progress.DoPlayStageLogic();
        WaitFor(() => Find<SideButtons>()?.CreamBtn.GameObject.ActiveSelf is true);
        for (int hint = 0; hint < 3; hint++)
        {
            EventManager.Instance.DispatchEvent(CustomEvent.EventTypeVal.ON_CLICK_TIP, 1);
            Frame.Run(2);
        }
        // One word stays open, so the level does not end and the panel can still be read.
        FindAllButOne();
        Find<SideButtons>().OnClickCreamBtn();
        // The record holds one entry per cell, so a letter shown by a hint and again by a word is
        // expected once.
        var shown = Progress.letterRecordTab.Values.Select(cell => cell.letterValue[0]).ToList();
        Assert.Equal("ueaio".Select(vowel => $"{shown.Count(vowel.Equals)}"), Find<UICreamWordsPanelLogic>().TextList.Select(count => count.Value));
    }

    [Fact]
    public void A_cell_counts_once_however_many_hints_and_words_cross_it()
    {
        ComeBack();
        MainLevel.Enter(() => { });
        WaitFor(() => IsPlaying);
        Frame.Run(2);
        var level = GuideManager.Instance.mGameViewLogic;
        var cells = level.nowPlane.GridObject.FindAll(cell => cell is not null);
        // Expected counts come from the grid's cells and not from the words, so a vowel where two
        // words cross counts once.
        var vowels = Car.GetWordLetterKeyList().ConvertAll(vowel => cells.Count(cell => cell.ConfigData.Letter == vowel));
        // Uncovers one vowel as a hint would; the words that are swiped next cross it again.
        level.FillLetters([cells.First(cell => Car.GetWordLetterKeyList().Contains(cell.ConfigData.Letter))], false, false);
        foreach (string word in level.nowPlane.GetUnDoneWordList())
            Swipe(word);
        WaitFor(() => Find<SuccessViewLogic>() is not null);
        Assert.Equal(vowels, Enumerable.Range(0, 5).Select(Car.GetOwnDataByIdx));
    }

    [Fact]
    public void A_run_that_takes_over_keeps_letters_orders_and_chests()
    {
        ComeBack();
        Stock(7);
        Car.SetDiningCarProgressNum(20);
        Car.SetDiningCarBoxState(1, 1);
        ActivityVO entry = new() { id = "2000", activityId = "1015", type = 1, endTime = Car.activityDataVo.endTime + 9 };
        Car.SetNewActivityData(entry);
        // The entry is refused and the old run stays until the exchange has its mark; the same
        // entry is then taken.
        Assert.Equal("2", Car.activityDataVo.activitySoleId);
        Models.exchangeModel.SetOpenLocalMark(1);
        Car.SetNewActivityData(entry);
        Assert.Equal(("2000", 7, 20, 1), (Car.activityDataVo.activitySoleId, Car.GetOwnDataByIdx(A), Car.GetDiningCarProgressNum(), Car.GetBoxState()[1]));
        Car.ResetDiningCarBoxState();
        // Of 20 orders 2 remain, so a round of chests takes 18 off and the rest counts for the
        // next round.
        Assert.Equal((2, 0), (Car.GetDiningCarProgressNum(), Car.GetBoxState().Count));
    }

    [Fact]
    public void Pizzas_are_won_delivered_on_time_and_paid_once()
    {
        ComeToTakeaway();
        OpenMap();
        Map.OnClickShop();
        Settle();
        Find<TakeawayShopViewLogic>().OnClickDoubleItem();
        Watch();
        Find<TakeawayShopViewLogic>().CloseView(false);
        Map.OnClickDelivery();
        WinFromShortage();
        // The results first show the level's one pizza and then two, because the video watched in
        // the shop doubled it.
        foreach (string shown in (string[])["+1", "+2"])
            WaitFor(() => Find<SuccessViewLogic>().GameObject.GetComponentsInChildren<SettlementElementLogic>()
                .Any(cell => cell.ItemVo?.id == (int)EItemID.TakeawayPizza && cell.ElementLb.Value == shown));
        ComeBack();
        Assert.Equal((2, 1), (Pizza.GetOwnItemNum(), Pizza.GetTakeawayCanVideoCount()));

        // Two of five minutes later the van has gone two fifths of its way.
        OpenMap();
        var customer = Deliver(1);
        ComeBack();
        int coins = Coins;
        OpenMap();
        // Leaves 180 of 300 seconds, so 120 have passed, which is two fifths.
        WallClock.Skip(TimeSpan.FromSeconds(customer.SecondsLeft - 180));
        Frame.Tick();
        var route = TakeawayRoutes._GetPathPositionList(customer.positionId).Select(corner => corner.pos).ToList();
        var legs = route.Zip(route.Skip(1), Vector3.Distance).ToList();
        // Finds the expected point by walking along the route. With legs of 100 and 200 the way is
        // 120: the first leg takes 100, and 20 of 200 puts the van a tenth along the second.
        var (leg, way) = (0, legs.Sum() * 2 / 5);
        for (; way > legs[leg]; leg++)
            way -= legs[leg];
        Assert.InRange(Vector3.Distance(Vector3.Lerp(route[leg], route[leg + 1], way / legs[leg]), Find<TakeawayCarUILogic>().Transform.LocalPosition), 0, 3);
        WallClock.Skip(TimeSpan.FromSeconds(180));
        Frame.Run(4);
        // The arrival pays once, removes the van, and a new customer brings the number back to 4.
        Assert.Equal((coins + 25, 4, null), (Coins, Pizza.GetData().npcDataDic.Count, Find<TakeawayCarUILogic>()));

        // The pack counts although its shop is closed, and the third delivery opens a chest.
        Map.CloseView(false);
        Buy(Product(Pizza.GetTakeawayGiftShopId()));
        ComeBack();
        coins = Coins;
        OpenMap();
        Deliver(0);
        Deliver(0);
        Assert.Equal(coins + 50, Coins);

        // On the closing day the vans arrive at once; the pizzas that are left outlast the last customer.
        ComeBack(days: 3);
        coins = Coins;
        OpenMap();
        ComeBack();
        Assert.Equal((coins + 40, 0), (Coins, Pizza.GetData().npcDataDic.Count));
        OpenMap();
        // The two pizzas won at the start are still there and become one coin each, hence 42 after
        // the 40.
        Map._CloseView();
        ComeBack();
        Assert.Equal((coins + 42, null), (Coins, Find<TakeawayIconUIViewLogic>()));

        ServerManager.Instance.StartActivity("1022", null);
        Frame.Run(1);
        // A new run takes back the doubled tips along with pizzas and progress.
        Assert.Equal((true, 1, 0, 0), (Pizza.IsPlaying, Pizza.GetDoubleRewardMultiple(), Pizza.GetOwnItemNum(), Pizza.GetProgressNum()));
    }

    [Fact]
    public void A_late_order_doubles_the_tips_and_the_open_shop_stops_offering_them()
    {
        ComeToTakeaway();
        OpenMap();
        Map.OnClickShop();
        Settle();
        // The shop hangs during the purchase and works again before Replenish, so the order
        // arrives late, while the view is still open.
        Till.Trouble = Phone.Trouble.Hang;
        Buy(Product(Pizza.GetTakeawayGiftShopId()));
        Till.Trouble = Phone.Trouble.None;
        Replenish();
        Frame.Run(1.1);
        Assert.Equal((2, false), (Pizza.GetDoubleRewardMultiple(), Find<TakeawayShopViewLogic>().BtnBuy.Interactable));
    }

    /// <summary>
    /// The trip takes 300 seconds: with 0 the van is still on its way when the video ends, with 400
    /// it arrives during the video.
    /// </summary>
    [Theory, InlineData(0), InlineData(400)]
    public void A_video_brings_one_payment_and_one_new_customer_also_when_the_van_arrives_meanwhile(int seconds)
    {
        ComeToTakeaway();
        OpenMap();
        Deliver(1);
        int coins = Coins;
        Map.OnClickVideo();
        WallClock.Skip(TimeSpan.FromSeconds(seconds));
        Watch();
        Frame.Run(4);
        Assert.Equal((coins + 25, 4), (Coins, Pizza.GetData().npcDataDic.Count));
        Map._CloseView();
        Frame.Run(1);
        AssertHomeIsFree();
    }

    [Fact]
    public void The_coins_for_a_last_pizza_come_without_a_letter()
    {
        ComeToTakeaway();
        // Brings the stock to exactly one pizza, whatever was there.
        Pizza.AddOwnItemNum(1 - Pizza.GetOwnItemNum());
        int letters = Models.mailModel.getIMailVOList(true).Count, coins = Coins;
        Pizza.ClearOldActivityData();
        Assert.Equal((letters, coins + 1), (Models.mailModel.getIMailVOList(true).Count, Coins));
    }

    [Fact]
    public void A_van_that_is_under_way_when_the_run_is_long_over_has_its_tips_come_by_letter()
    {
        ComeToTakeaway();
        OpenMap();
        Deliver(1);
        int letters = Models.mailModel.getIMailVOList(true).Count;
        // The time passes while the game is paused, so the end of the run is met on return and not
        // at a start.
        Frame.Pause(true);
        WallClock.Skip(TimeSpan.FromDays(20));
        Frame.Pause(false);
        Frame.Run(3);
        Assert.True(Models.mailModel.getIMailVOList(true).Count > letters);
    }
}
