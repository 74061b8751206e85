using QTK;
using static ActivityTypeID;

/// <summary>Which packs the gift centre shows: those that have popped up and are still open.</summary>
public class GiftIntegrationModel : BaseModel
{
    public const string saveDataKey = "KEY_GIFTINTEGRATION_DATA";
    const int SecondsPerTurn = 60;

    /// <summary>In the order in which they came.</summary>
    public List<int> giftActivityTypeList = [];

    /// <summary>When the centre was last closed, and the page that has its turn.</summary>
    long m_time;
    int m_idx;

    static long Now => TimeManager.Instance.GetTimeStamp(true);

    /// <summary>Null for the ice gift, and for whatever has no page.</summary>
    public static CommonActivityGiftBaseModel PackOf(ActivityTypeID type) => type switch
    {
        COMMON_GOLD_GIFT => Player.commonGoldGiftModel,
        COMMON_DIAMOND_GIFT => Player.commonDiamondGiftModel,
        COMMON_MIXTURE_GIFT => Player.commonMixtureGiftModel,
        PREFERENTIAL_GIFT_GOLD => Player.commonStrategyGiftGoldModel,
        PREFERENTIAL_GIFT_GEM => Player.commonStrategyGiftDiamondModel,
        _ => null,
    };

    public override void InitModel() => Restore(saveDataKey, text => giftActivityTypeList = Json.Read<List<int>>(text) ?? []);
    public virtual void SaveDataToDB() => SaveItem(saveDataKey, Json.Write(giftActivityTypeList));
    public List<int> GetActivityUserDataVO() => giftActivityTypeList;

    public void AddActivityTypeId(ActivityTypeID typeId)
    {
        if (giftActivityTypeList.Contains((int)typeId))
            return;
        giftActivityTypeList.Add((int)typeId);
        SaveDataToDB();
    }

    /// <summary>Drops the packs that have closed.</summary>
    public GiftIntegrationSwitchData CheckGiftIntegrationOpen()
    {
        var (before, shortest) = (giftActivityTypeList.Count, 0L);
        for (int i = before - 1; i >= 0; i--)
            if (SecondsLeft((ActivityTypeID)giftActivityTypeList[i]) is not { } seconds)
                giftActivityTypeList.RemoveAt(i);
            else if (seconds > 0 && (shortest == 0 || seconds < shortest))
                shortest = seconds;
        if (giftActivityTypeList.Count != before)
            SaveDataToDB();
        return new(giftActivityTypeList.Count > 0, shortest);
    }

    /// <param name="isDefault">False begins with the page that has its turn: the next one for each minute that the centre was closed.</param>
    public List<ActivityTypeID> GetGiftIntegrationOpenData(bool isDefault)
    {
        if (!isDefault && m_time > 0 && m_time < Now)
            SetSeqencingBeginIdx(m_idx + (int)((Now - m_time) / SecondsPerTurn));
        int start = isDefault ? 0 : m_idx;
        return [.. giftActivityTypeList.Skip(start).Concat(giftActivityTypeList.Take(start)).Select(static type => (ActivityTypeID)type)];
    }

    public void SetSeqencingBeginIdx(int idx) => m_idx = idx < giftActivityTypeList.Count ? idx : 0;
    public void MarkSeqencingCloseTimeStamp() => m_time = Now;

    /// <summary>The number by which reports and the centre's events know a page.</summary>
    public int GetGiftTypeIdChangeType(ActivityTypeID typeId) => typeId switch
    {
        ICE => Player.specialGiftModel.GetIceQuality() == 1 ? 1 : 2,
        COMMON_GOLD_GIFT => 3,
        COMMON_DIAMOND_GIFT => 4,
        COMMON_MIXTURE_GIFT => 5,
        PREFERENTIAL_GIFT_GOLD => 6,
        PREFERENTIAL_GIFT_GEM => 7,
        _ => 0,
    };

    /// <param name="eventData">Ends with the page's number.</param>
    public void EventDotMethod(GiftCentreReport eventType, int[] eventData)
    {
        var (how, g_giftcenter_type) = (eventData[0], eventData[^1]);
        switch (eventType)
        {
            case GiftCentreReport.Opened:
                AnalyticInit.Send("g_giftcenter_open", new { g_giftcenter_mode = how, g_giftcenter_type });
                break;
            case GiftCentreReport.Closed:
                AnalyticInit.Send("g_giftcenter_close", new { g_giftcenter_close = how, g_giftcenter_type });
                break;
            case GiftCentreReport.Turned:
                AnalyticInit.Send("g_giftcenter_switch", new { g_giftcenter_type });
                break;
            case GiftCentreReport.Bought:
                int g_giftcenter_gameday = Player.townTaskModel.GetTaskDay();
                AnalyticInit.Send("g_giftcenter_buy", new { g_giftcenter_scene = how, g_giftcenter_gameday, g_giftcenter_type });
                break;
        }
    }

    /// <summary>Null for a pack that has closed. An ice gift that has run out is closed here, and dropped the next time.</summary>
    static long? SecondsLeft(ActivityTypeID type)
    {
        if (type != ICE)
            return PackOf(type)?.SecondsLeft;
        var ice = Player.specialGiftModel;
        if (!ice.GetIceGiftOpenState())
            return null;
        if (ice.SecondsLeft <= 0)
            ice.CloseIceActivity(false);
        return ice.SecondsLeft;
    }
}
