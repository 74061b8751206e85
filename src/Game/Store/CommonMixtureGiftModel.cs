/// <summary>A bit of everything for some days.</summary>
[StandIn]
public class CommonMixtureGiftModel : CommonActivityGiftBaseModel;
