/// <summary>The town event that is on, or was last.</summary>
public sealed class UserSceneEventVO : QTK.BaseVO
{
    /// <summary>Its place in the list that it was started from, for reports.</summary>
    public int eventLevel = 1;
    public long finishEventTimeStamp;
    /// <summary>The room; -1 while nothing is on.</summary>
    public int CurSceneEventRestID = -1;
    public int SceneEventID = 1;
    public long EventTime_Start;
    public int EventTime_Duration;
    /// <summary>Seconds that count as passed: the staff's share, and what was done meanwhile.</summary>
    public int BuffTime;
    /// <summary>Percent more prosperity at the end.</summary>
    public int BuffProsperityReward;
    public string SceneEventBaseReward = "";
    public bool FreeSceneEvent = true;
    /// <summary>The day as yyyymmdd, and how often a video has paid for a start on it.</summary>
    public List<int> todayVideoOpenEventNum = [];
    public List<ItemVO> RewardList = [];

    public List<ItemVO> GetRewardList() => RewardList is { Count: > 0 } ? RewardList : RewardList = RewardText.Items(SceneEventBaseReward, '|', ',');

    /// <summary>What the end pays.</summary>
    public List<ItemVO> RaisedRewards() => GetRewardList().ConvertAll(item => new ItemVO
    {
        id = item.id, num = item.id == (int)EItemID.ProsperousNums ? (int)((BuffProsperityReward / 100f + 1) * item.num) : item.num,
    });
}
