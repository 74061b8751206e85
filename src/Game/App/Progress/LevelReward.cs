/// <summary>What a won level pays. All of it is owed from the win on: the results show it and pay it out.</summary>
public sealed class LevelReward
{
    /// <summary>Nothing for levels beside the main line.</summary>
    public OwedItemVO star;
    /// <summary>What was found in the level and not given at once.</summary>
    public readonly List<OwedItemVO> items = [];
    /// <summary>The chest that every win brings closer. Nothing when the last one has been opened.</summary>
    public IStarBoxVO box;
    /// <summary>The wins that the chest had before this one.</summary>
    public int boxProgress;
    /// <summary>The coins of a chest that is full now.</summary>
    public OwedItemVO boxCoins;
}
