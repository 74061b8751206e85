/*
 * Gives the shared ranking code what sets this race apart, namely its title, type id and data key,
 * and reports each opening of its screen.
 */
using QTK;

/// <summary>The race before Easter.</summary>
public class EasterPreHeatModel : RankingTypeBaseModel
{
    public const string Report = "g_EasterPreheat";

    public override LangTypeKey Title => LangTypeKey.EasterEve_title;

    public override void InitData() => (activityTypeId, rankingDataModelKey) = ("1018", "RANKING_DATA_KEY1018");

    /// <summary>
    /// The level, task and holdings are read at the moment of the call, so it belongs at the
    /// opening itself.
    /// </summary>
    public static void OpenEasterPreheatViewEventDot(int openWay) => AnalyticInit.Send(Report, new
    {
        g_open_way = openWay, g_open_level_id = StoreReports.Level, g_open_task_id = StoreReports.DoingTask,
        g_open_prosperity_level = ProsperityLevelManager.Instance.GetCurProsperityLevel(), g_open_coin_num = StoreReports.Coins,
        g_open_diamonds_num = StoreReports.Diamonds, g_open_star_num = CountOf((int)EItemID.Star),
    });
}
