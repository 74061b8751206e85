/// <summary>Props for some days. Closed for now.</summary>
public class CommonPropGiftModel : CommonActivityGiftBaseModel;
