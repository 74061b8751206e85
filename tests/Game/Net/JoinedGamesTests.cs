/*
 * Plays one game on two or three simulated computers, with and without a server, and checks that
 * the merged result holds what each has done. Begin prepares a common game and hands it to every
 * computer; a test then opens one computer at a time, does deeds through the shared books, and
 * ends the visit with Leave or LosePower. Check compares the running game with the books. Fixed
 * cases cover known collisions, and a seeded random play mixes deeds with failures of power and
 * line.
 */
using QTK;

namespace Tests;

/// <summary>
/// Whatever is done on computers that share a game, each of them has it in the end, as the books say. TURNS=300 plays longer, SEED another game.
/// </summary>
public sealed class JoinedGamesTests : SharedGameWorld
{
    const int DayHint = 2102;

    /// <summary>
    /// Shared by the computers of a test: deeds are entered under the name of whoever does them,
    /// and Check compares against these entries.
    /// </summary>
    readonly SharedBooks books = new();

    static PuzzlePassModel Pass => Models.puzzlePassModel;
    static CosplayDataModel Costumes => Models.cosplayDataModel;

    /// <summary>The first plays without a server and then loses power, and the second goes on from the same game.</summary>
    [Theory]
    [InlineData("task 25", "level 61, level 62, level 63, level 64, task 25")]
    [InlineData("task 25, task 26", "task 25, task 27")]
    [InlineData("task 25 2", "task 25 2")]
    [InlineData("stars", "level 61, level 62, level 63, level 64")]
    [InlineData("steps", "step")]
    [InlineData("step, step, prize 1", "step, prize 1, prize 2")]
    [InlineData("hire 131 2", "hire 133 3")]
    [InlineData("hire 131 2", "coins, hire 131 3")]
    [InlineData("hire 131 2", "hire 133 2")]
    [InlineData("props, props", "props, prop")]
    [InlineData("prop, prop", "prop")]
    [InlineData("challenge 9 2", "challenge 4 3")]
    [InlineData("look 1003 2", "look 1002 2, spending")]
    [InlineData("look 1003 2", "look 1003 2, look 1003 3")]
    [InlineData("prosperity 2, honour 2", "prosperity 2, prosperity 3, honour 2")]
    [InlineData("foods 2, dish 2", "foods 2, dish 2, foods 3, dish 3")]
    [InlineData("gift 4", "gift 4, task 25")]
    [InlineData("letter 1", "letter 1, letter 2")]
    [InlineData("spending, coins", "spending, spending")]
    [InlineData("box 1 1, box 1 2", "box 1 1")]
    [InlineData("box 1 2", "box 1 1")]
    public void What_either_has_done_counts_once(string first, string second)
    {
        Begin();
        foreach (var (who, deeds) in (ReadOnlySpan<(string, string)>)[("first", first), ("second", second)])
        {
            // The first works cut off and stops without a proper leave, so the second starts from
            // the old common game and the two histories part.
            if (who == "first")
                PlayAlone(who);
            else
                OpenAndTake(who);
            foreach (string deed in deeds.Split(", "))
                books.Do(who, deed);
            if (who == "first")
                LosePower();
            else
                Leave();
        }
        // The first brings its unsent deeds, the second has to receive them, and the first comes
        // once more to show that the merged game stays as it is.
        foreach (string who in (string[])["first", "second", "first"])
        {
            OpenAndTake(who);
            Check(who, true, [first, second, who]);
            Leave();
        }
    }

    /// <summary>On one a countdown is over, which the other has finished; and both have hired Diego, each for another place.</summary>
    [Fact]
    public void No_task_waits_again_and_no_place_is_left_empty()
    {
        const int task = 26, luke = 1, mia = 125, diego = 128;
        Begin();
        OpenAndTake("first");
        SharedBooks.FinishTask(25);
        // Mia takes place 2 and the visit ends properly, so the second computer begins with her
        // there.
        Models.npcModel.UnlockNpc(mia);
        Models.npcEmployModel.SetNpcSlotUnlock(2, true, mia);
        Leave();
        OpenAndTake("second");
        Leave();
        PlayAlone("first");
        // The same task stands at two stages: here its countdown is over, and on the other
        // computer it will be completed. The later stage has to win.
        Models.townTaskModel.SetTaskVoStatus(task, TownTaskState.TODO_COMPLETE);
        Models.npcEmployModel.SetNpcSlotUnlock(1, true, diego);
        LosePower();
        OpenAndTake("second");
        Models.townTaskModel.SetTaskVoStatus(task, TownTaskState.COMPLETE);
        // Place 2 on this computer, but place 1 on the other: a plain union would have Diego
        // working in both.
        Models.npcEmployModel.SetNpcSlotUnlock(2, true, diego);
        Leave();
        foreach (string who in (string[])["first", "second", "first"])
        {
            OpenAndTake(who);
            Assert.Equal(TownTaskState.COMPLETE, Models.townTaskModel.GetTownTaskVO(task).TaskStatus);
            // Diego keeps place 1. Place 2, which he loses, falls to Luke instead of staying
            // empty.
            Assert.Equal((diego, luke), (Models.npcEmployModel.GetOneNpcSlotStateVO(1).npcID, Models.npcEmployModel.GetOneNpcSlotStateVO(2).npcID));
            Leave();
        }
    }

    /// <summary>
    /// The season ends while the first is away. It has claims of the old one that were never sent, or has begun the new one without a server.
    /// </summary>
    [Theory]
    [InlineData(false, 6)]
    [InlineData(true, 8)]
    public void A_new_season_has_the_steps_and_claims_that_were_made_in_it(bool isBegunOnBoth, int steps)
    {
        Begin();
        // Skipped before the first plays, the 40 days put both computers into season 2; skipped
        // after it, they leave the first with claims of season 1.
        if (isBegunOnBoth)
            WallClock.Skip(TimeSpan.FromDays(40));
        PlayAlone("first");
        Pass.OpenPuzzlePassActivityLogic();
        Assert.Equal(isBegunOnBoth ? 2 : 1, Pass.userPuzzlePassDataVO.puzzlePassID);
        Pass.ChangePuzzlePassLevel(isBegunOnBoth ? 2 : 6);
        foreach (var row in Pass.GetPuzzlePassVOList().Take(isBegunOnBoth ? 1 : 6))
            Assert.True(Pass.Claim(row, false));
        LosePower();
        if (!isBegunOnBoth)
            WallClock.Skip(TimeSpan.FromDays(40));
        OpenAndTake("second");
        Pass.OpenPuzzlePassActivityLogic();
        Assert.Equal(2, Pass.userPuzzlePassDataVO.puzzlePassID);
        Pass.ChangePuzzlePassLevel(6);
        if (!isBegunOnBoth)
            Assert.True(Pass.Claim(Pass.GetPuzzlePassVOList()[0], false));
        Leave();
        foreach (string who in (string[])["first", "second", "first"])
        {
            OpenAndTake(who);
            // If both began the new season, 2 and 6 steps make 8. Otherwise the first's 6 belong
            // to the old season, and only the second's 6 count.
            Assert.Equal((2, steps), (Pass.userPuzzlePassDataVO.puzzlePassID, Pass.GetUserCurPuzzlePassLevel()));
            // Exactly one prize of the new season was claimed in either case, so one fewer than
            // the steps can still be claimed. Claims of the old season must not use up any of
            // these.
            Assert.Equal(steps - 1, Pass.GetPuzzlePassVOList().Count(static row => Pass.CanClaim(row, false)));
            Leave();
        }
    }

    /// <summary>
    /// Two or three computers, some without a server and some over a bad line. Power fails while they play, upload, ask or take the other's game.
    /// </summary>
    [Theory]
    [MemberData(nameof(Seeds))]
    public void Whoever_plays_where_and_whatever_fails_the_books_are_right(int seed)
    {
        // Every choice of the play comes from this one generator, so a seed that failed can be run
        // again; the story records the turns for the failure message.
        var chance = new Random(seed);
        var story = new List<string>();
        // An odd seed plays with three computers, an even one with two.
        string[] computers = [.. ((string[])["first", "second", "third"]).Take(2 + seed % 2)];
        Begin(computers.Length);
        for (int turn = 1; turn <= Setting("TURNS", 25); turn++)
        {
            string who = chance.GetItems(computers, 1)[0];
            bool isOffline = chance.Next(4) == 0;
            story.Add($"{turn}. {who}{(isOffline ? ", offline" : "")}");
            if (isOffline)
                PlayAlone(who);
            else
            {
                Open(who);
                // The server has a newer game and the player is being asked. Half of these power
                // cuts come before the answer, the others up to a second after it, while the game
                // may be half rebuilt. No deed is done in such a turn.
                if (ServerManager.Instance.IsSyncServerData && chance.Next(4) == 0)
                {
                    story.Add("power lost at the question, or in the rebuild");
                    if (chance.Next(2) == 0)
                    {
                        RebuildTests.Confirm();
                        Frame.Run(chance.NextDouble());
                    }
                    LosePower();
                    continue;
                }
                TakeNewerGame();
            }
            // Other computers may still hold deeds they have not sent, so the check is made
            // without demanding that this one knows everything.
            if (!ServerManager.Instance.IsSyncServerData)
                Check(who, false, story);
            bool isDisturbed = !isOffline && chance.Next(3) == 0;
            if (isDisturbed)
                Disturb(chance, story);
            // Stops as soon as the game wants to take a newer one: a deed done then would go into
            // a game that is about to be replaced.
            for (int deeds = chance.Next(1, 4); deeds > 0 && !ServerManager.Instance.IsSyncServerData; deeds--)
            {
                string deed = Choose(chance, !isOffline && !isDisturbed);
                story.Add(deed);
                books.Do(who, deed);
                // The shop uploads what it grants by itself: the books' note must not stay behind.
                if (deed is "card" or "purchase")
                    RebuildTests.Upload();
                // Uploading only now and then leaves some deeds unsent when the power goes or the
                // next computer opens.
                if (chance.Next(3) == 0)
                    ServerManager.Instance.SendServerVoToServer();
                Frame.Run(chance.NextDouble() / 10);
            }
            if (chance.Next(3) == 0)
            {
                story.Add("power lost");
                LosePower();
            }
            else
                Leave();
        }
        // The first round collects what each computer still holds, so full knowledge is demanded
        // from the second on. By the third all must agree, and being asked once more would mean
        // that they keep overwriting each other.
        for (int round = 1; round <= 3; round++)
            foreach (string who in computers.OrderBy(_ => chance.Next()).ToArray())
            {
                story.Add($"at the end, {round}: {who}");
                Open(who);
                Assert.True(round < 3 || !ServerManager.Instance.IsSyncServerData, string.Join('\n', story) + "\nis asked again");
                TakeNewerGame();
                Check(who, round > 1, story);
                Leave();
            }
    }

    /// <summary>
    /// A positive SEED is played alone, which is the way to repeat a failure; otherwise seeds 1 and
    /// 2 are played.
    /// </summary>
    public static TheoryData<int> Seeds() => Setting("SEED", 0) is > 0 and var seed ? [seed] : [1, 2];

    /// <param name="canBuy">The shop first asks the server.</param>
    static string Choose(Random chance, bool canBuy)
    {
        // A number is drawn first, and its deed is chosen only if the game allows it now. When a
        // guard fails, later cases with the same number are tried, and at last the default, a
        // level. Drawing 0 thus gives a waiting gift, else an open task, else a level.
        var (tasks, prosperity) = (Models.townTaskModel, ProsperityLevelManager.Instance);
        switch (chance.Next(20))
        {
            // The list of tasks opens with the gift that waits.
            case 0 or 1 or 2 when tasks.CheckedIsMissOpenGift() is > 0 and var day:
                return $"gift {day}";
            case 0 or 1 when tasks.GetReceiveTaskIDList() is { Count: > 0 } open:
                return $"task {open[chance.Next(open.Count)]}";
            case 3 or 4:
                // Slots 1001 to 1006, with look 2 or 3.
                int slot = 1001 + chance.Next(6), look = 2 + chance.Next(2);
                // Those of a level of prosperity are among its prizes, and bring their points only once.
                bool isPrize = StoryDataManager.Instance.GetCosplayItemByCoplayId(slot, look).consumeType == CosplayConsumeType.CCT_PROSPEROUSLEVEL;
                return !isPrize && Models.cosplayDataModel.isCosplayLock(slot, look) ? $"look {slot} {look}" : "spending";
            case 5 or 6 when StaticDataManager.instance.NPCEmployShopList.list.FindAll(static offer
                => !Models.npcModel.IsUnlock(offer.NpcID)) is { Count: > 0 } offers:
                int person = offers[chance.Next(offers.Count)].NpcID;
                // The last number follows from the person alone, from 2 to 6, so two computers
                // that hire the same one choose alike: 131 gives 3.
                return $"hire {person} {2 + person % 5}";
            case 7:
                return "step";
            case 8 when Pass.GetPuzzlePassVOList().Find(static row => Pass.CanClaim(row, false)) is { } row:
                return $"prize {row.level}";
            case 9 when prosperity.GetNextProsperityLevelVo(-1) is { } next:
                return $"prosperity {next.ProsperityLevel}";
            // The index is the level, so one more than the current level is taken to include it.
            // The highest level with status 0 is chosen, and levels 0 and 1 are passed over.
            case 10 when prosperity.GetProsItemRewardGetStatus().Take(prosperity.GetCurProsperityLevel() + 1).ToList().LastIndexOf(0) is > 1 and var level:
                return $"honour {level}";
            case 11:
                return $"challenge {Models.challengeLevelModel.challengeLevelVo.maxChallengeLevelId + 1} {1 + chance.Next(3)}";
            case 12 when Models.cookBookModel.GetCookBookList().Find(static recipe => recipe.Status == CookBookStatus.OWN_NOT_LEARN) is { } recipe:
                // A recipe is cooked when everything for it is there; until then its foods are
                // obtained, so a later draw can finish it.
                return $"{(CookBookManager.Instance.CheckCanMakeById(recipe.CookBookId) ? "dish" : "foods")} {recipe.CookBookId}";
            case 13:
                return chance.GetItems(["stars", "coins", "prop"], 1)[0];
            case 14:
                return "spending";
            case 15 when Find<MainUIViewLogic>() is not null:
                return $"win {Record.level_id + 1}";
            case 16 when SharedGameWorld.Letters is [var letter, ..]:
                return $"letter {letter.MailID}";
            case 18 when FirstBox() is > 0 and var box:
                return $"box {Costumes.cosplayRewardDataVO.cAreaID} {box}";
            // Offered only on a good line; offline and disturbed turns pass false and get a level
            // instead.
            case 17 when canBuy:
                return chance.Next(3) == 0 ? "card" : "purchase";
            default:
                return $"level {Record.level_id + 1}";
        }
    }

    /// <summary>The next one that decorating has earned, or 0.</summary>
    static int FirstBox()
        => Enumerable.Range(1, 2).FirstOrDefault(static box => Costumes.CheckCosplayRewardComplete(Costumes.cosplayRewardDataVO.cAreaID, box, null));

    /// <summary>From now on requests and answers may be lost, doubled, cut in half or refused on the way.</summary>
    static void Disturb(Random chance, List<string> story)
    {
        story.Add("a bad line");
        // The working handler is kept, and the new one wraps it. Each request draws its own fate,
        // so a repeated attempt may go through.
        var server = WebRequest.Inside;
        WebRequest.Inside = call =>
        {
            switch (chance.Next(6))
            {
                case 0:
                    throw new IOException("lost");
                case 1:
                    // The server has acted, but the game sees a failure and may send again: the
                    // repeat must not count twice.
                    server(call);
                    throw new IOException("its answer was lost");
                case 2:
                    // One request reaches the server twice, and the game sees only the second
                    // answer.
                    server(call);
                    return server(call);
                case 3:
                    var whole = server(call);
                    return whole with { Body = whole.Body[..(whole.Body.Length / 2)] };
                case 4:
                    // Refused before it reaches the server, unlike the cut answer above, where the
                    // server has already done its work.
                    return new(502, [], new Dictionary<string, string>());
                default:
                    return server(call);
            }
        };
    }

    /// <summary>Tasks of the fifth day are due on all computers.</summary>
    void Begin(int computers = 2)
    {
        Share(computers);
        Models.townTaskModel.AddTaskItem(1, false);
        // Finishes tasks one by one until the first open one is 25 or higher, so the loop relies
        // on the list never running empty before that.
        while (Models.townTaskModel.GetReceiveTaskIDList()[0] is < 25 and var task)
            SharedBooks.FinishTask(task);
        ProsperityLevelManager.Instance.ChangeProsperityPBData(new() { userProsperityLevel = 1 });
        // Plenty to spend, so that deeds are not refused for want of money, stars or points.
        foreach (var item in (EItemID[])[EItemID.Star, EItemID.Coin, EItemID.Money, EItemID.ProsperousNums])
            Models.itemDataModel.Give((int)item, 5000);
        Models.itemDataModel.Give(DayHint, 3);
        Pass.ChangePuzzlePassLevel(1);
        Leave();
        // With two computers the third is skipped. Each takes the common game before the books
        // begin for it, so the preparations are not mistaken for deeds of one computer.
        foreach (string who in ((string[])["third", "second", "first"]).Skip(3 - computers))
        {
            OpenAndTake(who);
            books.Begin();
            Leave();
        }
    }

    public override void Dispose()
    {
        // Lost and refused requests are provoked here, so these two kinds of message are expected.
        // They must go before the base class disposes of the rest.
        Faults.RemoveAll(static fault => fault.StartsWith("[ServerManager] Server Error:") || fault.StartsWith("服务器通信失败"));
        base.Dispose();
    }

    /// <summary>Without a server.</summary>
    void PlayAlone(string who)
    {
        // The handler is replaced through the callback of Begin, and every request fails from then
        // on. The frames after it give the game time to go on without an answer.
        Begin(who, static () => WebRequest.Inside = static _ => throw new IOException("no server"));
        Frame.Run(3);
    }

    void OpenAndTake(string who)
    {
        Open(who);
        TakeNewerGame();
    }

    void Check(string who, bool knowsAll, List<string> story)
    {
        var faults = books.Compare(who, knowsAll);
        Assert.True(faults.Count == 0, $"{string.Join('\n', story)}\n{string.Join('\n', faults)}");
    }
}
