public sealed class ChristmasPreheatRewardViewData
{
    /// <summary>The last lit light of the tree.</summary>
    public int maxUnLockIdx = -1;
    /// <summary>It opens because a decoration has flown to it.</summary>
    public bool isAnim;
}
