using QTK;

/// <summary>The letter that brings what an event owes: a week's place, or what was reached in time and not fetched.</summary>
public static class PrizeMail
{
    const int RewardsInLetter = 4;

    static MailModel Mails => Player.mailModel;

    /// <summary>Runs that are over end when somebody asks for them. This asks for all, so that their letters are there when the player comes home.</summary>
    public static void EndOldRuns()
    {
        foreach (var run in Player.Models<ActivityBaseDataModel>())
            run.GetStatus(true);
        Player.puzzlePassModel.GetStatus();
        Player.operatorRankingModel.SendOperatorRankingRewardEmail();
    }

    /// <summary>Looks and items, in as many letters as they need.</summary>
    /// <param name="title">The event's name or its text key. The letter begins with it.</param>
    public static void Send(string title, IEnumerable<ItemVO> prizes)
    {
        List<ItemVO> merged = [];
        foreach (var prize in prizes)
            if (RewardPicture.IsCostume(prize))
                merged.Add(prize);
            else
                PuzzlePassModel.MergeNormalReward(merged, prize);
        foreach (var letter in merged.Chunk(RewardsInLetter))
            Send(title, string.Join('|', letter.Select(static prize => prize is ItemRewardVO { itemType: ItemRewardType.Cosplay } look
                ? $"2;{look.id};{look.itemValue}" : $"1;{prize.id};{prize.num}")));
    }

    /// <param name="rewards">As <see cref="RewardText.Mail"/> reads them.</param>
    public static void Send(string title, string rewards) => Mails.AddMailVOToSqlite_activity(new()
    {
        MailID = Mails.FreeId(), TriggerType = 1, DurationTime = 30, TriggerTaskID = 1, TriggerLevel = 1, StartTime = "20201016000000",
        Content_from = "Mail_Hazel_From", Content = $"{LocalizedLang.GetUIValueByKey(title)}\n\n{LocalizedLang.GetUIValueByKey(LangTypeKey.Message_content)}",
        RewardObtain = rewards, cosplayCanUnlockSlot = true,
    });
}
