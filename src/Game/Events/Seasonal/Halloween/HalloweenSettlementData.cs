/// <summary>Where the player stands on the track.</summary>
public sealed class HalloweenSettlementData
{
    public int spaceNum, maxNum, progressNum;
    /// <summary>The reward reached last and the next one; null where there is none.</summary>
    public ItemRewardVO[] itemArray = new ItemRewardVO[2];
}
