/// <summary>An exchange event.</summary>
public sealed class ExchangeDataVO
{
    /// <summary>Its token.</summary>
    public int itemId;
}
