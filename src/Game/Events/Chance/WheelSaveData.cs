/// <summary>How often the lucky wheel was turned in levels.</summary>
[StandIn]
public class WheelSaveData
{
    public int TodaySpinTime, LevelSpinTime;
}
