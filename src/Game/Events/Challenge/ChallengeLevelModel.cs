using QTK;

/// <summary>The challenge. Closed for now.</summary>
public class ChallengeLevelModel : BaseModel
{
    public ChallengeLevelVO challengeLevelVo = new();

    /// <summary>Opens what the main line's progress has earned.</summary>
    public void CheckChallengeStageOpen() { }

    /// <summary>Reads the levels of another language.</summary>
    public void ReloadChallenge() { }
}
