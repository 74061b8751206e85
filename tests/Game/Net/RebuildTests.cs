/*
 * Plays games against the server and checks what is left of them after a lost save, a damaged
 * server file, or a sign-in to an account that another computer uses too. Most tests reach the
 * server inside the process, and a Visitor plays the other computer by sending numbered messages.
 * The test with two computers starts a server process and changes data folders with PlayOn. The
 * usual path is to change the game, Upload, sign in or restart, Confirm the question, and wait
 * until ServerLoadingViewLogic is gone. Game() then condenses the state to one text that can be
 * compared.
 */
using System.Diagnostics;
using QTK;

namespace Tests;

public sealed class RebuildTests : GameWorld
{
    /// <summary>
    /// The town slot that Dress fills and Game reads back.
    /// </summary>
    const int Slot = 1001;

    static ServerManager Server => ServerManager.Instance;

    [Fact]
    public void A_lost_save_comes_back_from_the_server_also_when_the_rebuild_is_cut_short()
    {
        ConditionCtrl.Use([]);
        // Two wins lead to stage 3, which is the stage the rebuild is waited for below.
        for (int i = 0; i < 2; i++)
            Win().OnClickCollect();
        WaitFor(() => IsPlaying);
        Models.userDataModel.UserName = "Ann";
        FinishTasks(2);
        Dress(2);
        Prosper();
        Models.itemDataModel.ChangeItemNum((int)EItemID.Hint, -3);
        // No upload is asked for here, so the game has to send its changes by itself during this
        // run.
        Frame.Run(31);
        SyncWorld.AssertSameGame();
        var before = Game();

        Frame.Reset();
        // The pattern spares server.db, so the server still has the game while the local save is
        // gone.
        foreach (string file in Directory.GetFiles(Home, "store*"))
            File.Delete(file);
        Start();
        Confirm();
        WaitFor(() => Record.stage == 3);
        // The record has its stage back, but the rebuild is still going on. Restarting now cuts it
        // short, and the question has to come a second time.
        Restart();
        Confirm();
        WaitFor(() => Find<ServerLoadingViewLogic>() is null);
        Assert.Equal(before, Game());
        // A rebuild that began twice must leave neither the touch mask on nor a second main or
        // town view behind.
        Assert.False(ViewManager.Instance.GetTouchMaskVisible());
        Assert.Equal((1, 1), (ViewManager.viewLogicList.OfType<MainUIViewLogic>().Count(), ViewManager.viewLogicList.OfType<TownViewLogic>().Count()));

        // The rebuilt game must also go on: one more win makes stage 4, and the server has to
        // follow.
        Find<MainUIViewLogic>().DoPlayGame();
        Win();
        Frame.Run(31);
        Assert.Equal(4, Record.stage);
        SyncWorld.AssertSameGame();
    }

    [Fact]
    public void A_damaged_server_file_is_put_aside_and_filled_again()
    {
        Win();
        Frame.Reset();
        // The file is overwritten while the game is stopped. The local save is untouched, and the
        // server is filled again from it.
        File.WriteAllText(DataFolder.File("server.db"), new string('x', 5000));
        Start();
        Frame.Run(3);
        SyncWorld.AssertSameGame();
    }

    [Fact]
    public void Two_computers_share_a_game_through_a_server_that_runs_alone()
    {
        // Port 0 lets the system choose a free one. Serve then puts the real address into the
        // variable, so the server can be started again later where both computers look for it.
        string first = Path.Combine(Home, "first"), second = Path.Combine(Home, "second"), address = "http://127.0.0.1:0";
        var serve = Serve(ref address);
        try
        {
            PlayOn(first, address);
            Connect(create: true);
            Assert.Contains(Models.mailModel.getIMailVOList(true), mail => mail.Content == "Facebook_Mail_Content");
            Advance(7);
            FinishTasks(7);
            Dress(2);
            Upload();
            var game = Game();

            PlayOn(second, address);
            Connect(create: false);
            Confirm();
            WaitFor(() => Find<ServerLoadingViewLogic>() is null);
            Assert.Equal(game, Game());

            // With the server gone the second computer plays on alone. Its upload must fail and
            // leave at least one server error, which is expected and so taken out of Faults.
            serve.Kill();
            serve.WaitForExit();
            Advance(9);
            Dress(3);
            Upload(false);
            Assert.NotEqual(0, Faults.RemoveAll(fault => fault.StartsWith("[ServerManager] Server Error:")));
            // The new process gets the same address and data folder, so it knows the account, and
            // this upload brings what was done in between.
            serve = Serve(ref address);
            Upload();
            game = Game();

            // This folder still holds the game of stage 7, while the account is at 9, so the
            // player is asked and the account's game is loaded.
            PlayOn(first, address);
            Confirm();
            WaitFor(() => Find<ServerLoadingViewLogic>() is null);
            Assert.Equal(game, Game());
            Faults.RemoveAll(fault => fault.StartsWith("[ServerManager] Server Error:"));

            // Signing out leaves the game as it is. What follows, stage 11, belongs to this
            // computer alone: the second and the third one must still find stage 9 in the account.
            SignOut();
            Assert.Equal(game, Game());
            Advance(11);
            Upload();
            PlayOn(second, address);
            Assert.Equal((true, game), (Models.facebookModel.isFBBinding(), Game()));
            PlayOn(Path.Combine(Home, "third"), address);
            Connect(create: false);
            Confirm();
            WaitFor(() => Find<ServerLoadingViewLogic>() is null);
            Assert.Equal(game, Game());
        }
        finally
        {
            // The variable holds the process that was started last, so this also ends the
            // restarted server.
            serve.Kill();
            serve.WaitForExit();
        }
    }

    /// <summary>The heroine stands at the gate here, in her travelling clothes.</summary>
    [Fact]
    public void Whoever_signs_in_to_a_later_day_meets_its_people()
    {
        const int Dog = 1;
        Frame.Run(2);
        Models.characterModel.SetChaShowing(QZStoryManager.TownHeroine, true);
        var home = new Visitor(static call => WebRequest.Inside(call));
        home.Login();
        home.Get("user/binding", $"{{{home.Account("ann", true)}}}");
        // A message is its number, its kind, a 0 and the change. Here kind 6 carries the progress
        // and kind 7 the preferences; elsewhere kind 1 carries items.
        home.Get("messages", "[[1,6,0,{stage:9,chapter:7,tasks:{1:4,2:4,3:4,4:4,5:4,6:4,7:1}}],[2,7,0,{prefs:{levelid:'9'}}]]");
        SignIn();
        Confirm();
        WaitFor(() => Find<ServerLoadingViewLogic>() is null);
        // The heroine was showing before the sign-in, so this also proves that the account's day
        // replaces the people of the local one.
        Assert.Equal((true, false), (IsThere(Dog), IsThere(QZStoryManager.TownHeroine)));

        static bool IsThere(int person) => Models.characterModel.GetChaVOById(person).isShowing;
    }

    /// <summary>After a level that another computer has won since, the player is asked first.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_signs_out_takes_along_what_another_computer_has_done_since(bool hasWon)
    {
        Start();
        Connect(create: true);
        Advance(7);
        Upload();
        int coins = Models.itemDataModel.GetItemNum((int)EItemID.Coin);
        var other = new Visitor(WebRequest.Inside);
        other.Login();
        var account = other.Get("user/binding", $"{{{other.Account("ann", false)}}}");
        // Messages are numbered on from the account's last increment, so the visitor has to ask
        // for it first.
        long next = (long)account["increment"] + 1;
        // The other computer earns 50 coins, and in one case also wins the level, which takes the
        // account to stage 8. This computer knows of neither.
        other.Get("messages", $"[[{next},1,0,{{items:{{1001:50}}}}],[{next + 1},6,0,{{stage:{(hasWon ? 8 : 7)}}}]]");
        SignOut(hasWon);
        // The account has moved on without this computer, and exactly one answer with code 611 is
        // expected for that.
        Assert.Equal(1, Faults.RemoveAll(static fault => fault.StartsWith("服务器通信失败，错误码：611")));
        Assert.Equal((long)account["id"], (long)other.Login()["id"]);
        Frame.Run(3);
        // The account keeps its id for the other computer, while this one goes on under another id
        // with a copy of the game, the 50 coins included.
        Assert.NotEqual($"{account["id"]}", Models.userDataModel.UserId);
        Assert.Equal((coins + 50, false), (Models.itemDataModel.GetItemNum((int)EItemID.Coin), Server.IsSyncServerData));

        // Back in the account, what was bought there meanwhile is not lost to the copy, though both are equally far.
        next = (long)other.Get("user")["increment"] + 1;
        // Twenty messages of ten coins add 200, so with the earlier 50 the account has 250 more
        // than at the upload.
        other.Get("messages", $"[{string.Join(',', Enumerable.Range(0, 20).Select(i => $"[{next + i},1,0,{{items:{{1001:10}}}}]"))}]");
        Connect(create: false);
        Confirm();
        WaitFor(() => Find<ServerLoadingViewLogic>() is null);
        Assert.Equal(coins + 250, Models.itemDataModel.GetItemNum((int)EItemID.Coin));
    }

    /// <summary>This computer was left on, with a full chest in the results.</summary>
    [Fact]
    public void What_open_results_have_still_to_pay_outlasts_a_newer_game()
    {
        Connect(create: true);
        var chest = StaticDataManager.instance.StarBoxMap.GetItem(SuccessBox.CurSuccessViewBoxId);
        // One short of full, so that the next win fills the chest and its results have something
        // to pay.
        SuccessBox.SaveSuccessViewBox(chest.id, chest.Count - 1);
        Models.itemDataModel.ChangeItemNum((int)EItemID.Star, 4);
        Win();
        Upload();
        // The account changes behind this computer's back while the results are still open. The
        // next message from here then meets a newer game.
        PlayInAccount("{chapter:1}");
        EarnCoins(1);
        Server.SendServerVoToServer();
        Confirm();
        Assert.Equal(1, Faults.RemoveAll(static fault => fault.StartsWith("服务器通信失败，错误码：611")));
        WaitFor(() => Find<ServerLoadingViewLogic>() is null);
        // With the next upload the server's counts replace these.
        EarnCoins(1);
        Upload();
        // Four were given before the win and one comes from it. It must have reached the server
        // too, since the server's count is the one that stays.
        Assert.Equal(5, Count(EItemID.Star));
    }

    /// <summary>Of two tasks that wait side by side the earlier one is done last, while he is signed out.</summary>
    /// <param name="isHere">On this computer, not on another one that is still signed in.</param>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whoever_signs_in_again_keeps_the_game_in_which_a_task_was_done_since(bool isHere)
    {
        Start();
        Connect(create: true);
        Advance(7);
        FinishTasks(7);
        // Tasks 8 and 9 wait together now. Doing 9 first leaves 8 as the gap that tells the two
        // games apart.
        Finish(9);
        Upload();
        SignOut();
        Frame.Run(3);
        if (isHere)
            Finish(8);
        else
            PlayInAccount("{chapter:8,tasks:{7:4,8:4,9:4}}");
        // More was done here, but that is no task.
        EarnCoins(20);
        Upload();
        SignIn();
        WaitFor(() => Find<CommonAlertViewLogic>() is not null);
        // The question names the game that goes: the account's if task 8 was done here, this one
        // if it was done there.
        Assert.Contains(isHere ? "lose that one" : "lose this one", Find<CommonAlertViewLogic>().T2_ContentLb.Value);
        Confirm();
        Await(Models.facebookModel.isFBBinding);
        Frame.Run(3);
        // If the account's game wins, it hasn't been loaded yet at this point. It is only marked
        // for loading by IsSyncServerData, and task 8 is still open here.
        Assert.Equal((isHere, !isHere), (Models.townTaskModel.IsTaskCompleteById(8), Server.IsSyncServerData));

        static void Finish(int task)
        {
            Models.townTaskModel.TaskItemComplete(task);
            Models.townTaskModel.SetTaskVoStatus(task, TownTaskState.END);
        }
    }

    /// <summary>Here the player hasn't opened the list since his last task; in his account the next one is being built.</summary>
    [Fact]
    public void Of_two_games_with_as_many_tasks_the_one_stays_that_the_question_names()
    {
        Start();
        Connect(create: true);
        Advance(7);
        FinishTasks(6);
        // Without the END status that FinishTasks sets, the task is complete but not yet taken off
        // the list. Both games thus count seven tasks.
        Models.townTaskModel.TaskItemComplete(7);
        Upload();
        SignOut();
        Frame.Run(3);
        PlayInAccount("{chapter:8,tasks:{7:4,8:1,9:0}}");
        EarnCoins(20);
        Upload();
        SignIn();
        WaitFor(() => Find<CommonAlertViewLogic>() is not null);
        // Which game wins is left open. The test demands only that the outcome agrees with what
        // the player was told.
        bool goes = Find<CommonAlertViewLogic>().T2_ContentLb.Value.Contains("lose this one");
        Confirm();
        Await(Models.facebookModel.isFBBinding);
        Assert.Equal(goes, Server.IsSyncServerData);
    }

    /// <summary>Ben has an account, and signs in where somebody else has played.</summary>
    /// <param name="home">The level of his account's restaurant.</param>
    /// <param name="here">That of the one on this computer.</param>
    /// <param name="answer">None if he needn't be asked.</param>
    [Theory]
    [InlineData(9, 12, "yes", 12, 12)]
    [InlineData(12, 9, "yes", 12, 12)]
    [InlineData(9, 12, "yes, too late", 15, 15)]
    [InlineData(9, 12, "no", 9, 12)]
    [InlineData(12, 9, "no", 12, 9)]
    [InlineData(9, 12, "closes the game", 9, 12)]
    [InlineData(9, 3, null, 9, 9)]
    [InlineData(3, 9, null, 9, 9)]
    public void No_restaurant_goes_unasked_at_a_sign_in(int home, int here, string answer, int accountThen, int hereThen)
    {
        Frame.Run(2);
        Advance(here);
        Upload();
        var ben = new Visitor(static call => WebRequest.Inside(call));
        ben.Login();
        // SignIn uses the same name, so it leads into this account.
        ben.Get("user/binding", $"{{{ben.Account("ann", true)}}}");
        ben.Get("messages", $"[[1,6,0,{{stage:{home}}}],[2,7,0,{{prefs:{{levelid:'{home}'}}}}]]");
        SignIn();
        // In the rows without an answer one of the games is only at level 3. That one gives way
        // without a question, and both sides end at 9.
        if (answer is not null)
        {
            WaitFor(() => Find<CommonAlertViewLogic>() is not null && !ViewManager.Instance.GetTouchMaskVisible());
            var question = Find<CommonAlertViewLogic>();
            // The text gives the level of the account's game and says which of the two is lost,
            // which is the lower one: with 9 at home and 12 here it is "that one".
            Assert.Matches($"level {home}\\..* lose {(home > here ? "this" : "that")} one", question.T2_ContentLb.Value);
            Frame.Run(40);
            // While the question is open nothing may be decided, neither in the account nor in
            // this computer's game on the server.
            Assert.Equal((home, here), ((int)ben.Login()["stage"], (int)SyncWorld.Stored()["stage"]));
            if (answer == "yes, too late")
            {
                // Somebody has played on at home meanwhile. Now it is this one that would go.
                ben.Get("messages", "[[3,6,0,{stage:15}],[4,7,0,{prefs:{levelid:'15'}}]]");
                question.OnConfirm();
                // The old question may still be closing, so the new one is recognised by not
                // having been clicked yet.
                WaitFor(() => Find<CommonAlertViewLogic>() is { isClick: false });
                question = Find<CommonAlertViewLogic>();
                Assert.Matches("level 15\\..* lose this one", question.T2_ContentLb.Value);
                Assert.False(Models.facebookModel.isFBBinding());
            }
            // Both kinds of yes end here; for the late one this confirms the second question.
            // Closing the game leaves the question unanswered.
            if (answer.StartsWith("yes"))
                question.OnConfirm();
            else if (answer == "no")
                question.OnCancel();
            else
                Restart();
        }
        Frame.Run(3);
        // When the account's game wins, its loading has a question of its own.
        if (Server.IsSyncServerData)
            Confirm();
        WaitFor(() => Find<ServerLoadingViewLogic>() is null);
        Upload();
        // The account's stage is read through the visitor, the local one from the record. They
        // agree unless the player refused or closed the game.
        Assert.Equal((accountThen, hereThen), ((int)ben.Login()["stage"], Record.stage));
        // A sign-in without a question binds as well, hence true for null.
        Assert.Equal(answer?.StartsWith("yes") ?? true, Models.facebookModel.isFBBinding());
    }

    /// <summary>
    /// Items at zero are left out and the rest sorted, as are the completed tasks, so neither an
    /// empty entry nor the order of arrival makes two equal games differ. State that is missing
    /// here goes unnoticed by the comparisons.
    /// </summary>
    static string Game() => $"{Record.stage} {Record.level_id} {Models.userDataModel.UserName} "
        + string.Join(' ', ((Dictionary<int, int>)Models.itemDataModel.GetItemDataToServer()).Where(item => item.Value > 0).OrderBy(item => item.Key))
        + string.Join(' ', Models.townTaskModel.GetReceiveTaskIDList().Concat(Models.townTaskModel.TownTaskCompleteList.Order()))
        + $" {Models.cosplayDataModel.cosplayMap.GetValueOrDefault(Slot)} {Models.townModel.GetCurCosplayIdBySlotId(Slot)}"
        + $" {ProsperityLevelManager.Instance.GetCurProsperityLevel()} {string.Concat(ProsperityLevelManager.Instance.GetProsItemRewardGetStatus())}"
        + $" {Json.Write(Models.cookBookModel.GetRecipeDataToServer())} {CookBookManager.Instance.displayList.Count}";

    /// <summary>
    /// The level has to be reached and the reward status updated before the reward at index 2 can
    /// be claimed. The recipes get one added and one newly learned, so that both kinds are in the
    /// save.
    /// </summary>
    static void Prosper()
    {
        var prosperity = ProsperityLevelManager.Instance;
        prosperity.ChangeProsperityPBData(new() { userProsperityLevel = 2 });
        prosperity.UpdateItemRewardGetStatus();
        prosperity.Claim(prosperity.prosperityVOList[2]);
        Models.cookBookModel.AddCookBook(2, false);
        Models.cookBookModel.ChangeCookBookStatus(3, CookBookStatus.NEW_LEARN, false);
        CookBookManager.Instance.CheckCookBookStatus();
    }

    /// <summary>
    /// Ending a task brings the next one into the list, so the first waiting task is taken anew in
    /// each round. A game with no waiting task is given the first of the task table. Tasks done
    /// earlier don't count towards the number asked for.
    /// </summary>
    internal static void FinishTasks(int count)
    {
        var tasks = Models.townTaskModel;
        if (tasks.ReceiveTaskDic.Count == 0)
            tasks.AddTaskItem(StaticDataManager.instance.TaskMap.list[0].TaskID, false);
        for (int i = 0; i < count; i++)
        {
            int task = tasks.GetReceiveTaskIDList()[0];
            tasks.TaskItemComplete(task);
            tasks.SetTaskVoStatus(task, TownTaskState.END);
        }
        Assert.InRange(tasks.TownTaskCompleteList.Count, count, int.MaxValue);
    }

    /// <summary>Another computer, still signed in, goes on there.</summary>
    static void PlayInAccount(string change)
    {
        var other = new Visitor(WebRequest.Inside);
        other.Login();
        // With false the visitor joins the account that is already there and learns the number its
        // message must have.
        long next = (long)other.Get("user/binding", $"{{{other.Account("ann", false)}}}")["increment"] + 1;
        other.Get("messages", $"[[{next},6,0,{change}]]");
    }

    /// <summary>
    /// One coin at a time, so that twenty coins are twenty changes and not one.
    /// </summary>
    static void EarnCoins(int times)
    {
        for (int i = 0; i < times; i++)
            Models.itemDataModel.ChangeItemNum((int)EItemID.Coin, 1);
    }

    /// <summary>
    /// The wardrobe and the town keep the costume separately. Game reads both, so both are set.
    /// </summary>
    static void Dress(int costume)
    {
        Models.cosplayDataModel.SaveCosplaySlot(Slot, costume, false);
        Models.townModel.SetSlotActionCmdAndSave(Slot, costume, Models.cosplayDataModel.GetLastCmd(Slot, costume), true);
        Assert.Equal(costume, Models.townModel.GetCurCosplayIdBySlotId(Slot));
    }

    /// <summary>
    /// The question can be there while the touch mask still blocks it, so both are waited for. It
    /// must be one that is about to appear or already open.
    /// </summary>
    internal static void Confirm()
    {
        WaitFor(() => Find<CommonAlertViewLogic>() is not null && !ViewManager.Instance.GetTouchMaskVisible());
        Find<CommonAlertViewLogic>().OnConfirm();
    }

    /// <summary>
    /// Name and money change along with the stage, so games of different stages differ in more than
    /// the level.
    /// </summary>
    static void Advance(int stage)
    {
        Progress.GotoStageLogic(stage, stage);
        Models.userDataModel.UserName = $"Ann {stage}";
        Models.itemDataModel.ChangeItemNum((int)EItemID.Money, stage);
    }

    /// <summary>Answers over a port come in their own time.</summary>
    internal static void Await(Func<bool> isThere)
    {
        // Game time alone doesn't bring an answer from another process. Each round gives it a real
        // millisecond and the game one frame, for at most 60 seconds.
        for (var watch = Stopwatch.StartNew(); !isThere(); Frame.Tick())
        {
            Assert.True(watch.Elapsed.TotalSeconds < 60, "no answer");
            Thread.Sleep(1);
        }
    }

    /// <summary>
    /// The callback tells whether the data arrived, but other messages may still be on their way.
    /// Waiting for both keeps them out of the next step.
    /// </summary>
    internal static void Upload(bool arrives = true)
    {
        bool? heard = null;
        Server.SendDataBack(isThere => heard = isThere);
        Await(() => heard is not null && !NetManager.Instance.IsSending);
        Assert.Equal(arrives, heard);
    }

    /// <summary>
    /// The running game is stopped before the folder changes under it, and folder and address are
    /// in place before the new one starts. It waits for the login, so the server must be running.
    /// </summary>
    internal static void PlayOn(string folder, string address)
    {
        Frame.Reset();
        DataFolder.Path = folder;
        Assert.True(ServerAddress.Use(address));
        Start();
        Await(() => Server.isLoginSuccess);
    }

    /// <summary>
    /// For sign-ins that bind without a question. Where one may come first, tests call SignIn and
    /// wait themselves.
    /// </summary>
    internal static void Connect(bool create)
    {
        SignIn(create);
        Await(Models.facebookModel.isFBBinding);
        Assert.Null(Find<NetLoadingViewLogic>());
    }

    /// <summary>As the sign-in sheet does it.</summary>
    static void SignIn(bool create = false)
    {
        // The account is made or opened by a request of its own. Its token and id must be in the
        // model before the button is pressed, because the binding relies on them. The method
        // returns before the binding is answered.
        string body = Json.Write(new { name = "ann", phrase = "salt and pepper", create });
        var request = new WebRequest(ServerAddress.Current + "/api/account", XXTEA.Encrypt(body, XXTEA.KEY)).Send();
        Await(() => request.IsDone);
        var account = Json.Parse(Server.ParsingServerData(request))["data"];
        Models.facebookModel.Token = (string)account["token"];
        Models.facebookModel.SetFBLoginID((string)account["id"]);
        AccountButton.Press();
    }

    /// <summary>
    /// Pass true where a question is expected; without one Confirm would wait in vain. Sending must
    /// have ended too, so that nothing of the account is still under way.
    /// </summary>
    static void SignOut(bool isAsked = false)
    {
        AccountButton.Press();
        Find<FacebookLogoutViewLogic>().OnClickConfirm();
        if (isAsked)
            Confirm();
        Await(() => !Models.facebookModel.isFBBinding() && !NetManager.Instance.IsSending);
    }

    /// <summary>
    /// The server's program lies in a folder named like the tests' own, with "Serve" for "Tests".
    /// Its first line of output ends with the address it listens on, so reading it also waits until
    /// the server is up. The caller has to kill the process.
    /// </summary>
    Process Serve(ref string address)
    {
        string program = Path.Combine(AppContext.BaseDirectory.Replace("Tests", "Serve"), "VornelServer.dll");
        var serve = Process.Start(new ProcessStartInfo("dotnet", [program, "--urls", address, "--data", Path.Combine(Home, "served")])
        {
            RedirectStandardOutput = true,
        });
        address = serve.StandardOutput.ReadLine().Split(' ')[^1];
        return serve;
    }
}
