/// <summary>The icon of one of the server's packs.</summary>
public class CommonGiftIconUIViewLogic : OfferIconLogic
{
    public Image ImageIcon;

    [NotCopied] public CommonActivityGiftBaseModel dataModel;

    /// <summary>
    /// 1 is the last second shown. From 0 down, or without a model, this is null and the base class
    /// hides the icon.
    /// </summary>
    protected override long? SecondsLeft => dataModel?.SecondsLeft is >= 1 and var seconds ? seconds : null;

    /// <summary>Null keeps the template's.</summary>
    string iconPath => dataModel.Type switch
    {
        ActivityTypeID.COMMON_GOLD_GIFT => "ui_commonGift_goldIcon",
        ActivityTypeID.COMMON_DIAMOND_GIFT => "ui_commonGift_diamondIcon",
        ActivityTypeID.COMMON_PROP_GIFT => "ui_commonGift_itemIcon",
        ActivityTypeID.COMMON_MIXTURE_GIFT => "ui_commonGift_allItemIcon",
        ActivityTypeID.PREFERENTIAL_GIFT_GEM => "ui_strategy_gift_gem_icon",
        ActivityTypeID.PREFERENTIAL_GIFT_GOLD => "ui_strategy_gift_gold_icon",
        _ => null,
    };

    public void SetData(CommonActivityGiftBaseModel model)
    {
        dataModel = model;
        // iconPath reads dataModel, so the model has to be stored first.
        if (model is not null && iconPath is { } picture)
            Dress(ImageIcon, picture);
        // Goes past the override below, so that a null model still reaches ShowTime and hides the
        // icon.
        base.init();
    }

    public override void init()
    {
        // Before SetData there is no time to show, and base.init would switch the icon off.
        if (dataModel is not null)
            base.init();
    }

    protected override void Open() => Show<CommonGiftViewLogic>(new CommonGiftViewData { state = OfferState.FromIcon, dataModel = dataModel });
}
