/// <summary>The weekend's race through the levels. Closed for now.</summary>
public class WeekendGoLevelModel : ActivityBaseDataModel
{
    public void AddWeekendGoLevelNum() { }
}
