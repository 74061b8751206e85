/// <summary>Coins for players who run short of them. Closed for now.</summary>
public class CommonStrategyGiftGoldModel : CommonActivityGiftBaseModel;
