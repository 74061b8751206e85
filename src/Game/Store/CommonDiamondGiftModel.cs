/// <summary>Diamonds for some days. Closed for now.</summary>
public class CommonDiamondGiftModel : CommonActivityGiftBaseModel;
