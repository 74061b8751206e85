/*
 * Starts the two holiday events with made-up settings and some progress, so their views open in
 * the middle of a run. Run must come first in both samples, because the progress is written to the
 * activity it sets up.
 */
using Newtonsoft.Json.Linq;
using QTK;

/// <summary>What the screens of the New Year and of Easter show when they are looked at alone.</summary>
public static class NewYearAndEasterSamples
{
    [ViewSample("NewYearShowView"), ViewSample("NewYearHelpView")]
    public static object NewYear()
    {
        Run(Player.newYearModel, new { NewyearConfig = "1:5:1;1001;60|2:10:1;2002;1|0:8:1;1004;5|3:15:1;2001;2|4:20:1;1001;300" });
        // Set against the second numbers in the config, 6 of 5 and 10 of 10 are reached, while 5
        // of 8 and 4 of 15 are not. Combo 4 gets no progress.
        foreach (var (combo, times) in ((int, int)[])[(1, 6), (2, 10), (0, 5), (3, 4)])
            Player.newYearModel.DeveloperOptionText(combo, times);
        // Marks one reward as taken, so taken and open ones are seen side by side.
        Player.newYearModel.ChangeRewardGotStatus(0);
        return null;
    }

    [ViewSample("EasterView"), ViewSample("EasterGiftView")]
    public static object Easter()
    {
        var easter = Player.commonEasterConversionModel;
        Run(easter, new { RewardConfig = "2|1201|103|9;2|1203|103|18;2|1205|103|30;2|1210|103|42;2|1208|103|60;2|1212|103|0", Shopid = "89" });
        easter.SetUnLockNum(2);
        return null;
    }

    static void Run(ActivityBaseDataModel model, object parameters)
    {
        // Four days in seconds, 345600. The run ends after one length and is shown until two have
        // passed.
        long now = TimeManager.Instance.GetTimeStamp(true), length = 4 * 86400;
        model.SetNewActivityData(new()
        {
            id = "1", type = model is CommonConversionBaseModel ? ActivityVO.StartedByModel
                : 1, beginTime = now, endTime = now + length, showTime = now + 2 * length, countdown = length, show = length,
            parameters = JObject.FromObject(parameters),
        });
    }
}
