/*
 * Decides when the sale screen pops up: on a new day while a bank is open, or when the bank itself
 * asks for it.
 */
using QTK;

public sealed class PiggyBankPop() : MainPop(MainPopId.PIG_BANK)
{
    public override bool IsOffer => true;

    public override bool IsDue(MainPopCheckData request, MainPopType reason)
    {
        // A bank whose time ran out while the player was away would pop up empty.
        if (Player.piggyBankModel.GetCountDownTime() < 1)
            Player.piggyBankModel.ClosePiggyBank();
        if (IsNewToday && Player.piggyBankModel.judgePiggyBankOpen())
            return WithStateBySign(request);
        // Reached when the daily offer does not apply; only the bank's own request counts then.
        request.state = 1;
        return Player.piggyBankModel.AutoOpenView;
    }

    public override void Open(MainPopCheckData request)
    {
        _UpdateStrategyPopData(request);
        // Takes back the bank's request and saves that, so it is answered once.
        Player.piggyBankModel.AutoOpenView = false;
        Show<PiggyBankShowViewLogic>(new PiggyBankShowViewData { state = request.state });
    }
}
