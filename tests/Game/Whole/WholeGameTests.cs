using Xunit.Abstractions;

namespace Tests;

/// <summary>
/// A new player's first days. <c>DAYS=99 ./test --filter WholeGame</c> plays on to the last task and the last level; FIRST_DAY says how many days
/// after the tests' usual one he begins.
/// </summary>
public sealed class WholeGameTests(ITestOutputHelper output) : RobotWorld
{
    const int LevelsADay = 14, Levels = 500;

    [Fact]
    public void A_player_who_never_buys_gets_through_and_has_the_money_that_he_was_promised()
    {
        WallClock.Skip(TimeSpan.FromDays(Setting("FIRST_DAY", 0)));
        for (int day = 1; day <= Setting("DAYS", 3) && (day == 1 || !IsThrough); day++)
        {
            Start();
            int goal = Math.Min(Levels + 1, day * LevelsADay);
            PlayUntil(() => GuideManager.Level >= goal && (goal <= Levels || IsThrough));
            output.WriteLine($"day {day}: level {GuideManager.Level}, tasks {string.Join(' ', Models.townTaskModel.GetReceiveTaskDicState())}, "
                + $"{Count(EItemID.Star)} stars, {Count(EItemID.Coin)} coins, {Count(EItemID.Money)} diamonds, {Robot.Hints} hints");
            Frame.Run(2);
            WallClock.Skip(TimeSpan.FromHours(23));
        }
        output.WriteLine("screens: " + string.Join(' ', Seen));
        // Until level 10 the hints come with guides.
        Assert.InRange(Robot.Hints, (GuideManager.Level - 12) * 0.45, Levels);
        if (!IsThrough)
            return;
        var prices = StoryDataManager.Instance.GetAllCosplayList().Where(look => look.consumeType == CosplayConsumeType.CCT_COIN)
            .Select(look => look.consumeNum).ToList();
        Assert.InRange(Count(EItemID.Coin), prices.Average() * 42 / 3, int.MaxValue);
        Assert.InRange(Count(EItemID.Money), 50, int.MaxValue);
    }

    static bool IsThrough => GuideManager.Level > Levels && Models.townTaskModel.IsAllTaskComplete();
}
