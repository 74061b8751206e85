/// <summary>A task that the player has received.</summary>
[StandIn]
public sealed class TownTaskVO
{
    public int TaskType;
    /// <summary>Seconds that it takes.</summary>
    public int Timer;

    public int TaskID;
}
