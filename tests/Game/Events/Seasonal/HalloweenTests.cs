/*
 * Plays the Halloween event with its own levels, its track of rewards and its two packs. The
 * constructor restarts the game on 20 October, and the tests go on from there by winning levels,
 * setting the progress number or moving the clock. The progress number decides which rewards of
 * the track are unlocked, and it is kept apart from the number of the level to be played. After a
 * win the tests look at the progress, the coins and the looks in the town, often after another
 * restart.
 */
using QTK;
using static HalloweenItemState;

namespace Tests;

public sealed class HalloweenTests : SeasonWorld
{
    const int Look = 101, ItemPack = 81, LookPack = 82;

    static HalloweenModel Model => Models.halloweenModel;
    static int Done => Model.GetHalloweenProgressNum();

    /// <summary>
    /// xUnit makes a new instance for each test, so each one begins with this restart.
    /// </summary>
    public HalloweenTests() => ComeBack(2025, 10, 20);

    [Fact]
    public void From_its_first_day_to_the_next_year()
    {
        Assert.True(HasIcon("HalloweenIconView") && HasIcon("HalloweenGiftIconView"));
        // Kept to show that Halloween levels leave the stage of the main line alone and pay ten
        // coins each: two wins, 20 coins.
        var (stage, coins) = (Record.stage, Coins);
        OpenTrack().OnClickPreview();
        EndPreview();
        Shown<HalloweenViewLogic>().OnClickGoTo();
        WinLevel().OnClickNext();
        Frame.Run(1);

        // A game that ends at the last word has the level all the same.
        Swipe(FindAllButOne());
        // The progress is counted before the results appear. The restart right after it must
        // neither lose the win nor count it again.
        WaitFor(() => Done == 2);
        ComeBack();
        Assert.Equal((2, stage, coins + 20, CosplayChooseType.Halloween), (Done, Record.stage, Coins, Dressing));

        // Sets the progress without playing. The button still says Level 3, because just two
        // levels have been won.
        Model.SetHalloweenProgressNum(4, 0, 0, 0);
        var track = OpenTrack();
        Assert.Equal("Level 3", track.ConfirmText.Value);
        track.OnClickGoTo();
        // It is won after midnight.
        WaitFor(() => IsPlaying);
        // Thirteen hours after noon the date has changed, and the win must still count for the
        // running event.
        WallClock.Skip(TimeSpan.FromHours(13));
        WinLevel().OnClickNext();
        track = Shown<HalloweenViewLogic>();
        // The win raises the progress from 4 to 5, which unlocks the first reward; the second is
        // next in line.
        Assert.Equal([CANUSE, WAIT_UNLOCK, NONE], track.itemList.Take(3).Select(cell => cell.GetItemCellState()));
        track.itemList[0].OnClickUse();
        Frame.Run(4);
        AssertHomeIsFree();
        Assert.Equal(GameCSVType.MainLine, GameViewLogicData.Instance.GameCsvType);

        ComeBack(2025, 11, 3);
        Assert.Equal((5, "slot_event_gate_101", false), (Done, LookOf(1201), HasIcon("HalloweenGiftIconView")));
        track = OpenTrack();
        // On this day the track can still be looked at, but its button starts no Halloween level:
        // the game stays with the main line.
        track.OnClickGoTo();
        Assert.Equal((USED, GameCSVType.MainLine), (track.itemList[0].GetItemCellState(), GameViewLogicData.Instance.GameCsvType));

        ComeBack(2025, 11, 4);
        Assert.Equal((false, CosplayChooseType.None), (HasIcon("HalloweenIconView"), Dressing));
        ComeBack(2026, 10, 21);
        // A new year starts progress and levels over, while the looks won before are kept.
        Assert.Equal((0, 1, true), (Done, Progress.GetStageId(GameCSVType.Halloween), Owns(1201, Look)));
    }

    [Fact]
    public void A_level_can_be_left_and_goes_on_where_it_was()
    {
        OpenTrack().OnClickGoTo();
        // Plays the board up to its last word and returns that word. After the restart this one
        // swipe wins the level, which shows that the words found earlier were stored.
        string last = FindAllButOne();
        Frame.Run(2);
        Find<GameUIViewLogic>().OnBackPressed();
        Shown<GameStageSettingViewLogic>().OnClickBackHome();
        Frame.Run(3);
        AssertHomeIsFree();

        ComeBack();
        OpenTrack().OnClickGoTo();
        WaitFor(() => IsPlaying);
        Swipe(last);
        Shown<HalleweenProgress>().OnClickHome();
        Frame.Run(3);
        AssertHomeIsFree();
        Assert.Equal(1, Done);
    }

    [Fact]
    public void A_level_that_was_begun_in_time_counts_however_late_it_is_won()
    {
        Model.SetHalloweenProgressNum(4, 0, 0, 0);
        OpenTrack().OnClickGoTo();
        string last = FindAllButOne();
        // The event is over by this date, yet the level begun in time still unlocks its look. Next
        // then leads out of the event, whose icon goes, and the gate keeps the look although the
        // season's dressing is gone.
        WallClock.Set(new(2025, 11, 4, 9, 0, 0));
        Frame.Run(3);
        Swipe(last);
        WaitFor(() => Find<HalleweenProgress>() is { RightFinish.ActiveSelf: true });
        Assert.True(Owns(1201, Look));
        Shown<HalleweenProgress>().OnClickNext();
        WaitFor(() => !HasIcon("HalloweenIconView") && Find<HalleweenProgress>() is null);
        Assert.Equal(("slot_event_gate_101", CosplayChooseType.None), (LookOf(1201), Dressing));
    }

    [Fact]
    public void Diamonds_buy_the_next_reward_of_either_kind_once()
    {
        // Puts coins in place of a look, so that the two purchases below cover both kinds of
        // reward.
        Model.rewardList[2] = new() { id = (int)EItemID.Coin, num = 70 };
        Model.SetHalloweenProgressNum(7, 0, 0, 0);
        Own(EItemID.Money, 120);
        int coins = Coins;
        OpenTrack();
        foreach (int next in (int[])[1, 2])
        {
            Shown<HalloweenViewLogic>().itemList[next].OnClickUnlock();
            Collect();
        }
        // Two rewards cost 100 of the 120 diamonds and move the progress to 15. The 20 left don't
        // pay for another, so the next click opens the shop and changes nothing.
        Assert.Equal((15, 20, coins + 70, true), (Done, Count(EItemID.Money), Coins, Owns(1202, Look)));
        // A reward of coins must not be entered as if its id were a slot for looks.
        Assert.DoesNotContain((int)EItemID.Coin, Models.cosplayDataModel.cosplayMap.Keys);

        Shown<HalloweenViewLogic>().itemList[3].OnClickUnlock();
        Shown<ShopViewLogic>();
        Assert.Equal((15, 20), (Done, Count(EItemID.Money)));
    }

    [Fact]
    public void A_pack_of_looks_moves_the_track_and_leaves_the_list_and_one_of_items_stays()
    {
        Model.SetHalloweenProgressNum(7, 0, 0, 0);
        HalloweenGiftViewLogic.Open();
        var list = Shown<HalloweenGiftViewLogic>();
        foreach (int pack in (int[])[ItemPack, LookPack])
        {
            // The same list has to survive the first purchase, since the second is made from it.
            Assert.True(list.Exists());
            list.Buy(Product(pack));
            PhoneSheets.Confirm();
            Frame.Run(1);
            Collect();
        }
        // The pack of looks moves the progress from 7 to 15, and its own looks come on top of
        // those from the track.
        Assert.Equal(15, Done);
        Assert.All((int[])[1202, 1203, 1207, 1209], slot => Assert.True(Owns(slot, Look)));

        HalloweenGiftViewLogic.Open();
        Assert.Equal([ItemPack], Shown<HalloweenGiftViewLogic>().proList.Select(pack => pack.id));
        Find<HalloweenGiftViewLogic>().OnBackPressed();
        WaitFor(static () => MainPopManager.Instance.CanPop);
        Frame.Run(1);
        AssertHomeIsFree();
    }

    [Fact]
    public void A_look_that_is_owned_costs_no_diamonds_and_its_step_pays_coins()
    {
        // The first look is owned before its step is reached, so diamonds can't buy it. Winning
        // the step pays 100 coins in its place and ten for the level, together 110, and the
        // diamonds stay at 120.
        EventPrizes.Grant(Model.rewardList[0]);
        Model.SetHalloweenProgressNum(4, 0, 0, 0);
        Own(EItemID.Money, 120);
        int coins = Coins;
        Assert.False(Model.BuyNextReward());
        var track = OpenTrack();
        Assert.Equal((NONE, "Look owned: 100 coins"), (track.itemList[0].GetItemCellState(), track.itemList[0].NameLab.Value));
        track.OnClickGoTo();
        Assert.Equal("x100", WinLevel().InfoLab.Value);
        ComeBack();
        Assert.Equal((coins + 110, 120), (Coins, Count(EItemID.Money)));
        Assert.Equal([USED, WAIT_UNLOCK], OpenTrack().itemList.Take(2).Select(cell => cell.GetItemCellState()));
    }

    static HalloweenViewLogic OpenTrack()
    {
        Find<HalloweenIconViewLogic>().OnClickUI();
        return Shown<HalloweenViewLogic>();
    }

    static HalleweenProgress WinLevel()
    {
        Swipe(FindAllButOne());
        var results = Shown<HalleweenProgress>();
        // The results are there before their buttons, and callers go on to press one, so this
        // waits for the buttons too.
        WaitFor(() => results.Buttons.GameObject.ActiveSelf);
        return results;
    }
}
