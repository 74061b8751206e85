public sealed class MessageTipData
{
    public string text = "";
    /// <summary>Called when the box has closed.</summary>
    public Action action;
}
