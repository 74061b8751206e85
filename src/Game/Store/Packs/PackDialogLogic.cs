/// <summary>A pack that runs as an event, in a dialog of its own.</summary>
public abstract class PackDialogLogic : GiftDialogLogic
{
    public Text TitleLb, BuyText, countDownTimeText;
    public Image discountSignBg;

    [NotCopied] public CommonActivityGiftBaseModel dataModel;

    protected abstract LangTypeKey TitleKey { get; }
    protected abstract int GiftType { get; }

    public override void OnEnter()
    {
        var data = DataOrNew<CommonGiftViewData>();
        dataModel = data.dataModel;
        // Without a model the product is null and the type 0; GiftType is not read then, as an
        // override may need the model. A refused offer ends here, with nothing filled in.
        if (!Offer(dataModel?.GetCurCommonActivityProduct(), data.state, dataModel is null ? 0 : GiftType))
            return;
        BuyText.Value = productInfo.PriceText;
        // A discount below 1 has no badge.
        discountSignBg.GameObject.SetActive(productInfo.discount >= 1);
        InitView();
        UpdateCountTimeShow();
    }

    public override void SetLocalization(int tag, object data) => LocalizedLang.SetUITextLocalization(TitleLb, TitleKey);

    public override void UpdateCountTimeShow()
    {
        // With no time known the label keeps its last text.
        if (dataModel.SecondsLeft is { } seconds)
            countDownTimeText.Value = TimeUtils.GetTimeFormat(seconds);
    }

    protected abstract void InitView();
    /// <summary>
    /// Ending the gift stops the whole activity, not just this dialog.
    /// </summary>
    protected override void EndGift() => dataModel.StopActivity("", false);
}
