/*
 * Asks a server for its activities at chosen moments and checks the runs that the calendar makes
 * of them. The constructor fills the tables, starts the server and logs a visitor in, all of which
 * On relies on. On sets the moment as the ts query, which stays on the visitor for later calls,
 * and Second turns dates into the same count of seconds for comparing.
 */
using Backend;
using Newtonsoft.Json.Linq;

namespace Tests;

public sealed class CalendarTests : IDisposable
{
    static readonly string[] packs = ["1007", "1008", "1009", "1010"];

    readonly Tables tables = Tables.BuiltIn();
    readonly GameServer server;
    readonly Visitor ann;

    public CalendarTests()
    {
        // An activity that the calendar names and the event table lacks gets a bare event, and
        // only one, since Except drops repeats.
        foreach (string id in tables.Calendar.Select(row => row.ActivityId).Except(tables.Events.Select(row => row.ActivityId)).ToList())
            tables.Events.Add(new() { ActivityId = id });
        server = new(new() { Tables = tables, TrustsPlayers = true });
        ann = new(server.Answer);
        ann.Login("timezone:0");
    }

    public void Dispose() => server.Dispose();

    [Fact]
    public void Two_years_bring_every_event_and_never_too_many_at_once()
    {
        var seasons = tables.Calendar.Where(row => row.IsSeason).Select(row => row.ActivityId).ToHashSet();
        var begins = new Dictionary<string, (string Event, long Second)>();
        for (var day = new DateTime(2025, 1, 1, 12, 0, 0); day.Year < 2027; day = day.AddDays(1))
        {
            var runs = On(day).ToLookup(run => (string)run["activityId"] is var id && seasons.Contains(id) ? "season" : packs.Contains(id) ? "pack" : "event");
            Expect(day, "one or two events", runs["event"], 1, 2);
            Expect(day, "one pack at most", runs["pack"], 0, 1);
            // A season stays listed for a day after its end, as showTime tells, so only those
            // still running are counted.
            Expect(day, "one season at most", runs["season"].Where(run => (long)run["endTime"] > Second(day)), 0, 1);
            Assert.All(runs["event"].Concat(runs["season"]), run => Assert.Equal((1, 86400), ((int)run["show"], (long)run["showTime"] - (long)run["endTime"])));
            foreach (var run in runs.SelectMany(kind => kind))
            {
                var begin = ((string)run["activityId"], (long)run["beginTime"]);
                // On first sight a run is compared with itself; on later days the same id must
                // mean the same event and begin.
                Assert.Equal(begin, begins.GetValueOrDefault((string)run["id"], begin));
                begins[(string)run["id"]] = begin;
            }
        }
        Assert.Equal(tables.Events.Select(row => row.ActivityId).ToHashSet(), [.. begins.Values.Select(run => run.Event)]);
    }

    [Theory]
    [InlineData("1015", "2025-03-24", "2025-03-29")]
    [InlineData("1013", "2025-10-20", "2025-11-02")]
    [InlineData("1017", "2025-12-27", "2026-01-06")]
    [InlineData("1018", "2025-04-06", "2025-04-12")]
    [InlineData("1019", "2027-03-21", "2027-03-29")]
    [InlineData("1019", "2049-04-11", "2049-04-19")]
    public void A_run_keeps_its_days(string activityId, string first, string last)
    {
        // The last day counts in full: 1015 runs to 2025-03-29, so its endTime is the midnight
        // that begins 2025-03-30.
        var run = On(DateTime.Parse(last)).Single(run => (string)run["activityId"] == activityId);
        Assert.Equal((Second(DateTime.Parse(first)), Second(DateTime.Parse(last).AddDays(1))), ((long)run["beginTime"], (long)run["endTime"]));
        Assert.Contains("natural", run["labels"].Values<string>());
    }

    [Fact]
    public void A_closed_run_stays_closed_and_a_developer_starts_a_new_one()
    {
        var day = new DateTime(2025, 3, 25);
        // Asks anew at each call. Single also demands that the developer's run replaces the closed
        // one instead of standing beside it.
        JToken Car() => On(day).Single(run => (string)run["activityId"] == "1015");
        string first = (string)Car()["id"];
        ann.Get($"activity/{first}", "{closed:1}");
        Assert.Equal(1, (int)Car()["closed"]);
        ann.Get("developer/activity", "{activityId:'1015',seconds:60}");
        // The ts of the last On still holds for the developer's call, so the 60 seconds count from
        // day and not from the real time.
        Assert.Equal((0, Second(day) + 60), ((int)Car()["closed"], (long)Car()["endTime"]));
        Assert.NotEqual(first, (string)Car()["id"]);
        Assert.Equal(602, ann.Ask("developer/activity", "{activityId:'1004'}").Code);
    }

    /// <summary>
    /// An end before its start, a month 13 and the misspelt member form must each be reported with
    /// the file's name first.
    /// </summary>
    [Theory]
    [InlineData("{list:[{activityId:'1015',from:'day 5',to:'day 2'}]}")]
    [InlineData("{list:[{activityId:'1015',from:'13-01',to:'13-02'}]}")]
    [InlineData("{list:[{activityId:'1015',form:'day 1'}]}")]
    public void A_row_that_makes_no_run_is_named(string text)
        => Assert.StartsWith("assets/server/Calendar.json", Assert.Throws<InvalidDataException>(() => new Tables().With("Calendar.json", text)).Message);

    List<JToken> On(DateTime moment)
    {
        ann.Query = $"ts={Second(moment)}";
        return [.. ((JObject)ann.Get("activity")["activities"]).PropertyValues()];
    }

    static void Expect(DateTime day, string wanted, IEnumerable<JToken> runs, int least, int most)
    {
        var events = runs.Select(run => (string)run["activityId"]).ToList();
        Assert.True(events.Count >= least && events.Count <= most, $"{day:d MMMM yyyy} should have {wanted}, and has {string.Join(", ", events)}.");
    }

    /// <summary>
    /// Takes the value as UTC whatever its Kind, for subtracting dates converts nothing.
    /// </summary>
    static long Second(DateTime utc) => (long)(utc - DateTime.UnixEpoch).TotalSeconds;
}
