public sealed class FurnitureModelDataVo : QTK.BaseVO
{
    /// <summary>The second at which the gift ends, in spite of its name; -1 while there is none.</summary>
    public long furnitureGiftStartTime = -1;
}
