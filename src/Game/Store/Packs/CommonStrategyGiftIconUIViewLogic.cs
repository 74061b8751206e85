/// <summary>An icon for a strategy pack alone. The main screen shows the gift centre's instead.</summary>
public sealed class CommonStrategyGiftIconUIViewLogic : CommonGiftIconUIViewLogic
{
    protected override void Open() => Show<CommonStrategyGiftViewLogic>(new CommonStrategyGiftViewData { state = OfferState.FromIcon, dataModel = dataModel });
}
