/// <summary>Tells whoever counts which stories are seen to their end.</summary>
static class CGAnalytics
{
    public static void Start(string story) => AnalyticInit.OnEvent("g_CG_start", $$"""{"g_CG_Name":"{{story}}"}""");

    /// <param name="from">1 when the player skipped it.</param>
    public static void Finish(string story, int from)
        => AnalyticInit.OnEvent("g_CG_finish", $$"""{"g_CG_type":{{from}},"g_CG_Name":"{{story}}"}""");
}
