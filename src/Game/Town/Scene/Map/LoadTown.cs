using QTK;

/// <summary>Reads what the town needs while the game loads.</summary>
public sealed class LoadTown : LoadingStateBase
{
    static readonly List<string> preload = ["TownView"];

    readonly ResLoader loader = new();
    bool isLoaded;

    public override void OnEnter()
    {
        loader.Add2Load(preload);
        loader.LoadAsync(() => isLoaded = true);
    }

    public override void Update()
    {
        LoadingLogic.SetTotalPro(loader.Progress);
        if (isLoaded)
            ExitState();
    }

    public override void OnExit() => SendStep("3");
    public override float PartTotalPro() => 4;
}
