/*
 * Keeps the player's running totals of play time, videos, wheel claims and purchases in
 * analyticsVO, and reports milestones when a total reaches a configured value. InitModel has to
 * run first: it restores the totals and subscribes to the purchase, video and timer events that
 * drive the rest. Play time, videos and outside callers go through OnFirebaseEvent, which looks up
 * names by value and age; purchases and first-day milestones go to Facebook's standard events.
 * Totals are saved as JSON under analyticsKey, and the orders already counted under a key of their
 * own.
 */
using System.Globalization;
using Newtonsoft.Json.Linq;
using QTK;

/// <summary>The milestones of a player's first days, and the sum of their purchases.</summary>
public class AnalyticsModel : BaseModel
{
    /// <summary>
    /// Holds the keys of counted orders, joined by semicolons, the newest last.
    /// </summary>
    const string CountedOrdersKey = "USER_ANALYTICS_ORDERS";
    const int SaveEvery = 30, Hour = 3600, MostOrders = 200;
    const decimal UsualThreshold = 9.99m;

    public enum EventPlatform { Firebase, Facebook }

    public readonly string analyticsKey = "USER_ANALYTICS_KEY";

    public AnalyticsVO analyticsVO = new();
    /// <summary>Seconds of play since the last save.</summary>
    public int TimeCount;

    static AnalyticManager Reports => SDKManager.Instance.analyticManager;
    static string Version => SDKManager.Instance.nativeManager.GetVersionCode();
    /// <summary>
    /// Seconds since the player registered; the limits in hours are multiplied by 3600 to compare
    /// with it.
    /// </summary>
    static long Age => TimeManager.Instance.GetTimeStamp(true) - Player.userDataModel.getRegisterTime();

    public override void InitModel()
    {
        analyticsVO = new();
        Restore(analyticsKey, text => analyticsVO = Json.Read<AnalyticsVO>(text) ?? new());
        // Saved text may hold an explicit null for the list, which would break Except and AddRange
        // in RemoveEvent.
        analyticsVO.sendEventList ??= [];
        EventManager.Instance.AddEventListener(EventManager.EVENT_PURCHASE_COMPLETE, PurchaseSuccess);
        EventManager.Instance.AddEventListener(EventManager.EVENT_VIDEO_SUCCESS, VideoSuccess);
        EventManager.Instance.AddEventListener(UserEventType.UPDATE_TIMER, TimeUpdate);
        // The version is written once and then kept, so after an update it differs from the
        // running one and OnFirebaseEvent falls silent. The listeners are added above because this
        // return is the usual way out.
        if (analyticsVO.InstallVersion.IsNotNullAndEmpty())
            return;
        analyticsVO.InstallVersion = Version;
        SaveUserPBData();
    }

    public void SaveUserPBData() => SaveItem(analyticsKey, Json.Write(analyticsVO));

    public void PurchaseSuccess(int tag, object val)
    {
        // IsFirstReportOf stands last because it records the order as it checks: only a successful
        // purchase that is not restored and has a product may use up its key.
        if (val is PayEventData { isSuccess: true, payCallbackData: { reStored: "0" } order, shopVO: { } product } && IsFirstReportOf(order))
            StandardEvent_IAP(product);
    }

    public void VideoSuccess(int tag, object val)
    {
        analyticsVO.RewardVideoNum++;
        // Saved before reporting, so the count survives even if a report fails.
        SaveUserPBData();
        OnFirebaseEvent(FirebaseEventType.rewardvideo_h_video, analyticsVO.RewardVideoNum);
    }

    public void TimeUpdate(int tag, object tempData)
    {
        analyticsVO.playtime++;
        // Saves once in 30 ticks. If the game stops in between, up to 29 seconds of play are lost,
        // unless something else has saved the totals meanwhile.
        if (++TimeCount < SaveEvery)
            return;
        TimeCount = 0;
        SaveUserPBData();
        // Whole minutes: 60 and 90 seconds both give 1, which is why play time needs the filter in
        // RemoveEvent.
        OnFirebaseEvent(FirebaseEventType.playtime_h_min, analyticsVO.playtime / 60);
    }

    /// <summary>Tells the milestones of a kind that have just been reached in time.</summary>
    public void OnFirebaseEvent(FirebaseEventType eventType, int judgeValue)
    {
        if (analyticsVO.InstallVersion != Version)
        {
            Log.I("OnFirebaseEvent:不是安装版本-->不打点 (not the version that was installed first: nothing is reported)");
            return;
        }
        foreach (string name in Reached(EventPlatform.Firebase))
        {
            Reports.SendFirebaseEvent(name, "");
            Reports.SendAppsFlyerEvent(name, "");
        }
        // Facebook has constants of its own, so its milestones may lie at other values than those
        // above.
        foreach (string name in Reached(EventPlatform.Facebook))
            Reports.SendFacebookEvent(name, "");

        // The same minute of play time may come twice, and is reported once. Every other value comes only once.
        List<string> Reached(EventPlatform platform)
        {
            var names = GetHourEventList(platform, eventType, judgeValue);
            if (eventType == FirebaseEventType.prosperity_h_level)
                names.ForEach(name => Log.I("morkel--->> {0}-繁荣度打点  {1} (prosperity reported)", platform == EventPlatform.Firebase ? "FirBase" : "FaceBook", name));
            // Names start with the platform's prefix, so telling a milestone to Firebase doesn't
            // hold it back from Facebook.
            return eventType == FirebaseEventType.playtime_h_min ? RemoveEvent(names) : names;
        }
    }

    /// <summary>Names such as "fbase_completeLevel_24h_10level", from constants of the form "hours;value|…".</summary>
    public List<string> GetHourEventList(EventPlatform eventPlatform, FirebaseEventType eventType, int judgeValue)
    {
        string key = (eventPlatform == EventPlatform.Facebook ? "facebook_" : "fbase_") + eventType;
        // The enum's name supplies the parts: "fbase_completeLevel_h_level" splits into fbase,
        // completeLevel, h and level. A new member of FirebaseEventType needs the same three-part
        // form, or the indexes below fail.
        string[] words = key.Split('_');
        var names = new List<string>();
        // With "24;10|48;10" and the value 10, a player 30 hours old gets only the 48h name. The
        // value must match exactly, so a skipped value is not made up for later. A missing
        // constant or an entry without exactly two parts yields nothing.
        foreach (string entry in (StaticDataManager.instance.getConfigConstant(key, null) ?? "").Split('|'))
            if (entry.Split(';') is [var hours, var value] && value.ToInt(-1) == judgeValue && Age < (long)hours.ToInt(0) * Hour)
                names.Add($"{words[0]}_{words[1]}_{hours.ToInt(0)}{words[2]}_{judgeValue}{words[3]}");
        return names;
    }

    /// <summary>Those that have not been told yet; they count as told from now on.</summary>
    public List<string> RemoveEvent(List<string> eventList)
    {
        // Except works on sets, so a name that stands twice in eventList comes out once.
        List<string> fresh = [.. eventList.Except(analyticsVO.sendEventList)];
        analyticsVO.sendEventList.AddRange(fresh);
        if (fresh.Count > 0)
            SaveUserPBData();
        return fresh;
    }

    public void StandardEvent_IAP(ShopVO shopVO)
    {
        analyticsVO.IAP_count++;
        // A price that can't be read adds 0, but the purchase still counts in IAP_count.
        analyticsVO.IAP_amount += DecimalIn(shopVO.price) ?? 0;
        Reports.LogPurchaseEvent(shopVO.price_amount_micros, shopVO.currencyCode, shopVO.payId);
        if (analyticsVO.IAP_count == 1)
            Reports.FacebookStandardEvent("fb_mobile_add_payment_info");
        // The sum must exceed the threshold: exactly 9.99 isn't enough by default, while 4.99 and
        // 5.99 together are. The flag is saved below, so this is told once.
        if (!analyticsVO.IAP_999 && analyticsVO.IAP_amount > (DecimalIn(StaticDataManager.instance.getConfigConstant("FBPurchaseNum", null)) ?? UsualThreshold))
        {
            Reports.FacebookStandardEvent("fb_mobile_complete_registration");
            analyticsVO.IAP_999 = true;
        }
        SaveUserPBData();
    }

    /// <summary>
    /// Exactly 24 hours still counts here, whereas the limits in GetHourEventList exclude their
    /// last second.
    /// </summary>
    public bool in24h() => Age <= 24 * Hour;

    public void StandardEvent_PassStage() => TellOnFirstDay(Player.gameDataModel.gameDataVO.stage switch
    {
        5 => "fb_mobile_tutorial_completion",
        25 => "fb_mobile_achievement_unlocked",
        31 => "fb_mobile_content_view",
        _ => null,
    });

    public void StandardEvent_wheelClaim()
    {
        // Counts claims after the first day too; only the report depends on the player's age.
        analyticsVO.WheelClaimNum++;
        SaveUserPBData();
        TellOnFirstDay(analyticsVO.WheelClaimNum switch { 1 => "fb_mobile_rate", 2 => "fb_mobile_level_achieved", _ => null });
    }

    /// <summary>The server may know of purchases on other computers. The sums never fall.</summary>
    public void SyncServerIAPData(string dataJson)
    {
        if (dataJson.IsNullOrEmpty() || Json.Parse(dataJson) is not JObject data)
            return;
        // Each sum takes its own maximum: 5.00 in 2 purchases here and 12.00 in 1 on the server
        // become 12.00 in 2. A missing or nested amount counts as 0.
        decimal amount = Math.Max(analyticsVO.IAP_amount, DecimalIn((string)(data[ServerKey.UserAmount] as JValue)) ?? 0);
        int count = Math.Max(analyticsVO.IAP_count, ((string)(data[ServerKey.UserPaid] as JValue)).ToInt(0));
        // Nothing has grown, so there is nothing to save.
        if (amount == analyticsVO.IAP_amount && count == analyticsVO.IAP_count)
            return;
        (analyticsVO.IAP_amount, analyticsVO.IAP_count) = (amount, count);
        SaveUserPBData();
    }

    /// <summary>An order that had to wait is reported once more when it is handed out.</summary>
    bool IsFirstReportOf(PayCallbackData order)
    {
        // Without a key a repeat can't be recognised, so such an order is always reported.
        if (order.OrderKey() is not { Length: > 0 } key)
            return true;
        string[] counted = GetItem(CountedOrdersKey).Split(';', StringSplitOptions.RemoveEmptyEntries);
        if (counted.Contains(key))
            return false;
        // Keeps the latest 200 keys; an older order that came back would be counted again. The key
        // is stored before the report goes out, so a failure in between loses the report rather
        // than doubling it.
        SaveItem(CountedOrdersKey, string.Join(';', counted.Append(key).TakeLast(MostOrders)));
        return true;
    }

    void TellOnFirstDay(string name)
    {
        if (name is not null && in24h())
            Reports.FacebookStandardEvent(name);
        else if (name is not null)
            Log.I("qwm--不在24h内 (more than 24 hours ago)");
    }

    /// <summary>
    /// Reads a point as the decimal sign whatever the computer's language. Thousands separators and
    /// currency signs are not accepted: "1,299.00" gives null, and the callers choose the fallback.
    /// </summary>
    static decimal? DecimalIn(string text) => decimal.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out decimal number) ? number : null;
}
