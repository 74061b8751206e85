/// <summary>
/// Shows the gold pack's page, with the Coin of all its goods added up, or 0.
/// </summary>
[QTK.PrefabPath("GiftIntegrationCommonGoldView")]
public sealed class GiftIntegrationCommonGoldViewLogic : PackPageLogic
{
    public Text lbNum;

    protected override ActivityTypeID Pack => ActivityTypeID.COMMON_GOLD_GIFT;

    protected override void InitView() => lbNum.Value = $"{productInfo.GetItemNum((int)EItemID.Coin)}";
}
