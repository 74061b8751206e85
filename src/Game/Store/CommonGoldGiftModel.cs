/// <summary>Coins for some days. Closed for now.</summary>
public class CommonGoldGiftModel : CommonActivityGiftBaseModel;
