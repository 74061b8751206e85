/// <summary>Which of several ways of doing things this player gets.</summary>
[StandIn]
public sealed class ABTestManager : QTK.Singleton<ABTestManager>
{
    ABTestManager() { }

    /// <summary>Challenges count steps; 2 would count seconds.</summary>
    public int ChallengeABTestTag => 1;

    public int GetActivityTag() => 3;

    /// <summary>Results lead on to the next level, not only home.</summary>
    public bool GetNextState() => true;

    public void CheckShopTest() { }
    public void SaveABTestToServer() { }
    public void SyncServerABTest() { }
}
