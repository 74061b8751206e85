using System.Globalization;
using System.Text;
using Microsoft.Data.Sqlite;

namespace Backend;

/// <summary>
/// Answers everything that the game asks. A request is one transaction: it is stored whole before its reply leaves, or changes nothing.
/// May be called from any number of threads.
/// </summary>
public sealed class GameServer : IDisposable
{
    public const int MostBodyBytes = 1 << 20;

    const int Ok = 200, TooLarge = 413;

    readonly ServerOptions options;
    readonly Database database;
    readonly Players players;
    readonly Accounts accounts;
    readonly Calendar calendar;
    readonly Tables tables;
    readonly WordMeanings meanings = new();

    public GameServer(ServerOptions options)
    {
        this.options = options;
        tables = options.Tables ?? Tables.BuiltIn();
        calendar = new(tables);
        database = new(options.File, options.IsOnlyCopy);
        players = new(database);
        accounts = new(database, options);
    }

    /// <summary>Looks through the whole file first. A damaged one is put aside, and a new one begins.</summary>
    /// <param name="aside">Where the damaged one lies now; null if all is well.</param>
    public static GameServer OpenChecked(ServerOptions options, out string aside)
    {
        aside = null;
        // SQLite also opens a file that may only be read, and would then store nothing.
        if (File.Exists(options.File))
            File.Open(options.File, FileMode.Open, FileAccess.Write, FileShare.ReadWrite).Dispose();
        GameServer server = null;
        try
        {
            server = new(options);
            if (server.database.IsWhole())
                return server;
        }
        catch (SqliteException fault) when (DamagedFile.IsCauseOf(fault))
        {
            // The same as a check that has found something.
        }
        server?.Dispose();
        aside = DamagedFile.PutAside(options.File);
        return new(options);
    }

    public void Dispose() => database.Dispose();

    /// <summary>Brings what only the journal beside the file has so far into the file itself, which is all that many a copy takes.</summary>
    public void WriteThrough() => database.WriteThrough();

    public WebReply Answer(WebCall call)
    {
        if (call.Body.Length > MostBodyBytes)
            return new(TooLarge, [], new Dictionary<string, string>());
        if (call.Method == "GET" && call.Path.Split('/') is ["", "v4", "word.json", var word, "definitions"])
            return meanings.Answer(word);
        var request = new Request(call, options.Clock.GetUtcNow(), options.TrustsPlayers);
        try
        {
            if (tables.Notice.IsTooOld(request.Query("version")) && call.Path != "/api/notice")
                throw new Refusal(Code.GameTooOld, "this game is too old");
            request.ReadBody();
            return Reply(request, Code.Success, Route(call, request));
        }
        catch (Refusal refusal)
        {
            request.NewSession = null;
            return Reply(request, refusal.Code, refusal.Details);
        }
    }

    JObject Route(WebCall call, Request request) => (call.Method, call.Path.Split('/')) switch
    {
        ("GET", ["", "api", "notice"]) => tables.Notice.For(request.Query("version")),
        ("POST", ["", "api", "account"]) => accounts.SignIn(request),
        ("POST", ["", "api", "user", "login"]) => database.Change(() => Login(request)),
        ("POST", ["", "api", "user", "binding"]) => database.Change(() => Bind(request)),
        ("POST", ["", "api", "user"] or ["", "api", "messages"]) => Upload(request, static player => player.ToReply()),
        ("POST", ["", "api", "user", "signin"]) => Upload(request, player => SignIn(request, player)),
        ("POST", ["", "api", "user", "unbinding"]) => Upload(request, player => Unbind(request, player)),
        ("POST", ["", "api", "activity"]) => Upload(request, player => WithActivities(player.ToReply(), request, player)),
        ("POST", ["", "api", "activity", var run]) => AsPlayer(request, player => CloseActivity(request, player, run)),
        ("POST", ["", "api", "mail", var mail]) => AsPlayer(request, player => ClaimMail(request, player, mail)),
        ("POST", ["", "api", "developer", "activity"]) when options.TrustsPlayers => AsPlayer(request, player => StartActivity(request, player)),
        _ => throw new Refusal(Code.NotFound, "no such request"),
    };

    JObject AsPlayer(Request request, Func<Player, JObject> handle) => database.Change(() =>
    {
        var player = players.OfSession(request.Session);
        var reply = handle(player);
        players.Save(player);
        return reply;
    });

    /// <summary>For the requests whose body is the game's queue of changes.</summary>
    JObject Upload(Request request, Func<Player, JObject> handle) => AsPlayer(request, player =>
    {
        Uploads.Store(player, request.Body);
        return handle(player);
    });

    JObject Login(Request request)
    {
        string device = request.Text("device");
        if (!Secrets.IsToken(device))
            throw new Refusal(Code.BadRequest, "the device id must be 128 random bits");
        var player = Accounts.IsNamed(request) ? players.OfAccount(accounts.Verify(request), device) : players.OfDevice(device);
        if (request.Number("timezone") is >= -12 and <= 14 and var hours)
            player.Timezone = (int)hours;
        // The login at the game's start only asks for the id: it takes the session from nobody.
        if (request.Member("avatar") is null)
        {
            players.Save(player);
            return new() { ["id"] = player.Id };
        }
        return Enter(request, player, Secrets.Hash(device));
    }

    /// <summary>A new account takes this player's game. One that has a game leads the session there.</summary>
    JObject Bind(Request request)
    {
        var player = players.OfSession(request.Session);
        string account = accounts.Verify(request);
        // The player is asked before one of two games goes, and again if the other has been played since. Until then nothing changes.
        if (request.Member("asks") is JValue { Value: true or long } asks && players.GameOf(account) is { } other && other.Id != player.Id
            && !Equals(asks.Value, other.Increment))
            return other.ToReply();
        var bound = players.Bind(account, player);
        bool isFirst = bound.Id == player.Id && !bound.WasBound;
        bound.WasBound = true;
        var reply = Enter(request, bound, players.DeviceOf(player));
        reply["firstBind"] = isFirst;
        return reply;
    }

    JObject Enter(Request request, Player player, string deviceHash)
    {
        request.NewSession = players.OpenSession(player, deviceHash);
        player.CountDayOnline(request.Now);
        player.LoginIncrement = player.Increment;
        players.Save(player);
        var reply = WithActivities(player.ToReply(), request, player);
        reply["mails"] = new JObject(tables.Mails.Where(mail => mail.IsOn(player.Today(request.Now))).Select(mail => mail.For(player)));
        // No money is taken in this game.
        (reply["paid"], reply["amount"]) = (0, 0);
        return reply;
    }

    JObject Unbind(Request request, Player player)
    {
        string device = players.DeviceOf(player);
        var own = players.Unbind(player, device);
        request.NewSession = players.OpenSession(own, device);
        return own.ToReply();
    }

    static JObject SignIn(Request request, Player player)
    {
        player.SignIn(request.Now);
        return player.ToReply();
    }

    JObject WithActivities(JObject reply, Request request, Player player)
    {
        string only = request.Query("id");
        var runs = calendar.RunsOf(player, request.Now).Where(run => only == "" || run.ActivityId == only || run.Id.ToString() == only);
        reply["activities"] = new JObject(runs.Select(run => run.For(player)));
        return reply;
    }

    JObject CloseActivity(Request request, Player player, string run)
    {
        if (request.Number("closed") != 1)
            throw new Refusal(Code.BadRequest, "a run can only be closed");
        // A run that is long over may be closed as well: the game only learns of it when it is started again.
        player.Close(IdOf(run) ?? throw new Refusal(Code.NoSuchActivity, "活动不存在"));
        return WithActivities([], request, player);
    }

    JObject StartActivity(Request request, Player player)
    {
        calendar.StartNow(player, request.Text("activityId"), request.Number("seconds"), request.Now);
        return WithActivities([], request, player);
    }

    JObject ClaimMail(Request request, Player player, string mail)
    {
        if (IdOf(mail) is not { } id || request.Number("mailClaim") != id)
            throw new Refusal(Code.BadRequest, "path and body must name the same mail");
        if (tables.Mails.Exists(known => known.Id == id))
            player.ClaimedMails.Add(id);
        return [];
    }

    static long? IdOf(string text) => long.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out long id) ? id : null;

    static WebReply Reply(Request request, Code code, JToken data)
    {
        var headers = new Dictionary<string, string> { ["Content-Type"] = "text/plain", ["Date"] = request.Now.ToString("R", CultureInfo.InvariantCulture) };
        if (request.NewSession is { } session)
            headers["Set-Cookie"] = $"token={session}; Path=/; HttpOnly";
        byte[] plain = Encoding.UTF8.GetBytes(new JObject { ["code"] = (int)code, ["data"] = data }.ToString(Newtonsoft.Json.Formatting.None));
        return new(Ok, Encoding.ASCII.GetBytes(Convert.ToBase64String(Cipher.Encrypt(plain, Encoding.UTF8.GetBytes(Cipher.Key)))), headers);
    }
}
