/// <summary>
/// Ties the coin pack's pop-up id to its activity type.
/// </summary>
public sealed class GoldGiftPop() : GiftCentrePop(QTK.MainPopId.COMMON_GOLD_GIFT, ActivityTypeID.COMMON_GOLD_GIFT);
