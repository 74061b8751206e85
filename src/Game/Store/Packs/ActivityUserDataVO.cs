/// <summary>How often the gift strategy has spoken. Group 1 is about coins, group 2 about diamonds.</summary>
public sealed class ActivityUserDataVO : QTK.BaseVO
{
    /// <summary>The level from which a group may pop up again.</summary>
    public Dictionary<int, int> stageDic = [];
    /// <summary>In milliseconds: when the counts below began.</summary>
    public long everydayTime;
    public Dictionary<int, int> everydayPopCountDic = [];
    /// <summary>Strategy packs begun today.</summary>
    public Dictionary<int, int> giftSwitchCountDic = [];
}
