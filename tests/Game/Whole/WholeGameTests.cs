using System.Globalization;
using Xunit.Abstractions;

namespace Tests;

/// <summary>
/// A new player's first days. <c>DAYS=99 ./test --filter WholeGame</c> plays on to the last task and the last level. FROM=2025-10-15 is the day on
/// which he begins, LEVELS_A_DAY how many he wins before he stops, HOME_EVERY after how many he also goes home, CAMERA a folder for pictures. With
/// ERRANDS=1 he also does what else home offers, and with WEEKENDS=1 he plays on no other day.
/// </summary>
public sealed class WholeGameTests(ITestOutputHelper output) : RobotWorld
{
    readonly Interruptions interruptions = new();
    /// <summary>What was reached when each level of prosperity came.</summary>
    readonly SortedDictionary<int, string> prosperity = [];

    static int Levels => GameDataModel.GetMaxLevelID(GameConst.GAME_LANGUAGE);

    [Fact]
    public void A_player_who_never_buys_gets_through_and_has_the_money_that_he_was_promised()
    {
        if (Environment.GetEnvironmentVariable("FROM") is { Length: > 0 } date)
            WallClock.Set(DateTime.Parse(date, CultureInfo.InvariantCulture).AddHours(10));
        (Robot.HomeEvery, Robot.HasErrands) = (Setting("HOME_EVERY", int.MaxValue), Setting("ERRANDS", 0) == 1);
        for (int day = 1; day <= Setting("DAYS", 3) && (day == 1 || !IsThrough); day++)
        {
            Start();
            interruptions.Listen();
            Camera.BeginDay();
            int goal = Math.Min(Levels + 1, day * Setting("LEVELS_A_DAY", 14));
            PlayUntil(() =>
            {
                prosperity.TryAdd(ProsperityLevelManager.Instance.GetCurProsperityLevel(), $"day {Models.townTaskModel.GetTaskDay()}, level {GuideManager.Level}");
                return GuideManager.Level >= goal && (goal <= Levels || IsThrough);
            });
            output.WriteLine($"{WallClock.Now:d MMMM}: level {GuideManager.Level}, tasks {string.Join(' ', Models.townTaskModel.GetReceiveTaskDicState())}, {Purse}");
            Frame.Run(8);
            WallClock.Skip(TimeSpan.FromHours(23));
            if (Setting("WEEKENDS", 0) == 1 && WallClock.Now.DayOfWeek is not (DayOfWeek.Saturday or DayOfWeek.Sunday) and var weekday)
                WallClock.Skip(TimeSpan.FromDays(DayOfWeek.Saturday - weekday));
        }
        Camera.Finish();
        output.WriteLine($"screens: {string.Join(' ', Seen)}\n{interruptions}\n{Purse}\n"
            + $"prosperity: {string.Join("; ", prosperity.Select(level => $"{level.Key} on {level.Value}"))}\n{Robot.Misread} of {Robot.Drawn} words misread");
        Assert.InRange(Robot.Misread, 0, Robot.Drawn / 20);
        // Until level 10 the hints come with guides.
        Assert.InRange(Robot.Hints, (GuideManager.Level - 12) * 0.45, Levels);
        if (!IsThrough)
            return;
        var prices = StoryDataManager.Instance.GetAllCosplayList().Where(look => look.consumeType == CosplayConsumeType.CCT_COIN)
            .Select(look => look.consumeNum).ToList();
        Assert.InRange(Count(EItemID.Coin), prices.Average() * 42 / 3, int.MaxValue);
        Assert.InRange(Count(EItemID.Money), 50, int.MaxValue);
    }

    [Theory]
    [InlineData("2025-03-18", "NpcEmployNewShopView", "RichmanView", "ChallengeLevelNewView", "PuzzlePassView")]
    [InlineData("2025-10-22", "NpcEmployNewShopView", "TakeawayView", "GetFurnatureAnim")]
    public void He_hires_rolls_and_claims_and_plays_the_challenge_and_the_levels_of_a_season(string date, params string[] screens)
    {
        WallClock.Set(DateTime.Parse(date, CultureInfo.InvariantCulture).AddHours(10));
        JumpTo(120, 7);
        (Robot.HasErrands, Robot.HomeEvery) = (true, 1);
        Start();
        for (int i = 0; i < 1500 && !screens.All(Seen.Contains); i++)
        {
            Robot.Turn();
            Check("");
        }
        Assert.Empty(screens.Except(Seen));
    }

    static bool IsThrough => GuideManager.Level > Levels && Models.townTaskModel.IsAllTaskComplete();

    string Purse => $"{Count(EItemID.Star)} stars, {Count(EItemID.Coin)} coins, {Count(EItemID.Money)} diamonds, {Robot.Hints} hints";
}
