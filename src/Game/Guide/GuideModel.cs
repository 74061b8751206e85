/*
 * Keeps three records on the device: the names of finished guides, the analytics of the guide that
 * started last, and the cosplay flags. InitModel restores them; afterwards each change made
 * through a saving method is written at once. The finished list holds file names while the server
 * exchanges numeric ids, so traffic in either direction goes through GuideManager's lookups, and
 * entries without a matching row drop out there. ReportStart opens an analytics record and
 * ReportEnd closes it.
 */
using Newtonsoft.Json;
using QTK;

/// <summary>Which guides the player has been through.</summary>
public sealed class GuideModel : BaseModel
{
    internal const string listKey = "GUIDE_VO";
    const string GuideDataKey = "GuideDataKey", AnalyticGuide = "ANALYTIC_GUIDE";
    const int LocalDataStep = 7;

    public SerializableDataList<string> GuideVO = new();
    /// <summary>Of the guide that started last.</summary>
    public GuideAnalyticData CurGuideAnalyticData = new();
    public GameGuideDataVO GuideDataVo = new();

    static GuideManager Guides => GuideManager.Instance;

    /// <summary>
    /// Replaces all three objects before restoring, so references taken earlier go stale. The
    /// finished list must be restored before the closing check, which reads it through IsFinish.
    /// </summary>
    public override void InitModel()
    {
        (GuideVO, CurGuideAnalyticData, GuideDataVo) = (new(), new(), new());
        Restore(listKey, GuideVO);
        Restore(AnalyticGuide, CurGuideAnalyticData);
        Restore(GuideDataKey, GuideDataVo);
        // The game was ended between the guide's saving itself and its last line.
        if (CurGuideAnalyticData is { guide_name: { Length: > 0 } name, IsAnalytic: false } && IsFinish(name))
            ReportEnd("g_tutorial_quit");
    }

    public bool IsFinish(string guideName) => GuideVO.list.Contains(guideName);

    public void AddFinish(string guideName)
    {
        // A repeated finish stops here, before the save and the upload.
        if (IsFinish(guideName))
            return;
        GuideVO.list.Add(guideName);
        SaveItem(listKey, GuideVO.ToJson());
        SaveGuideToServer(guideName);
    }

    /// <summary>For developers; it is not saved.</summary>
    public void RemoveFinishGuide(string guideName) => GuideVO.list.Remove(guideName);

    /// <summary>
    /// Swaps in a whole new record and saves it before sending the event, so InitModel can still
    /// find it if the game ends in mid-guide.
    /// </summary>
    public void ReportStart(GuideData guide)
    {
        CurGuideAnalyticData = new()
        {
            g_tutorial_type = "auto", g_tutorial_scene = "1", g_tutorial_id = guide.id, guide_name = guide.FileName,
            g_tutorial_level_id = GuideManager.Level, g_tutorial_step = guide.Step, guide_begin_time = TimeUtils.GetTimeSeconds(),
        };
        SaveAnalyticData();
        AnalyticInit.OnEvent("g_tutorial_start", CurGuideAnalyticData.GetDataDicToString(false));
    }

    /// <summary>
    /// Marks the record as reported and saves it before sending; otherwise the next InitModel could
    /// report the same finished guide again.
    /// </summary>
    public void ReportEnd(string eventName)
    {
        (CurGuideAnalyticData.guide_end_time, CurGuideAnalyticData.IsAnalytic) = (TimeUtils.GetTimeSeconds(), true);
        SaveAnalyticData();
        AnalyticInit.OnEvent(eventName, CurGuideAnalyticData.GetDataDicToString(true));
    }

    public void SaveAnalyticData() => SaveItem(AnalyticGuide, RecordJson.Write(CurGuideAnalyticData));
    public void SaveGameGuideData() => SaveItem(GuideDataKey, RecordJson.Write(GuideDataVo));

    public bool IsOpenCosplay() => GuideDataVo.isOpenCosplay;
    public bool IsFinishCosplayAnim() => GuideDataVo.isFinishCosplayAnim;

    public void SetCosplayOpenState(bool open)
    {
        GuideDataVo.isOpenCosplay = open;
        SaveGameGuideData();
    }

    public void SetFinishCosplayAnim(bool open)
    {
        GuideDataVo.isFinishCosplayAnim = open;
        SaveGameGuideData();
    }

    /// <summary>The server's list takes the place of ours, unless it says nothing.</summary>
    public void SyncGuideServerData(object data)
    {
        // An empty, missing or unreadable list leaves the local one untouched.
        if (IdsIn(data) is not { Count: > 0 } ids)
            return;
        // Ids without a row are dropped and repeats collapse: with 99 unknown, [3, 3, 99] leaves
        // one name. Local names that the server didn't send are lost.
        GuideVO.list = [.. ids.Select(id => Guides.GetGuideDataById(id)?.FileName).OfType<string>().Distinct()];
        SaveItem(listKey, GuideVO.ToJson());
        Log.I($"[Guide] The server knows {string.Join(", ", ids)}");
    }

    public object GetGuideDataToServer()
    {
        AnalyticInit.GetLocalDataAnalytic(LocalDataStep);
        return FinishedIds();
    }

    /// <summary>Our state has won: the server hears all of it again.</summary>
    public void DataConflictChange(object data)
    {
        if (FinishedIds() is { Count: > 0 } ids)
            Upload(ids);
    }

    /// <summary>
    /// Sends just this guide's id; a name without a row stays finished locally but is not uploaded.
    /// </summary>
    public void SaveGuideToServer(string guideName)
    {
        if (Guides.GetGuideDataByName(guideName) is { } row)
            Upload([row.id]);
    }

    public void SaveNoneGuideToServer() => Upload([]);

    List<int> FinishedIds() => [.. GuideVO.list.Select(Guides.GetGuideDataByName).OfType<GuideData>().Select(static row => row.id).Distinct()];

    static void Upload(List<int> ids) => ServerManager.Instance.UpdateDataToServer(ServerKey.GuideData, ids, true);

    static List<int> IdsIn(object data)
    {
        try
        {
            // A ready list is used as it is; anything else is parsed from its text as JSON.
            return data as List<int> ?? Json.Read<List<int>>(data?.ToString() ?? "");
        }
        catch (JsonException fault)
        {
            Log.W($"[Guide] The server's list can't be read: {fault.Message}");
            return null;
        }
    }
}
