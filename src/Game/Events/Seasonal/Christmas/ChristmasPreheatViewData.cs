public sealed class ChristmasPreheatViewData
{
    public int state;
    /// <summary>1 from the marker in the town, 2 from the icon.</summary>
    public int openType;
    /// <summary>A decoration has just been received, and flies to the list.</summary>
    public bool isReward;
}
