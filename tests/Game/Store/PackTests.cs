/*
 * Plays through the life of the timed packs on a simulated clock: which one the server's activity
 * list opens, when the strategy pack and the ice gift pop up, and what ends them. A test sets the
 * level, the coins or an activity, lets frames run so that the answers arrive, and then compares
 * the models with the dialog in sight. The models are shared state, so each step builds on what
 * the one before has left.
 */
using QTK;
using static QTK.MainPopId;

namespace Tests;

/// <summary>When packs begin and end: the server's, the strategy's and the ice gift.</summary>
public sealed class PackTests : OfferWorld
{
    static CommonActivityGiftBaseModel[] ServerPacks
        => [Models.commonGoldGiftModel, Models.commonDiamondGiftModel, Models.commonPropGiftModel, Models.commonMixtureGiftModel];

    /// <summary>
    /// A pack counts as open while SecondsLeft has a value. The result follows the order of
    /// ServerPacks, not the order in which the packs began.
    /// </summary>
    static List<ActivityTypeID> OpenPacks() => [.. ServerPacks.Where(pack => pack.SecondsLeft is not null).Select(pack => pack.Type)];

    [Fact]
    public void Four_weeks_bring_each_pack_for_two_days_and_never_two_together()
    {
        var days = new List<ActivityTypeID>();
        // Goes on past day 28 while a pack is open, so that the last one's days are counted in
        // full.
        for (int day = 0; day < 28 || OpenPacks().Count > 0; day++)
        {
            AskServer();
            Assert.True(OpenPacks().Count <= 1);
            days.AddRange(OpenPacks());
            SkipDays(1);
        }
        // CountBy yields an entry only for a type that was seen, so four twos also prove that all
        // four packs came.
        Assert.Equal([2, 2, 2, 2], days.CountBy(pack => pack).Select(pack => pack.Value));
    }

    [Fact]
    public void A_second_pack_waits_for_the_first_which_outlasts_a_restart_and_is_sold_once()
    {
        ServerManager.Instance.StartActivity("1007");
        Frame.Run(0.3);
        ServerManager.Instance.StartActivity("1010");
        Frame.Run(0.3);
        Restart();
        Frame.Run(0.2);
        ComeHome();
        Assert.Equal([ActivityTypeID.COMMON_GOLD_GIFT], OpenPacks());
        // Each call closes one offer and returns false when none is left. BuyWhatIsShown takes
        // whichever dialog it finds, so the screen must be empty first.
        while (CloseWhatIsShown()) { }
        GiftIntegrationViewLogic.Show(ActivityTypeID.COMMON_GOLD_GIFT, 0);
        Frame.Run(1);
        int coins = Coins;
        BuyWhatIsShown();
        Assert.Equal(coins + 4000, Coins);
        AskServer();
        Assert.Equal([ActivityTypeID.COMMON_MIXTURE_GIFT], OpenPacks());
        // Two days are 172800 seconds. The nearly full term shows that the waiting pack's time
        // starts when it opens, not when it was queued.
        Assert.InRange(Models.commonMixtureGiftModel.SecondsLeft ?? 0, 172790, 172800);
        Models.commonMixtureGiftModel.StopActivity("", false);
        Frame.Run(0.3);
        AskServer();
        Assert.Empty(OpenPacks());
    }

    [Fact]
    public void A_rich_player_gets_no_strategy_pack_and_a_poor_one_gets_one_a_day()
    {
        var pack = Models.commonStrategyGiftGoldModel;
        Ice.iceSpecialGiftVO.isEnd = true;
        // 150 coins still count as poor and 151 do not. The third row is poor too, but has had its
        // pack that day; a day later the next one comes.
        foreach (var (coins, daysLater, isOffered) in new[] { (151, 0, false), (150, 0, true), (0, 0, false), (0, 1, true) })
        {
            SkipDays(daysLater);
            Own(EItemID.Coin, coins);
            Models.commonGoldGiftModel.StopActivity("", false);
            ComeHome(PREFERENTIAL_GIFT_GOLD);
            Assert.Equal((isOffered, isOffered), (pack.SecondsLeft is not null, Find<GiftIntegrationStrategyGoldViewLogic>() is not null));
            if (isOffered)
                BuyWhatIsShown();
        }
    }

    [Fact]
    public void An_open_pack_is_shown_again_to_a_poor_player_after_five_levels()
    {
        Ice.iceSpecialGiftVO.isEnd = true;
        Own(EItemID.Coin, 0);
        OfferSamples.StartPack(ActivityTypeID.COMMON_GOLD_GIFT);
        // 64 is only four levels after the showing at 60, 65 is five. At 75 the distance is right
        // again, but the pack has been shown three times by then.
        foreach (var (level, isShown) in new[] { (60, true), (64, false), (65, true), (70, true), (75, false) })
        {
            LevelOptions.JumpTo(level);
            ComeHome(COMMON_GOLD_GIFT, PREFERENTIAL_GIFT_GOLD);
            // The return value tells whether an offer was open, and the call clears the screen for
            // the next round.
            Assert.Equal(isShown, CloseWhatIsShown());
        }
        Assert.Null(Models.commonStrategyGiftGoldModel.SecondsLeft);
    }

    [Fact]
    public void The_second_ice_gift_comes_25_levels_after_the_first_has_run_out_and_is_the_last()
    {
        Own(EItemID.Coin, 5000);
        // Order 0 stands for no gift in sight. 84 is 24 levels after the first gift at 60, and 85
        // is 25.
        foreach (var (level, order) in new[] { (60, 1), (84, 0), (85, 2), (200, 0) })
        {
            LevelOptions.JumpTo(level);
            ComeHome(ICE_GIFT);
            Assert.Equal(order, Find<IceGiftNewViewLogic>()?.productInfo.order ?? 0);
            CloseWhatIsShown();
            SkipDays(3);
            Frame.Run(3);
            Assert.False(Ice.GetIceGiftOpenState());
        }
        Assert.True(Ice.iceSpecialGiftVO.isEnd);
    }

    /// <summary>
    /// The second and third rows each break one condition alone: too many coins, or one level too
    /// low.
    /// </summary>
    [Theory]
    [InlineData(25, 100, true), InlineData(25, 120, false), InlineData(24, 100, false)]
    public void A_poor_player_who_is_stuck_in_a_level_gets_the_first_ice_gift(int level, int coins, bool isOffered)
    {
        LevelOptions.JumpTo(level);
        Own(EItemID.Coin, coins);
        Send(UserEventType.FROM_MAINUI_TO_STAGE);
        WaitFor(() => IsPlaying);
        // No move is made, so the time in the level decides: nothing after 25 seconds, the gift by
        // 32.
        Frame.Run(25);
        Assert.Null(Find<IceGiftNewViewLogic>());
        Frame.Run(7);
        Assert.Equal(isOffered, Find<IceGiftNewViewLogic>() is not null);
        if (!isOffered)
            return;
        BuyWhatIsShown();
        Assert.Equal((coins + 1000, true, true), (Coins, Ice.iceSpecialGiftVO.isEnd, IsPlaying));
    }
}
