/// <summary>How far an event has come.</summary>
public enum ActivityStatus
{
    /// <summary>As a question: how far is it now?</summary>
    DEFAULE_PARAM,
    NONE,
    PLAYING,
    END,
    /// <summary>Nothing can be won any more, only looked at and fetched.</summary>
    SHOW,
    REWARD,
}
