/*
 * Narrows the catalogue in stages to what this player can buy. GetAllShopList makes sure that
 * there is a catalogue and keeps the rows for the player's test groups; FilterUserTagShopVOList
 * narrows these by tag and kind of payer. GetShopList then applies the rules of the moment, and
 * GetShopShowList orders the result by the rank table and adds the markers. The first two stages
 * are cached until ResetReload marks them stale, as it does when ProductModel reports a new
 * catalogue.
 */
using QTK;
using static ProductType;

/// <summary>The store: which products this player sees, and in which order. Buying is the other half of this class.</summary>
public sealed partial class ShopDataMode : BaseModel
{
    public const string UserShopCacheKey = "USER_SHOP_CACHE_DATA_KEY";
    /// <summary>An iPhone's catalogue numbers its products so much higher than callers and tables do.</summary>
    public const int IosIdOffset = 1000;
    const int MainPage = 1000, SecondPage = 2000;
    const int MonthCardCondition = 41;
    const string Everybody = "all";

    /// <summary>
    /// The list of ProductModel as it was at the last GetAllShopList or ReloadCheckShopList; a
    /// catalogue taken later does not show here by itself.
    /// </summary>
    public List<ShopVO> shopList = [];
    public readonly UserShopCacheDataVO userShopCacheVo = new();
    public List<ShopVO> localJsonShopList;
    public List<ShopVO> allFilterABShopList = [];
    /// <summary>Emptied when the player's tag changes.</summary>
    public List<ShopVO> allUserTagShopVOList = [];

    /// <summary>
    /// Both start true, so the first calls build the lists instead of returning the empty ones.
    /// </summary>
    bool _isNeetReloadFilterABTest = true, _isNeetReloadUserTageList = true;

    static ProductModel Products => ProductModel.Instance;
    static SDKManager Phone => SDKManager.Instance;
    static StaticDataManager Tables => StaticDataManager.instance;
    static bool IsIos => Phone.platform == "ios";
    /// <summary>The word game alone has coins and helpers only. It sells nothing else, and has no game on the server to bring up to date first.</summary>
    static bool HasTown => GameConst.GAME_TYPE == GameConstType.MAIN;
    /// <summary>
    /// A missing tag, or one that UserTag does not define, counts as natural, so such a player
    /// still gets products and a rank row for that tag.
    /// </summary>
    static string TagName => Player.userTagModel.GetUserTag() is { } tag && Enum.IsDefined(typeof(UserTag), tag) ? tag : nameof(UserTag.natural);

    public override void InitModel()
    {
        Restore(UserShopCacheKey, userShopCacheVo);
        EventManager.Instance.AddEventListener(EventManager.EVENT_UPDATE_SERVER_SHOP_PRO_LIST, ResetReload);
        EventManager.Instance.AddEventListener(EventManager.EVENT_PURCHASE_COMPLETE, OnPurchaseComplete);
        // Orders that were parked because the player was not logged in are handed out once the
        // login succeeds.
        EventManager.Instance.AddEventListener(UserEventType.LOGIN_GAME_SERVER_SUCCEED, dealNoConsumeOrder);
        ResetReload();
        if (Phone.isServerConfigInit && Phone.nativeManager.IsNetAvailable()
            && Tables.getConfigConstant("checkShopVersion", null) == Phone.nativeManager.GetVersionCode())
            ReloadCheckShopList();
    }

    /// <summary>Changes to the catalogue for reviewers, for the rest of the run.</summary>
    public void ReloadCheckShopList()
    {
        // The review rows are new products that have no local prices yet; updateLocalPrice sets
        // the flag again.
        Products.isInitLocalPrice = false;
        Products.InitModelWithShopConfig(Tables.CheckShopList);
        shopList = Products.shopList;
        Products.loadProducts();
        // From here on ParseDataFromServer returns at once, so no catalogue of the billing service
        // can replace the reviewers' one.
        Products.canUseServerShop = false;
        ResetReload();
    }

    public void SaveUserData() => SaveItem(UserShopCacheKey, userShopCacheVo.ToJson());

    public void ResetReload(int tag, object data) => ResetReload();

    public void ResetReload()
    {
        // Only marks the lists. They are rebuilt by the next GetAllShopList and
        // FilterUserTagShopVOList; until then the fields hold the old products.
        _isNeetReloadFilterABTest = _isNeetReloadUserTageList = true;
        Player.monthCardModel.ResetMonthCardShopVoList();
    }

    /// <summary>The products of the player's test groups. Until a fresh catalogue has come, every call asks for one.</summary>
    public List<ShopVO> GetAllShopList()
    {
        // Until a fresh catalogue is in, the filtered lists are marked stale at each call, because
        // their source may still be replaced.
        if (Products.shopList.Count == 0 || !Products.isInitServerShop)
        {
            ResetReload();
            if (Products.isInitServerShop)
                Phone.payManager.GetSeverShopConfig();
            else
                Phone.payManager.RequestServerData();
        }
        if (Products.isInitServerShop && !Products.isInitLocalPrice)
            Products.loadProducts();
        // The requests above may not have been answered yet. Falling back at once gives the caller
        // products without waiting.
        if (Products.shopList.Count == 0)
            TakeOwnCatalogue();
        shopList = Products.shopList;
        if (_isNeetReloadFilterABTest)
            FilterABTestShopVOList();
        return allFilterABShopList;
    }

    public void FilterABTestShopVOList()
    {
        var (first, second) = (ABTestManager.Instance.GetShopAbTestTag(), ABTestManager.Instance.GetShopAbTestTag2());
        // A 0 in a test column stands for every group: a row with ABtest1 0 and ABtest2 2 is kept
        // for whoever has 2 as the second tag, whatever the first is.
        allFilterABShopList = shopList.FindAll(product => (product.ABtest1 == 0 || product.ABtest1 == first)
            && (product.ABtest2 == 0 || product.ABtest2 == second) && IsOfUse(product));
        _isNeetReloadFilterABTest = false;
    }

    public void FilterUserTagShopVOList()
    {
        // This call must come before the check below, because it can mark the tag list stale;
        // checked first, the flag would let an outdated list through.
        var source = GetAllShopList();
        // An empty list is built again even if it is not stale. Without a userTagVO nothing is
        // built and the old list stays, since SuitsPayer reads that object for a paying player.
        if (allUserTagShopVOList.Count > 0 && !_isNeetReloadUserTageList || Player.userTagModel.userTagVO is null)
            return;
        string tag = TagName;
        allUserTagShopVOList = source.FindAll(product => product.Kind != DISCARD && (product.userTag == Everybody || product.userTag == tag)
            && SuitsPayer(product.UnivalenceUserTag));
        _isNeetReloadUserTageList = false;
    }

    /// <summary>Whether a row for this kind of payer is for the player. Every row is for those who have never paid.</summary>
    public static bool SuitsPayer(string univalenceTag)
        => !Player.userTagModel.IsPayUser() || univalenceTag == Everybody || univalenceTag == Player.userTagModel.userTagVO.univalenceTag;

    public List<ShopVO> GetUserTagShopVOList()
    {
        FilterUserTagShopVOList();
        return allUserTagShopVOList;
    }

    /// <summary>Whatever the player's tag; null when there is none.</summary>
    public ShopVO GetShopVOById(int id, Func<ShopVO, bool> func = null)
        => GetAllShopList().Find(product => product.id == OwnId(id) && (func is null || func(product)));

    public List<ShopVO> GetShopListByProductType(ProductType proType) => Only(GetUserTagShopVOList(), proType);

    public ShopVO GetRemovedAdProduct() => First(REMOVEAD);
    public ShopVO GetLimitedRemovedAdProduct() => First(LIMITED_REMOVEAD);
    public ShopVO GetRichManProduct_GoldRoad() => First(RICHMAC_GOLDROAD);
    public ShopVO GetRichManProduct_GoldDice() => First(RICHMAC_GOLDDICE);
    public ShopVO GetStarGiftProduct() => First(STAR_GIFT);
    /// <summary>
    /// Unlike its neighbours it searches what is for sale now, where SelectIceGiftShopVO has left
    /// no ice gift but the open one. It gives null when none is open.
    /// </summary>
    public ShopVO GetLimitTimeGiftBagProduct() => Only(GetShopList(), LIMITEDTIME).FirstOrDefault();

    /// <summary>What is for sale now.</summary>
    public List<ShopVO> GetShopList()
        => SelectMonthCardProduct(SelectEverydayProduct(RemoveOutAdProduct(SelectIceGiftShopVO(GetCurPlatformProductList(GetUserTagShopVOList())))));

    /// <summary>A page of the store, with its markers. The word game alone has one page.</summary>
    public List<ShopVO> GetShopShowList(bool more)
    {
        // Without a town the second page is the only one, so it has no marker for more and sends
        // no report when it is empty.
        more |= !HasTown;
        var all = GetShopList();
        var page = OrderProductListByShopRankConfig(all, more ? SecondPage : MainPage);
        // Counted before the markers go in, since these would hide that no product was found.
        if (!more && page.Count == 0)
            AnalyticInit.OnEvent("g_shopEmpty", Json.Write(new
            {
                shopRank = Json.Write(RankOf(MainPage)), userTageStr = TagName, payUser = Player.userTagModel.IsPayUser(),
                UnivalenceUserTag = Player.userTagModel.userTagVO?.univalenceTag, type = MainPage,
            }));
        if (GetTopBannerList(!more, all).Count > 0)
            page.Insert(0, new() { staticString = ShopVO.BannerMarker });
        if (IsIos)
            page.Add(new() { staticString = ShopVO.RestoreMarker });
        if (!more)
            page.Add(new() { staticString = ShopVO.MoreMarker });
        return page;
    }

    /// <summary>
    /// The first page passes recommend and shows just the recommended banners, the second page
    /// shows them all. With null for the list, what is for sale now is worked out again.
    /// </summary>
    public List<ShopVO> GetTopBannerList(bool recommend, List<ShopVO> allShopList) => OrderProductListByShopRankConfig(
        (allShopList ?? GetShopList()).FindAll(product => product.Kind is LIMITEDTIME or EVERYDAY or MONTH_CARD && (!recommend || product.recommend == 1)), 0);

    /// <summary>The products that the player's row of the rank table names, in its order.</summary>
    public List<ShopVO> OrderProductListByShopRankConfig(List<ShopVO> shopList, int rankType) => RankOf(rankType) is { } row
        ? [.. row.Rank.Split(';').Select(id => shopList.Find(product => product.id == OwnId(id.ToInt(-1)))).OfType<ShopVO>()]
        : [];

    public bool isProductPurchasedByType(ProductType proType) => Bought(proType).Count > 0;
    public void removePurchasedShopIdByType(ProductType proType) => Bought(proType).ForEach(product => Products.removePurchasedShopId(product.id));

    public List<ShopVO> GetCurPlatformProductList(List<ShopVO> list) => list.FindAll(product => product.device == Phone.platform);

    /// <summary>Of all ice gifts only the open one is sold.</summary>
    public List<ShopVO> SelectIceGiftShopVO(List<ShopVO> list)
        => Player.specialGiftModel.GetIceGiftOpenState() && Player.specialGiftModel is { SecondsLeft: > 0, iceGiftShopVO: var open }
            ? [.. Without(list, LIMITEDTIME), open]
            : Without(list, LIMITEDTIME);

    /// <summary>The once-a-day pack gives way to an ice gift, goes when it is bought, and is back on the next day.</summary>
    public List<ShopVO> SelectEverydayProduct(List<ShopVO> list)
    {
        // Without a pack in the list the day mark and the purchase notes stay untouched.
        if (Only(list, EVERYDAY).Count == 0)
            return list;
        // SelectIceGiftShopVO must have run before: it removes closed ice gifts, so one that is
        // still in the list is open.
        if (Only(list, LIMITEDTIME).Count > 0)
            return Without(list, EVERYDAY);
        // Anything but 0 is taken as a new day. The mark moves to now, so later calls on that day
        // skip this, and the purchase note goes, which puts the pack on sale again.
        if (TimeManager.Instance.isEqualToDay(userShopCacheVo.lastOpenShopMilliTime) != 0)
        {
            MarkEverydayPack();
            removePurchasedShopIdByType(EVERYDAY);
        }
        return isProductPurchasedByType(EVERYDAY) ? Without(list, EVERYDAY) : list;
    }

    public List<ShopVO> SelectMonthCardProduct(List<ShopVO> list)
    {
        if (Tables.getConfigConstant("MonthCardSwitch", null) != "1" || !ConditionCtrl.GetConditionById(MonthCardCondition))
            return Without(list, MONTH_CARD);
        // With more cards than grades the first ones are kept and move to the end of the list;
        // otherwise the list keeps its order.
        var cards = Only(list, MONTH_CARD);
        return cards.Count > MonthCardModel.Grades ? [.. Without(list, MONTH_CARD), .. cards.Take(MonthCardModel.Grades)] : list;
    }

    public List<ShopVO> RemoveOutAdProduct(List<ShopVO> list) => Player.userADDataModel.IsPerpetualADRemoved() ? Without(list, REMOVEAD) : list;
    public List<ShopVO> RemoveOutPureADSProduct(List<ShopVO> list) => Player.userADDataModel.IsADRemoved() ? Without(list, REMOVEAD) : list;
    public List<ShopVO> RemoveOutPiggyBankProduct(List<ShopVO> list) => Without(list, PIGGYBANK);
    public List<ShopVO> RemoveOutFurnityreProduct(List<ShopVO> list) => Without(list, FURNITURE);

    public List<ShopVO> RemoveOutBoughtOneTimeProduct(List<ShopVO> list)
        => list.FindAll(product => product.Kind != LIMITEDTIME || !Products.isProductPurchasedByShopId(product.id));

    /// <summary>
    /// An ice gift stays as long as the registration time plus its discount time lies after now;
    /// when both are equal it is gone.
    /// </summary>
    public List<ShopVO> RemoveOutCountDownTimeOverProduct(List<ShopVO> list) => list.FindAll(product => product.Kind != LIMITEDTIME
        || Player.userDataModel.getRegisterTime() + product.getDiscountTime() > TimeManager.Instance.GetTimeStamp(true));

    public List<ShopVO> OrderProductList(List<ShopVO> list)
    {
        // The sort is stable, so products with the same order keep their places from the
        // catalogue. The result holds three kinds, one group after the other, and drops the rest.
        List<ShopVO> sorted = [.. list.OrderBy(product => product.order)];
        return [.. Only(sorted, GIFTPACK), .. Only(sorted, REMOVEAD), .. Only(sorted, GOLD)];
    }

    /// <summary>Without word from the billing service: the catalogue that it sent last, or the table. Orders find their products in it too.</summary>
    void TakeOwnCatalogue()
    {
        // The list is shared, not copied, so prices that arrive later are written to the products
        // of DbShopList too. isInitServerShop is left alone, so a fresh catalogue can still take
        // over.
        if (Products.DbShopList.list.Count > 0)
            Products.shopList = Products.DbShopList.list;
        else
        {
            Products.InitModelWithShopConfig(Tables.ShopList);
            localJsonShopList = Products.shopList;
        }
        Products.loadProducts();
    }

    void MarkEverydayPack()
    {
        // Also called when the pack is bought: with the mark on that day, SelectEverydayProduct
        // leaves the purchase note in place until the day changes.
        userShopCacheVo.lastOpenShopMilliTime = TimeManager.Instance.GetTimeStamp(false);
        SaveUserData();
    }

    ShopVO First(ProductType kind) => GetUserTagShopVOList().Find(product => product.Kind == kind);
    /// <summary>
    /// Searches the products of the test groups, not those of the tag, so a purchase is still found
    /// after the tag has changed. It reads the cached list as it is, so GetAllShopList must have
    /// filled it.
    /// </summary>
    List<ShopVO> Bought(ProductType kind) => allFilterABShopList.FindAll(product => product.Kind == kind && Products.isProductPurchasedByShopId(product.id));

    /// <summary>
    /// Without a town a product has to bring nothing but coins and items from FirstProp upwards; a
    /// single other item, ad-free time or daily goods rule out the whole product.
    /// </summary>
    static bool IsOfUse(ShopVO product) => HasTown || product is { ad: 0, HasGoodsOnly: true, dailyObtain: "" }
        && product.getRewardList().TrueForAll(static item => item.id is (int)EItemID.Coin or >= OfferFace.FirstProp);

    /// <summary>
    /// For ids from callers and from the rank table: 5 becomes 1005 on iOS. The id of a ShopVO is
    /// already the platform's own and must not pass through here.
    /// </summary>
    static int OwnId(int id) => IsIos ? id + IosIdOffset : id;
    static List<ShopVO> Only(List<ShopVO> list, ProductType kind) => list.FindAll(product => product.Kind == kind);
    static List<ShopVO> Without(List<ShopVO> list, ProductType kind) => list.FindAll(product => product.Kind != kind);

    /// <summary>
    /// The first fitting row wins, so the order of the table matters: for 1000 a row of Type 1000
    /// fits, and so does one of 2000 if it stands earlier. Null when no row fits, which leaves the
    /// page without products.
    /// </summary>
    static IShopRankVO RankOf(int rankType)
        => Tables.shopRankList.list.Find(row => row.userTag == TagName && row.Type >= rankType && SuitsPayer(row.UnivalenceUserTag));
}
