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

    [StandIn] public static void ReportSlotGet(int slotId, int source, int cosplayId) { }

    public static void ReportAreaUnLock(int aiAreaID, int prosperityLevel)
        => AnalyticInit.OnEvent("g_area_unlock", $$"""{"unlock_area":{{aiAreaID}},"porsperity":{{prosperityLevel}}}""");

    /// <param name="activity">The main screen's icons, such as "3;12;".</param>
    public static void ReportLoadingMapAccept(int source, string activity)
        => AnalyticInit.OnEvent("g_loading_map_accept", Json.Write(new { g_loading_switching_mode = source, g_activity = activity }));

    public static void ReportLoadingMapComplete(float seconds) => AnalyticInit.OnEvent("g_loading_map_complete", Json.Write(new { g_loading_dur = seconds }));

    /// <param name="type">1 when it opens, 0 when it closes.</param>
    public static void ReportRegionPopup(int type, int regionId, int taskId)
        => AnalyticInit.OnEvent("g_region_popup", Json.Write(new { g_popup_type = type, g_region_id = regionId, g_task_id = taskId }));

    public static void ReportExchagnePreviewOpen(int g_preview_type, int g_level_id)
        => AnalyticInit.OnEvent("g_exchange_preview_open", Json.Write(new { g_preview_type, g_level_id }));

    public static void ReportExchagnePreviewClose(int g_preview_type) => AnalyticInit.OnEvent("g_exchange_preview_close", Json.Write(new { g_preview_type }));

    public static void ReportSceneUIToTask(int type) => AnalyticInit.OnEvent("g_task_start", Json.Write(new { g_task_start_type = type }));
}
