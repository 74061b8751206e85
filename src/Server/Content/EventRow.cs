namespace Backend;

/// <summary>What an event is played with. Several rows of one event take turns.</summary>
sealed class EventRow
{
    /// <summary>The game knows no word for everybody.</summary>
    static readonly string[] allTags = ["natural", "valueless", "potential", "encourage", "interstitial", "fish", "dolphin", "whale"];

    public string ActivityId = "";
    /// <summary>1 for runs that last as the calendar says; with 2 and 3 the event itself has a say.</summary>
    public int Type = 1;
    public JObject Parameters = [];
    public string[] Labels = allTags;
}
