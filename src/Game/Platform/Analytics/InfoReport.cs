/*
 * Shapes reports on items, coins, sign-ins, slots, map changes and advertisements, and sends them
 * through AnalyticInit.OnEvent. Gains and uses of items enter at ReportPropInfo, which finds
 * level, source codes and item type and picks one of four reports. The private Send ends each
 * path, turning the values into JSON and catching failures; item reports pass through SendWithLine
 * first, to gain the level type. Nothing is stored here: totals and progress are read from the
 * player's models at the moment of the report.
 */
using System.Globalization;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using QTK;

/// <summary>Reports with a shape of their own. The names of the members are the keys that are told, misspelt or not.</summary>
public static class InfoReport
{
    /// <summary>
    /// Gains of exchange items are told with this source whatever codes.CoinSource says.
    /// </summary>
    const string ExchangeSource = "17";

    static ItemDataModel Items => Player.itemDataModel;
    static GameDataModel Progress => Player.gameDataModel;
    /// <summary>
    /// Read anew at each use, so a report always follows the line being played at that moment.
    /// </summary>
    static GameCSVType Line => GameViewLogicData.m_Instance.m_gameCsvType;

    /// <summary>Every gain and use of an item comes here, and is told by what kind of item it is.</summary>
    /// <param name="limitUseType">1 for items that ran out unused.</param>
    public static void ReportPropInfo(int itemID, int nOriginalChgNum, EItemChgReason reason, InfoReportSource infoSource, bool isGet, int limitUseType)
    {
        // The level is tested before the step back for results: a player who has just finished
        // level 1 stands at 2, passes the test and is told as 1.
        int level = Progress.GetStageId(Line);
        if (level < 1)
            return;
        // At the results the next level is the current one already; what they pay belongs to the one before.
        if (infoSource == InfoReportSource.UIResult)
            level--;
        var codes = ItemSourceCodes.Of(infoSource, reason);
        var type = ItemVO.GetItemType(itemID);
        var record = Progress.GetGameDataVO(Line);
        // Four currencies have short codes, so 1001 is told as "1" and 1012 as "4"; any other item
        // goes by its own id.
        string coin = Spell(itemID switch { 1001 => 1, 1004 => 2, 1002 => 3, 1012 => 4, _ => itemID });
        // Item types without a case here are not reported. In each pair the case with isGet must
        // come first, since the one after it takes whatever is left.
        switch (type)
        {
            case EItemType.Currency or EItemType.ExchangeItem when isGet:
                ReportGameCoinGet(coin, type == EItemType.Currency ? codes.CoinSource : ExchangeSource, nOriginalChgNum, level, Items.GetItemGetMap(itemID));
                break;
            case EItemType.Currency or EItemType.ExchangeItem:
                ReportGameCoinUse(coin, codes.UseType, nOriginalChgNum, level, Items.GetItemUsedMap(itemID));
                break;
            case EItemType.SkillItem when isGet:
                ReportPropGet(Spell(itemID), codes.PropScene, codes.PropSource, nOriginalChgNum);
                break;
            case EItemType.SkillItem:
                // The record may be null for a line that has none; steps and seconds are then told
                // as 0.
                ReportPropUse(Spell(itemID), Spell((int)reason), level, Spell(level), record?.flipWordTimes ?? 0, SecondsInLevel(record), 0, limitUseType);
                break;
        }
    }

    /// <summary>
    /// The parameters' names become JSON keys through the anonymous object, so renaming one changes
    /// the report. The running total is looked up by turning the type's text back into an item id.
    /// </summary>
    public static void ReportPropGet(string g_item_type, string g_get_scene, string g_get_source, int g_get_count) => SendWithLine("g_item_get", new
    {
        g_item_type, g_get_scene, g_get_source, g_get_count, g_get_count_total = Items.GetItemGetMap(g_item_type.ToInt(0)),
        g_level_version = Progress.StageVerson,
    });

    public static void ReportPropUse(
        string g_item_type, string g_use_type, int g_level_id, string g_level_id_str, int g_use_step, int g_use_time, int g_use_count, int g_limit_use_type)
        => SendWithLine("g_item_use", new
        {
            g_item_type, g_use_type, g_level_id, g_level_id_str, g_use_step, g_use_time, g_limit_use_type,
            g_use_count_total = Items.GetItemUsedMap(g_item_type.ToInt(0)), g_level_version = Progress.StageVerson,
        });

    public static void ReportGameCoinGet(string g_coin_type, string g_get_source, int g_get_count, int g_level_id, int g_get_count_total)
        => Send("g_coin_get", new { g_coin_type, g_get_source, g_get_count, g_level_id, g_get_count_total, g_level_version = Progress.StageVerson });

    public static void ReportGameCoinUse(string g_coin_type, string g_use_type, int g_use_count, int g_level_id, int g_use_count_tatal)
        => Send("g_coin_use", new { g_coin_type, g_use_type, g_level_id, g_use_count, g_use_count_tatal, g_level_version = Progress.StageVerson });

    /// <summary>
    /// The tip count comes from the item model and not from the caller, so it shows the state at
    /// the time of the call.
    /// </summary>
    public static void ReportSignIn(string g_sign_day, string g_sign_type)
        => Send("g_sign", new { g_sign_day, g_sign_type, g_sign_tip = Items.GetSaveSignNoReadyCount() });

    public static void ReportSlotOpen(int g_trace_id, int g_trace_open_type, int g_trace_skin_id)
        => Send("g_trace_open", new { g_trace_id, g_trace_open_type, g_trace_skin_id });

    /// <summary>
    /// The two maps are sent as JSON text inside a string value, not as nested objects. A missing
    /// skin map becomes an empty string, so its key is still present.
    /// </summary>
    public static void ReportSlotClose(
        int g_trace_id, int g_trace_close_type, int g_trace_skin_id, Dictionary<int, int> g_coin_num, Dictionary<int, int> g_skin_select_time)
        => Send("g_trace_cancel", new
        {
            g_trace_id, g_trace_close_type, g_trace_skin_id, g_coin_num_list = Json.Write(g_coin_num),
            g_skin_select_time = g_skin_select_time is null ? "" : Json.Write(g_skin_select_time),
        });

    public static void ReportSlotGet(int g_trace_id, int g_trace_get_type, int g_trace_skin_id)
        => Send("g_trace_get", new { g_trace_id, g_trace_get_type, g_trace_skin_id });

    public static void ReportHoutUIOpen(int g_update_type) => Send("g_update_open", new { g_update_type });
    public static void ReportHotRewardClaim(int g_update_type, int g_level_id, int g_task_id)
        => Send("g_update_claim", new { g_update_type, g_level_id, g_task_id });

    public static void ReportExchagnePreviewOpen(int g_preview_type, int g_level_id) => Send("g_exchange_preview_open", new { g_preview_type, g_level_id });
    public static void ReportExchagnePreviewClose(int g_preview_type) => Send("g_exchange_preview_close", new { g_preview_type });

    /// <summary>
    /// The keys are set by hand here, so the parameters can be renamed without changing the report.
    /// </summary>
    public static void ReportAreaUnLock(int areaID, int prosperity) => Send("g_area_unlock", new { unlock_area = areaID, porsperity = prosperity });

    /// <param name="activityList">The main screen's icons, such as "3;12;".</param>
    public static void ReportSwitchMapAccept(int source, string activityList)
        => Send("g_loading_map_accept", new { g_loading_switching_mode = source, g_activity = activityList });

    public static void ReportSwitchMapComplete(float dur) => Send("g_loading_map_complete", new { g_loading_dur = dur });
    public static void ReportSceneUIToTask(int type) => Send("g_task_start", new { g_task_start_type = type });

    /// <param name="isOpen">1 when it opens, 0 when it closes.</param>
    public static void ReportAreaComplete(int isOpen, int areaCompleteId, int taskId)
        => Send("g_region_popup", new { g_popup_type = isOpen, g_region_id = areaCompleteId, g_task_id = taskId });

    /// <param name="clickType">0 when the player declined.</param>
    /// <param name="videoReslut">1 when it was watched to its end.</param>
    public static void ReportSuccessViewVideo(int clickType, int videoReslut)
        => Send("g_successview_video", new { g_seccessview_click = clickType, g_seccessview_click_result = videoReslut });

    /// <summary>In this sitting and all earlier ones.</summary>
    internal static int SecondsInLevel(GameDataVO record) => record is null ? 0 : (int)Math.Max(0, record.passTime + Clock.SinceScene - record.beginTime);

    static void SendWithLine(string key, object values)
    {
        // An anonymous object can't take another key, so its values are copied into a JObject
        // first.
        var all = JObject.FromObject(values);
        // The main line is told as 0 and the challenge as 3; on any other line the key is left
        // out.
        if (Line is GameCSVType.MainLine or GameCSVType.Challenge)
            all["g_level_type"] = Line == GameCSVType.MainLine ? 0 : 3;
        Send(key, all);
    }

    /// <summary>A report that fails must not stop what it tells of.</summary>
    static void Send(string key, object values)
    {
        // Covers writing the JSON as well as sending it. Values that a caller looks up while
        // building its object are read before this point, so an exception there still reaches the
        // game.
        try
        {
            string text = values is JObject free ? free.ToString(Formatting.None) : Json.Write(values);
            Log.I("Report...." + text);
            AnalyticInit.OnEvent(key, text);
        }
        catch (Exception fault)
        {
            Log.E($"OnAnalyticEvent...key....{key}.....{fault}");
        }
    }

    /// <summary>
    /// Keeps the digits and the minus sign independent of the computer's language.
    /// </summary>
    static string Spell(int number) => number.ToString(CultureInfo.InvariantCulture);
}
