public sealed class RankingShowViewData
{
    /// <summary>2 from the level race's icon, 1 from Easter's; otherwise what the pop-up says.</summary>
    public int state;
    public ActivityPopType popType;
    public RankingTypeBaseModel dataModel;
}
