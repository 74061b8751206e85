public sealed class ExchangeNewBoxPreviewViewData
{
    /// <summary>False when the box has just been won.</summary>
    public bool isPreview = true;
    public ExchangeRewardData rewardData;
}
