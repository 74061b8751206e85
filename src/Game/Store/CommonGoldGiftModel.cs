/// <summary>Coins for some days.</summary>
[StandIn]
public class CommonGoldGiftModel : CommonActivityGiftBaseModel;
