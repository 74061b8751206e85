public sealed class SettlementDropRelayData
{
    /// <summary>From top to bottom.</summary>
    public List<DropRelayType> dropRelayTypeList;
    public int Exchange_num;
}
