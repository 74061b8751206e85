/*
 * Stores a made-up activity mail for the player, with fixed text keys and the presents and order
 * flag typed into the menu, and can open the mail list straight afterwards.
 */
using QTK;

[OptionCategory("-----邮件-----", "Mail")]
public sealed class MailOptions : DeveloperOptions
{
    [Option("奖励配置", "Its presents, such as 1;1001;50")] public string SendActivityMailReward { get; set; } = "";
    [Option("奖励配置", "Open the mail at once")] public bool SendActivityMailShowView { get; set; }
    [Option("补单邮件", "It makes up for an order")] public bool MailReplacementOrder { get; set; }

    [Option("发活动邮件", "Send a letter")]
    public void SendActivityMail()
    {
        var mails = Player.mailModel;
        // The time stamp serves as MailID, so letters sent at different stamps don't share one.
        // The presents are passed on as typed, without being parsed here.
        mails.AddMailVOToSqlite_activity(new()
        {
            MailID = TimeManager.Instance.GetTimeStamp(true), TriggerType = 1, TriggerLevel = 1, DurationTime = 30, TriggerTaskID = 1,
            StartTime = "20201016000000", Content = "Facebook_Mail_Content", Content_from = "Facebook_Mail_From",
            RewardObtain = SendActivityMailReward, isReplacementOrder = MailReplacementOrder,
        });
        Log.I($"qwm--SendActivityMailReward:[{SendActivityMailReward}]");
        // The letter is stored either way; the flag decides only whether the list is shown.
        if (!SendActivityMailShowView)
            return;
        DebugConsole.HidePanel();
        MailViewLogic.Show(mails.getIMailVOList(true));
    }
}
