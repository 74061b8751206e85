public sealed class StrategyDiamondGiftPop() : GiftCentrePop(QTK.MainPopId.PREFERENTIAL_GIFT_GEM, ActivityTypeID.PREFERENTIAL_GIFT_GEM);
