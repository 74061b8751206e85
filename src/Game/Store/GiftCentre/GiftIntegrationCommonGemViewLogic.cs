/// <summary>
/// Shows the diamond pack's page, with the Money of all its goods added up, or 0.
/// </summary>
[QTK.PrefabPath("GiftIntegrationCommonGemView")]
public sealed class GiftIntegrationCommonGemViewLogic : PackPageLogic
{
    public Text lbNum;

    protected override ActivityTypeID Pack => ActivityTypeID.COMMON_DIAMOND_GIFT;

    protected override void InitView() => lbNum.Value = $"{productInfo.GetItemNum((int)EItemID.Money)}";
}
