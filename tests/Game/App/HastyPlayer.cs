using System.Diagnostics;
using QTK;

namespace Tests;

/// <summary>The game in a process of its own: starts, presses Play and wins level after level, until somebody ends it.</summary>
static class HastyPlayer
{
    internal const string Name = "hasty";
    /// <summary>It only knows levels of one board.</summary>
    internal const int LastLevel = 60;

    internal static Process Start(string folder)
        => Process.Start(new ProcessStartInfo("dotnet", [typeof(HastyPlayer).Assembly.Location, folder, Name]) { RedirectStandardOutput = true });

    internal static int Play()
    {
        Assets.Open(AssetBuilder.Builder.Content);
        (SeenSave.KnowsGuides, SeenSave.IsGreeted) = (true, false);
        GameWorld.Start();
        // No level leads home to show what is new.
        ConditionCtrl.Use([]);
        // So that the end often comes in the middle of an upload.
        ServerManager.Instance.maxUploadInterval = 0.2f;
        // No video adds to what the levels pay.
        StaticDataManager.instance.userConfigModel.userConstantConfig["settlementswitch"] = "0";
        if (!ObjectManager.instance.userDataModel.userDataVo.isPlayFirstStory)
        {
            Frame.Run(1);
            GameObject.FindComponent<MainUIViewLogic>().DoPlayGame();
        }
        Console.WriteLine("playing");
        while (ObjectManager.instance.gameDataModel.gameDataVO.stage <= LastLevel)
        {
            string last = GameWorld.FindAllButOne();
            Pass();
            GameWorld.Swipe(last);
            GameWorld.WaitFor(Leaves, Pass);
            GameWorld.WaitFor(() => GameWorld.IsPlaying, Pass);
        }
        return 0;
    }

    /// <summary>Takes the chest when it is full, and then presses Next.</summary>
    static bool Leaves()
    {
        if (GameObject.FindComponent<SuccessViewLogic>() is not { } results)
            return false;
        if (results.BoxBoomFx.ActiveInTree)
            results.OnClickConfirmReward();
        if (!results.CommonButton.GameObject.ActiveInTree)
            return false;
        results.OnClickCollect();
        return true;
    }

    /// <summary>A tick, and all that it has changed is on disk: every tick may be the last one.</summary>
    static void Pass()
    {
        Frame.Tick();
        Frame.Pause(true);
        Frame.Pause(false);
    }
}
