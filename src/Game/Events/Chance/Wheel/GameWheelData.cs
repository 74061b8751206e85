/// <summary>How often the lucky wheel was turned in levels.</summary>
public sealed class GameWheelData : QTK.BaseVO
{
    /// <summary>The day of the year.</summary>
    public int Date;
    public int TodaySpinTime, LevelSpinTime;
}
