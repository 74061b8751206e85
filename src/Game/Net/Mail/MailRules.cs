/*
 * Splits a mail's TriggerType into the conditions it asks for and works out its time window.
 * MailModel.isMailOK combines these tests to decide whether a mail is due, and MailViewLogic uses
 * the window's end for its clock.
 */
using System.Globalization;
using QTK;

/// <summary>What a mail's row means.</summary>
public static class MailRules
{
    const int SecondsPerDay = 86400;

    /// <summary>
    /// Type 2 asks for stage and time, 4 for task and time, 6 for all three; 1, 3 and 5 ignore the
    /// clock.
    /// </summary>
    public static bool isTimeType(this IMailVO mail) => mail.TriggerType is 2 or 4 or 6;
    public static bool isTaskType(this IMailVO mail) => mail.TriggerType is >= 3 and <= 6;
    public static bool isStageType(this IMailVO mail) => mail.TriggerType is 1 or 2 or 5 or 6;

    public static bool isTaskCompleted(this IMailVO mail) => Player.townTaskModel.TownTaskCompleteList.Contains(mail.TriggerTaskID);

    /// <summary>
    /// Both ends belong to the window. A StartTime that can't be parsed gives false.
    /// </summary>
    public static bool isTimeOK(this IMailVO mail)
        => StartOf(mail) is { } start && TimeManager.getTimeStamp() is var now && now >= start && now <= mail.getEndTimeStamp();

    /// <summary>-1 when the mail has no window.</summary>
    public static int getEndTimeStamp(this IMailVO mail)
        => StartOf(mail) is { } start ? (int)Math.Min(int.MaxValue, start + (long)mail.DurationTime * SecondsPerDay) : -1;

    /// <summary>
    /// Parsed on first use and kept on the mail until resetRewardData.
    /// </summary>
    public static List<AMoreRewardData> getRewardList(this IMailVO mail) => mail.rewardList ??= RewardText.Mail(mail.RewardObtain);
    public static void resetRewardData(this IMailVO mail) => mail.rewardList = null;

    static long? StartOf(IMailVO mail)
        => DateTime.TryParseExact(mail.StartTime, "yyyyMMddHHmmss", CultureInfo.InvariantCulture, DateTimeStyles.AssumeLocal, out var start)
            ? TimeManager.Instance.GetTimeStameByDateTime(start, true)
            : null;
}
