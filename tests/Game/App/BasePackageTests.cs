/*
 * Packs the real content as a base package and plays from it until a later day needs files that
 * only the server has. Pack must run first, since it sets the two folders that the rest reads: one
 * the game starts from, one that Serve answers from. The isServing switch takes that server away
 * and brings it back in mid-game. Two shorter tests cover the present for a new version and the
 * address an update is published under.
 */
using AssetBuilder.Packing;
using QTK;

namespace Tests;

/// <summary>The real game as a base package. VORNEL_LONG=1 plays every day of it instead of the last before the download and the first after.</summary>
public sealed class BasePackageTests() : TaskWorld(true)
{
    /// <summary>
    /// Playing through this day leaves the player on day 7, whose content has to be fetched.
    /// </summary>
    const int LastPackedDay = 6;

    string package, served;
    bool isServing = true;

    [Fact]
    public void It_plays_until_content_is_missing_fetches_that_and_goes_on()
    {
        bool isLong = Environment.GetEnvironmentVariable("VORNEL_LONG") is not null;
        Pack();
        // Only after packing, so that just the warnings of the running game count as faults.
        Logger.Written += NoteMissing;
        StartPackage();
        Assert.False(Assets.Has<GameObject>("TownMap_2") || Assets.Has<TextAsset>("story_bar"));
        isServing = false;
        if (!isLong)
            Tasks.SetTaskDay(LastPackedDay, 5);
        RunUntil(LastPackedDay);

        // The server is away at first.
        Assert.Equal(LastPackedDay + 1, Tasks.GetTaskDay());
        WaitFor(() => GameObject.Find("HotUpdateItem") is { ActiveInTree: true });
        // Another popup is forced into the queue to show that it doesn't come over the download
        // dialog; it is taken out again below so that it can't turn up later.
        MainPopManager.Instance.AddMainPop(new() { popId = MainPopId.OFFLINEINCOME, isForcePop = true });
        Hub.OnConfirm();
        WaitFor(() => Find<HotViewLogic>() is { confirmBtn.ActiveSelf: true } && !IsMasked);
        Assert.Null(Find<OfflineIncomeViewLogic>());
        MainPopManager.Instance.popDic.Remove(MainPopId.OFFLINEINCOME);
        isServing = true;
        Find<HotViewLogic>().OnClickConfirm();
        WaitFor(() => Find<HotViewLogic>().restartText.GameObject.ActiveSelf);
        Find<HotViewLogic>().CollectReward();
        Frame.Run(2);
        Assert.Equal("Ready", Find<HotUpdateUIViewLogic>().HotUpdateText.Value);
        if (!isLong)
            Tasks.SetTaskDay(LastPackedDay + 1, 5);
        RunUntil(isLong ? StaticDataManager.instance.TaskMap.list[^1].Day : LastPackedDay + 1);

        // Its present comes with the next start, also to somebody who only closes the dialog, and once.
        StartPackage();
        Assert.True(HotViewLogic.CheckHotUpdateDone());
        int diamonds = Count(EItemID.Money);
        if (Find<HotViewLogic>() is null)
            new HotRewardPop().Open(new());
        Find<HotViewLogic>().OnBackPressed();
        Frame.Tick();
        StartPackage();
        Assert.Equal((false, diamonds + 3), (HotViewLogic.CheckHotUpdateDone(), Count(EItemID.Money)));

        // With a file lost, the start asks after a few tries, and fetches it when the server is back.
        File.Delete(DataFolder.File("later_town.bundle"));
        File.Delete(DataFolder.File("version.manifest"));
        isServing = false;
        // This start stops at a question, so it goes by Open and the main screen instead of
        // StartPackage.
        Open();
        VornelRestaurantMain.Open();
        WaitFor(() => Find<UpdateFailedViewLogic>() is not null && !IsMasked);
        isServing = true;
        Find<UpdateFailedViewLogic>().OnClickAnswer(true);
        WaitFor(() => Find<LoadingMainViewLogic>().loginBtn.ActiveSelf, () => { Assets.AwaitReading(); Frame.Tick(); });
        Assert.Equal((true, false), (Assets.Has<GameObject>("TownMap_2"), ResMgr.Instance.CheckNeedDownloading()));
    }

    [Fact]
    public void A_new_version_owes_its_present_until_it_is_taken()
    {
        int diamonds = Count(EItemID.Money);
        Models.userDataModel.SetVersionUpdateReward(true);
        var pop = new VersionUpdatePop();
        pop.Open(new());
        Frame.Run(1);
        // Restarted with the dialog still open: the present has not been taken, so it is due
        // again.
        Restart();
        Assert.True(pop.IsDue(new(), default));
        pop.Open(new());
        var view = Find<VersionUpdateViewLogic>();
        // Both buttons in the same frame still pay 3 diamonds, not 6.
        view.OnClickClose();
        view.OnClickJumpNetShop();
        Frame.Tick();
        Restart();
        Assert.Equal((false, diamonds + 3), (pop.IsDue(new(), default), Count(EItemID.Money)));

        ViewManager.Instance.ShowView<VersionUpdateViewLogic>(null, ViewManager.ViewLayer.POP, true);
        Frame.Run(1);
        EventManager.Instance.DispatchEvent(UserEventType.MANDATORY_UPGRADE_VERSION, null);
        WaitFor(() => Find<VersionUpdateViewLogic>() is null);
    }

    [Fact]
    public void An_update_that_names_no_server_keeps_the_last_ones_address()
    {
        // Arguments are evaluated from left to right, so the release with a server is made first
        // and the one without finds it in the same folder.
        Assert.Equal(Publish("https://example.org"), Publish(null));

        string Publish(string server)
            => new Release(AssetBuilder.Builder.Content, Path.Combine(Home, "updates"), new() { Server = server }).Address;
    }

    public override void Dispose()
    {
        // Taking off a handler that was not added does nothing, so this also suits the tests that
        // don't listen.
        Logger.Written -= NoteMissing;
        base.Dispose();
    }

    /// <summary>The game goes on without an asset, and only warns.</summary>
    void NoteMissing(string text, string trace, LogKind kind)
    {
        if (kind == LogKind.Warning && (text.Contains("[Assets]") || text.Contains("[Views]") || text.Contains("Not Find")))
            Faults.Add(text);
    }

    void Pack()
    {
        var form = new PackForm { Server = WebRequest.InsideAddress, Config = { ResMode = "base" } };
        new Release(AssetBuilder.Builder.Content, Path.Combine(Home, "updates"), form).Fill(package = Path.Combine(Home, "package"), form);
        served = Directory.GetDirectories(Path.Combine(Home, "updates")).Single();
    }

    void StartPackage()
    {
        Frame.Reset();
        PackedBundles.Open(package);
        Start();
        // After Start, because Serve wraps the server that is in WebRequest.Inside at that moment.
        Serve();
        Frame.Run(1);
    }

    void Open()
    {
        Frame.Reset();
        PackedBundles.Open(package);
        Store.Open();
        Backend.InsideServer.Start(new() { File = DataFolder.File("server.db"), HashRounds = 1 });
        Phone.Handset.Start();
        Serve();
    }

    /// <summary>A server that is away still has its manifests: only the files don't come.</summary>
    void Serve()
    {
        var game = WebRequest.Inside;
        // The leading slash is cut off, because Path.Combine would drop the folder before a rooted
        // path. A name without a file goes on to the game's server; while the server is away, a
        // bundle gets 503 and no bytes, a manifest still 200.
        WebRequest.Inside = call => Path.Combine(served, call.Path[1..]) is var file && !File.Exists(file) ? game(call)
            : new(isServing || file.EndsWith(".manifest") ? 200 : 503, isServing || file.EndsWith(".manifest") ? File.ReadAllBytes(file) : [],
                new Dictionary<string, string>());
    }
}
