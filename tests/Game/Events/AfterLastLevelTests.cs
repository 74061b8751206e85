/*
 * Compares the main screen and several views for a player with levels left and for one whose stage
 * is past the last level. ComeOn brings the game to a date with its events running, and raising
 * Line.stage then plays the player out. Icons is worked out anew at each use, so a copy taken
 * earlier can be set against the present state.
 */
using QTK;
using static MainUIButtonType;

namespace Tests;

/// <summary>Whoever has won every level is led to none, and is sold nothing that only levels give. What still gives something stays.</summary>
public sealed class AfterLastLevelTests : PassWorld
{
    /// <summary>
    /// Where the exchange is expected to go, it goes although this many leaves are still held.
    /// </summary>
    const int TooFewLeaves = 11;

    static GameDataVO Line => Models.gameDataModel.GetGameDataVO(GameCSVType.MainLine);
    static List<MainUIButtonType> Icons => [.. MainIconRule.FindAll().Where(static rule => rule.IsOpen).Select(static rule => rule.Type)];

    static void ComeOn(string date)
    {
        LevelOptions.JumpTo(47);
        ServerManager.Instance.SaveServerItem(Models.exchangeModel.saveLocalMarkKey, "1");
        // Noon keeps the test clear of whatever changes at the turn of a day.
        ComeBack(DateTime.Parse(date).AddHours(12));
        Settle();
    }

    [Theory]
    [InlineData("2025-03-08", RankingIconUIView_Left, ExchangeIconView_Left)]
    [InlineData("2025-03-18", RankingIconUIView_Left, DiningCarIconView_Left, RichmanIconUIView_Left)]
    [InlineData("2025-03-29", WeekendGoLevelIcon_Left, DiningCarIconView_Left)]
    [InlineData("2025-04-02", RankingIconUIView_Left, ExchangeIconView_Left)]
    [InlineData("2026-03-30", ExchangeIconView_Left, EasterIconUIView_Left)]
    public void Events_that_only_levels_feed_are_gone(string date, params MainUIButtonType[] gone)
    {
        ComeOn(date);
        var (before, played) = (Icons, Line.stage);
        Line.stage = GameDataModel.GetMaxStage() + 1;
        // All dice are taken away, since a single one would keep the icon, as is shown further
        // down.
        Models.richmanModel.AddOwnGeneralItemCount(-Models.richmanModel.GetOwnGeneralItemCount());
        if (Models.exchangeModel.modelData.itemId is > 0 and var leaf)
            Models.itemDataModel.ChangeItemNum(leaf, TooFewLeaves);
        // Except gives the icons that were open and no longer are, and the puzzle pass goes on
        // each of the dates. Both sides are sorted because their order doesn't matter.
        Assert.Equal(gone.Append(PuzzlePassIcon_Left).Order(), before.Except(Icons).Order());

        // A race that he is in can still be won, and a last die still rolls.
        Models.rankingModel.AddLocalPlayerScore(1);
        Models.richmanModel.AddOwnGeneralItemCount(1);
        Assert.DoesNotContain(before.Except(Icons), static icon => icon is RankingIconUIView_Left or RichmanIconUIView_Left);

        // A month later a new pass would be due. It stays away while no level is left and comes
        // once the old stage is back, so the stage decides and not the date.
        WallClock.Skip(TimeSpan.FromDays(31));
        Models.puzzlePassModel.InitNewActivityData();
        Assert.DoesNotContain(PuzzlePassIcon_Left, Icons);
        Line.stage = played;
        Models.puzzlePassModel.InitNewActivityData();
        Assert.Contains(PuzzlePassIcon_Left, Icons);
    }

    [Fact]
    public void Screens_that_stay_neither_lead_to_a_level_nor_sell_what_it_would_bring()
    {
        ComeOn("2025-03-18");
        // Progress in the pass is what keeps its icon below. On the same date but without it, the
        // test above sees the icon go.
        Models.puzzlePassModel.ChangePuzzlePassLevel(3);
        // The case with levels left has to come first, because the stage is raised in the second
        // round and isn't put back.
        foreach (bool isLeft in (bool[])[true, false])
        {
            if (!isLeft)
                Line.stage = GameDataModel.GetMaxStage() + 1;
            Assert.Contains(PuzzlePassIcon_Left, Icons);
            Models.puzzlePassModel.ShowPuzzlePassView(null);
            var pass = Await<PuzzlePassViewLogic>();
            Assert.Equal((isLeft, isLeft), (pass.GetPassBtn.GameObject.ActiveSelf, pass.propEndPosNode.GameObject.ActiveSelf));
            Settle();

            ViewManager.Instance.ShowView<RichmanGiftViewLogic>(null, ViewManager.ViewLayer.NORMAL, false);
            var offers = Find<RichmanGiftViewLogic>().GameObject.GetComponentsInChildren<RichmanGiftItemLogic>();
            // Either button makes an offer count as on sale. The first two are withdrawn after the
            // last level, the third stays.
            Assert.Equal([isLeft, isLeft, true], offers.Select(static offer => offer.btnVideo.GameObject.ActiveSelf || offer.btnBuy.GameObject.ActiveSelf));
            Settle();

            var notices = Views.Create("TaskNotice", ViewManager.Instance.canvas.Transform).GetComponent<TaskNoticePanels>();
            notices.Show(EventTaskType.ALL_TASK_COMPLETE, null);
            Assert.Equal(isLeft, notices.PlayBtn.ActiveSelf);

            StarLackAlertViewLogic.Show(StarLackAlertViewLogic.Dice);
            // After the last level Show opens nothing at all, hence the question mark when
            // closing.
            Assert.Equal(isLeft, Find<StarLackAlertViewLogic>() is not null);
            Find<StarLackAlertViewLogic>()?.CloseView(false);
        }
    }
}
