using QTK;

namespace Tests;

/// <summary>Two computers share an account, one at a time, and each is left in order. TURNS=300 plays longer, SEED another game.</summary>
public sealed class TwoComputersTests : GameWorld
{
    const int Coins500 = 11, LowCard = 41;
    const int Slot = 1001;

    /// <summary>Its own, so that a seed brings the same turns whatever the game draws.</summary>
    readonly Random chance = new(Setting("SEED", 1));

    static int Coins => Models.itemDataModel.GetItemNum((int)EItemID.Coin);
    static PuzzlePassModel Pass => Models.puzzlePassModel;

    [Fact]
    public void Whoever_comes_next_goes_on_where_the_other_has_stopped()
    {
        ShareServer("first", "second");
        Open("first");
        RebuildTests.Connect(create: true);
        Models.userDataModel.SetIsPlayFirstStory(false);
        Models.userDataModel.SetFinishEnterGame(true);
        Models.userDataModel.PetName = "Rex";
        LevelOptions.JumpTo(60);
        Leave();
        Open("first");
        Leave();
        Open("second");
        RebuildTests.Connect(create: false);
        TakeNewerGame();
        for (int turn = 1; turn <= Setting("TURNS", 25); turn++)
        {
            string deed = Act();
            Leave();
            var (before, season, coins) = (Game(), Pass.userPuzzlePassDataVO.endTime, Coins);
            WallClock.Skip(TimeSpan.FromHours(chance.Next(40)));
            string who = chance.Next(2) == 0 ? "first" : "second";
            Open(who);
            TakeNewerGame();
            // An event that has ended meanwhile pays a few coins for its leftovers.
            string paid = Coins - coins is > 0 and < 10 ? $"[1001, {Coins}]" : "none";
            var game = Game().Select(line => line.Replace(paid, $"[1001, {coins}]"));
            // A season that has ended meanwhile makes way for the next, with other pieces.
            var lost = before.Except(game).Where(line => season > WallClock.UnixSeconds || line.Split(' ')[0] is not ("pass" or "items")).ToList();
            Assert.True(lost.Count == 0, $"Turn {turn}, {deed}, then the {who}:\n{string.Join('\n', lost)}\n{string.Join('\n', Game().Except(before))}");
        }
    }

    void ShareServer(params string[] games)
    {
        string shared = Path.Combine(Home, "served", "server.db");
        Directory.CreateDirectory(Path.GetDirectoryName(shared));
        foreach (string game in games)
            File.CreateSymbolicLink(Path.Combine(Directory.CreateDirectory(Path.Combine(Home, game)).FullName, "server.db"), shared);
    }

    void Open(string game)
    {
        Frame.Reset();
        DataFolder.Path = Path.Combine(Home, game);
        Start();
        WaitFor(() => ServerManager.Instance.isLoginSuccess);
        Frame.Run(1);
    }

    static void TakeNewerGame()
    {
        if (ServerManager.Instance.IsSyncServerData)
        {
            RebuildTests.Confirm();
            WaitFor(() => Find<ServerLoadingViewLogic>() is null);
        }
        Frame.Run(2);
    }

    /// <summary>As the window does it.</summary>
    static void Leave()
    {
        Frame.Pause(true);
        LastUpload.Send();
        Store.Close();
    }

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
                Models.shopDataModel.PurchaseProduct(Models.shopDataModel.GetShopVOById(deed == 2 ? Coins500 : LowCard));
                PhoneSheets.Confirm();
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
                return "a letter";
            // Later ones bring enough food for a dish, which is learned at the next start.
            case 7 when Models.townTaskModel.TownTaskCompleteList.Count < 7:
                RebuildTests.FinishTasks(1);
                foreach (var task in Models.townTaskModel.GetAllReceiveTaskList().Where(static task
                    => task is { IsDone: true, BuildID: > 0 } && Models.townModel.GetCurCosplayIdBySlotId(task.BuildID) == 0))
                    TownSlotManager.Instance.CreateCmdAndSaveStatuSaveCosplay(task.BuildID, 1, task.TaskID, true);
                return "a task";
            case 8:
                TownSlotManager.Instance.CreateCmdAndSaveStatuSaveCosplay(Slot, 1 + chance.Next(3), -1, true);
                return "a look";
            case 9 when Models.townTaskModel.CheckedIsMissOpenGift() is > 0 and var day:
                Models.townTaskModel.ReceiveAward(day, true);
                return "a day's gift";
            default:
                return "nothing";
        }
    }

    /// <summary>With all of its boards.</summary>
    static void WinLevel()
    {
        MainPopManager.Instance.ExitUpdatePopList();
        while (Find<IBaseViewCounter>() is BaseViewLogic open)
        {
            open.CloseView(false);
            Frame.Tick();
        }
        Find<MainUIViewLogic>().DoPlayGame();
        while (Find<SuccessViewLogic>() is null)
        {
            Swipe(FindAllButOne());
            WaitFor(static () => Find<SuccessViewLogic>() is not null
                || IsPlaying && GuideManager.Instance.mGameViewLogic.nowPlane.GetUnDoneWordList().Count > 0);
        }
    }

    static List<IMailVO> Letters => Models.mailModel.getIMailVOList(true).FindAll(static mail => StaticDataManager.instance.MailVOList.list.Contains(mail));

    static List<string> Game() =>
    [
        .. LostSaveTests.Game().FindAll(static line => !line.StartsWith("slot ")),
        $"wears {Models.townModel.GetCurCosplayIdBySlotId(Slot)}",
        $"letters {string.Join(' ', Letters.Select(static mail => mail.MailID))}",
        $"pass {Pass.userPuzzlePassDataVO.puzzlePassID} {Pass.GetUserCurPuzzlePassLevel()} {Pass.userPuzzlePassDataVO.endTime}"
            + $" {string.Join("", Pass.userPuzzlePassDataVO.freeRewardClaimStatusList)}",
        $"month cards {string.Join(' ', Models.monthCardModel.monthCardDataList.Select(static card => card.finishTime))}",
    ];

    static int Setting(string name, int usual) => int.TryParse(Environment.GetEnvironmentVariable(name), out int value) ? value : usual;
}
