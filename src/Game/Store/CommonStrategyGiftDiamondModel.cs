/// <summary>Diamonds for players who run short of them. Closed for now.</summary>
public class CommonStrategyGiftDiamondModel : CommonActivityGiftBaseModel;
