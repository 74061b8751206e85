/// <summary>
/// Ties the diamond pack's pop-up id to its activity type.
/// </summary>
public sealed class DiamondGiftPop() : GiftCentrePop(QTK.MainPopId.COMMON_DIAMOND_GIFT, ActivityTypeID.COMMON_DIAMOND_GIFT);
