/*
 * Checks that the server's copy can replace a lost or damaged save without the player missing
 * anything. The story plays itself to a given task, the game is uploaded, and the local save is
 * then deleted, damaged key by key, or set against another version. Game turns the player's state
 * into sorted lines, and comparing these before and after is the proof. Taking over a server game
 * follows one path: confirm the question, then wait until the loading view has gone.
 */
using QTK;

namespace Tests;

/// <summary>The game's own tale, played for days, and then nothing is left but what the server has.</summary>
public sealed class LostSaveTests() : TaskWorld(true)
{
    const int SecondWaiter = 2;

    [Fact]
    public void A_player_days_into_the_story_gets_everything_back_and_plays_on_to_its_end()
    {
        Progress.GotoStageLogic(40, 40);
        PlayUntil(4);
        LoseSave();
        Assert.NotEmpty(Models.userDataModel.PetName);

        PlayUntil(50);
        // A hired waiter and the removal of postcards are set by hand, so that the comparison in
        // LoseSave has them to lose.
        Models.npcEmployModel.SetNpcSlotUnlock(SecondWaiter, true, 125);
        Models.userADDataModel.SetRemovedTimestamp(-1);
        LoseSave();
        Assert.NotEmpty(Models.cookBookModel.GetMenuCard());
        Assert.Contains(Game(), static line => line.StartsWith("cast Dog:") && line.Contains(" Orvia:"));
        // After a full loss, the case of an intact save that meets newer news on the server is
        // tried on the same game.
        TakeServersGame();

        // Equal lists do not prove that the story can go on, so it is played to the end and every
        // task that is not disabled must be done.
        RunAll(10);
        Assert.Equal(StaticDataManager.instance.TaskMap.list.Count(row => !row.Disabled), Tasks.TownTaskCompleteList.Count);
    }

    [Fact]
    public void A_value_that_is_lost_here_comes_back_from_the_server()
    {
        Progress.GotoStageLogic(40, 40);
        PlayUntil(7);
        Restart();
        Frame.Run(3);
        RebuildTests.Upload();
        var before = Game();
        // One part at a time is emptied while the rest of the save stays. The loop goes on with
        // the restored game, so each key is lost from a complete one.
        foreach (string key in (string[])["GAME_STAGE_DATA", TownTaskModel.TaskKey, TownTaskModel.CompleteKey, "USER_DATA", TownModel.SLOT_KEY_PRE + "1_1003"])
        {
            Store.Set(key, "{}");
            Restart();
            Frame.Run(1);
            // The game may ask or may mend itself without a question; both ways have to lead to
            // the same state.
            if (ServerManager.Instance.IsSyncServerData)
            {
                RebuildTests.Confirm();
                WaitFor(() => Find<ServerLoadingViewLogic>() is null);
            }
            Frame.Run(2);
            // The key stands in both lists, so a failure shows which loss caused it.
            Assert.Equal(before.Prepend(key), Game().Prepend(key));
        }
    }

    [Fact]
    public void Who_is_further_in_the_story_than_the_game_that_wins_keeps_its_recipes()
    {
        PlayUntil(7);
        Restart();
        Frame.Run(3);
        RebuildTests.Upload();
        // The uploaded copy is given a far higher counter and stage 9, so that it wins the
        // selection although its story stands at task 7 and this game goes on to 16.
        var theirs = SyncWorld.Stored();
        (theirs["increment"], theirs["stage"], theirs["prefs"]["levelid"]) = (5000, 9, "9");
        PlayUntil(16);
        Restart();
        Frame.Run(3);
        string[] before = [.. Game().Where(IsStory)];

        ServerManager.Instance.DataSelectionProcessing(ServerManager.Instance.ParseServerData(theirs.ToString()));
        RebuildTests.Confirm();
        WaitFor(() => Find<ServerLoadingViewLogic>() is null);
        Assert.Equal(9, Record.stage);
        // The stage comes from the winner, but tasks and decorated slots stay as they were here.
        Assert.Equal(before, Game().Where(IsStory));
        // Either learned or ready to be made will do: what must not happen is that a recipe of the
        // finished tasks can no longer be had.
        Assert.All([2, 3], recipe => Assert.True(CookBookManager.Instance.IsLearned(recipe) || CookBookManager.Instance.CheckCanMakeById(recipe)));
        Assert.Equal(16L, ServerManager.Instance.GetServerDataByKey(ServerKey.ChapterId));

        static bool IsStory(string line) => line.Split(' ')[0] is "tasks" or "done" or "slot";
    }

    /// <summary>All that the player would miss, a line for each thing.</summary>
    internal static List<string> Game() =>
    [
        $"stage {Record.stage} {Record.level_id}",
        $"names {Models.userDataModel.UserName} {Models.userDataModel.PetName}",
        $"no postcards {Models.userADDataModel.GetRemovedTimestamp()}",
        // Energy comes back with time.
        Line("items", ((Dictionary<int, int>)Models.itemDataModel.GetItemDataToServer()).Where(item => item is { Value: > 0, Key: not (int)EItemID.Energy })),
        Line("tasks", Tasks.GetReceiveTaskDicState()),
        Line("done", Tasks.TownTaskCompleteList),
        Line("gifts", Tasks.TownReceiveAwardList),
        Line("recipes", (Dictionary<int, int>)Models.cookBookModel.GetRecipeDataToServer()),
        $"prosperity {ProsperityLevelManager.Instance.GetCurProsperityLevel()}",
        Line("photos", Models.albumCollectionModel.GetPhotoDataToServer()),
        Line("people", Models.npcModel.UnlockNpcList),
        Line("cast", StoryDataManager.Instance.GetCharacterList().Select(row => (row.chaName, Record: Models.characterModel.GetChaVOById(row.id)))
            // Nobody sees them stroll once the guests have come.
            .Where(one => one.Record.isShowing).Select(one => $"{one.chaName}:{(NpcManager.Instance.IsOpenNpcAI() ? "" : one.Record.aiId)}")),
        Line("staff", Models.npcEmployModel.userNPCEmployVO.NpcSlotStatusVODic.Select(slot => (slot.Key, slot.Value.npcID))),
        Line("areas", Models.townModel.GetMapPartsAllUnLock().Select(part => part.k)),
        Line("looks", Models.cosplayDataModel.cosplayMap),
        .. from slot in Models.townModel.slotVOdic.Keys.Order()
           let anchor = TownSlotManager.Instance.GetSlotTransformBySlotID(slot)
           where anchor is not null
           select Line($"slot {slot}", anchor.GameObject.GetComponentsInChildren<SpriteRenderer>(true).Select(part => part.Sprite?.Name)
               .Where(name => name?.StartsWith("slot_") is true)),
    ];

    internal static void PlayUntil(int task)
    {
        QZStoryAutoRun.Instance.SetTimerScale(10);
        QZStoryAutoRun.Instance.StartAuto();
        TaskViewLogic.Show(null, null);
        // Up to 20 frames run between checks, but the inner loop stops at the frame in which the
        // task is done. Otherwise the automatic story would run on and callers would compare a
        // later state.
        WaitFor(() => Tasks.TownTaskCompleteList.Contains(task), () =>
        {
            for (int i = 0; i < 20 && !Tasks.TownTaskCompleteList.Contains(task); i++)
                Frame.Tick();
        });
        QZStoryAutoRun.Instance.StopAuto();
    }

    /// <summary>
    /// Sorted as text, so that the order in which a dictionary or list was filled makes no
    /// difference. Counts of 3 and 5 for items 1 and 2 read "items [1, 3] [2, 5]".
    /// </summary>
    static string Line<T>(string what, IEnumerable<T> all) => $"{what} {string.Join(' ', all.Select(one => $"{one}").Order())}";

    /// <summary>Another computer has told the server something.</summary>
    static void TakeServersGame()
    {
        RebuildTests.Upload();
        var (before, server) = (Game(), ServerManager.Instance);
        // A visitor with this player's token sends a message numbered one above the last known
        // here. The server is then ahead, and the next request brings up the question.
        new Visitor(WebRequest.Inside) { Cookie = server.serverModel.Token }.Get("messages", $"[[{server.serverModel.ArchiveID + 1},7,0,{{}}]]");
        server.GetUserServerData();
        RebuildTests.Confirm();
        WaitFor(() => Find<ServerLoadingViewLogic>() is null);
        Assert.Equal(before, Game());
        Frame.Run(3);
    }

    /// <summary>
    /// The upload comes before the snapshot and the deletion, as the server's copy is the only
    /// source afterwards.
    /// </summary>
    void LoseSave()
    {
        Restart();
        Frame.Run(3);
        RebuildTests.Upload();
        var before = Game();
        Frame.Reset();
        // Deleted after the reset and before the start, so that the new game finds no save.
        foreach (string file in Directory.GetFiles(Home, "store*"))
            File.Delete(file);
        Start();
        RebuildTests.Confirm();
        WaitFor(() => Find<ServerLoadingViewLogic>() is null);
        // Compared at once after loading, before further frames can change anything.
        Assert.Equal(before, Game());
        Frame.Run(3);
    }
}
