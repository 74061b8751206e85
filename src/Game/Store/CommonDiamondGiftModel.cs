/// <summary>Diamonds for some days.</summary>
[StandIn]
public class CommonDiamondGiftModel : CommonActivityGiftBaseModel;
