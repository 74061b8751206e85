namespace Tests;

public sealed class KilledGameTests : PlayerWorld
{
    /// <summary>More of them, for a night: KILLS=100.</summary>
    static readonly int kills = int.TryParse(Environment.GetEnvironmentVariable("KILLS"), out int number) ? number : 4;

    [Fact]
    public void A_game_killed_at_any_moment_loses_and_doubles_nothing()
    {
        int wins = 0;
        // A busy machine may need longer to get to the first win.
        for (int i = 0; i < kills || wins == 0; i++)
        {
            Assert.True(i < kills + 40, "no start has come to a win");
            Frame.Reset();
            using (var game = HastyPlayer.Start(DataFolder.Path))
            {
                Thread.Sleep(Random.Shared.Next(300, 2500 + 200 * i));
                game.Kill();
                game.WaitForExit();
            }
            Start();
            Assert.InRange(Progress.gameDataVO.stage - 1, wins, int.MaxValue);
            wins = Progress.gameDataVO.stage - 1;
            int coins = Profile.IsFirstEnterGame ? 0 : 500, steps = Progress.CurSuccessViewBoxProgress;
            foreach (var box in StaticDataManager.instance.StarBoxMap.list.TakeWhile(box => box.id < Progress.CurSuccessViewBoxId))
                (coins, steps) = (coins + box.GetRewardList()[0].num, steps + box.Count);
            Assert.Equal((wins, coins + wins * HastyPlayer.CoinsFound), (Count(EItemID.Star), Count(EItemID.Coin)));
            if (StaticDataManager.instance.StarBoxMap.GetItem(Progress.CurSuccessViewBoxId) is not null)
                Assert.Equal(wins, steps);
        }
    }
}
