using QTK;

/// <summary>The icon of the map in steps: it says on which the player is.</summary>
public sealed class ChallengeIconUIViewLogic : ChallengeButtonLogic
{
    public Text TimeText;

    /// <summary>Whoever has won every level and opened every chest is called no more.</summary>
    protected override bool HasNews => Challenge.HasMore() && (Challenge.Tickets > 0 || Challenge.GetCointimes() > 0 || Challenge.GetADtimes() > 0);

    protected override bool UpdateCountTimeShow()
    {
        if (!Challenge.ChallengeLevelIsOpen())
            return false;
        int step = Challenge.GetStageByLevelId(Challenge.challengeLevelVo.maxChallengeLevelId + 1);
        if (Challenge.challengeLevelVo.challengeStage < step)
            step--;
        TimeText.Value = Challenge.NewStepUnlock ? LocalizedLang.GetUIValueByKey("challenge_new") : $"{step}/{Challenge.GetChallengeMaxStage()}";
        return true;
    }
}
