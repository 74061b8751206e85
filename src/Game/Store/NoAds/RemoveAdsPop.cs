/*
 * Pops up RemoveADsViewLogic when the ad data judges it due, whatever the request or the reason
 * says.
 */
using QTK;

public sealed class RemoveAdsPop() : MainPop(MainPopId.REMOVE_ADS)
{
    public override bool IsOffer => true;
    public override bool IsDue(MainPopCheckData request, MainPopType reason) => Player.userADDataModel.JudgeIsPopRemoveAdsBoard();
    public override void Open(MainPopCheckData request) => Show<RemoveADsViewLogic>(null, ViewManager.ViewLayer.POP);
}
