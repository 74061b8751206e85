/*
 * Offers the race as a main-scene pop-up on a running day with gifts unclaimed: either one is due,
 * or levels are left and today's automatic opening is unused. Open records that opening, which
 * also stops the icon from opening the view again today.
 */
using QTK;

public sealed class WeekendGoLevelPop() : MainPop(MainPopId.WeekendGoLevel)
{
    static WeekendGoLevelModel Race => Player.weekendGoLevelModel;

    /// <summary>
    /// WithIntroduction stands last, so it is asked only when the other conditions hold.
    /// </summary>
    public override bool IsDue(MainPopCheckData request, MainPopType reason)
        => GameConst.GAME_SCENE != GameSceneType.ChallengeScene && Race.GetCurActivitySection() is not 0 and var section
            && Race.userWeekendGoLevelVO.Claims(section).Count < WeekendGoLevelModel.MilestoneCount
            && (Race.GetUnClaimSectionReward(section) >= 0 || MainLevel.IsLeft && Race.TodayCanAutoPopWeekendActivityView())
            && WithIntroduction(request);

    public override void Open(MainPopCheckData request)
    {
        RecordSign();
        Show<WeekendGoLevelView2Logic>();
        Race.RecordTodayAutoPopWeekendActivityView();
    }
}
