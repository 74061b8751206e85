/// <summary>When a level offers the lucky wheel.</summary>
[StandIn]
public class GameWheelCondition
{
    public int CDTime, GoldLimit, ContinueErrorTime, IdleTime;
}
