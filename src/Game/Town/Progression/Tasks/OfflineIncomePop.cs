using QTK;

public sealed class OfflineIncomePop() : MainPop(MainPopId.OFFLINEINCOME)
{
    public override bool IsDue(MainPopCheckData request, MainPopType reason) => NpcManager.Instance.OffineProsperity >= 1;

    public override void Open(MainPopCheckData request)
        => Show<OfflineIncomeViewLogic>(new OfflineIncomeViewData { ProsperityValue = NpcManager.Instance.OffineProsperity }, ViewManager.ViewLayer.POP);
}
