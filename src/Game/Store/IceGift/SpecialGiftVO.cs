/// <summary>How far the series of ice gifts has come.</summary>
public sealed class SpecialGiftVO : QTK.BaseVO
{
    public bool isOpen;
    /// <summary>The order of the open or last pack; 0 before the first.</summary>
    public int giftIndex;
    /// <summary>Its product, by the number that it has on every device.</summary>
    public int giftId;
    public bool isEnd;
    public long openTime = -1;
    /// <summary>The level at which the last pack closed.</summary>
    public int LastOverLevel = -9999;
}
