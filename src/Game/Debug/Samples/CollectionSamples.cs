/*
 * Brings three collecting events to a point where their views have something to show. Market
 * starts a local run of the leaf market and Box builds on it; SecondDay and FirstDay both go
 * through StartRace and differ in how long ago the race began. Relay builds on SecondDay, because
 * its view reports on a running race.
 */
using QTK;

/// <summary>The leaf market, the shop of looks and the weekend race, each in the middle of things.</summary>
public static class CollectionSamples
{
    [ViewSample("ExchangeNewView")]
    public static object Market()
    {
        Player.exchangeModel.StartLocalRun(1);
        var first = Player.exchangeModel.GetRoad()[0];
        // Marks the first look on the road as owned, so the market is seen with a step already
        // taken.
        Player.cosplayDataModel.SaveCosplaySlot(first.itemId, first.num, true);
        return null;
    }

    [ViewSample("ExchangeNewBoxPreviewView")]
    public static object Box()
    {
        // Starts the run first, as the road is read from it; the box shown is the last one on that
        // road.
        Market();
        return new ExchangeNewBoxPreviewViewData { rewardData = Player.exchangeModel.GetRoad()[^1] };
    }

    /// <summary>
    /// Sets up nothing and gives no data; what it adds is the time of 0.8 seconds before the
    /// picture.
    /// </summary>
    [ViewSample("ExchangeNewView_openbox_node", Seconds = 0.8)]
    public static object Rattling() => null;

    [ViewSample("MoneyForSkinView")]
    public static object Shop()
    {
        Player.townTaskModel.SetTaskDay(9, 0);
        return null;
    }

    [ViewSample("WeekendGoLevelView2"), ViewSample("WeekendGoLevelView")]
    public static object SecondDay()
    {
        // Twelve stages are both passed and seen in the first section, and the rewards 0 and 1
        // claimed, so the view has no new wins to count up.
        var race = StartRace(1);
        (race.FristSectionPassStage, race.FristSectionSeeStage, race.FristSectionClaimList) = (12, 12, [0, 1]);
        return null;
    }

    [ViewSample("WeekendGoLevelPreView")]
    public static object FirstDay()
    {
        StartRace(0);
        return null;
    }

    [ViewSample("SettlementDropRelay")]
    public static object Relay()
    {
        // The race must be under way before the relay lists it beside the market.
        SecondDay();
        return new SettlementDropRelayData { dropRelayTypeList = [DropRelayType.WeekendGoLevel, DropRelayType.Exchange], Exchange_num = 4 };
    }

    static WeekendGoLevelVO StartRace(int daysAgo)
    {
        // The extra hour puts the present safely inside the day. With daysAgo 1 the race began 25
        // hours ago and, lasting three days, has 47 hours left.
        long begin = TimeManager.Instance.GetTimeStamp(true) - daysAgo * 86400 - 3600;
        Player.weekendGoLevelModel.UpdateThisActivityData(
            new() { id = "-1", beginTime = begin, endTime = begin + 3 * 86400, parameters = new() { ["stageParam1"] = "1001;50|1004;2" } }, true);
        return Player.weekendGoLevelModel.userWeekendGoLevelVO;
    }
}
