/// <summary>What paying for a task does.</summary>
public enum TownTaskType
{
    NONE,
    /// <summary>It is done at once.</summary>
    NORMAL,
    /// <summary>It builds its slot, behind a scaffold if it has a timer.</summary>
    BUILD,
    /// <summary>It counts down by itself.</summary>
    Timer,
    /// <summary>It counts down over a slot that it doesn't build.</summary>
    PROP_TIMER,
    EVENT,
}
