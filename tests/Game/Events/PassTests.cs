/*
 * Plays the puzzle pass through its seasons: progress from levels, free and golden rewards,
 * purchases, and letters for what was not claimed. The constructor brings a player at level 47 to
 * the season's first day and clears the views that pop up, so each test starts at a free home
 * screen. Tests then move time with ComeBack, which restarts the game, or with the clock alone
 * when the game is to notice the change while running. Season length shows in the dates: thirty
 * days after Day the next season has begun.
 */
using QTK;

namespace Tests;

public sealed class PassTests : PassWorld
{
    static readonly DateTime Day = new(2025, 6, 2, 12, 0, 0);

    static PuzzlePassModel Pass => Models.puzzlePassModel;
    static PuzzlePassViewLogic Track => Find<PuzzlePassViewLogic>();

    public PassTests()
    {
        LevelOptions.JumpTo(47);
        ComeBack(Day);
        Await<PuzzlePassViewLogic>();
        Assert.NotNull(Find<PuzzlePassHelpViewLogic>());
        Settle();
    }

    /// <summary>
    /// Looks among the cells the table now holds; Single fails if the level is missing or there
    /// twice.
    /// </summary>
    static PuzzlePassItemLogic Cell(int level) => Track.TableView.getTableCellList<PuzzlePassItemLogic>().Single(cell => cell.puzzlePassVo.level == level);

    static void Open()
    {
        // Whatever lies over the home screen is closed first, or the tap would not reach the icon.
        Settle();
        Tap(Find<PuzzlePassIconLogic>().Transform);
        Frame.Run(2.5);
    }

    /// <summary>
    /// Takes the name of the button that leads to the offer; the purchase itself is confirmed on
    /// the phone's sheet.
    /// </summary>
    static void Buy(string button)
    {
        Press(button);
        Press("buyBtn");
        PhoneSheets.Confirm();
        Frame.Run(3);
    }

    [Fact]
    public void A_season_is_played_claimed_and_mailed_and_the_next_one_begins()
    {
        WinAndGoHome();
        Await<PuzzlePassViewLogic>();
        Frame.Run(1);
        Assert.Equal((1, 0), (Pass.GetUserCurPuzzlePassLevel(), Pass.GetPuzzlePassCollectItemNum()));
        int coins = Count(EItemID.Coin);
        Tap(Cell(1).freeNode.ClaimBtn.Transform);
        // A repeated free claim and a golden claim without the permit must add nothing to the 40
        // coins.
        Cell(1).OnClickCliamBtn(false);
        Cell(1).OnClickCliamBtn(true);
        Assert.Equal(coins + 40, Count(EItemID.Coin));

        // A level takes 40: from level 1, 100 items give two levels and leave 20, hence level 3
        // and "20/40".
        Models.itemDataModel.ChangeItemNum(1013, 100);
        ComeBack(Day.AddDays(3));
        Open();
        Assert.Equal((3, "20/40", false), (Pass.GetUserCurPuzzlePassLevel(), Track.progressNode.progressText.Value, IsMasked));
        Assert.False(Pass.CanClaim(Pass.GetPuzzlePassVOList()[0], false));
        Buy("BuyOneLevelBtn");
        // A bought level leaves the 20 collected items untouched.
        Assert.Equal((4, 20), (Pass.GetUserCurPuzzlePassLevel(), Pass.GetPuzzlePassCollectItemNum()));

        // The season ends under the player's eyes.
        WallClock.Skip(TimeSpan.FromDays(28));
        Frame.Run(3);
        Assert.Null(Track);
        ComeBack(Day.AddDays(32));
        // A pizza that was left over comes by letter too.
        Assert.Single(Letters, letter => letter.RewardObtain == "1;2002;1|1;1001;40|1;2003;1");
        Open();
        // Track finds the view by its base class, so the exact type is checked to see that the
        // second season has its own view.
        Assert.IsType<PuzzlePassView2Logic>(Track);
        Assert.Equal((2, 0), (Pass.userPuzzlePassDataVO.puzzlePassID, Pass.GetUserCurPuzzlePassLevel()));
        Buy("GetPassBtn");
        Press("continueBtn");
        Assert.Null(Find<PuzzlePassBuyPermitViewLogic>());
        Buy("BuyAllLevelBtn");
        Assert.Equal((true, false, false), (Pass.JudgeIsMaxLevel(), Track.BuyAllLevelBtn.ActiveSelf, IsMasked));
    }

    [Theory]
    [InlineData(2, "icon_event_green_105_big")]
    [InlineData(5, "ui_monthcard_coinheap_height")]
    public void The_picture_shows_the_seasons_own_look_or_none(int season, string picture)
    {
        // The season is set before the view opens. Season 5 has no costume, as the last test
        // counts, and shows the coin picture instead.
        Pass.userPuzzlePassDataVO.puzzlePassID = season;
        Open();
        Assert.Equal(picture, Find<PuzzlePassLook>().GetComponent<Image>().Sprite.Name);
    }

    [Fact]
    public void The_golden_pass_opens_what_was_reached_and_its_costume_stands_in_the_town()
    {
        Pass.ChangePuzzlePassLevel(20);
        Open();
        Tap(Cell(20).goldenNode.PreviewBtn.Transform);
        Frame.Run(3);
        Tap(Find<CosplayChoseViewLogic>().CloseBtn.Transform);
        Frame.Run(3);
        // Looking at the preview must not hand out the costume.
        Assert.True(Models.cosplayDataModel.isCosplayLock(1205, 105));
        Buy("GetPassBtn");
        // One golden reward for each level reached, which the permit opens at once, also for
        // levels passed before it was bought.
        Assert.Equal(20, Pass.GetPuzzlePassVOList().Count(row => Pass.CanClaim(row, true)));
        Tap(Cell(20).goldenNode.ClaimBtn.Transform);
        Frame.Run(3);
        Tap(Find<CosplayChoseViewLogic>().OkBtn.Transform);
        Frame.Run(5);
        Assert.NotNull(Track);
        ComeBack(Day.AddDays(1));
        Assert.Contains("105", LookOf(1205));
        ComeBack(Day.AddDays(31));
        Assert.False(Pass.JudgeIsGetPuzzlePassPermit());
        // The costume was claimed, so the season's end must not send it again.
        Assert.DoesNotContain(Letters, letter => letter.RewardObtain.Contains("1205"));
    }

    [Fact]
    public void A_costume_that_was_left_unclaimed_comes_by_mail_and_stands_in_the_town()
    {
        Pass.ChangePuzzlePassLevel(20);
        Open();
        Buy("GetPassBtn");
        ComeBack(Day.AddDays(31));
        Settle();
        var letter = Letters.Single(letter => letter.RewardObtain.Contains("2;1205;105"));
        // Opens the mail with this one letter, so the claim cannot take the rewards of another.
        ViewManager.Instance.ShowView<MailViewLogic>(new MailViewLogicData { mailVOList = [letter] }, ViewManager.ViewLayer.NORMAL, false);
        Frame.Run(1.5);
        Find<MailViewLogic>().onClickClaim();
        Frame.Run(2);
        Find<CommonReceiveRewardsViewLogic>().onClickClamBack();
        // The look is checked once the pop-ups are through, and again after a restart, to see that
        // it was saved.
        WaitFor(() => MainPopManager.Instance.CanPop && !IsMasked);
        Assert.Contains("105", LookOf(1205));
        ComeBack(Day.AddDays(32));
        Assert.Contains("105", LookOf(1205));
    }

    [Fact]
    public void A_new_device_goes_on_with_the_season_and_there_are_seasons_for_ten_years()
    {
        Pass.ChangePuzzlePassLevel(5);
        Pass.Claim(Pass.GetPuzzlePassVOList()[1], false);
        var before = Pass.userPuzzlePassDataVO;
        // Stands for a device without progress. A new object is assigned, so the old one stays
        // unchanged for the comparison, which goes by content.
        Pass.userPuzzlePassDataVO = new() { isHadJudgePuzlePassView = true };
        WallClock.Skip(TimeSpan.FromDays(2));
        Pass.InitNewActivityData();
        Assert.Equal(before.ToJson(), Pass.userPuzzlePassDataVO.ToJson());

        for (int id = 2; id <= 122; id++)
        {
            // The clock stands two days into the first season, so each step of 30 days lands two
            // days into the next. The 121 steps make 3630 days, nearly ten years.
            WallClock.Skip(TimeSpan.FromDays(30));
            Pass.InitNewActivityData();
            Assert.Equal((id, 30, id <= 4 ? 1 : 0), (Pass.userPuzzlePassDataVO.puzzlePassID, Pass.GetPuzzlePassVOList().Count, Pass.GetAllCosplayDic().Count));
        }
    }
}
