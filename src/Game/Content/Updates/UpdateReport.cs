namespace QTK;

/// <summary>Tells whoever counts how an update is getting on.</summary>
static class UpdateReport
{
    /// <summary>Milliseconds.</summary>
    internal static long Now => (long)(Clock.UnscaledTime * 1000);

    /// <param name="values">Numbers below zero are not known, and left out.</param>
    internal static void Send(string sender, string name, Dictionary<string, object> values)
    {
        string data = SerializeHelper.ToJson(values.Where(static pair => pair.Value is not (int and < 0)).ToDictionary());
        Log.I("[{0}] OnEvent:[{1}]:{2}", sender, name, data);
        FeatureHooks.Report(name, data);
    }
}
