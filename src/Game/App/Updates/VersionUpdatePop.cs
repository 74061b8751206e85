using QTK;

/// <summary>Thanks the player for a new version. It stays due until its present is taken: a game that ends before that still owes it.</summary>
public sealed class VersionUpdatePop() : MainPop(MainPopId.VERSION_UPDATE)
{
    public override bool IsDue(MainPopCheckData request, MainPopType reason) => Player.userDataModel.userDataVo.isVersionUpdate;

    public override void Open(MainPopCheckData request) => Show<VersionUpdateViewLogic>(new VersionUpdateViewData { isReward = true });
}
