using QTK;

/// <summary>A gift for players short of coins.</summary>
[StandIn]
public class SpecialGiftModel : BaseModel
{
    /// <summary>The ice gift is for players between these levels who have few coins and have not touched anything for some seconds.</summary>
    public int minLevelLimit, maxLevelLimit, coinLimit, timeLimit;

    public bool IsCheckIceGift() => false;
    public void OpenIceView() { }
    public bool GetIceCanOpen() => false;
    public bool GetIceGiftOpenState() => false;
    [StandIn] public void VerifyOrderCallback(ShopVO shopVo) { }
    public ShopVO iceGiftShopVO;
    public int GetIceQuality() => iceGiftShopVO?.order ?? 1;
    public bool HaveLightning() => iceGiftShopVO?.GetItemNum((int)EItemID.Lightning) > 0;
    public long GetIceOpenTime() => 0;
    public void OnIceAnalytic(ShopVO shopVo, int giftType) { }
}
