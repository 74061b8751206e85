/// <summary>When a level offers the lucky wheel.</summary>
public sealed class GameWheelCondition
{
    public int OpenLevelId, LevelGetTimeLimit, DailyGetTimeLimit;
    /// <summary>Seconds between two offers.</summary>
    public int CDTime;
    /// <summary>With no more coins than the limit, so many wrong words in a row bring it.</summary>
    public int GoldLimit, ContinueErrorTime;
    /// <summary>Seconds without a touch that bring it.</summary>
    public int IdleTime;
}
