/*
 * Supplies letters, notices and account dialogs with texts that would otherwise come from outside.
 * Most samples only build the data object of their view and change nothing. The notice is the
 * exception: its words travel through the user data model, while its data object stays empty.
 */
using System.Globalization;

/// <summary>What letters, news and account dialogs show when they are looked at alone.</summary>
public static class ServerSamples
{
    [ViewSample("MailView")]
    public static object Mail() => new MailViewLogicData
    {
        mailVOList =
        [
            new()
            {
                // StartTime below is written as fourteen digits from year to second, and the
                // invariant culture keeps a machine's own calendar out of them. RewardObtain holds
                // three entries parted by bars, each with three numbers parted by semicolons.
                TriggerType = 2,
                StartTime = WallClock.Today.ToString("yyyyMMddHHmmss", CultureInfo.InvariantCulture),
                DurationTime = 2,
                Content = "Mail_Welcome_Content",
                Content_from = "Mail_Hazel_From",
                RewardObtain = "1;1001;100|1;1004;5|1;2102;2",
            },
        ],
    };

    [ViewSample("GameNoticeView")]
    public static object Notice()
    {
        var profile = Player.userDataModel;
        // Title and content go into the model, as GameNoticeViewData is created without either.
        profile.gameNoticeTitle = "The terrace is open!";
        profile.gameNoticeContent = "Daniel has put up the parasols, and there are twenty new levels to go with the lemonade.\n\nSee you there!";
        return new GameNoticeViewData();
    }

    /// <summary>
    /// The text is looked up by its key, so it follows the chosen language.
    /// </summary>
    [ViewSample("CommonAlertView")]
    public static object NewerGame() => new CommonAlertViewData { content = LocalizedLang.GetUIValueByKey(LangTypeKey.Data_Conflict_Reload) };

    [ViewSample("SetUserNameView")]
    public static object Name() => new SetUserNameViewData { name = "Orvia" };

    [ViewSample("FiveStarView")]
    public static object Rating() => new FiveStarViewLogicData();

    [ViewSample("FacebookFansView")]
    public static object Fans() => new FacebookFansViewData();

    [ViewSample("FacebookLoginView")]
    public static object Login() => null;

    [ViewSample("FacebookLoginFailView")]
    public static object Failure() => new FacebookLoginFailViewLogicData();

    [ViewSample("ThirdLoginView")]
    public static object Choice() => new ThirdLoginViewData();
}
