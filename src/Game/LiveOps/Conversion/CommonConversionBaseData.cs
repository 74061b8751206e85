/// <summary>How far the player has climbed an event's ladder of rewards.</summary>
public class CommonConversionBaseData : QTK.BaseVO
{
    public Dictionary<int, int> m_RewardStateDic = [];
    public int m_UnLockNum;
}
