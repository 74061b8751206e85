/// <summary>
/// Carries the callback, possibly null, that the stall invokes on leaving.
/// </summary>
public sealed class RichmanGiftViewData
{
    public Action closeCall;
}
