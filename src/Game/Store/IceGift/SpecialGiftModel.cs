using QTK;

/// <summary>The ice gift: a series of cheap packs, one at a time, that ends with the first purchase.</summary>
public class SpecialGiftModel : BaseModel
{
    public const string userIceSpecialGiftKey = "USER_ICE_SPECIALGIFT_KEY";
    const int UsualGap = 25;
    /// <summary>The gift centre's number for a purchase made in the store.</summary>
    const int InStore = 4;

    public SpecialGiftVO iceSpecialGiftVO = new();
    /// <summary>Of the open or last pack; null when the catalogue lacks it.</summary>
    public ShopVO iceGiftShopVO;
    public List<ShopVO> iceShopVos = [];
    /// <summary>Between these levels the first pack comes in the middle of a level; from the second on, packs pop up at home.</summary>
    public int minLevelLimit = 2, maxLevelLimit = 15;
    /// <summary>In a level it is for a player with fewer coins, who has touched nothing for so many seconds.</summary>
    public int coinLimit = 120, timeLimit = 30;

    bool isReachOpening;

    /// <summary>Of the open pack; below 0 when it has run out.</summary>
    public long SecondsLeft => GetIceOpenTime() + (iceGiftShopVO?.getDiscountTime() ?? 0) - Now;

    static long Now => TimeManager.Instance.GetTimeStamp(true);
    static int Level => Player.gameDataModel.GetStageId(GameCSVType.MainLine);

    SpecialGiftVO Series => iceSpecialGiftVO;
    bool IsOnSale => ProductModel.Instance.canUseServerShop && !Series.isEnd;
    bool MayOpenNext => IsOnSale && !Series.isOpen;
    bool HasReachedOpening => isReachOpening = isReachOpening || GetReachOpening();

    public override void InitModel()
    {
        iceShopVos = GetIceShopVos();
        iceSpecialGiftVO = new();
        Restore(userIceSpecialGiftKey, iceSpecialGiftVO);
        EventManager.Instance.AddEventListener(UserEventType.OPEN_RECEIVE_REWARD, OnPurchaseComplete);
        EventManager.Instance.AddEventListener(EventManager.EVENT_UPDATE_SERVER_SHOP_PRO_LIST, UpdateIceSpecialGiftVO);
        UpdateIceSpecialGiftVO(0, null);

        string[] limits = StaticDataManager.instance.getConfigConstant("Specialgift_openConfig", null)?.Split(';') ?? [];
        int Limit(int index, int usual) => limits.ElementAtOrDefault(index)?.ToInt(usual) ?? usual;
        (minLevelLimit, maxLevelLimit, coinLimit, timeLimit) = (Limit(0, minLevelLimit), Limit(1, maxLevelLimit), Limit(2, coinLimit), Limit(3, timeLimit));
    }

    public void UpdateIceSpecialGiftVO(int tag, object data)
    {
        Player.shopDataModel.ResetReload();
        if (Series.giftId > 0)
            iceGiftShopVO = Player.shopDataModel.GetShopVOById(Series.giftId);
    }

    public void SaveIceData() => SaveItem(userIceSpecialGiftKey, Series.ToJson());

    public List<ShopVO> GetIceShopVos() => Player.shopDataModel.GetAllShopList().FindAll(static product => product.Kind == ProductType.LIMITEDTIME);
    public int GetIceMaxIndex() => iceShopVos.Where(SuitsPlayer).Select(static product => product.order).DefaultIfEmpty().Max();
    public ShopVO GetIceShopVo(int _index) => iceShopVos.Find(product => product.order == _index && SuitsPlayer(product));

    public bool GetIceGiftOpenState() => Series.isOpen && iceGiftShopVO is not null;
    public ShopVO GetIceGiftBagProduct() => iceGiftShopVO;
    public long GetIceOpenTime()
    {
        if (TimeManager.BeginNow(ref Series.openTime))
            SaveIceData();
        return Series.openTime;
    }

    /// <summary>1 is the low grade, all others are the high one.</summary>
    public int GetIceQuality() => iceGiftShopVO?.order ?? 1;
    public bool HaveLightning() => iceGiftShopVO?.GetItemNum((int)EItemID.Lightning) > 0;
    public bool GetReachOpening() => Level >= maxLevelLimit;

    /// <summary>A pack is open, or the next one is due.</summary>
    public bool GetIceCanOpen() => IsOnSale && (Series.isOpen || HasReachedOpening
        && Level >= Series.LastOverLevel + (StaticDataManager.instance.getConfigConstant("specialgift_levelConfig", null)?.ToInt(UsualGap) ?? UsualGap));

    /// <summary>The first pack may still come in the middle of a level.</summary>
    public bool IsCheckIceGift() => MayOpenNext && Series.giftIndex < 1 && !GuideManager.Instance.HasOpenGuide && !GuideManager.Instance.IsPlayGuide();

    /// <summary>Opens the first pack and shows it over the level.</summary>
    public void OpenIceView()
    {
        if (!MayOpenNext || Series.giftIndex != 0 || !OpenNext())
            return;
        Player.mainPopModel.SavePopSign((int)MainPopId.ICE_GIFT);
        GiftIntegrationViewLogic.Show(ActivityTypeID.ICE, 0, ViewManager.ViewLayer.MESSAGE);
    }

    /// <summary>Opens the next pack. Whether it is due is for <see cref="GetIceCanOpen"/> to say.</summary>
    public void OpenIceActivity()
    {
        if (MayOpenNext && HasReachedOpening)
            OpenNext();
    }

    public void CloseIceActivity(bool isBuy)
    {
        if (!Series.isOpen)
            return;
        (Series.isOpen, Series.LastOverLevel) = (false, Level);
        Series.isEnd = isBuy || Series.giftIndex == GetIceMaxIndex();
        SaveIceData();
    }

    public void VerifyOrderCallback(ShopVO shopVo)
    {
        if (iceGiftShopVO?.id == shopVo.id)
            CloseIceActivity(true);
    }

    public void OnPurchaseComplete(int tag, object data)
    {
        if (data is PayEventData { isSuccess: true, shopVO: { } product })
            VerifyOrderCallback(product);
    }

    public void OnIceAnalytic(ShopVO shopVo, int giftType)
        => Player.giftIntegrationModel.EventDotMethod(GiftCentreReport.Bought, [InStore, GetIceQuality() == 1 ? 1 : 2]);

    /// <summary>Without a product for this player nothing opens: nothing could ever close it.</summary>
    internal bool OpenNext()
    {
        if (GetIceShopVo(Series.giftIndex + 1) is not { } product)
            return false;
        (Series.isOpen, Series.openTime, Series.giftIndex) = (true, Now, product.order);
        Series.giftId = product.id - (SDKManager.Instance.platform == "ios" ? ShopDataMode.IosIdOffset : 0);
        // The catalogue may be newer than the list, and knows the local price.
        iceGiftShopVO = Player.shopDataModel.GetShopVOById(Series.giftId) ?? product;
        SaveIceData();
        return true;
    }

    static bool SuitsPlayer(ShopVO product)
        => product.userTag.Equals(Player.userTagModel.GetUserTag(), StringComparison.OrdinalIgnoreCase) && ShopDataMode.SuitsPayer(product.UnivalenceUserTag);
}
