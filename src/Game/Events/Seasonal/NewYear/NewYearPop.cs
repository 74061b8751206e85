/*
 * Offers the New Year screen as a pop-up while the event is open, today's view is still new and
 * HasMore holds; once the event closes, IsOver turns true.
 */
using QTK;

public sealed class NewYearPop() : MainPop(MainPopId.NEW_YEARS_DAY)
{
    public override bool IsOver => !Player.newYearModel.JudgeNewYearSysOpen(ActivityStatus.DEFAULE_PARAM, true);

    public override bool IsDue(MainPopCheckData request, MainPopType reason)
        => IsNewToday && Player.newYearModel.JudgeNewYearSysOpen(ActivityStatus.DEFAULE_PARAM, true) && Player.newYearModel.HasMore
            && WithIntroduction(request);

    public override void Open(MainPopCheckData request) => Show<NewYearShowViewLogic>();
}
