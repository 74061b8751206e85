using QTK;

/// <summary>Some days without ads, and coins with them. It is offered once, for a short time.</summary>
[PrefabPath("RemoveADsGiftView")]
public sealed class RemoveADsGiftViewLogic : NoAdsDialogLogic
{
    public Text lbCoinNum, lbAdsTime, lbCountDownTime;

    /// <summary>Below 0 when the offer is over.</summary>
    public static long SecondsLeft => Player.userADDataModel.userADDataVO.noAdsLimitedGiftCloseTime - TimeManager.Instance.GetTimeStamp(true);

    protected override ShopVO Product => Player.shopDataModel.GetLimitedRemovedAdProduct();
    protected override MainPopId PopId => MainPopId.REMOVE_ADS_LimitedGift;

    public override void UpdateCountTimeShow()
    {
        ShowTime();
        if (SecondsLeft < 0)
            CloseViewAin();
    }

    protected override void InitView()
    {
        lbCoinNum.Value = $"{productInfo.GetItemNum((int)EItemID.Coin)}";
        ShowDays(lbAdsTime);
        ShowTime();
    }

    void ShowTime() => lbCountDownTime.Value = TimeManager.Instance.GetSecondString(Math.Max(0, SecondsLeft), true);
}
