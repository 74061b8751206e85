/// <summary>Coins for players who run short of them.</summary>
[StandIn]
public class CommonStrategyGiftGoldModel : CommonActivityGiftBaseModel;
