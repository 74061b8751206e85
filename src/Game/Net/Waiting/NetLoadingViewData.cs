public sealed class NetLoadingViewData
{
    /// <summary>Seconds after which it goes even without an answer.</summary>
    public float waitLoadingTime = 30;
}
