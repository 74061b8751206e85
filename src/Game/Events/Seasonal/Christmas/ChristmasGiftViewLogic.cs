/*
 * Shows one pack, for sale at Christmas and with the buy button hidden on the eve. OnEnter picks
 * the phase once and keeps it in mDataModel, from which the pack, the countdown and the preview
 * are then taken. Purchase results go into stateClose, which OnExit reports.
 */
using QTK;

/// <summary>Christmas's pack of looks. On the eve it is only shown.</summary>
[PrefabPath("ChristmasGiftView")]
public sealed class ChristmasGiftViewLogic : OfferDialogLogic
{
    const int GiftType = 7;

    public GameObject BuyButton;
    public Text BuyLab, InfoLab, DiscountLab, CountDownTimeText;
    public ListView RewardListScroll;

    [NotCopied] public ChristmasBaseModel mDataModel;
    [NotCopied] public GiftReport stateClose = GiftReport.Closed;

    protected override TopUIInfoType[] TopSub => [];

    public static void Open()
        => ViewManager.Instance.ShowView<ChristmasGiftViewLogic>(new ChristmasGiftViewData { state = 2 }, ViewManager.ViewLayer.NORMAL, true);

    public override void OnEnter()
    {
        mDataModel = ChristmasBaseModel.Current;
        bool isPreheat = mDataModel != Player.christmasModel;
        InfoLab.SetSelfActive(isPreheat);
        BuyButton.SetActive(!isPreheat);
        if (isPreheat)
            mDataModel.EventDotChristmasMethon(1, 3);
        else
            EventDotMethod(GiftReport.Opened);
        // Has to come before the labels and the list, which read productInfo; without a pack they
        // stay unset.
        if (!Offer(mDataModel.GetChristmasGiftProduct(0)))
            return;
        (BuyLab.Value, DiscountLab.Value) = (productInfo.PriceText, OfferText.Discount(productInfo));
        RewardListScroll.UpdateList(productInfo.getSpecialRewardList(), (BaseViewLogic)this);
        UpdateCountTimeShow();
    }

    public override void OnExit() => EventDotMethod(stateClose);

    public override void UpdateCountTimeShow()
    {
        CountDownTimeText.Value = TimeUtils.GetTimeFormat(mDataModel.SecondsLeft);
        // A view opened on the eve also closes when Christmas opens, because its model is then no
        // longer the current one.
        if (!isPlayAnimation && !mDataModel.IsCurrent)
            CloseViewAin();
    }

    /// <summary>
    /// Only looks that the player lacks are tried on; Open brings the dialog back afterwards.
    /// </summary>
    public void OnClilckPreview() => mDataModel.Preview(productInfo.Costumes.Where(EventPrizes.IsMissingLook), 2, () => CloseView(false), Open);

    public override void OnClickBuyBtn()
    {
        GiftReports.Click(GiftType);
        base.OnClickBuyBtn();
    }

    protected override void OnOwnPurchase(bool isSuccess)
    {
        stateClose = isSuccess ? GiftReport.ClosedBought : GiftReport.ClosedUnpaid;
        EventDotMethod(isSuccess ? GiftReport.Bought : GiftReport.Unpaid);
        // With nothing but specials in it, the pack has no more to show once bought.
        if (isSuccess && productInfo.HasSpecialsOnly)
            CloseView(false);
    }

    void EventDotMethod(GiftReport what) => GiftReports.EventDotMethod(what, DataOrNew<ChristmasGiftViewData>().state, GiftType);
}
