using QTK;

/// <summary>How far the player is in the challenge.</summary>
[StandIn]
public class ChallengeLevelVO : BaseVO
{
    /// <summary>Which of its maps and level files are in use.</summary>
    public int challengeVersion = 1;
    public int maxChallengeLevelId, challengeStage;
}
