public sealed class UISwitchMapSliderData
{
    /// <summary>Called when the last dot is reached.</summary>
    public Action finish;
}
