/// <summary>What a won level brought. Items that are still owed are paid by the results; all others were given when they were found.</summary>
public sealed class SuccessViewData
{
    public List<ItemVO> rewardList = [];
    /// <summary>The text over the results.</summary>
    public string praise = Praise.Usual;
}
