/*
 * Plays one account by turns on the computers "first" and "second" and checks that purchases,
 * prizes and progress reach both. Share builds the account and leaves the second open, so a test
 * that begins on the first calls Leave before Open. TakeNewerGame has to follow Open before the
 * models are used, because it works through a pending sync. Leave sends the last changes, whereas
 * LosePower only closes the store, so that unsent changes stay on that computer. Two tests play
 * random turns through Act, and the others follow a fixed script.
 */
using System.Text.RegularExpressions;
using QTK;

namespace Tests;

/// <summary>Two computers share an account, one at a time. TURNS=300 plays longer, SEED another game.</summary>
public sealed class TwoComputersTests : SharedGameWorld
{
    /// <summary>
    /// A place in the town that wears a look, not the coin item, which has the same number in the
    /// saved lines.
    /// </summary>
    const int Slot = 1001;

    /// <summary>Its own, so that a seed brings the same turns whatever the game draws.</summary>
    readonly Random chance = new(Setting("SEED", 1));
    /// <summary>Letters that were claimed on either. What was claimed on both counts once.</summary>
    readonly HashSet<long> claimed = [];

    /// <summary>
    /// Read from the models at each use, so after Open these show the computer that is open now.
    /// </summary>
    static int Coins => Models.itemDataModel.GetItemNum((int)EItemID.Coin);
    static int Hints => Models.itemDataModel.GetItemNum((int)EItemID.Hint);
    static int Diamonds => Models.itemDataModel.GetItemNum((int)EItemID.Money);
    static PuzzlePassModel Pass => Models.puzzlePassModel;

    [Fact]
    public void Whoever_comes_next_goes_on_where_the_other_has_stopped()
    {
        Share();
        for (int turn = 1; turn <= Setting("TURNS", 25); turn++)
        {
            string deed = Act();
            Leave();
            // Has to be read between Leave and Open: after what Leave itself still changes, and
            // before another computer's game replaces this one in the models.
            var (before, season, coins) = (Game(), Pass.userPuzzlePassDataVO.endTime, Coins);
            WallClock.Skip(TimeSpan.FromHours(chance.Next(40)));
            string who = chance.Next(2) == 0 ? "first" : "second";
            Open(who);
            TakeNewerGame();
            // An event that has ended meanwhile pays a few coins for its leftovers.
            string paid = Coins - coins is > 0 and < 10 ? $"[1001, {Coins}]" : "none";
            // With 500 coins before and 503 now, [1001, 503] is turned back into [1001, 500] and
            // the lines match. A gain of 10 or more is left as it is and shows up as a difference.
            var game = Game().Select(line => line.Replace(paid, $"[1001, {coins}]"));
            // Eggs that are left over after Easter come back as something else, in a letter.
            if (Models.commonEasterConversionModel.GetStatus(true) != ActivityStatus.PLAYING)
                (before, game) = (before.ConvertAll(WithoutEggs), game.Select(WithoutEggs));
            // A season that has ended meanwhile makes way for the next, with other pieces.
            var lost = before.Except(game).Where(line => season > WallClock.UnixSeconds || line.Split(' ')[0] is not ("pass" or "items")).ToList();
            // Only lines that were there before and are gone now fail the turn. The last part of
            // the message lists the new lines, which usually show what a lost one has turned into.
            Assert.True(lost.Count == 0, $"Turn {turn}, {deed}, then the {who}:\n{string.Join('\n', lost)}\n{string.Join('\n', Game().Except(before))}");
        }
    }

    /// <summary>Of the last levels the rules are read later than the boards.</summary>
    [Theory]
    [InlineData(70)]
    [InlineData(490)]
    public void A_begun_level_goes_on_as_it_stands_after_a_look_was_chosen_on_the_other(int level)
    {
        Share();
        Leave();
        Open("first");
        TakeNewerGame();
        LevelOptions.JumpTo(level);
        Leave();
        Open("second");
        TakeNewerGame();
        MainPopManager.Instance.ExitUpdatePopList();
        Find<MainUIViewLogic>().DoPlayGame();
        // One word stays unfound, so the level is begun but not won. SaveGameData then has to run
        // before the grid is read from the record.
        FindAllButOne();
        Progress.SaveGameData();
        string letters = Record.letterGridRecord;
        Leave();
        Open("first");
        TakeNewerGame();
        Wear(3);
        Leave();
        Open("second");
        // Makes sure that the second really has a newer game to take. Otherwise TakeNewerGame
        // would do nothing and the grid would be unchanged without any merging.
        Assert.True(ServerManager.Instance.IsSyncServerData);
        TakeNewerGame();
        Assert.Equal((level, letters), (Record.level_id, Record.letterGridRecord));
    }

    /// <summary>
    /// The first does the deed and loses power, then the second buys coins without knowing of it.
    /// Both games have moved on from the same point, so neither may simply replace the other.
    /// </summary>
    [Theory]
    [InlineData("a hint")]
    [InlineData("a look")]
    [InlineData("a level")]
    [InlineData("a card")]
    public void A_purchase_and_an_older_deed_that_was_never_sent_both_count(string deed)
    {
        Share();
        Leave();
        Open("first");
        TakeNewerGame();
        int hints = Hints, level = Record.level_id;
        if (deed == "a hint")
            Models.itemDataModel.ChangeItemNum((int)EItemID.Hint, -1);
        else if (deed == "a look")
            Wear(3);
        else if (deed == "a level")
            LevelOptions.JumpTo(level + 1);
        else
            Buy(LowCard);
        // Noted after the deed, so that a card bought there is part of what both have to show in
        // the end.
        var card = Models.monthCardModel.monthCardDataList.ConvertAll(static one => one.finishTime);
        int diamonds = Diamonds;
        LosePower();
        WallClock.Skip(TimeSpan.FromHours(3));
        Open("second");
        TakeNewerGame();
        Buy(Coins500);
        // This total is expected on both, so the deed on the first must neither add coins nor undo
        // the purchase.
        int coins = Coins;
        Leave();
        // The first has to come first: it alone holds the deed, and only its Leave brings the
        // merged game to the server for the second to take.
        foreach (string game in (string[])["first", "second"])
        {
            Open(game);
            TakeNewerGame();
            Assert.Equal((coins, diamonds), (Coins, Diamonds));
            Assert.Equal(deed == "a hint" ? hints - 1 : hints, Hints);
            Assert.Equal(deed == "a level" ? level + 1 : level, Record.level_id);
            Assert.Equal(card, Models.monthCardModel.monthCardDataList.ConvertAll(static one => one.finishTime));
            if (deed == "a look")
                Assert.Equal(3, Models.townModel.GetCurCosplayIdBySlotId(Slot));
            Leave();
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_month_card_that_was_bought_on_both_lasts_for_two_months(bool isRunning)
    {
        Share();
        if (isRunning)
            Buy(LowCard);
        Leave();
        Open("first");
        TakeNewerGame();
        // The server is cut off at the moment of paying, so this purchase is known only to the
        // first.
        Buy(LowCard, false);
        LosePower();
        WallClock.Skip(TimeSpan.FromDays(1));
        Open("second");
        TakeNewerGame();
        Buy(LowCard);
        int claim = Models.monthCardModel.JudgeIntradayIsGetReward(Models.monthCardModel.monthCardLowItemData);
        // A card that has run since the day before still has today's reward to give, while one
        // first bought today already counts as claimed for today.
        Assert.Equal(isRunning ? MonthCardModel.Claimable : MonthCardModel.Claimed, claim);
        // The second doesn't know of the first's purchase yet, so those 30 days are added by hand.
        // If the card was running, its own end already includes the earlier purchase.
        long end = Models.monthCardModel.monthCardLowItemData.finishTime + 30 * TimeSpan.SecondsPerDay;
        Leave();
        // The first is opened once more at the end, to show that the 30 days aren't added again by
        // a later sync.
        foreach (string game in (string[])["first", "second", "first"])
        {
            Open(game);
            TakeNewerGame();
            Assert.Equal(end, Models.monthCardModel.monthCardLowItemData.finishTime);
            Assert.Equal(claim, Models.monthCardModel.JudgeIntradayIsGetReward(Models.monthCardModel.monthCardLowItemData));
            Leave();
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_was_claimed_on_either_is_claimed_on_both(bool isOldSave)
    {
        Share();
        // Opens two steps of the pass, one for each computer to claim. It has to be shared by
        // Leave before the first is opened.
        Pass.ChangePuzzlePassLevel(2);
        Leave();
        Open("first");
        TakeNewerGame();
        int coins = Coins, level = Record.level_id;
        Claim(1, 0);
        // What the first's claim brought. The second doesn't have these coins yet, so they are
        // added to its own total in the final check.
        int gain = Coins - coins;
        if (isOldSave)
        {
            // Older games didn't note what the server had.
            ServerManager.Instance.Record.ForgetBefore();
            // LosePower only closes the store, so the record without its notes has to be saved
            // before that.
            ServerManager.Instance.serverModel.SaveModel();
        }
        LosePower();
        Open("second");
        TakeNewerGame();
        Claim(2, 1);
        LevelOptions.JumpTo(level + 2);
        Buy(Coins500);
        coins = Coins;
        Leave();
        foreach (string game in (string[])["first", "second"])
        {
            Open(game);
            TakeNewerGame();
            Assert.Equal((level + 2, coins + gain), (Record.level_id, Coins));
            Assert.Empty(Letters);
            Assert.DoesNotContain(Pass.GetPuzzlePassVOList(), static row => Pass.CanClaim(row, false));
            Leave();
        }
    }

    /// <summary>The dice board comes every four weeks. Until then the second stays closed, with the road of the run before.</summary>
    [Fact]
    public void A_golden_road_is_laid_on_both_in_every_run()
    {
        // Set before Share, so that the whole account lives in a run of the board. The 28 days
        // skipped below lead to the same point of the next run.
        WallClock.Set(new(2025, 3, 17, 12, 0, 0));
        Share();
        Leave();
        for (int run = 1; run <= 2; run++)
        {
            Open("first");
            TakeNewerGame();
            Buy(Models.shopDataModel.GetRichManProduct_GoldRoad().id);
            Leave();
            Open("second");
            TakeNewerGame();
            Assert.True(Models.richManGiftModel.HasGoldRoad());
            Leave();
            WallClock.Skip(TimeSpan.FromDays(28));
        }
    }

    /// <param name="changes">What the other computer does before this one is opened again.</param>
    [Theory]
    [InlineData(1)]
    [InlineData(300)]
    public void An_upload_that_arrived_before_a_power_failure_counts_once(int changes)
    {
        Share();
        Leave();
        Open("first");
        TakeNewerGame();
        int coins = Coins;
        Models.itemDataModel.ChangeItemNum((int)EItemID.Coin, 500);
        ServerManager.Instance.SendServerVoToServer();
        // Won while that is on its way.
        Models.itemDataModel.ChangeItemNum((int)EItemID.Coin, 7);
        // Keeps the 7 coins from following the 500. The queue is down to one record once the 500
        // have been acknowledged and only the 7 are left.
        ServerManager.Instance.CanUploadData = false;
        WaitFor(static () => ServerManager.Instance.Queue.Records.Count == 1);
        LosePower();
        Open("second");
        TakeNewerGame();
        for (int i = 0; i < changes; i++)
            Models.itemDataModel.ChangeItemNum((int)EItemID.Hint, 1);
        Leave();
        Open("first");
        TakeNewerGame();
        // If the 500 counted twice there would be 1007 more, and if the 7 were lost only 500.
        Assert.Equal(coins + 507, Coins);
    }

    /// <summary>What was done before a power failure is only on that computer until it is opened again, while the other goes on.</summary>
    [Fact]
    public void Nothing_that_was_bought_or_won_is_missing_after_power_failures()
    {
        Share();
        // What has been sent by either computer, and below it what each has gained since its own
        // last Leave. A computer has to show the sum of the two, but isn't expected to know what
        // the other still keeps to itself.
        var onServer = new Belongings();
        var onlyHere = new Dictionary<string, Belongings> { ["first"] = new(), ["second"] = new() };
        // Share has left this one open.
        string who = "second";
        var story = new List<string>();
        for (int turn = 1; turn <= Setting("TURNS", 12); turn++)
        {
            // Has to be read before Act, as the deeds that bring goods are entered together with
            // the state they started from.
            var before = Belongings.Now();
            string deed = Act();
            onlyHere[who].Add(Belongings.Now(), deed is "a purchase" or "a letter" or "a claim of the pass" ? before : null);
            bool losesPower = chance.Next(3) == 0;
            story.Add($"{who}: {deed}{(losesPower ? ", power lost" : "")}");
            if (losesPower)
                LosePower();
            else
            {
                Leave();
                // Leave has sent all that this computer had kept, also from earlier turns that
                // ended in a power failure, so it moves to the server's side and the computer
                // starts with nothing of its own.
                onServer.Add(onlyHere[who]);
                onlyHere[who] = new();
            }
            WallClock.Skip(TimeSpan.FromHours(chance.Next(20)));
            who = chance.Next(2) == 0 ? "first" : "second";
            Open(who);
            TakeNewerGame();
            var lost = onServer.With(onlyHere[who]).MissingIn(Belongings.Now());
            Assert.True(lost.Count == 0, $"{string.Join('\n', story)}\n{who} lacks:\n{string.Join('\n', lost)}");
        }
    }

    /// <summary>
    /// The letter is given by its MailID and must still be unclaimed, or Find gives null. The step
    /// counts from 0, so Claim(2, 1) takes letter 2 and the second step of the pass.
    /// </summary>
    static void Claim(int letter, int step)
    {
        MailViewLogic.Show([Letters.Find(mail => mail.MailID == letter)]);
        Find<MailViewLogic>().onClickClaim();
        Pass.Claim(Pass.GetPuzzlePassVOList()[step], false);
    }

    /// <summary>
    /// The -1 stands where Act passes a TaskID, as this look belongs to no task.
    /// </summary>
    static void Wear(int look) => TownSlotManager.Instance.CreateCmdAndSaveStatuSaveCosplay(Slot, look, -1, true);

    /// <summary>
    /// Draws a number from 0 to 11 and does one deed on the open computer. 10 and 11 do nothing,
    /// and neither does a case whose condition fails. The returned text is more than a label for
    /// messages: the test with power failures compares it to choose how a turn is counted, so a
    /// changed wording has to be changed there too.
    /// </summary>
    string Act()
    {
        int deed = chance.Next(12);
        switch (deed)
        {
            case 0:
                WinLevel();
                return "a level won";
            case 1:
                LevelOptions.JumpTo(Record.level_id + 1);
                return "a level reached";
            case 2 or 3:
                Buy(deed == 2 ? Coins500 : LowCard);
                return "a purchase";
            case 4:
                Pass.ChangePuzzlePassLevel(Pass.GetUserCurPuzzlePassLevel() + 1);
                return "a step of the pass";
            case 5 when Pass.GetPuzzlePassVOList().Find(static row => Pass.CanClaim(row, false)) is { } row:
                Pass.Claim(row, false);
                return "a claim of the pass";
            case 6 when Letters is [var letter, ..]:
                MailViewLogic.Show([letter]);
                Find<MailViewLogic>().onClickClaim();
                // Add gives false if the other computer has claimed this letter already, perhaps
                // without having sent it. The different text keeps its gift from being counted a
                // second time.
                return claimed.Add(letter.MailID) ? "a letter" : "a letter of both";
            // Later ones bring enough food for a dish, which is learned at the next start.
            case 7 when Models.townTaskModel.TownTaskCompleteList.Count < 7:
                RebuildTests.FinishTasks(1);
                // Its story isn't played, but its people stay.
                Models.characterModel.ClearAll();
                Models.characterModel.GatherCast();
                // A finished task with a building gets look 1 if its slot has none yet, which is
                // 0. A look that was chosen before stays.
                foreach (var task in Models.townTaskModel.GetAllReceiveTaskList().Where(static task
                    => task is { IsDone: true, BuildID: > 0 } && Models.townModel.GetCurCosplayIdBySlotId(task.BuildID) == 0))
                    TownSlotManager.Instance.CreateCmdAndSaveStatuSaveCosplay(task.BuildID, 1, task.TaskID, true);
                return "a task";
            case 8:
                Wear(1 + chance.Next(3));
                return "a look";
            case 9 when Models.townTaskModel.CheckedIsMissOpenGift() is > 0 and var day:
                Models.townTaskModel.ReceiveAward(day, true);
                return "a day's gift";
            default:
                return "nothing";
        }
    }

    /// <summary>
    /// The space in front goes too, so a line that had eggs equals one that never had any.
    /// </summary>
    static string WithoutEggs(string line) => Regex.Replace(line, @$" \[{(int)EItemID.EasterEgg}, \d+\]", "");

    /// <summary>
    /// One line of text for each thing to compare, and a line counts as lost if anything in it
    /// differs. The first word serves as its key: "pass" and "items" are excused by it after the
    /// end of a season.
    /// </summary>
    static List<string> Game() =>
    [
        .. LostSaveTests.Game().FindAll(static line => !line.StartsWith("slot ")),
        $"wears {Models.townModel.GetCurCosplayIdBySlotId(Slot)}",
        $"letters {string.Join(' ', Letters.Select(static mail => mail.MailID))}",
        $"pass {Pass.userPuzzlePassDataVO.puzzlePassID} {Pass.GetUserCurPuzzlePassLevel()} {Pass.userPuzzlePassDataVO.endTime}"
            + $" {string.Join("", Pass.userPuzzlePassDataVO.freeRewardClaimStatusList)}",
        $"month cards {string.Join(' ', Models.monthCardModel.monthCardDataList.Select(static card => card.finishTime))}",
    ];
}
