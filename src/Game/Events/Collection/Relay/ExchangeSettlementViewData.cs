public sealed class ExchangeSettlementViewData
{
    public DropRelayType dropRelayType;
    /// <summary>Its place from the top.</summary>
    public int dropRelayIndex;
    public int Exchange_num;
}
