public sealed class EnergyViewData
{
    /// <summary>Called when the dialog has closed, whatever the player did.</summary>
    public Action CallBackClose;
    /// <summary>Something needs <see cref="consumeNum"/> energy.</summary>
    public bool isConsume;
    public int consumeNum;
    /// <summary>The help has led here.</summary>
    public bool isAutoOpen;
}
