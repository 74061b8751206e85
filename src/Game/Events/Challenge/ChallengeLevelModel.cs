using QTK;

/// <summary>The challenge.</summary>
[StandIn]
public class ChallengeLevelModel : BaseModel
{
    public ChallengeLevelVO challengeLevelVo = new();
    /// <summary>What a ticket costs in coins.</summary>
    public int coin_cost;

    /// <summary>Opens what the main line's progress has earned.</summary>
    public void CheckChallengeStageOpen() { }

    /// <summary>Reads the levels of another language.</summary>
    public void ReloadChallenge() { }

    public bool judgeChallengeLevelOpen() => false;
    public bool ChallengeLevelIsOpen() => false;

    /// <summary>Looks whether a new challenge begins.</summary>
    public void CheckNewChallengeOpen() { }

    public void OpenChallengeView(bool hasloading) { }

    [StandIn] public int GetStageIdByLevelId(int levelId) => 0;

    public void AutoOpenChallengeView() { }

    public void SyncChallengeByServer() { }
    public bool ChallengeIsNewOpen;
    public bool GetChallengeOpenState() => false;
    public int GetStageByLevelId(int levelId) => 1;
}
