using System.Globalization;

namespace QTK;

/// <summary>Something that can be bought. Its lists of rewards are shared: read them, never change them.</summary>
public sealed class ShopVO : ProductColumns
{
    /// <summary>The value of <see cref="ProductColumns.ad"/> that ends advertisements for good.</summary>
    public const int ForEver = -1;
    /// <summary>Entries of the store's list that are no products, by their <see cref="staticString"/>.</summary>
    public const string BannerMarker = "topBannerList", RestoreMarker = "reStore", MoreMarker = "more";

    public string staticString = "";
    /// <summary>A <see cref="ProductBuyType"/>: the buyer sets it before a purchase.</summary>
    public int formType;

    [NonSerialized] public List<ItemVO> rewardList;
    [NonSerialized] public List<ItemRewardVO> specialRewardList;
    [NonSerialized] public List<ItemVO> dailyRewardList;

    public ProductType Kind => (ProductType)type;
    /// <summary>Its name may be the key of the text that its own screen has as title.</summary>
    public string Title => LocalizedLang.GetUIValueByKey(name);
    /// <summary>What a buy button says.</summary>
    public string PriceText => string.IsNullOrEmpty(localPrice) ? price : localPrice;
    /// <summary>Null when the price is no number.</summary>
    public decimal? PriceNumber => decimal.TryParse(price, NumberStyles.Float, CultureInfo.InvariantCulture, out decimal number) ? number : null;
    /// <summary>Whole days without advertisements, or <see cref="ForEver"/>.</summary>
    public int AdFreeDays => ad == ForEver ? ForEver : ad / (int)TimeSpan.SecondsPerDay;
    public bool HasGoodsOnly => obtain.Length > 0 && specialObtain.Length == 0;
    public bool HasSpecialsOnly => obtain.Length == 0 && specialObtain.Length > 0;
    public IEnumerable<ItemRewardVO> Costumes => getSpecialRewardList().Where(RewardPicture.IsCostume);

    public static ShopVO Of(IShopItem row)
    {
        var product = new ShopVO();
        product.parseLocalData(row);
        return product;
    }

    public void parseLocalData(IShopItem localShop)
    {
        if (localShop is not { } row)
            return;
        (id, name, nameCN, type, order, sign) = (row.id, row.name, row.nameCN, row.type, row.order, row.sign);
        (consumable, display, device, recommend, cVersion, desc) = (row.consumable, row.display, row.device, row.recommend, row.cVersion, row.desc);
        (discount, price, localPrice, count, obtainType, ad) = (row.discount, row.price, row.price, row.count, row.obtainType, row.ad);
        (payId, timer, groupIndex, currencyCode, price_amount_micros) = (row.payId, row.timer, row.groupIndex, row.currencyCode, row.price_amount_micros);
        (primeId, userTag, UnivalenceUserTag, poptype, shopItemId) = (row.primeId, row.userTag, row.UnivalenceUserTag, row.poptype, row.shopItemId);
        (ABtest1, ABtest2) = (row.ABtest1, row.ABtest2);
        (file, obtain, specialObtain, dailyObtain) = (Given(row.file), Given(row.obtain), Given(row.specialObtain), Given(row.dailyObtain));
    }

    public List<ItemVO> getRewardList() => rewardList ??= RewardText.Goods(obtain);
    public List<ItemVO> getDailyRewardList() => dailyRewardList ??= RewardText.Goods(dailyObtain);
    public List<ItemRewardVO> getSpecialRewardList() => specialRewardList ??= RewardText.Specials(specialObtain);
    public List<ItemVO> _getShopListByObtainArray(string[] obtainList) => RewardText.Goods(string.Join(';', obtainList));

    public long getDiscountTime() => timer;
    public int GetItemNum(int itemType) => getRewardList().Where(item => item.id == itemType).Sum(item => item.num);

    /// <summary>The same product with other goods in it.</summary>
    public ShopVO With(string goods)
    {
        var copy = (ShopVO)MemberwiseClone();
        (copy.obtain, copy.rewardList) = (goods, null);
        return copy;
    }

    static string Given(string text) => text is null or "null" ? "" : text;
}
