public sealed class AreaCompleteData
{
    public IAreaComplete curIAreaComplete;
    /// <summary>Called when it closes.</summary>
    public Action action;
}
