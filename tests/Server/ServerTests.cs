using System.Text;
using Backend;
using Newtonsoft.Json.Linq;

namespace Tests;

public sealed class ServerTests : World
{
    readonly HandClock clock = new();
    readonly ServerOptions options;
    readonly Visitor ann;
    GameServer server;

    sealed class HandClock : TimeProvider
    {
        internal DateTimeOffset Now = new(2025, 3, 12, 10, 0, 0, TimeSpan.Zero);

        public override DateTimeOffset GetUtcNow() => Now;
    }

    public ServerTests()
    {
        server = new(options = new() { File = DataFolder.File("server.db"), Clock = clock, HashRounds = 2 });
        ann = Visit();
        ann.Login();
    }

    public override void Dispose()
    {
        server.Dispose();
        base.Dispose();
    }

    [Theory]
    [InlineData(1, "items", "{1001:5,2002:1}", "{1001:-2,1004:3}", "{1001:3,2002:1,1004:3}")]
    [InlineData(2, "slots", "{7:'3,4'}", "{7:'4,7',8:'1'}", "{7:'3,4,7',8:'1'}")]
    [InlineData(2, "skins", "{7:3,8:1}", "{7:4}", "{7:4,8:1}")]
    [InlineData(3, "photos", "[2,1]", "[1,5]", "[2,1,5]")]
    [InlineData(3, "characters", "[2]", "[3]", "[2,3]")]
    [InlineData(4, "menu", "{1:1}", "{2:1}", "{1:1,2:1}")]
    [InlineData(5, "name", "'Ann'", "'2025-01-01T10:00:00'", "'2025-01-01T10:00:00'")]
    [InlineData(6, "guides", "[1]", "[2]", "[1,2]")]
    [InlineData(6, "tasks", "{1:2}", "{2:1}", "{2:1}")]
    [InlineData(6, "rewards", "[1,2]", "[]", "[]")]
    [InlineData(7, "prefs", "{a:'1'}", "{b:'2'}", "{b:'2'}")]
    public void The_server_and_the_games_mirror_merge_alike(int type, string key, string first, string second, string merged)
    {
        ann.Get("messages", $"[[1,{type},0,{{{key}:{first}}}]]");
        Assert.Equal(Text(merged), Json.Write(ann.Get("messages", $"[[2,{type},0,{{{key}:{second}}}]]")[key]));
        Assert.Equal(Text(merged), Json.Write(ArchiveRules.Merge(key, Json.Parse(first), Json.Parse(second))));
        Assert.Equal(type, ArchiveRules.GetServerType(key));
    }

    [Fact]
    public void Records_sent_again_count_once_also_after_a_restart()
    {
        const string Two = "[1,1,0,{items:{1001:50}}],[2,1,0,{items:{1001:-20}}]";
        ann.Get("messages", $"[{Two}]");
        server.Dispose();
        server = new(options);
        var archive = ann.Get("activity", $"[{Two},[3,1,0,{{items:{{1001:1}}}}],[4,1,0,{{'':null}}]]");
        Assert.Equal((31, 4, 2), ((int)archive["items"]["1001"], (int)archive["increment"], (int)archive["commit"]));

        // Also when another computer has done a lot since.
        ann.Login();
        ann.Get("messages", $"[{string.Join(',', Enumerable.Range(5, 1900).Select(static id => $"[{id},1,0,{{items:{{1001:1}}}}]"))}]");
        ann.Login();
        ann.Get("messages", "[[1905,1,0,{items:{1001:1}}]]");
        Assert.Equal(31 + 1901, (int)ann.Get("messages", $"[{Two}]")["items"]["1001"]);
    }

    [Theory]
    [InlineData("[[2,1,0,{items:{1001:1}}],[3,1,0,{items:{1001:'x'}}]]", 634)]
    [InlineData("[[2,1,0,{items:{'01001':1}}]]", 634)]
    [InlineData("[[2,6,0,{increment:9}]]", 634)]
    [InlineData("[[2,2,0,{slots:{1:'3,12345678901'}}]]", 634)]
    [InlineData("long list", 634)]
    [InlineData("[[2,6,0,{stage:2}],[4,6,0,{stage:3}]]", 633)]
    [InlineData("[[1,1,0,{items:{1001:7}}],[2,6,0,{stage:2}]]", 632)]
    [InlineData("[[2,6,0,{stage:2}],[3,1,0,{items:{1001:-51}}]]", 607)]
    [InlineData("[[2,1,0,{items:{1001:2147483647}}]]", 607)]
    [InlineData("[[2,6,0,{stage:2}],[2,6,0,{stage:3}]]", 601)]
    [InlineData("[[99999999999999999999,6,0,{stage:2}]]", 601)]
    [InlineData("[[2,6,0,{stage:2}],", 601)]
    [InlineData("[[2,6,0,{stage:2,stage:3}]]", 601)]
    [InlineData("{stage:2}", 601)]
    [InlineData("not ours", 601)]
    [InlineData("too large", 413)]
    [InlineData("too much", 631)]
    public void A_refused_upload_changes_nothing(string body, int code)
    {
        string before = ann.Get("messages", "[[1,1,0,{items:{1001:50}}]]").ToString();
        var answer = body switch
        {
            "not ours" => ann.Ask("messages", Encoding.UTF8.GetBytes("[[2,6,0,{stage:2}]]")),
            "too large" => ann.Ask("messages", new byte[GameServer.MostBodyBytes + 1]),
            "long list" => ann.Ask("messages", $"[[2,2,0,{{slots:{{1:'{string.Join(',', Enumerable.Range(0, 60000))}'}}}}]]"),
            "too much" => ann.Ask("messages", $"[[2,5,0,{{name:'{new string('a', 600_000)}'}}]]"),
            _ => ann.Ask("messages", body),
        };
        Assert.Equal((code, before), (answer.Code, ann.Get("user").ToString()));
    }

    [Theory]
    [InlineData("partly")]
    [InlineData("cut")]
    [InlineData("no database")]
    public void A_damaged_file_is_found_at_the_start_and_put_aside(string damage)
    {
        ann.Get("messages", $"[[1,7,0,{{prefs:{{a:'{new string('a', 50_000)}'}}}}]]");
        server.Dispose();
        server = GameServer.OpenChecked(options, out string aside);
        Assert.Equal((null, 1), (aside, (int)ann.Get("user")["increment"]));
        server.Dispose();
        byte[] bytes = File.ReadAllBytes(options.File);
        bytes.AsSpan(damage == "no database" ? 0 : 2 * 4096).Clear();
        File.WriteAllBytes(options.File, damage == "cut" ? bytes[..(3 * 4096)] : bytes);
        server = GameServer.OpenChecked(options, out aside);
        Assert.Equal((true, 0), (File.Exists(aside), (int)ann.Login()["increment"]));
    }

    [Fact]
    public void A_plain_copy_of_the_running_servers_file_holds_its_accounts()
    {
        ann.Account("ann", true);
        server.WriteThrough();
        string copy = DataFolder.File("copy.db");
        File.Copy(options.File, copy);
        using var restored = new GameServer(new() { File = copy, Clock = clock, HashRounds = 2 });
        new Visitor(restored.Answer).Account("ann", false);
    }

    /// <summary>Others wait meanwhile. What a request allocates tells how much it does, on every machine alike.</summary>
    [Theory]
    [InlineData(1, "items", "{1001:1}")]
    [InlineData(2, "slots", "{1:'1',2:'1',3:'1',4:'1',5:'1',6:'1',7:'1',8:'1',9:'1'}")]
    [InlineData(3, "photos", "[1]")]
    [InlineData(7, "prefs", "{a:'1'}")]
    public void No_upload_takes_as_long_as_a_hundred_ordinary_ones(int type, string key, string change)
    {
        string ids = string.Join(',', Enumerable.Range(1, 300)), slots = string.Join(',', Enumerable.Range(1, 9).Select(slot => $"{slot}:'{ids}'"));
        ann.Get("messages", $"[[1,1,0,{{items:{{{ids.Replace(",", ":1,")}:1}}}}],[2,2,0,{{slots:{{{slots}}}}}],[3,3,0,{{photos:[{ids}]}}]]");
        long Work(int first, int count)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            ann.Get("messages", $"[{string.Join(',', Enumerable.Range(first, count).Select(id => $"[{id},{type},0,{{{key}:{change}}}]"))}]");
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }
        long ordinary = Work(4, 1), most = Work(5, 2000);
        Assert.InRange(most, 1, 100 * ordinary);
        Assert.Equal(631, ann.Ask("messages", $"[{string.Join(',', Enumerable.Range(2005, 2001).Select(id => $"[{id},{type},0,{{}}]"))}]").Code);
    }

    [Fact]
    public void Only_the_newest_session_opens_a_game_and_only_its_own()
    {
        var bob = Visit();
        Assert.Equal(612, bob.Ask("user").Code);
        Assert.Equal(601, bob.Ask("user/login", "{avatar:1,device:'guessable'}").Code);
        Assert.NotEqual((long)ann.Get("user")["id"], (long)bob.Login()["id"]);
        bob.Cookie = ann.Cookie;
        ann.Get("user/login", $"{{device:'{ann.Device}'}}");
        bob.Get("user");
        ann.Login();
        Assert.Equal(611, bob.Ask("user").Code);
        Assert.Equal(404, ann.Ask("developer/activity", "{activityId:'1015'}").Code);
    }

    [Fact]
    public void An_account_leads_to_its_game_with_its_own_token_only_and_no_secret_is_kept()
    {
        string hers = ann.Account("Ann", true);
        Assert.True((bool)ann.Get("user/binding", $"{{{hers}}}")["firstBind"]);
        long game = (long)ann.Get("messages", "[[1,6,0,{stage:9}]]")["id"];
        var second = Visit();
        second.Login();
        string his = second.Account("bob", true);
        Assert.Equal(617, second.Ask("user/login", second.LoginBody(hers.Split(',')[0])).Code);
        Assert.Equal(617, second.Ask("user/binding", $"{{{hers.Split(',')[0]},{his.Split(',')[1]}}}").Code);
        Assert.Equal(663, second.Ask("account", "{name:' ANN',phrase:'another phrase',create:true}").Code);

        var bound = second.Get("user/binding", $"{{{second.Account("ann", false)}}}");
        Assert.Equal((game, 9, false), ((long)bound["id"], (int)bound["stage"], (bool)bound["firstBind"]));
        Assert.Equal(game, (long)second.Login()["id"]);

        server.Dispose();
        string file = Encoding.Latin1.GetString(File.ReadAllBytes(options.File));
        foreach (string secret in (string[])["salt and pepper", ann.Device, hers[^33..^1], ann.Cookie[6..38]])
            Assert.DoesNotContain(secret, file);
    }

    /// <summary>Also on the computer that made the account.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Who_signs_out_goes_on_alone_and_the_account_keeps_its_game(bool hasMadeIt)
    {
        ann.Get("user/binding", $"{{{ann.Account("ann", true)}}}");
        long game = (long)ann.Get("messages", "[[1,6,0,{stage:190}]]")["id"];
        var second = SignIn();
        var (leaver, other) = hasMadeIt ? (ann, second) : (second, ann);
        leaver.Login();
        // What has waited until now belongs to both.
        long own = (long)leaver.Get("user/unbinding", "[[2,6,0,{stage:191}]]")["id"];
        leaver.Get("messages", "[[3,6,0,{stage:192}]]");
        Assert.Equal((own, 192), GameOf(leaver.Login()));
        Assert.Equal((game, 191), GameOf(other.Login()));
        Assert.Equal((game, 191), GameOf(SignIn().Login()));

        Assert.Equal((game, 191), GameOf(leaver.Get("user/binding", $"{{{leaver.Account("ann", false)}}}")));
        Assert.Equal((own, 191), GameOf(leaver.Get("user/unbinding")));
        Assert.Equal((own, 191), GameOf(leaver.Get("user/binding", $"{{{leaver.Account("bob", true)}}}")));
        Assert.NotEqual(own, (long)leaver.Get("user/unbinding")["id"]);

        static (long, int) GameOf(JToken archive) => ((long)archive["id"], (int)archive["stage"]);

        Visitor SignIn()
        {
            var visitor = Visit();
            visitor.Login();
            visitor.Get("user/binding", $"{{{visitor.Account("ann", false)}}}");
            return visitor;
        }
    }

    [Fact]
    public void Guessing_is_slowed_for_a_name_and_for_a_caller()
    {
        ann.Account("ann", true);
        int Guess(string name) => ann.Ask("account", $"{{name:'{name}',phrase:'sugar and spice'}}").Code;
        Assert.Equal([664, 664, 664, 664, 664, 665], Enumerable.Range(0, 6).Select(_ => Guess("ann")));
        Assert.Equal(665, ann.Ask("account", "{name:'ann',phrase:'salt and pepper'}").Code);
        clock.Now += TimeSpan.FromSeconds(2);
        Assert.Equal((664, 4), (Guess("ann"), (int)ann.Ask("account", "{name:'ann',phrase:'salt and pepper'}").Data["wait"]));
        clock.Now += TimeSpan.FromSeconds(4);
        ann.Account("ann", false);
        ann.Caller = "another";
        Assert.Equal(20, Enumerable.Range(0, 30).Count(i => Guess($"name{i}") == 664));
    }

    [Fact]
    public void Days_are_counted_once_by_the_players_own_midnight()
    {
        ann.Login("timezone:9");
        Assert.Equal([1, 1], ((int[])[0, 0]).Select(_ => (int)ann.Get("user/signin")["signin"]));
        clock.Now += TimeSpan.FromHours(5);
        Assert.Equal((2, clock.Now.ToUnixTimeSeconds()), ((int)ann.Get("user/signin")["signin"], (long)ann.Get("user")["signinTime"]));
        Assert.Equal(2, (int)ann.Login()["online"]);
    }

    [Fact]
    public void Old_games_are_offered_an_update_or_refused()
    {
        server.Dispose();
        options.Tables = new Tables().With("Notice.json", "{title:'Hi',newestVersion:'1.10.0',oldestVersion:'1.2.0'}");
        server = new(options);
        Assert.Equal(608, ann.Ask("user").Code);
        ann.Query = "version=1.9.0";
        Assert.Equal((200, Text("{title:'Hi',content:'',upgrade:true}")), (ann.Ask("user").Code, Json.Write(ann.Ask("notice", method: "GET").Data)));
    }

    Visitor Visit() => new(call => server.Answer(call));

    static string Text(string json) => Json.Write(Json.Parse(json));
}
