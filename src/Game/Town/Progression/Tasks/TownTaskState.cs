public enum TownTaskState
{
    /// <summary>Received, not paid for.</summary>
    STOP,
    /// <summary>Its countdown runs.</summary>
    STASRT,
    /// <summary>Done and rewarded, but still on the list.</summary>
    COMPLETE,
    /// <summary>Its countdown is over; it waits for the player.</summary>
    TODO_COMPLETE,
    /// <summary>Off the list; its successors are on it.</summary>
    END,
}
