using QTK;

/// <summary>Who wins the most levels.</summary>
public class RankingModel : RankingTypeBaseModel
{
    public override void InitData() => activityTypeId = "1003";
    public override void ActivityStartAnalytic() => AnalyticInit.Send("g_rank_start", GetRankStartAnalyticData());
    public override void ActivityEndAnalytic() => AnalyticInit.Send("g_rank_end", GetRankEndAnalyticData());

    /// <summary>Whoever has had a race never gets one of the device's own.</summary>
    public override void SaveCurrentLocalMark()
    {
        if (activityDataVo.activitySoleId.IsNotNullAndEmpty() && GetLocalSignRanking() == 0)
            SetLocalSignRanking(1);
    }

    public override void openRankingShowView()
    {
        AnalyticInit.OnEvent("g_preview_close", "");
        if (judgeRankingIsOpen())
            RankingShowViewLogic.Open(new() { dataModel = this });
    }

    /// <summary>On coming home: starts a race of this device's own when it is due, and lets the race pop up when it has news.</summary>
    public void UpdateLocalMarkData()
    {
        if (IsLocalRunDue() && StaticDataManager.instance.RankingDataList.list is [var row, ..])
            StartLocalRun(row);
        SaveCurrentLocalMark();
        if (RankingPop.Request() is { other: not (int)ActivityPopType.None } request)
            MainPopManager.Instance.AddMainPop(request);
    }

    public void StartLocalRun(RankingVO row)
    {
        long now = Now;
        ClearOldActivityData();
        activityDataVo = new()
        {
            activitySoleId = "-1", beginTime = now, endTime = now + row.duration, showTime = now + row.duration + row.showTime, countdown = 1,
            showCountDown = 1, parameters = new() { ["robotConfig"] = row.robotConfig, ["rankReward"] = row.rankReward },
        };
        InitNewActivityData();
        SaveUserPBData();
    }

    /// <summary>In two test groups the first race follows the first exchange, or the first dining car.</summary>
    bool IsLocalRunDue() => GetLocalSignRanking() == 0 && ABTestManager.Instance.GetActivityTag() switch
    {
        1 => Player.exchangeModel.GetOpenLocalMark() == 1 && !Player.exchangeModel.CheckOpen() && activityDataVo.activitySoleId.IsNullOrEmpty(),
        2 => Player.diningCarModel.GetOpenLocalMark() == 1 && Player.diningCarModel.activityDataVo.activitySoleId.IsNullOrEmpty(),
        _ => false,
    };
}
