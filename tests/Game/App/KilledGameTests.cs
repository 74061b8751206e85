using Xunit.Abstractions;

namespace Tests;

public sealed class KilledGameTests(ITestOutputHelper output) : PlayerWorld
{
    /// <summary>More of them, for a night: KILLS=100.</summary>
    static readonly int kills = Setting("KILLS", 4);
    /// <summary>A run that has failed says its seed: KILL_SEED=123 ends the games after the same times.</summary>
    static readonly int seed = Setting("KILL_SEED", Environment.TickCount);

    /// <summary>From here on a new player begins.</summary>
    const int NearlyAll = HastyPlayer.LastLevel - 20;

    static int Setting(string name, int usual) => int.TryParse(Environment.GetEnvironmentVariable(name), out int number) ? number : usual;

    [Fact]
    public void A_game_killed_at_any_moment_loses_and_doubles_nothing()
    {
        int wins = 0;
        var chance = new Random(seed);
        output.WriteLine($"KILL_SEED={seed}");
        // A busy machine may need longer to get to the first win.
        for (int i = 0; i < kills || wins == 0; i++)
        {
            Assert.True(i < kills + 40, "no start has come to a win");
            Frame.Reset();
            if (wins > NearlyAll)
            {
                Directory.Delete(DataFolder.Path, true);
                wins = 0;
            }
            using (var game = HastyPlayer.Start(DataFolder.Path))
            {
                // Every other one is past its start, however busy the machine is.
                if (i % 2 == 1)
                    game.StandardOutput.ReadLine();
                int delay = chance.Next(300, 1800);
                output.WriteLine($"Start {i + 1} is killed after {delay} ms.");
                Thread.Sleep(delay);
                game.Kill();
                game.WaitForExit();
            }
            Start();
            Synchronise();
            Assert.InRange(Progress.gameDataVO.stage - 1, wins, int.MaxValue);
            wins = Progress.gameDataVO.stage - 1;
            int coins = Profile.IsFirstEnterGame ? 0 : 500, steps = SuccessBox.CurSuccessViewBoxProgress;
            for (int stage = 1; stage <= wins; stage++)
                coins += CoinsOf(stage);
            foreach (var box in StaticDataManager.instance.StarBoxMap.list.TakeWhile(box => box.id < SuccessBox.CurSuccessViewBoxId))
                (coins, steps) = (coins + box.GetRewardList()[0].num, steps + box.Count);
            Assert.Equal((wins, wins, coins), (Count(EItemID.Star), steps, Count(EItemID.Coin)));
        }
    }

    /// <summary>From here on the counts are the server's.</summary>
    static void Synchronise()
    {
        using var server = Backend.InsideServer.Start(new() { File = DataFolder.File("server.db") });
        bool? isUploaded = null;
        Server.BringUpToDate();
        Server.SendDataBack(answer => isUploaded = answer);
        GameWorld.WaitFor(() => isUploaded is not null);
        Assert.True(isUploaded);
        SyncWorld.AssertSameGame();
    }

    /// <summary>What a level pays to someone who never gets a combo.</summary>
    static int CoinsOf(int stage)
    {
        int file = CsvDataCached.FileNumber(stage);
        CsvDataCached.LoadGamePlayData(file);
        var row = CsvDataCached.GetCsvLineData<GameCsvData>($"stage_{file}", stage);
        return row.RewardList.Find(item => item.id == (int)EItemID.Coin).num
            + row.getGameplayIdList().Select(id => CsvDataCached.GetCsvLineData<GamePlayCsvData>($"gameplay_{file}", id))
                .SelectMany(rule => rule.GetCollectItems()).Where(item => item.Type == (int)EItemID.Coin).Sum(item => item.Count);
    }
}
