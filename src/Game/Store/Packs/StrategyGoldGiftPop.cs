public sealed class StrategyGoldGiftPop() : GiftCentrePop(QTK.MainPopId.PREFERENTIAL_GIFT_GOLD, ActivityTypeID.PREFERENTIAL_GIFT_GOLD);
