/// <summary>
/// Brings the chest's rewards to the view that shows and claims them.
/// </summary>
public sealed class ExtraWordAwardViewData
{
    public List<ItemVO> rewardList = [];
}
