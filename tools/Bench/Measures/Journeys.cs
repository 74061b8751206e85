using Desktop;

namespace Bench;

/// <summary>What the graphics card holds once the player has been to and fro between the towns.</summary>
sealed class Journeys : IMeasure
{
    internal const int Many = 10;
    /// <summary>The card may hold so much more than the pictures in use.</summary>
    const double MostShare = 1.5;

    public string Name => "Journeys with OpenGL";

    public void Run(Report report)
    {
        using var game = new WholeGame(withCard: true);
        game.ComeHome();
        Make(game.Window, Many);
        Stage.Card.GetResourceCacheUsage(out _, out long held);
        double pictures = Sheets.Bytes / Report.Megabyte;
        report.Add($"pictures after {Many} journeys", pictures, "MB");
        report.Add("  the card's memory", held / Report.Megabyte, "MB", pictures * MostShare);
        report.Add("memory of the process", Environment.WorkingSet / Report.Megabyte, "MB");
    }

    internal static void Make(GameWindow window, int journeys)
    {
        for (int i = 0; i < journeys; i++)
        {
            ObjectManager.GetInstance().townModel.OpenTownMapByTownID(3 - TownMapCtrl.Instance.GetCurTownMapID(), null, SwitchMapSource.OnClick);
            while (GameObject.FindComponent<UICloudFlipEffectViewLogic>() is not null)
                Frames.Show(window);
            if (i == 0)
                BusyTown.Fill();
            // Long enough for the other town's pictures to go.
            for (int second = 0; second < Sheets.IdleSeconds + 2; second++)
            {
                Frame.Run(1);
                Frames.Show(window);
            }
        }
    }
}
