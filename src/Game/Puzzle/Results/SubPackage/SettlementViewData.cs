/// <summary>
/// Carries the level's items to the results, empty until filled.
/// </summary>
public sealed class SettlementViewData
{
    public List<ItemVO> rewardList = [];
}
