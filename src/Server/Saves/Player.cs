namespace Backend;

/// <summary>All that the server knows of one game. Kept whole as JSON: the names are part of the file.</summary>
sealed class Player
{
    const int MostClosedRuns = 100;

    public long Id;
    /// <summary>The id of the last record that was stored.</summary>
    public long Increment;
    /// <summary>How many uploads brought something new.</summary>
    public int Commit;
    public JObject Archive = [];
    /// <summary>The records of the last upload, and of the last one before each other login, by their ids: only these can be sent again.</summary>
    public Dictionary<long, string> LastRecordHashes = [];
    /// <summary>The increment at the last login.</summary>
    public long LoginIncrement;
    /// <summary>Hours from UTC: days begin at the player's own midnight.</summary>
    public int Timezone;
    public int DaysOnline, LastDayOnline;
    public int DaysSignedIn, LastDaySignedIn;
    public long SignInTime;
    public bool WasBound;
    public HashSet<long> ClaimedMails = [];
    public List<long> ClosedRuns = [];
    /// <summary>Started from the developer menu.</summary>
    public List<Run> OwnRuns = [];

    internal DateOnly Today(DateTimeOffset now) => DateOnly.FromDateTime(now.UtcDateTime.AddHours(Timezone));
    internal long MidnightOf(DateOnly day) => new DateTimeOffset(day, TimeOnly.MinValue, TimeSpan.FromHours(Timezone)).ToUnixTimeSeconds();

    internal void CountDayOnline(DateTimeOffset now)
    {
        if (Today(now).DayNumber > LastDayOnline)
            (DaysOnline, LastDayOnline) = (DaysOnline + 1, Today(now).DayNumber);
    }

    internal void SignIn(DateTimeOffset now)
    {
        if (Today(now).DayNumber > LastDaySignedIn)
            (DaysSignedIn, LastDaySignedIn, SignInTime) = (DaysSignedIn + 1, Today(now).DayNumber, now.ToUnixTimeSeconds());
    }

    internal void Close(long run)
    {
        if (ClosedRuns.Contains(run))
            return;
        ClosedRuns.Add(run);
        if (ClosedRuns.Count > MostClosedRuns)
            ClosedRuns.RemoveAt(0);
    }

    /// <summary>Always the whole archive: the game replaces its copy by it.</summary>
    internal JObject ToReply() => new(Archive)
    {
        ["increment"] = Increment,
        ["commit"] = Commit,
        ["online"] = DaysOnline,
        ["signin"] = DaysSignedIn,
        ["signinTime"] = SignInTime,
        ["id"] = Id,
    };
}
