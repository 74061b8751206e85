/*
 * Checks how won levels fill the piggy bank, how the results, the home icon and its own offer show
 * it, and how a purchase or the passing of time closes it. Wins are simulated through CollectLevel
 * or the settlement logic, without playing a level. xUnit builds a new instance for each test, so
 * the check in the constructor runs before every one; tests that need another start close the bank
 * or replace its record first.
 */
using QTK;

namespace Tests;

public sealed class PiggyBankTests : StoreWorld
{
    public PiggyBankTests() => Bank.CheckPiggyBankOpen();

    [Fact]
    public void A_won_level_feeds_the_bank_before_the_results_until_it_is_full()
    {
        // Leaves room for exactly one level's coins: the first win fills the bank to the brim, and
        // the second finds it full and must skip the bank's step.
        Bank.ChangeCollectCoin(Bank.FullCoinNum - Bank.CurPiggyBankCoin - Bank.Coefficient);
        foreach (bool isFed in (bool[])[true, false])
        {
            new GameSettlementBase().DoMainLineGameOverLogic();
            bool hadStep = Find<PiggyBankSettlementViewLogic>() is not null;
            WaitFor(static () => Find<SuccessViewLogic>() is not null);
            Assert.Equal((isFed, Bank.FullCoinNum), (hadStep, Bank.CurPiggyBankCoin));
            Assert.True(Find<SuccessViewLogic>().PiggyBankIcon.pigFullGo.ActiveInTree);
            // Closed so that the wait in the second round can not be met by the results of the
            // first.
            Find<SuccessViewLogic>().CloseView(false);
        }
    }

    [Fact]
    public void A_tap_leads_from_the_bank_to_the_results_at_once()
    {
        // The tap comes while the bank's step is still on screen. Exactly one Coefficient must be
        // added, so cutting the step short neither loses nor doubles the coins.
        int before = Bank.CurPiggyBankCoin;
        new GameSettlementBase().DoMainLineGameOverLogic();
        Frame.Run(0.5);
        Input.Press(new(320, 500));
        Frame.Tick();
        Input.Release(new(320, 500));
        Frame.Run(0.3);
        Assert.Equal((true, before + Bank.Coefficient), (Find<SuccessViewLogic>() is not null, Bank.CurPiggyBankCoin));
    }

    [Fact]
    public void The_icon_at_home_shows_once_what_the_level_has_put_in()
    {
        Bank.CollectLevel();
        MainScreen.GetComponent<MainIcons>().UpdateMainUIButton(MainUIButtonType.PiggyBankIconUIView_Right);
        var icon = Find<PiggyBankIconUIViewLogic>();
        // The icon starts from the old amount, while the sum waiting to be shown is already back
        // at zero, so a later update has nothing left to add.
        Assert.Equal(("600", 0), (icon.CurPBCoinNumText.Value, Bank.SettlementAddCoinNum));
        Frame.Run(2.1);
        Assert.Equal($"{600 + Bank.Coefficient}", icon.CurPBCoinNumText.Value);
        SkipDays(3);
        Frame.Run(1.1);
        Assert.Equal((false, false), (Bank.judgePiggyBankOpen(), icon.GameObject.ActiveSelf));
    }

    [Fact]
    public void Only_its_own_purchase_empties_it_and_the_next_comes_55_levels_later()
    {
        // Raises the 600 coins of a new bank to the 850 that the purchase pays out below.
        Bank.ChangeCollectCoin(250);
        var offer = Open<PiggyBankShowViewLogic>(new PiggyBankShowViewData { state = PiggyBankShowViewData.FromHome }, true);
        Frame.Run(1);
        Assert.False(ViewManager.Instance.GetTouchMaskVisible());
        Buy(Product(Coins500));
        Collect();
        Assert.True(Bank.judgePiggyBankOpen());

        // Read only after the coins of the other product are collected, so that the difference is
        // the bank's alone.
        int before = Coins;
        offer.OnClickBuyBtn();
        PhoneSheets.Confirm();
        Collect();
        Frame.Run(0.5);
        Assert.Equal((before + 850, false, false), (Coins, Bank.judgePiggyBankOpen(), offer.Exists()));
        // With a wait of 55 levels after a purchase at level 60, 114 is one short and 115 opens
        // the next bank.
        foreach (var (level, opens) in ((int, bool)[])[(114, false), (115, true)])
        {
            LevelOptions.JumpTo(level);
            Bank.CheckPiggyBankOpen();
            Assert.Equal(opens, Bank.judgePiggyBankOpen());
        }
        Assert.Equal(2, Bank.GetUserCurPiggyBankLevelInfo().type);
    }

    /// <summary>Five wins in a row, and then none for 55 levels: one win in twelve.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Five_wins_fill_it_for_good_and_then_it_pops_up(bool hadOne)
    {
        Bank.ClosePiggyBank();
        Bank.ChangeBuyState(hadOne);
        // Puts the end of the last bank back to level 0, so that the wait is over and the check
        // below can open a new one.
        Bank.userPiggyBankVo.LastOverPiggyBankLevel = 0;
        Bank.CheckPiggyBankOpen();
        Bank.AutoOpenView = false;
        for (int wins = 1; wins <= 5; wins++)
        {
            // Tested before each win, so four wins must not fill the bank. The restart in each
            // round makes the amount, and at last the full state, come from saved data.
            Assert.Equal((false, false), (Bank.judgeCurPiggyBankStateIsFull(), Bank.AutoOpenView));
            Bank.CollectLevel();
            int coins = Bank.CurPiggyBankCoin;
            Restart();
            Frame.Run(0.5);
            Assert.Equal(coins, Bank.CurPiggyBankCoin);
        }
        Assert.Equal((true, true), (Bank.judgeCurPiggyBankStateIsFull(), Bank.AutoOpenView));
    }

    [Fact]
    public void One_that_ran_out_while_the_player_was_away_does_not_pop_up()
    {
        // The same question before and after the three days, with no check of the bank in between:
        // the pop-up has to notice the end by itself.
        Assert.True(new PiggyBankPop().IsDue(new(), default));
        SkipDays(3);
        Assert.False(new PiggyBankPop().IsDue(new(), default));
    }

    [Fact]
    public void Nothing_pops_up_for_sale_before_level_25()
    {
        // The blank record removes whatever bank the constructor's check has opened. It must be
        // saved before the restart, which reads the stored one.
        Bank.userPiggyBankVo = new();
        Bank.SaveData();
        LevelOptions.JumpTo(24);
        Restart();
        Frame.Run(1);
        Bank.CheckPiggyBankOpen();
        Assert.False(new PiggyBankPop().IsDue(new(), default) || new MonthCardPop().IsDue(new(), default));
        LevelOptions.JumpTo(25);
        Restart();
        Frame.Run(1);
        // No check is called after the jump to 25: the start of the game has to open the bank.
        Assert.True(Bank.judgePiggyBankOpen());
    }
}
