/// <summary>What a bubble shows, and where.</summary>
public sealed class CosplayRewardViewData
{
    public List<ItemVO> rewardList;
    /// <summary>What it points at, in the world.</summary>
    public Vector3 pos;
    /// <summary>It hangs below, for what stands right under the top bar.</summary>
    public bool isBelow;
    /// <summary>A tap anywhere closes it.</summary>
    public bool isClickClose = true;
    /// <summary>Seconds until it closes by itself, if above 0.</summary>
    public float autoClose = -1;
    /// <summary><see cref="pos"/> is where its tip stands, from the middle of its parent.</summary>
    public bool isSetRelativePos;
}
