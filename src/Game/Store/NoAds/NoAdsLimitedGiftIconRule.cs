/// <summary>
/// Opens the icon on the same check that NoAdsLimitedGiftIconLogic counts down by.
/// </summary>
public sealed class NoAdsLimitedGiftIconRule() : MainIconRule(MainUIButtonType.NoAdsLimitedGiftIcon_Right)
{
    public override bool IsOpen => Player.userADDataModel.CanShowLimitedNoAdsIcon();
}
