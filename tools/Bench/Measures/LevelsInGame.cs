/*
 * Runs the inherited measurement inside a WholeGame instead of a bare window: it finishes the
 * guides, comes home and fills the town before Measure starts, and Open enters the level through
 * the town's own view.
 */
namespace Bench;

/// <summary>The same level, entered from the finished town, with server and phone at work and the guides listening.</summary>
sealed class LevelsInGame : Levels
{
    WholeGame game;

    public override string Name => "A level that is played in the whole game";

    public override void Run(Report report)
    {
        SeenSave.KnowsGuides = false;
        using (game = new())
        {
            GuideManager.Instance.FinishAllGuide();
            game.ComeHome();
            BusyTown.Fill();
            Frame.Run(20);
            Measure(game.Window, report);
            report.AddMemory();
        }
    }

    protected override void Open(int stage)
    {
        Frame.Run(8);
        // Measure opens the stage twice. If a success view is still there from the level before,
        // it has to be left for home first; otherwise the click is skipped.
        GameObject.FindComponent<SuccessViewLogic>()?.OnClickHome();
        Frame.Run(5);
        var progress = ObjectManager.GetInstance().gameDataModel;
        progress.GotoStageLogic(stage, progress.GetStageId(GameCSVType.MainLine, stage));
        GameObject.FindComponent<MainUIViewLogic>().DoPlayGame();
    }
}
