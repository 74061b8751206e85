/// <summary>An item that the player has earned and not yet been given.</summary>
public sealed class OwedItemVO : ItemVO
{
    public EItemChgReason reason;
    public InfoReportSource source;
}
