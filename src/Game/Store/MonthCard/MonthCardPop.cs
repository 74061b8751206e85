/*
 * Brings up the month cards' screen as a pop-up when IsDue's three conditions hold; Open records
 * the sign before showing it.
 */
using QTK;

public sealed class MonthCardPop() : MainPop(MainPopId.MONTH_CARD)
{
    public override bool IsOffer => true;

    public override bool IsDue(MainPopCheckData request, MainPopType reason)
        => IsNewToday && Player.monthCardModel.JudgeMonthCardSysOpen() && WithStateBySign(request);

    public override void Open(MainPopCheckData request)
    {
        RecordSign();
        Show<MonthCardViewLogic>();
    }
}
