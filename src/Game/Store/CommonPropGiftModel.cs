/// <summary>Props for some days.</summary>
[StandIn]
public class CommonPropGiftModel : CommonActivityGiftBaseModel;
