using Newtonsoft.Json.Linq;
using QTK;

/// <summary>One run of an event or offer, as the server lists it. Times are seconds since 1970.</summary>
public class ActivityVO : BaseVO
{
    /// <summary>Kinds of entries whose model decides when they are over.</summary>
    public const int UpdatedByModel = 2, StartedByModel = 3;

    /// <summary>Of this run. Negative for runs that the game starts itself.</summary>
    public string id = "";
    /// <summary>An <see cref="ActivityTypeID"/>.</summary>
    public string activityId = "";
    public long showTime;
    /// <summary>Above 0: a closing phase follows the end, until <see cref="showTime"/>.</summary>
    public long show;
    public long countdown;
    public long beginTime;
    public long endTime;
    public int type;
    public int stop;
    public int closed;
    public JObject parameters = [];
    /// <summary>The tags of the players whom it is meant for.</summary>
    public List<string> labels = [];

    internal bool EndsByModel => type is UpdatedByModel or StartedByModel;

    /// <summary>
    /// The server counts the player's midnights in whole hours from Greenwich, as they were at the login. Summer time may begin or end before a run does.
    /// </summary>
    internal void KeepToMidnight(TimeZoneInfo zone)
        => (beginTime, endTime, showTime) = (MidnightAt(beginTime, zone), MidnightAt(endTime, zone), MidnightAt(showTime, zone));

    internal bool Is(ActivityTypeID kind) => activityId.ToInt(0) == (int)kind;
    internal bool IsFor(string tag) => labels?.Contains(tag) is true;

    /// <summary>A run's id as a number; 0 for anything else.</summary>
    internal static long NumberOf(string id) => long.TryParse(id, out long number) ? number : 0;

    /// <summary>Runs that were started by hand end at any second, and keep it.</summary>
    static long MidnightAt(long second, TimeZoneInfo zone)
    {
        const int HalfAnHour = 1800;
        if (second <= 0 || second % HalfAnHour != 0)
            return second;
        var time = TimeZoneInfo.ConvertTime(DateTimeOffset.FromUnixTimeSeconds(second), zone).DateTime;
        var midnight = time.AddHours(1).Date;
        return Math.Abs((time - midnight).TotalHours) > 1 || zone.IsInvalidTime(midnight) ? second
            : new DateTimeOffset(midnight, zone.GetUtcOffset(midnight)).ToUnixTimeSeconds();
    }
}
