/*
 * Checks how events behave around their end, through the texts a player sees and through the
 * models' counts. One test takes each row of a table, lets the player earn something while the
 * event runs, comes back on its closing day and compares the icon and the opened screen with the
 * row's flags. The other begins a level shortly before midnight and wins it shortly after. Both
 * tables hold delegates, which run only once the game stands at the right date, and the test
 * runner gets just their keys.
 */
using System.Text.RegularExpressions;
using QTK;

namespace Tests;

/// <summary>The day after an event's last one. With CAMERA=folder its screens are on sheets, for a person to look at.</summary>
public sealed partial class ClosingDayTests : PassWorld
{
    /// <summary>
    /// These are compared with whole texts, case included, so a longer sentence that merely
    /// contains Play does not count.
    /// </summary>
    static readonly string[] waysToLevel = ["Play", "Go", "Find eggs"];
    static readonly ContactSheet sheet = Environment.GetEnvironmentVariable("CAMERA") is { Length: > 0 } folder ? new(folder) : null;

    /// <summary>
    /// The flags decide what is expected: Dice board has CanFetch alone, so its screen shows a
    /// clock but no way to a level; Christmas has CanStillBeWon, so it shows both; Level race has
    /// neither flag and shows neither.
    /// </summary>
    static readonly Dictionary<string, ClosingDay> events = new()
    {
        ["Ice cream"] = new("2025-03-03", "2025-03-06", "DiningCarIconView", static () => Models.diningCarModel.AddOwnDataByIdx(0, 10), CanFetch: true),
        ["Leaf market"] = new("2025-04-01", "2025-04-07", "ExchangeIconView", static () =>
        {
            // The run is started first, since the next line reads from modelData which item to
            // add.
            Models.exchangeModel.StartLocalRun(1);
            Models.itemDataModel.ChangeItemNum(Models.exchangeModel.modelData.itemId, 17);
        }, CanFetch: true),
        ["Takeaway"] = new("2025-03-10", "2025-03-16", "TakeawayIconUIView", static () => Models.takeawayModel.AddOwnItemNum(9), CanFetch: true),
        ["Dice board"] = new("2025-03-17", "2025-03-23", "RichmanIconUIView", CanFetch: true),
        ["Level race"] = new("2025-03-18", "2025-03-23", "RankingIconUIView", static () => Models.rankingModel.AddLocalPlayerScore(1)),
        ["Race before Easter"] = new("2026-03-23", "2026-03-29", "EasterPreheatIconUIView", static () => Models.easterPreheatModel.AddLocalPlayerScore(1)),
        ["Easter"] = new("2026-03-30", "2026-04-07", "EasterIconUIView", static () => Models.itemDataModel.ChangeItemNum((int)EItemID.EasterEgg, 7)),
        ["Halloween"] = new("2025-10-20", "2025-11-03", "HalloweenIconView", static () => Models.halloweenModel.CreditLevel(), CanFetch: true),
        ["Christmas"] = new("2025-12-12", "2025-12-27", "ChristmasIconView", CanStillBeWon: true),
        ["New Year"] = new("2026-01-02", "2026-01-07", "NewYearShowIconView", CanStillBeWon: true),
    };

    /// <summary>What the last level of the last evening brings, and on which day that evening ends.</summary>
    static readonly Dictionary<string, (string Last, Func<int> Count)> lastLevels = new()
    {
        ["Eggs"] = ("2026-04-07", static () => Count(EItemID.EasterEgg)),
        ["Pizzas"] = ("2025-03-16", static () => Models.takeawayModel.GetOwnItemNum()),
        ["Dice"] = ("2025-03-23", static () => Models.richmanModel.GetOwnGeneralItemCount()),
        ["Level race"] = ("2025-03-23", static () => Models.rankingModel.GetLocalPlayerScore()),
        ["Weekend race"] = ("2025-03-17", static () => Models.weekendGoLevelModel.GetSectionPassLevel(WeekendGoLevelSection.Section_3)),
    };

    public static TheoryData<string> Events => [.. events.Keys];
    public static TheoryData<string> LastLevels => [.. lastLevels.Keys];

    [Theory, MemberData(nameof(Events))]
    public void An_event_says_that_it_is_over_and_promises_no_more(string name)
    {
        var day = events[name];
        LevelOptions.JumpTo(47);
        ComeBack(DateTime.Parse(day.First).AddHours(10));
        Settle();
        day.Earn?.Invoke();
        ComeBack(DateTime.Parse(day.Last).AddHours(12));
        Settle();
        Frame.Run(1);
        sheet?.Add($"{name}, home");

        var icon = GameObject.Find(day.Icon);
        Assert.Equal(!day.CanStillBeWon, TextsOf(icon).Contains("Done"));
        Tap(icon.GetComponentInChildren<AniButton>().Transform);
        Frame.Run(5);
        sheet?.Add(name);
        sheet?.Save();
        var texts = TextsOf(((BaseViewLogic)Find<IBaseViewCounter>()).GameObject);
        // Both sides are pairs of clock and way to a level. Either flag calls for a clock, but
        // only CanStillBeWon for a way to a level, so a leftover Play button fails as surely as a
        // missing countdown.
        Assert.Equal((day.CanStillBeWon || day.CanFetch, day.CanStillBeWon), (texts.Exists(Clock().IsMatch), texts.Exists(waysToLevel.Contains)));
    }

    [Theory, MemberData(nameof(LastLevels))]
    public void A_level_that_was_begun_in_time_counts(string name)
    {
        var (last, count) = lastLevels[name];
        LevelOptions.JumpTo(47);
        // A bare date is parsed as the midnight at which it starts, so 2025-03-16 begins the level
        // at 23:55 on the 15th and wins it at 00:05 on the 16th.
        ComeBack(DateTime.Parse(last).AddMinutes(-5));
        Settle();
        int before = count();
        MainLevel.Enter(Settle);
        WaitFor(static () => IsPlaying);
        WallClock.Set(DateTime.Parse(last).AddMinutes(5));
        Win();
        Assert.True(count() > before);
    }

    /// <summary>
    /// Texts that are switched off, by themselves or through a parent, are left out, so a hidden
    /// label cannot decide an assertion.
    /// </summary>
    static List<string> TextsOf(GameObject part)
        => [.. part.GetComponentsInChildren<Text>().Where(static text => text.GameObject.ActiveInTree).Select(static text => text.Value)];

    /// <summary>
    /// Matches 1:05, 23:59:59, 1 day and 2 days when they are the whole text, but not 12/15 or a
    /// bare number.
    /// </summary>
    [GeneratedRegex(@"^\d+(:\d\d)+$|^\d+ days?$")]
    private static partial Regex Clock();

    /// <param name="First">A day on which it runs.</param>
    /// <param name="Last">Its closing day.</param>
    /// <param name="CanStillBeWon">Its closing day is one more to play on.</param>
    /// <param name="CanFetch">Its screen counts down to the end of that day, because something can still be had.</param>
    sealed record ClosingDay(string First, string Last, string Icon, Action Earn = null, bool CanStillBeWon = false, bool CanFetch = false);
}
