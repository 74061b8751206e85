/*
 * Decides whether a screen may offer the player stars, and in which form. GetStarGiftType runs its
 * checks from top to bottom, and the first that fails logs its reason and gives NONE. A gift that
 * was taken goes through AddGiftCount, which makes the screens rest and then counts and saves it;
 * a refused one goes through CancleGift, which touches one screen and saves nothing. The day's
 * counts and flights live in starGiftVO and are stored, while the rest times stay in memory.
 */
using QTK;
using static StarGiftScene;
using static StarGiftType;

/// <summary>Stars for a player who is short of them: first for a video, then for sale, a few times a day.</summary>
public class StarGiftModel : BaseModel
{
    public const string userKey = "USER_STAR_GIFT";
    /// <summary>A cloud that crosses the main screen rests so much longer.</summary>
    const int FlightRest = 10;

    /// <summary>
    /// Each member is a position in the "StarGift" setting, so the order must match it: "10;1;1;1"
    /// reads as FirstStage 10 and 1 for the others.
    /// </summary>
    enum Rule { FirstStage, VideosADay, StarsForVideo, PurchasesADay }

    public StarGiftVO starGiftVO = new();
    public long cancleTime_mainUI = -1, cancleTime_taskView = -1, cancleTime_starShop = -1;

    public static int StarsForVideo => Read(Rule.StarsForVideo);

    static long Now => TimeManager.Instance.GetTimeStamp(true);
    static int Today => TimeManager.GetTodayDayID().ToInt(0);

    public override void InitModel()
    {
        starGiftVO = new();
        Restore(userKey, text => starGiftVO = Json.Read<StarGiftVO>(text) ?? new());
    }

    public void SaveUserData() => SaveItem(userKey, Json.Write(starGiftVO));

    public StarGiftType GetStarGiftType(StarGiftScene scene)
    {
        if (StoreReports.Level < Read(Rule.FirstStage))
            return Refuse($"关卡没到:{scene} (level not reached)");
        // The scene's number picks its limit. With "3;3;3" two stars pass and three are refused; a
        // missing entry reads as 0 and refuses everybody.
        int limit = Entry("StarGiftStarLimit", "3;3;3", (int)scene);
        if (Player.itemDataModel.GetItemNum((int)EItemID.Star) >= limit)
            return Refuse($"当前星星数过多:{scene}:{limit} (too many stars already)");
        // With 60, a cancel at 1000 refuses up to and including 1060. The initial -1 lies far
        // enough back to refuse nothing.
        if (CancelTimeOf(scene) + Entry("StarGiftInterval", "60", 0) >= Now)
            return Refuse($"cd没到:{scene} (too soon after the last one)");
        // Needed for a video too, because the dialog reads the product's price in both cases.
        if (Player.shopDataModel.GetStarGiftProduct() is null)
            return Refuse($"无该商品:{scene} (no such product)");
        // While videos are left for today, a sale does not step in for a video that is not ready.
        if (GetTodayGiftNum(StarGift_Video) < Read(Rule.VideosADay))
            return SDKManager.Instance.IsRewardVideoReady() ? StarGift_Video : Refuse($"IAP:看的视频不足 & 无视频填充:{scene} (too few videos watched, and none is ready)");
        return GetTodayGiftNum(StarGift_IAP) < Read(Rule.PurchasesADay) ? StarGift_IAP : Refuse($"IAP:买的数量过多:{scene} (bought often enough today)");
    }

    /// <summary>
    /// An array that is null, of another length or from another day counts as 0, so nothing has to
    /// be reset at midnight.
    /// </summary>
    public int GetTodayGiftNum(StarGiftType giftType) => giftType != NONE && CounterOf(giftType) is [var day, var count] && day == Today ? count : 0;

    public void SetTodayGiftNum(StarGiftType giftType)
    {
        if (giftType == NONE)
            return;
        CounterOf(giftType) = [Today, GetTodayGiftNum(giftType) + 1];
        SaveUserData();
    }

    /// <summary>A gift was taken: all clouds rest.</summary>
    public void AddGiftCount(StarGiftType giftType)
    {
        cancleTime_mainUI = cancleTime_taskView = cancleTime_starShop = Now;
        SetTodayGiftNum(giftType);
    }

    /// <summary>Whether that screen's cloud has yet to make today's entrance.</summary>
    public bool IsGiftFly(StarGiftScene giftScene) => giftScene != StarGift_MainUI && FlyDayOf(giftScene) != TimeManager.GetTodayDayID();

    public void SetGiftFly(StarGiftScene giftScene, string id)
    {
        if (giftScene != StarGift_MainUI)
            FlyDayOf(giftScene) = id;
        SaveUserData();
    }

    /// <summary>
    /// The flight's rest is a stamp in the future: 10 on top of an interval of 60 makes 70.
    /// </summary>
    public void CancleGift(StarGiftScene giftScene, bool isMainFlyCancle)
        => CancelTimeOf(giftScene) = Now + (giftScene == StarGift_MainUI && isMainFlyCancle ? FlightRest : 0);

    /// <summary>
    /// Returns the field itself, so callers can assign to it. Whatever is not a video lands on the
    /// purchases, so NONE must be sorted out before.
    /// </summary>
    ref int[] CounterOf(StarGiftType type) => ref type == StarGift_Video ? ref starGiftVO.todayGiftNum_video : ref starGiftVO.todayGiftNum_iap;
    ref string FlyDayOf(StarGiftScene scene) => ref scene == StarGift_TaskView ? ref starGiftVO.GiftFlyDayID_TaskView : ref starGiftVO.GiftFlyDayID_StarShop;

    ref long CancelTimeOf(StarGiftScene scene)
        => ref scene == StarGift_MainUI ? ref cancleTime_mainUI : ref scene == StarGift_TaskView ? ref cancleTime_taskView : ref cancleTime_starShop;

    static int Read(Rule rule) => Entry("StarGift", "10;1;1;1", (int)rule);

    /// <summary>0 for an entry that is missing or no number.</summary>
    static int Entry(string key, string usual, int index)
        => StaticDataManager.instance.getConfigConstant(key, usual).Split(';').ElementAtOrDefault(index)?.ToInt(0) ?? 0;

    static StarGiftType Refuse(string reason)
    {
        Log.I("qwm--星星礼包:" + reason);
        return NONE;
    }
}
