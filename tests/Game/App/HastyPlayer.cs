using System.Diagnostics;
using QTK;

namespace Tests;

/// <summary>The game in a process of its own: starts, presses Play and wins level after level, until somebody ends it.</summary>
static class HastyPlayer
{
    internal const string Name = "hasty";
    internal const int CoinsFound = 20;

    internal static Process Start(string folder)
        => Process.Start(new ProcessStartInfo("dotnet", [typeof(HastyPlayer).Assembly.Location, folder, Name]) { RedirectStandardError = true });

    internal static int Play()
    {
        Assets.Open(AssetBuilder.Builder.Content);
        Store.Open();
        VornelRestaurantMain.Open();
        var loading = GameObject.FindComponent<LoadingMainViewLogic>();
        while (!loading.loginBtn.ActiveSelf)
            Pass();
        loading.EnterGame();
        var (items, progress) = (ObjectManager.GetInstance().itemDataModel, ObjectManager.GetInstance().gameDataModel);
        while (true)
        {
            Pass();
            var reward = progress.OweLevelReward();
            var found = items.Owe((int)EItemID.Coin, CoinsFound);
            progress.DoNextStageLogic(new GameCsvData { level_id = progress.gameDataVO.level_id });
            Pass();
            items.Pay(found);
            Pass();
            items.Pay(reward.star);
            Pass();
            items.Pay(reward.boxCoins);
        }
    }

    /// <summary>A tick, and all that it has changed is on disk: every tick may be the last one.</summary>
    static void Pass()
    {
        Frame.Tick();
        Frame.Pause(true);
        Frame.Pause(false);
    }
}
