using QTK;

/// <summary>Leads to the challenge's older map. It shows how long the map is open, and closes it when the time is up.</summary>
public sealed class ChallengeLevelIconViewLogic : ChallengeButtonLogic
{
    public Text TextTime;

    protected override bool HasNews => Challenge.Tickets > 0;

    protected override bool UpdateCountTimeShow()
    {
        if (Challenge.judgeChallengeLevelOpen() && Challenge.SecondsLeft < 0)
            Challenge.CloseChallengeLevel();
        bool isOpen = Challenge.judgeChallengeLevelOpen();
        if (isOpen)
            TextTime.Value = TimeUtils.GetTimeFormat(Challenge.SecondsLeft);
        else
            GameObject.SetActive(false);
        return isOpen;
    }
}
