/// <summary>
/// Adds nothing to its base; the dialog reads it as CommonGiftViewData.
/// </summary>
public sealed class CommonStrategyGiftViewData : CommonGiftViewData;
