/// <summary>What every won level pays. It is owed from the win on: the results show it and pay it out.</summary>
public sealed class LevelReward
{
    /// <summary>Null for levels beside the main line.</summary>
    public OwedItemVO star;
    /// <summary>The chest that every win brings closer. Null when the last one has been opened.</summary>
    public IStarBoxVO box;
    /// <summary>The wins that the chest had before this one.</summary>
    public int boxProgress;
    /// <summary>The coins of a chest that is full now.</summary>
    public OwedItemVO boxCoins;
}
