/// <summary>Reports with a shape of their own. Nobody reads them yet.</summary>
[StandIn]
public static class InfoReport
{
    /// <param name="limitUseType">1 for items that ran out unused.</param>
    public static void ReportPropInfo(int itemID, int nOriginalChgNum, EItemChgReason reason, InfoReportSource infoSource, bool isGet, int limitUseType) { }

    /// <param name="clickType">0 when the player declined.</param>
    /// <param name="videoReslut">1 when it was watched to its end.</param>
    public static void ReportSuccessViewVideo(int clickType, int videoReslut)
        => AnalyticInit.OnEvent("g_successview_video", $$"""{"g_seccessview_click":{{clickType}},"g_seccessview_click_result":{{videoReslut}}}""");
}
