/// <summary>What a screen wants to see of the top bar while it is the uppermost.</summary>
public sealed class TopViewSubCell
{
    /// <summary>The screen's own object: with it the wish is taken back.</summary>
    public GameObject cKey;
    public TopUIInfoType[] uiList;
    public Dictionary<TopUIInfoType, int> uiDataDic;
}
