/*
 * Gives the season models an activity made up on the spot, so that their views have something to
 * show. The samples go through StartHalloween or StartChristmas, which write the parameters as
 * JSON, and Start hands these to the model and has it initialise itself. Most views then get null
 * and no data of their own; only the settlement returns an object, built from the model's rewards.
 */
using Newtonsoft.Json.Linq;

/// <summary>Runs of Halloween and Christmas that the server knows nothing of, for pictures of their views.</summary>
public static class SeasonSamples
{
    [ViewSample("HalloweenView")] public static object Track() => StartHalloween();
    [ViewSample("HalloweenGiftView")] public static object Treats() => StartHalloween();
    [ViewSample("HalloweenHelpView")] public static object Help() => StartHalloween();
    [ViewSample("ChristmasPreheatView")] public static object Tree() => StartChristmas();
    [ViewSample("ChristmasPreheatRewardView")] public static object Decorations() => StartChristmas();
    [ViewSample("ChristmasGiftView")] public static object Pack() => StartChristmas();
    [ViewSample("ChristmasGiftMainView")] public static object Packs() => StartChristmas();

    [ViewSample("GetFurnatureAnim")]
    public static object Results()
    {
        StartHalloween();
        // Needs the run started just above: the range takes the first two of its rewards, and
        // would throw if there were fewer.
        return new HalloweenSettlementData { spaceNum = 5, maxNum = 30, progressNum = 7, itemArray = [.. Player.halloweenModel.rewardList[..2]] };
    }

    static object StartHalloween()
    {
        Start(Player.halloweenModel, new() { ["DiamondsUnlock"] = 50, ["RewardLevel"] = 5, ["HalloweenReward"] = Looks(101, 1201, 1202, 1203, 1204, 1207) });
        return null;
    }

    static object StartChristmas()
    {
        var model = Player.christmasModel;
        Start(model, new() { ["levellimit"] = 5, ["ShopID"] = "86;85;87", ["RewardConfig"] = Looks(102, 1201, 1202, 1203, 1206, 1204, 1208, 1207) });
        // Grants the first two rewards, so that the views show owned looks beside missing ones.
        foreach (var look in model.mRewardItemList.Take(2))
            EventPrizes.Grant((ItemRewardVO)look);
        return null;
    }

    /// <summary>
    /// Looks(101, 1201, 1202) gives "2|1201|101;2|1202|101": one entry for each slot, all with the
    /// same costume.
    /// </summary>
    static string Looks(int costume, params int[] slots) => string.Join(';', slots.Select(slot => $"2|{slot}|{costume}"));

    static void Start(SeasonModel model, JObject parameters)
    {
        // The end lies 9 * 86400 = 777600 seconds after now, so the run is open whenever the
        // sample is taken.
        long now = QTK.TimeManager.Instance.GetTimeStamp(true), end = now + 9 * TimeSpan.SecondsPerDay;
        model.activityDataVo = new() { activitySoleId = "-1", beginTime = now, endTime = end, showTime = end, countdown = 1, parameters = parameters };
        // Comes after activityDataVo is set, because the model builds its state from that.
        model.InitNewActivityData();
    }
}
