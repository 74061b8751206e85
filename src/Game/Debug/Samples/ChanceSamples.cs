/*
 * Fills the sign-in calendar by drawing its first days, and starts the wheel and the board game as
 * local activities through Begin. The parameters are texts in the form the activity models read,
 * so a change of separator there changes what they get. The samples return null, as the views take
 * their content from the models.
 */
using Newtonsoft.Json.Linq;
using QTK;

/// <summary>Opens the games of chance, whatever the level and the date, for pictures of their views.</summary>
public static class ChanceSamples
{
    /// <summary>The fourth day of a round.</summary>
    [ViewSample("SignInView")]
    public static object Calendar()
    {
        var model = Player.signInModel;
        var days = model.GetSignData();
        // The view's static day is itself the counter, because drawing and saving go by the
        // current day. Days 0, 1 and 2 are drawn and the loop leaves it at 3, the fourth day.
        for (SignInViewLogic.today = 0; SignInViewLogic.today < 3; SignInViewLogic.today++)
        {
            model.SaveSignInMap(SignInViewLogic.today, model.DrawTodayReward(days[SignInViewLogic.today]));
            // Empties the pending reward, so that a day does not start with the draw of the day
            // before.
            model.SaveTodayReward("");
        }
        // Without the record of the last sign-in the fourth day can still be signed.
        model.RemoveItem(SignInModel.SignInLastKey);
        return null;
    }

    /// <summary>
    /// Both groups in Rate hold eight ones, as many as RewardObtain has entries, so the segments
    /// weigh the same.
    /// </summary>
    [ViewSample("WheelView")]
    public static object Wheel() => Begin(Player.wheelModel, new()
    {
        ["RewardObtain"] = "1;1001;40|1;2002;1|1;1004;3|1;1001;100|1;2003;1|1;1004;10|2;1202;107|1;1001;500",
        ["Price"] = "1001;0|1001;60", ["Rate"] = "1;1;1;1;1;1;1;1|1;1;1;1;1;1;1;1",
    });

    [ViewSample("RichmanView")]
    public static object Board()
        => Begin(Player.richmanModel, new() { ["StartDice"] = "5", ["RichManC"] = "3,30", ["LevelLimit"] = "3", ["Conversion"] = "2|2002" });

    [ViewSample("RichmanGiftView")]
    public static object Stall()
    {
        // The board game has to be running before the double dice time is added.
        object board = Board();
        Player.richManGiftModel.AddDoubleDiceEndtime();
        return board;
    }

    static object Begin(ActivityBaseDataModel model, JObject parameters)
    {
        // Runs for four days from now, and stays on show for one day more.
        long now = TimeManager.Instance.GetTimeStamp(true), end = now + 4 * TimeSpan.SecondsPerDay;
        model.UpdateThisActivityData(new()
        {
            id = "-1", activityId = model.activityTypeId, type = 1, parameters = parameters, beginTime = now, endTime = end,
            showTime = end + TimeSpan.SecondsPerDay, countdown = 1, show = 1,
        }, !model.isUpdateDataSelf);
        return null;
    }
}
