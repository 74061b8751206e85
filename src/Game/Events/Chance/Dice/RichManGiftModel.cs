/*
 * Keeps what the player has bought or earned by videos on the dice board, saves it, and mirrors
 * the golden road's run id to the server. RichmanModel opens it for a run and clears it, the stall
 * adds videos and minutes, and purchases arrive through VerifyOrderCallback. A road counts only
 * while goldRoadPeriodID equals richmanGiftPeriodID; one bought without a run is held until
 * OpenNewPeriedRichGift grants it. InitModel has to restore the saved state before the rest is
 * used.
 */
using QTK;

/// <summary>The dice board's extras: double dice for a video, and the golden road, which lasts for one run.</summary>
public class RichManGiftModel : BaseModel
{
    public const string richManGiftKey = "USER_RichManGift", ServerKey_goldRoadID = "ServerKey_goldRoadID";

    public RichManGiftVO richManGiftVO = new();

    public bool HasPeriod => richManGiftVO.richmanGiftPeriodID.IsNotNullAndEmpty();

    static long Now => TimeManager.Instance.GetTimeStamp(true);
    static int Today => TimeManager.GetTodayDayID().ToInt();

    public override void InitModel()
    {
        richManGiftVO = new();
        Restore(richManGiftKey, richManGiftVO);
    }

    public void SaveUserPBData() => SaveItem(richManGiftKey, richManGiftVO.ToJson());

    /// <summary>
    /// An empty config or a null id leaves the old value in place.
    /// </summary>
    public void OpenNewPeriedRichGift(string RichManC, string giftPeriodID)
    {
        if (RichManC.IsNotNullAndEmpty())
            richManGiftVO.DoubleDiceConfig = RichManC;
        richManGiftVO.richmanGiftPeriodID = giftPeriodID ?? richManGiftVO.richmanGiftPeriodID;
        SaveUserPBData();
        // The new id is set by now, so a held road is bound to this run.
        if (richManGiftVO.isGoldRoadHeld)
            GrantGoldRoad();
    }

    public void ClearPeriedRichGiftData()
    {
        // Only the held flag outlives the clearing; the empty road id also replaces the one on the
        // server.
        richManGiftVO = new() { isGoldRoadHeld = richManGiftVO.isGoldRoadHeld };
        SaveWithServer();
    }

    /// <returns>Videos a day, and minutes for each.</returns>
    public int[] GetDoubleDiceConfig() => richManGiftVO.DoubleDiceConfig?.Split(',') is [var videos, var minutes] ? [videos.ToInt(), minutes.ToInt()] : [1, 30];

    /// <summary>
    /// A count from another day reads as 0, so nothing has to reset it at midnight.
    /// </summary>
    public int GetTodayWatchVideoCount() => richManGiftVO.todayWatchVideoNum is [var day, var count] && day == Today ? count : 0;

    public void SetTodayWatchVideoCount()
    {
        richManGiftVO.todayWatchVideoNum = [Today, GetTodayWatchVideoCount() + 1];
        SaveUserPBData();
    }

    public void AddDoubleDiceEndtime()
    {
        // Time adds up: with 600 seconds left and 30 minutes a video, 600 + 1800 = 2400 remain. An
        // end that has passed counts from now.
        richManGiftVO.doubleDiceEndtime = Math.Max(richManGiftVO.doubleDiceEndtime, Now) + GetDoubleDiceConfig()[1] * 60;
        SaveUserPBData();
    }

    /// <returns>The seconds that are left.</returns>
    public long GetDoubleDiceEndtime() => Math.Max(0, richManGiftVO.doubleDiceEndtime - Now);

    /// <summary>
    /// Both ids start empty and would match, hence the test of HasPeriod.
    /// </summary>
    public bool HasGoldRoad() => HasPeriod && richManGiftVO.richmanGiftPeriodID == richManGiftVO.goldRoadPeriodID;

    /// <summary>The store calls it for every purchase, late ones too.</summary>
    public void VerifyOrderCallback(ShopVO shopVo)
    {
        if (shopVo?.Kind == ProductType.RICHMAC_GOLDROAD)
            GrantGoldRoad();
    }

    /// <summary>
    /// Without a run the road's id stays empty and the flag is set, so the purchase waits for the
    /// next run.
    /// </summary>
    public void GrantGoldRoad()
    {
        (richManGiftVO.goldRoadPeriodID, richManGiftVO.isGoldRoadHeld) = (richManGiftVO.richmanGiftPeriodID, !HasPeriod);
        SaveWithServer();
        EventManager.Instance.DispatchEvent(UserEventType.RICHMAN_GIFT_GOLDROAD_UPDATE, null);
    }

    /// <summary>Takes over a road that was bought on another device.</summary>
    public void SyncServerGoldRoad()
    {
        Log.I("qwm--:SyncServerGoldRoad--1:" + richManGiftVO.goldRoadPeriodID);
        string kept = ServerManager.Instance.GetServerItem(ServerKey_goldRoadID);
        // One of an earlier run may still lie here.
        if (richManGiftVO.goldRoadPeriodID.IsNotNullAndEmpty() && ActivityVO.NumberOf(kept) <= ActivityVO.NumberOf(richManGiftVO.goldRoadPeriodID))
            return;
        Log.I("qwm--:SyncServerGoldRoad--2:" + richManGiftVO.goldRoadPeriodID);
        Log.I("qwm--:SyncServerGoldRoad--3:" + kept);
        if (kept.IsNullOrEmpty())
            return;
        Log.I("qwm--:SyncServerGoldRoad--4:" + kept);
        richManGiftVO.goldRoadPeriodID = kept;
        SaveUserPBData();
        EventManager.Instance.DispatchEvent(UserEventType.RICHMAN_GIFT_GOLDROAD_UPDATE, null);
    }

    void SaveWithServer()
    {
        SaveUserPBData();
        ServerManager.Instance.SaveServerItem(ServerKey_goldRoadID, richManGiftVO.goldRoadPeriodID);
        ServerManager.Instance.UpdateServerItemToServer();
    }
}
