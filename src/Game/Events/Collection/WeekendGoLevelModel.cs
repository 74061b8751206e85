/// <summary>The weekend's race through the levels.</summary>
[StandIn]
public class WeekendGoLevelModel : ActivityBaseDataModel
{
    public void AddWeekendGoLevelNum() { }

    /// <summary>The part of the race that is on; 0 for none.</summary>
    public int GetCurActivitySection() => 0;
}
