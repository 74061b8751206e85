using Backend;

namespace Bench;

/// <summary>The same level with the server inside the game, which is offered the changes every second instead of every thirty.</summary>
sealed class LevelsUploading : Levels
{
    public override string Name => "A level that is played beside the server";

    public override void Run(Report report)
    {
        using var server = InsideServer.Start(new() { File = DataFolder.File("server.db") });
        Store.Open();
        base.Run(report);
        report.Add("uploads meanwhile", ServerManager.Instance.serverModel.Commit, "");
        Store.Close();
    }

    protected override void Open(int stage)
    {
        base.Open(stage);
        ServerManager.Instance.maxUploadInterval = 1;
        ServerManager.Instance.InitModelOver();
        ServerManager.Instance.BringUpToDate();
    }

    protected override void BeforeFrame()
    {
        // A level alone changes too little for an upload a second.
        if (Clock.Tick % Clock.TicksPerSecond == 0)
            ObjectManager.GetInstance().itemDataModel.ChangeItemNum((int)EItemID.Money, 1, needNotice: false);
        ServerManager.Instance.Update((float)Clock.Step);
    }
}
