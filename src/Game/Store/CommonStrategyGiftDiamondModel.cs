/// <summary>Diamonds for players who run short of them.</summary>
[StandIn]
public class CommonStrategyGiftDiamondModel : CommonActivityGiftBaseModel;
