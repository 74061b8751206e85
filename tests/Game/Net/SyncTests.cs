using System.Reflection;
using QTK;

namespace Tests;

public sealed class SyncTests : SyncWorld
{
    /// <summary>More of them, for a night: CHANGES=200000.</summary>
    static readonly int changes = int.TryParse(Environment.GetEnvironmentVariable("CHANGES"), out int number) ? number : 3000;

    [Fact]
    public void Through_cut_uploads_and_restarts_nothing_is_lost_or_doubled()
    {
        var chance = new Random(7);
        int[] kinds = [1001, 1002, 1004, 2001, 2002, 2003];
        var expected = kinds.ToDictionary(id => id, id => Items.GetItemNum(id));
        Cut = _ => chance.Next(5) switch { 0 => Line.CutBefore, 1 => Line.CutAfter, _ => Line.Whole };
        Server.BringUpToDate();
        for (int i = 0; i < changes; i++)
        {
            int id = kinds[chance.Next(kinds.Length)], change = chance.Next(-40, 50);
            if (Items.ChangeItemNum(id, change) >= 0)
                expected[id] += change;
            switch (chance.Next(300))
            {
                case 0:
                    RestartGame();
                    Server.BringUpToDate();
                    break;
                case 1:
                    RestartServer();
                    break;
                case 2 when Progress.gameDataVO.stage < 100:
                    Progress.GotoStageLogic(Progress.gameDataVO.stage + 1, Progress.gameDataVO.level_id + 1);
                    break;
                case < 30:
                    Server.SendServerVoToServer();
                    break;
                case < 35:
                    Server.GetActivityList("");
                    break;
                case < 200:
                    Run(Clock.Step);
                    break;
            }
            Assert.Equal(expected[id], Items.GetItemNum(id));
        }
        Cut = _ => Line.Whole;
        Run(35);
        Assert.Equal(expected, kinds.ToDictionary(id => id, id => Items.GetItemNum(id)));
        AssertSameGame();
        // No upload had to be mended by a comparison.
        Assert.DoesNotContain("/api/user", Paths);
    }

    [Fact]
    public void Seven_hundred_changes_without_a_server_fold_and_lose_nothing()
    {
        Login();
        Cut = _ => Line.CutAfter;
        Items.ChangeItemNum(1001, 7);
        Server.SendServerVoToServer();
        Run(1);
        Assert.Equal(4, Paths.Count(path => path == "/api/messages"));
        var line = WebRequest.Inside;
        WebRequest.Inside = null;
        for (int i = 1; i <= 350; i++)
        {
            Items.ChangeItemNum(1001, 1);
            Server.UpdateDataToServer(ServerKey.RecipeData, new Dictionary<int, int> { [i] = 1 });
        }
        Assert.InRange(Server.UpdataMsg.mPayload.Count, 3, 110);
        (WebRequest.Inside, Cut) = (line, _ => Line.Whole);
        Run(31);
        Assert.Equal((857, 350), (Count(EItemID.Coin), Stored()["menu"].Count()));
        AssertSameGame();
    }

    [Fact]
    public void What_is_paid_while_the_game_loads_is_not_taken_back_by_the_login()
    {
        Login();
        Items.Owe(1001, 30);
        RestartGame();
        Login();
        Assert.Equal(530, Count(EItemID.Coin));
        AssertSameGame();
    }

    [Theory]
    [InlineData("lost")]
    [InlineData("older")]
    public void A_server_that_has_lost_changes_gets_the_whole_game_again(string copy)
    {
        Login();
        Keeper.Dispose();
        File.Copy(DataFolder.File("server.db"), DataFolder.File("older"));
        RestartServer();
        Items.ChangeItemNum(1004, 5);
        Progress.GotoStageLogic(2, 2);
        Server.UpdateDataToServer(ServerKey.ChapterId, 3);
        Run(31);
        Keeper.Dispose();
        File.Delete(DataFolder.File("server.db"));
        if (copy == "older")
            File.Move(DataFolder.File("older"), DataFolder.File("server.db"));
        RestartServer();
        Items.ChangeItemNum(1004, 1);
        Run(35);
        Assert.Equal((6, 3, "2"), (Count(EItemID.Money), (int)Stored()["chapter"], (string)Stored()["prefs"]["levelid"]));
        AssertSameGame();
    }

    [Fact]
    public void Changes_that_another_device_numbered_alike_are_compared_not_mixed()
    {
        Login();
        var other = new Visitor(Keeper.Answer) { Cookie = Server.serverModel.Token };
        other.Get("messages", $"[[{Server.serverModel.ArchiveID + 1},1,0,{{items:{{1001:-400}}}}]]");
        Items.ChangeItemNum(1001, 10);
        Progress.GotoStageLogic(2, 2);
        // The comparison is owed even if the game ends before it.
        Cut = call => call.Path == "/api/user" ? Line.CutBefore : Line.Whole;
        Server.SendServerVoToServer();
        Run(1);
        RestartGame();
        Login();
        Assert.Equal(510, Count(EItemID.Coin));
        AssertSameGame();
    }

    [Theory]
    [InlineData(true, 900), InlineData(false, 910)]
    public void Who_left_without_hearing_of_the_last_upload_takes_the_other_game_and_adds_what_has_not_arrived(bool hasArrived, int coins)
    {
        Login();
        Run(35);
        Items.ChangeItemNum(1001, 10);
        Cut = _ => hasArrived ? Line.CutAfter : Line.CutBefore;
        Server.SendServerVoToServer();
        Run(0.1);
        Cut = _ => Line.Whole;
        string device = SDKManager.Instance.nativeManager.GetDeviceID();
        var other = new Visitor(Keeper.Answer);
        for (int i = 0; i < 3; i++)
        {
            var archive = other.Get("user/login", $"{{avatar:1,name:'Ann',device:'{device}'}}");
            long next = (long)archive["increment"] + 1;
            other.Get("messages", $"[[{next},1,0,{{items:{{1001:{(i == 2 ? 900 - (int)archive["items"]["1001"] : 1)}}}}}]]");
            other.Get("messages", $"[[{next + 1},1,0,{{items:{{1002:1}}}}]]");
        }
        RestartGame();
        Login();
        Run(35);
        Assert.Equal(coins, Count(EItemID.Coin));
        AssertSameGame();
    }

    [Fact]
    public void A_game_that_another_device_took_further_waits_for_the_files_that_it_needs()
    {
        Login();
        var other = new Visitor(Keeper.Answer) { Cookie = Server.serverModel.Token };
        other.Get("messages", $"[[{Server.serverModel.ArchiveID + 1},6,0,{{chapter:{TownTaskModel.LastPackedTask + 1},tasks:{{{TownTaskModel.LastPackedTask + 1}:0}}}}]]");
        var tables = StaticDataManager.instance;
        GameConst.RES_TYPE = ResConstType.BASE;
        tables.GetType().GetField("buildOutList", BindingFlags.NonPublic | BindingFlags.Instance).SetValue(tables, new List<string> { "late.bundle" });
        Assert.False(tables.IsLoadFinish(true));
        Assert.DoesNotContain(tables.NPCEmployShopList.list, static offer => offer.isTaskUnlock());
        Items.ChangeItemNum(1001, 10);
        Server.SendServerVoToServer();
        Run(2);
        Assert.Equal((true, false, true), (Server.IsLogbackin, Server.IsSyncServerData, ResMgr.Instance.CheckNeedAddResource()));

        File.WriteAllText(DataFolder.File("late.bundle"), "");
        Assert.True(tables.IsLoadFinish(true));
        EventManager.Instance.DispatchEvent(UserEventType.BACK_HOT_DOWNLOAD_SUCCEED, null);
        Run(2);
        Assert.Equal((false, true), (Server.IsLogbackin, Server.IsSyncServerData));
    }

    [Fact]
    public void Who_waits_for_an_upload_hears_once_how_it_went()
    {
        var heard = new List<bool>();
        Server.isEnterGame = true;
        Server.SendDataBack(heard.Add);
        Run(1);
        Server.SendDataBack(heard.Add);
        Assert.Equal([true, true], heard);

        Server.GetGameNotice();
        Items.ChangeItemNum(1001, 1);
        Server.SendDataBack(heard.Add);
        Run(0.5);
        AssertSameGame();

        Server.UpdateDataToServer(ServerKey.GameStageData, "no stage");
        Server.SendDataBack(heard.Add);
        Run(0.5);
        Assert.EndsWith("{\"\":null}]]", Server.UpdataMsg.GetData());
        WebRequest.Inside = null;
        Server.SendDataBack(heard.Add);
        Assert.Equal([true, true, true, false, false], heard);
    }

    [Fact]
    public void A_server_that_refuses_for_ever_is_asked_ever_more_rarely()
    {
        Login();
        Server.maxUploadInterval = 900;
        Meddle = call => call with { Cookie = "" };
        Items.ChangeItemNum(1001, 1);
        Paths.Clear();
        Server.SendServerVoToServer();
        Run(60);
        Assert.Equal((5, false), (Paths.Count(path => path == "/api/user/login"), Server.isLoginSuccess));
        Meddle = call => call;
        Server.SendServerVoToServer();
        Run(2);
        AssertSameGame();
    }

    [Fact]
    public void A_change_is_on_disk_before_it_leaves_and_no_secret_is_stored_or_logged()
    {
        var log = new List<string>();
        void Listen(string text, string trace, LogKind kind) => log.Add(text);
        Logger.IsEnabled = true;
        Logger.Written += Listen;
        AnalyticInit.Events = (_, values) => log.Add(values);
        Server.LoginGameGetUserID();
        Login();
        Items.ChangeItemNum(1001, 4321);
        string onDisk = null;
        Meddle = call =>
        {
            using var file = new StreamReader(new FileStream(DataFolder.File("store.db"), FileMode.Open, FileAccess.Read, FileShare.ReadWrite));
            onDisk = file.ReadToEnd();
            return call;
        };
        Server.SendServerVoToServer();
        Run(0.2);
        Logger.Written -= Listen;
        Assert.Contains("{\"1001\":4321}", onDisk);
        foreach (string secret in (string[])[DeviceId.Value, Server.serverModel.Token[6..38]])
            Assert.DoesNotContain(secret, onDisk + string.Concat(log));
    }

    [Fact]
    public void Events_come_by_the_calendar_or_by_a_developer_and_stay_closed()
    {
        RestartServer(new Backend.Tables().With("Calendar.json", "{list:[{activityId:'1001',from:'03-14',to:'03-15'}]}")
            .With("events/Any.json", "{list:[{activityId:'1001',parameters:{Orders:'4'}}]}"));
        ActivityVO On()
        {
            Server.GetActivityList("");
            Run(0.2);
            return ActivityManager.Instance.model.GetActivityDataList("1001")?.Single();
        }
        Login();
        Assert.Null(On());
        WallClock.Skip(TimeSpan.FromDays(2));
        Assert.Equal(("202503141001", "4"), (On().id, (string)On().parameters["Orders"]));
        Assert.InRange(Server.ServerTime - WallClock.UnixSeconds, -2, 2);
        Server.CloseActivity(On().id);
        Assert.Null(On());
        Server.StartActivity("1001");
        Assert.NotNull(On());
    }

    [Fact]
    public void A_queue_in_the_older_form_is_still_read()
    {
        RestartGame(() => Store.Set("SERVER_UPLOAD_DATA_KEY", """[{"id":4,"type":6,"payload":"{}"},{"id":5,"type":6,"ts":9,"payload":"{\"stage\":3}"}]"""));
        Assert.Equal("""[[5,6,9,{"stage":3}]]""", Server.UpdataMsg.GetData());
    }

    [Theory]
    [InlineData("https://example.org/vornel/", "https://example.org/vornel")]
    [InlineData("http://127.0.0.1:7420", "http://127.0.0.1:7420")]
    [InlineData("http://example.org", WebRequest.InsideAddress)]
    [InlineData("example.org", WebRequest.InsideAddress)]
    public void Only_a_protected_address_is_taken(string setting, string used)
        => Assert.Equal((used != WebRequest.InsideAddress, used), (ServerAddress.Use(setting), ServerAddress.Current));
}
