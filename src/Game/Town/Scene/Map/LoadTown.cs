using QTK;

/// <summary>Reads the open parts of the town, and what its slots wear, while the game loads.</summary>
public sealed class LoadTown : LoadingStateBase
{
    /// <summary>Never released: the town stays.</summary>
    readonly ResLoader TownResLoader = new();
    bool isLoaded;

    public override void OnEnter()
    {
        Log.I($"[ResMgr] Init total LoadTown start= {(int)(Clock.SinceScene * 1000)}");
        LoadingLogic.SetProbarVisble(true);
        LoadingLogic.SetTotalPro(0);
        string map = $"TownMap_{Player.userDataModel.userDataVo.curTownMapID}";
        List<string> names = [.. Player.townModel.GetPreloadResList().Prepend(map).Where(Assets.Has<GameObject>)];
        TownResLoader.Add2Load(names);
        TownResLoader.LoadAsync(() => isLoaded = true);
    }

    public override void Update()
    {
        LoadingLogic.SetTotalPro(TownResLoader.Progress);
        if (isLoaded)
            ExitState();
    }

    public override void OnExit()
    {
        Log.I("[ResMgr] Init total LoadTown end {0}", (int)(Clock.SinceScene * 1000));
        SendStep("3");
    }

    public override float PartTotalPro() => 4;
}
