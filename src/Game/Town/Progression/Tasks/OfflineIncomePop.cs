using QTK;

public sealed class OfflineIncomePop() : MainPop(MainPopId.OFFLINEINCOME)
{
    /// <summary>At the last level there is nothing more that its points could bring.</summary>
    public override bool IsDue(MainPopCheckData request, MainPopType reason)
        => NpcManager.Instance.IsOfflineRewardDue && !ProsperityLevelManager.Instance.isMaxLevel(-1);

    public override void Open(MainPopCheckData request)
        => Show<OfflineIncomeViewLogic>(new OfflineIncomeViewData { ProsperityValue = NpcManager.Instance.OffineProsperity }, ViewManager.ViewLayer.POP);
}
