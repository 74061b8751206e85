/// <summary>Reports with a shape of their own. Nobody reads them yet.</summary>
public static class InfoReport
{
    /// <param name="limitUseType">1 for items that ran out unused.</param>
    public static void ReportPropInfo(int itemID, int nOriginalChgNum, EItemChgReason reason, InfoReportSource infoSource, bool isGet, int limitUseType) { }
}
