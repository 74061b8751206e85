namespace Phone;

/// <summary>Writes what the game tells of its player into a file beside the save, a line for each call. Nothing reads it but people and tests.</summary>
public sealed class Reports(Handset phone) : Service(phone)
{
    const int MostBytes = 1 << 20;

    public BoundedFile Events { get; } = new("reports.jsonl", MostBytes);

    internal bool IsKeeping => Handset.Choices.KeepsReports;

    /// <summary>The values of all events of a name, oldest first.</summary>
    public List<JObject> Named(string name) => [.. Events.Read().Where(line => (string)line["name"] == name).Select(line => line["values"] as JObject ?? [])];

    internal override object Call(string method, object[] arguments)
    {
        string first = TextAt(arguments, 0), second = TextAt(arguments, 1);
        switch (method)
        {
            // Nobody comes here by a link or an advertisement.
            case "getDeeplink" or "getOneLinkConversionData": return "";
            // Every event carries these values itself.
            case "setPublicEventProperties": break;
            case "onEvent" or "sendFirebaseEvent" or "sendAppsFlyerEvent" or "sendFacebookEvent" or "FacebookStandardEvent":
                Write(method, first, second);
                break;
            case "setUserProperties": Write(method, null, first); break;
            case "setAccount": Write(method, null, Json.Write(new { id = first })); break;
            case "setOnceProperty" or "setAddedProperty" or "setFirebaseUserProperty": Write(method, first, Json.Write(new { value = second })); break;
            case "logPurchaseEvent": Write(method, "purchase", Json.Write(new { price = arguments[0], currency = second, product = arguments[2] })); break;
            default: throw Unknown(method);
        }
        return null;
    }

    /// <summary>Only the second button stops the reports and deletes them; the back key leaves all as it was.</summary>
    internal void AskForLeave()
    {
        QuestionSheet sheet = null;
        sheet = Handset.Show<QuestionSheet>("PhoneQuestion", isYes =>
        {
            if (!isYes && !sheet.IsRefused)
                return;
            Handset.Choices.KeepsReports = isYes;
            Handset.Choices.Save();
            if (isYes)
                return;
            Events.Delete();
            Handset.Facts.Crashes.Delete();
        });
        sheet.Fill("Reports", "clipboard");
    }

    void Write(string call, string name, string values)
    {
        if (!IsKeeping)
            return;
        var line = new JObject { ["time"] = WallClock.UnixSeconds, ["call"] = call, ["name"] = name, ["values"] = new JRaw(values is "" ? "null" : values) };
        for (int i = Trouble switch { Trouble.None => 1, Trouble.Twice => 2, _ => 0 }; i > 0; i--)
            Events.Add(line);
    }
}
