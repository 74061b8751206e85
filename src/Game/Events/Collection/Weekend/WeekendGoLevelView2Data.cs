/// <summary>How one of the race's screens was opened.</summary>
public sealed class WeekendGoLevelView2Data
{
    /// <summary>A gift has just been paid: a bubble shows the next one.</summary>
    public bool ShowNextReward;
    public bool isClickOpen;
}
