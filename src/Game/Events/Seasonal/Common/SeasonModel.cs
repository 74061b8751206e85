using QTK;

/// <summary>A season dresses the town while it is open, and sells packs.</summary>
public abstract class SeasonModel : ActivityBaseDataModel
{
    /// <summary>The town has been told since the game started.</summary>
    public bool mIsOpenNotice { get => Street.IsTold; set => Street.IsTold = value; }

    public bool IsPlaying => CheckOpen() && GetStatus(true) == ActivityStatus.PLAYING;
    /// <summary>Of the present phase.</summary>
    public long SecondsLeft => Math.Max(0, GetCountDown(ActivityStatus.DEFAULE_PARAM));

    protected abstract CosplayChooseType Dressing { get; }

    SeasonDressing Street => field ??= new(Dressing);

    public override bool CheckOpen()
    {
        if (!base.CheckOpen())
            return false;
        Street.Keep(activityStatus);
        return true;
    }

    public override void InitNewActivityData() => Street.PutOn();
    public override void ClearOldActivityData() => Street.TakeOff();

    /// <summary>A pack of items can be bought again and again; one of looks once, and only while it holds something new.</summary>
    protected static bool IsOnSale(ShopVO pack)
        => pack is not null && (pack.HasGoodsOnly || pack.HasSpecialsOnly && IsUnbought(pack));

    protected static bool IsUnbought(ShopVO pack) => !ProductModel.Instance.isProductPurchasedByShopId(pack.id)
        && !(pack.HasSpecialsOnly && pack.getSpecialRewardList().TrueForAll(EventPrizes.IsOwnedLook));
}
