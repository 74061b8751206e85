using QTK;

/// <summary>
/// Lets tools and tests begin with the save of somebody who has seen the guides and today's greetings. The game itself knows nothing of it: it finds
/// the same texts in the store that a player leaves there.
/// </summary>
public static class SeenSave
{
    static readonly MainPopId[] greeters = [MainPopId.SIGN, MainPopId.WHEEL, MainPopId.RICHMAN, MainPopId.CHALLENGE_LEVEL];
    /// <summary>As if the clock had once been far ahead: whatever the date, they have popped up today.</summary>
    static readonly long late = new DateTimeOffset(2100, 1, 1, 0, 0, 0, TimeSpan.Zero).ToUnixTimeMilliseconds();

    [SurvivesReset] public static bool KnowsGuides;
    [SurvivesReset] public static bool IsGreeted;

    /// <summary>To be called when the store and the assets are open, before the models read.</summary>
    public static void Write()
    {
        if (KnowsGuides)
        {
            var finished = new SerializableDataList<string> { list = [.. GuideTable.ReadAll().Select(static row => row.FileName)] };
            Store.Set(GuideModel.listKey, finished.ToJson());
        }
        if (!IsGreeted)
            return;
        var marks = new MainPopModel();
        marks.InitModel();
        foreach (var greeter in greeters)
            marks.mainPopVoDic[(int)greeter] = new() { time = late };
        marks.SaveMainPopVoDic();
    }

    /// <summary>The greetings come again, as they would without this save.</summary>
    public static void ForgetGreetings()
    {
        IsGreeted = false;
        var marks = Player.mainPopModel;
        foreach (int greeter in marks.mainPopVoDic.Where(static mark => mark.Value.time == late).Select(static mark => mark.Key).ToList())
            marks.mainPopVoDic.Remove(greeter);
        marks.SaveMainPopVoDic();
    }
}
