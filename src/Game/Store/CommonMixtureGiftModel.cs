/// <summary>A bit of everything for some days. Closed for now.</summary>
public class CommonMixtureGiftModel : CommonActivityGiftBaseModel;
