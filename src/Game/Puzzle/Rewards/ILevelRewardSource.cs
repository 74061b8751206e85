/// <summary>A model, mostly an event's, that adds something of its own to every won level of the main line.</summary>
public interface ILevelRewardSource
{
    /// <summary>Called in the tick of the win. Gives the item, or owes it for the results to pay.</summary>
    /// <param name="level">The number of the level that was won.</param>
    /// <returns>What the results show; null or a count of 0 when there is nothing.</returns>
    ItemVO GiveLevelReward(int level);
}
