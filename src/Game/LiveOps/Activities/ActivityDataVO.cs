using Newtonsoft.Json.Linq;

/// <summary>What an event's model remembers of the run that it is in.</summary>
public class ActivityDataVO : QTK.BaseVO
{
    public long beginTime;
    public long endTime;
    public long showTime;
    public long countdown;
    public long showCountDown;
    /// <summary>The run's id; empty while there is none.</summary>
    public string activitySoleId = "";
    public bool isBeginHadPop;
    public bool isEndHadPop;
    public int activityType = 1;
    public JObject parameters = [];

    internal void TakeTimes(ActivityVO entry)
    {
        (beginTime, endTime, showTime) = (entry.beginTime, entry.endTime, entry.showTime);
        (countdown, showCountDown, activityType) = (entry.countdown, entry.show, entry.type);
    }
}
