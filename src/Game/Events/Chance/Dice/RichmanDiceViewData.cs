public sealed class RichmanDiceViewData
{
    /// <summary>Gets the chosen face once the picker has closed.</summary>
    public Action<int> callBack;
}
