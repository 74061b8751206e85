using QTK;

/// <summary>The letter with which the pass and the ranking of restaurants send what they owe.</summary>
public static class PrizeMail
{
    /// <param name="rewards">As <see cref="RewardText.Mail"/> reads them.</param>
    public static void Send(long id, string rewards, bool canUnlockSlot) => ObjectManager.instance.mailModel.AddMailVOToSqlite_activity(new()
    {
        MailID = id, TriggerType = 1, DurationTime = 30, TriggerTaskID = 1, TriggerLevel = 1, StartTime = "20201016000000", Content_from = "Orvia",
        Content = LocalizedLang.GetUIValueByKey(LangTypeKey.Message_content), RewardObtain = rewards, cosplayCanUnlockSlot = canUnlockSlot,
    });
}
