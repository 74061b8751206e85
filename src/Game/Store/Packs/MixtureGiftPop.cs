/// <summary>
/// Ties the mixed pack's pop-up id to its activity type.
/// </summary>
public sealed class MixtureGiftPop() : GiftCentrePop(QTK.MainPopId.COMMON_MIXTURE_GIFT, ActivityTypeID.COMMON_MIXTURE_GIFT);
