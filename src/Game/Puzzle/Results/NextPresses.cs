using System.Globalization;
using QTK;

/// <summary>Counts how many levels in a row the player goes on to without going home.</summary>
public static class NextPresses
{
    const string Key = "SuccessView_TapNext";

    public static void ReportNext()
    {
        Store.Set(Key, (Store.Get(Key).ToInt() + 1).ToString(CultureInfo.InvariantCulture));
        AnalyticInit.OnEvent("FunctionNext", """{"TapNext":1}""");
    }

    /// <param name="button">What the report calls the way that was taken.</param>
    public static void ReportHome(string button)
    {
        AnalyticInit.OnEvent("FunctionNext", SerializeHelper.ToJson(new Dictionary<string, int> { [button] = 1, ["NextTime"] = Store.Get(Key).ToInt() }));
        Store.Set(Key, "0");
    }
}
