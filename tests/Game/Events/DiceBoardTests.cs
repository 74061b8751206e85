/*
 * Plays the dice board from the first roll to the next run, then its stall and the golden dice.
 * Each test starts at level 31 on the 17th with the board open. A roll sets the model's goal at
 * once while the player walks there cell by cell, so the tests read the goal, follow the walk with
 * AssertWalks, and compare the tile he stands on with the model.
 */
using QTK;

namespace Tests;

public sealed class DiceBoardTests : ChanceWorld
{
    static RichmanModel Model => Models.richmanModel;
    static RichManGiftModel Gifts => Models.richManGiftModel;
    static RichmanViewLogic Board => Find<RichmanViewLogic>();

    public DiceBoardTests()
    {
        LevelOptions.JumpTo(31);
        ComeOn(17, MainPopId.RICHMAN);
    }

    static void AssertWalks(int from, int to)
    {
        var seen = new List<int> { from };
        // The cell shown is noted whenever it changes, so a jump over a cell would leave a gap.
        // The wait ends only when the goal is reached and touches are free again.
        WaitFor(() =>
        {
            if (Model.GetGirdIdx(true) != seen[^1])
                seen.Add(Model.GetGirdIdx(true));
            return !ViewManager.Instance.GetTouchMaskVisible() && seen[^1] == to;
        });
        // From 27 to 33 this expects the seven cells 27, 28 and so on up to 33, each once and in
        // order.
        Assert.Equal(Enumerable.Range(from, to - from + 1), seen);
        Collect();
        AssertStandsOn(to);
    }

    static void AssertStandsOn(int cell)
    {
        // Cells count from 0 and the tiles' Ids from 1, so cell 0 is the tile with Id 1. Single
        // fails if the board does not hold that tile at the moment.
        var tile = Board.GameObject.GetComponentsInChildren<RichmanMapCellLogic>().Single(tile => tile.Data.rewardVo?.Id == cell + 1);
        Assert.InRange((tile.Transform.Position - Board.mPlayer.Transform.Position).Length(), 0, 0.2f);
    }

    [Fact]
    public void A_run_from_its_first_roll_to_the_swap_and_the_next_run()
    {
        int coins = Coins;
        // The second click comes during the first roll and must cost no die: of 5, 4 are left.
        Board.OnClickDiceGeneral();
        Board.OnClickDiceGeneral();
        int cell = Model.GetGirdIdx(false);
        Assert.Equal(($"ui_richman_dice{cell}(Clone)", 4), (Board.DiceImg.Sprite.Name, Model.GetOwnGeneralItemCount()));
        AssertWalks(0, cell);
        // Only the coins among the cell's rewards are added up; on a cell without any the sum is 0
        // and the coins must stay the same.
        Assert.Equal(coins + RichmanModel.RewardsOf(RichmanModel.Cells[cell]).Where(item => item.id == 1001).Sum(item => item.num), Coins);

        Board.OnClickShop();
        Frame.Run(1);
        Find<RichmanGiftItemLogic>().OnClickVideo();
        WatchVideo();
        ComeOn(17);
        MainScreen.DoPlayGame();
        WaitFor(() => IsPlaying);
        Win();
        ComeOn(22, MainPopId.RICHMAN);
        // To the 4 left, the video and the level won have added 2, and they are still there five
        // days later.
        Assert.Equal(6, Model.GetOwnGeneralItemCount());
        AssertStandsOn(cell);

        WallClock.Skip(TimeSpan.FromDays(1));
        Frame.Run(1.1);
        Assert.True(Board.ShowNodeEnd.ActiveSelf);
        int hints = Count(EItemID.Hint);
        // Closing the board and fetching the reward are both clicked, yet the hint may come only
        // once, which the count on the 23rd confirms.
        Board.OnClickCloseRichman();
        Board.OnClickEndClamReward();
        Frame.Run(2);
        Assert.Null(Find<RichmanIconUIViewLogic>());
        ComeOn(23, MainPopId.RICHMAN);
        Assert.Equal((hints + 1, false), (Count(EItemID.Hint), Model.CheckOpen()));

        // Paid for between two runs, the road is laid in the next.
        Gifts.VerifyOrderCallback(Shop.GetRichManProduct_GoldRoad());
        // Days are counted on from the 1st of March, so 45 is the 14th of April.
        ComeOn(17 + 28, MainPopId.RICHMAN);
        Assert.Equal((5, true), (Model.GetOwnGeneralItemCount(), Gifts.HasGoldRoad()));
        AssertStandsOn(0);
    }

    [Fact]
    public void The_stall_sells_the_road_once_and_golden_dice_again_and_again()
    {
        Board.OnClickShop();
        Frame.Run(1);
        var offers = Find<RichmanGiftViewLogic>().GameObject.GetComponentsInChildren<RichmanGiftItemLogic>();
        // The first offer is left out; the other two are paid for through the phone's own sheet.
        // Only the road is then spent, while the dice stay on sale.
        foreach (var offer in offers.Skip(1))
        {
            offer.OnClickBuy();
            Frame.Run(1);
            PhoneSheets.Confirm();
            Frame.Run(2);
        }
        Assert.Equal((true, 5), (Gifts.HasGoldRoad(), Model.GetDiceGoldCount()));
        Assert.Equal([false, true, false], offers.Select(offer => offer.Spent.ActiveSelf));

        // Whoever has reached the picnic has no use for them.
        Model.SetGirdIdx(RichmanModel.LastCell);
        offers[2].SetLocalization(0, null);
        Assert.True(offers[2].Spent.ActiveSelf);
    }

    [Theory]
    [InlineData(27, 33), InlineData(296, 299)]
    public void A_golden_six_walks_over_the_edge_of_a_page_but_not_beyond_the_picnic(int from, int to)
    {
        Board.CloseView(false);
        // The board is closed while the player is moved, so that it opens with the new cell.
        // Scrolling it to one fixed place for both rows checks that his tile is on the board after
        // the walk, wherever it was turned to.
        Model.SetGirdIdx(from);
        Model.SetDiceGoldCount(1);
        Open<RichmanViewLogic>().MapTableView.setScrollPosY(-9000);
        Board.OnClickDiceGold();
        Frame.Run(1);
        Find<RichmanDiceViewLogic>().OnClickDiceIdx(6);
        Find<RichmanDiceViewLogic>().OnClickDiceGo();
        AssertWalks(from, to);
        // The golden roll uses up the golden die and none of the 5 ordinary ones.
        Assert.Equal((0, 5), (Model.GetDiceGoldCount(), Model.GetOwnGeneralItemCount()));
    }
}
