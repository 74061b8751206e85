/*
 * Shows the pack of diamonds over the hidden picker and starts its purchase. OnEnter reads the
 * product, fills in the rewards and price, and then listens for the timer and for the result of
 * the payment. OnPurchaseComplete ends the offer if it was paid and closes the view. OnExit gives
 * the back key back and shows the picker that CostumeOffers had hidden, so both have to happen
 * however the view closes.
 */
using QTK;

/// <summary>The picker's pack of diamonds: what is in it, what it costs and how long it lasts.</summary>
[PrefabPath("CosplayChoseDiamondView")]
public sealed class CosplayChoseDiamondViewLogic : CountedDialogLogic
{
    const int FirstProp = 2000;
    const float SmallCell = 0.7f;

    public GameObject discountSignBg;
    public Text discountText, BuyText, countDownTimeText;
    public GameObject TwoRowRewardNode, OneRowRewardNode;
    public Transform rewardListCoin, rewardListProp, rewardListOneCoin, rewardListOneProp;
    public GameObject rewardItem;

    ShopVO productInfo;

    static CosplayChooseDiamondModel dataModel => Player.cosplayChooseDiamondModel;

    public override void OnEnter()
    {
        QZStoryManager.Instance.LendBackKey(true);
        CosplayChooseDiamondModel.Report("open");
        // Without a product there is nothing to sell, so the view closes before it fills anything
        // in or adds a listener.
        if ((productInfo = dataModel.GetCurDinmondProduct()) is null)
        {
            CloseView(false);
            return;
        }
        ShowRewards();
        BuyText.Value = productInfo.PriceText;
        discountSignBg.SetActive(productInfo.discount >= 1);
        discountText.Value = $"{productInfo.discount}%";
        UpdateCountTimeShow();
        AddEventListener(UserEventType.UPDATE_TIMER, (_, _) => UpdateCountTimeShow());
        AddEventListener(UserEventType.OPEN_RECEIVE_REWARD, OnPurchaseComplete);
        this.CoverHud(TopUIInfoType.COIN, TopUIInfoType.MONEY).WithoutPlus();
    }

    public override void OnExit()
    {
        QZStoryManager.Instance.LendBackKey(false);
        if (DataOrNew<CosplayChoseDiamondViewData>().fromViewLogic is { } picker && picker.Exists())
            picker.SetViewVisible(true);
        CosplayChooseDiamondModel.Report("close");
    }

    public void OnClickCloseBtn() => CloseViewAin();

    public void OnClickBuyBtn()
    {
        Player.shopDataModel.PurchaseProduct(productInfo);
        CosplayChooseDiamondModel.Report("buy");
    }

    /// <summary>The store has paid already.</summary>
    public void OnPurchaseComplete(int tag, object data)
    {
        // The event can concern another product; only the one shown here may end the offer and
        // close the view.
        if (data is not PayEventData { shopVO: not null } purchase || purchase.shopVO.id != productInfo.id)
            return;
        // After a failed payment the offer keeps its remaining time and can be opened again from
        // the picker.
        if (purchase.isSuccess)
            dataModel.ClearOldActivityData();
        CloseViewAin();
    }

    void UpdateCountTimeShow()
    {
        // Asking for the time can itself end the offer, since GetStatus clears it once the end has
        // passed. At 0 the last text stays.
        if (dataModel.GetCountDownTime(ActivityStatus.DEFAULE_PARAM) is > 0 and var seconds)
            countDownTimeText.Value = TimeUtils.GetTimeFormat(seconds);
    }

    void ShowRewards()
    {
        var rewards = productInfo.getRewardList();
        var (money, props) = (rewards.FindAll(static item => item.id < FirstProp), rewards.FindAll(static item => item.id > FirstProp));
        bool hasBoth = money.Count > 0 && props.Count > 0;
        TwoRowRewardNode.SetActive(hasBoth);
        OneRowRewardNode.SetActive(!hasBoth);
        // With one kind only, the other list is empty and its row gets no items. Money alone is
        // drawn at full size; props stay at 0.7.
        Fill(hasBoth ? rewardListCoin : rewardListOneCoin, money, hasBoth ? SmallCell : 1);
        Fill(hasBoth ? rewardListProp : rewardListOneProp, props, SmallCell);
    }

    void Fill(Transform row, List<ItemVO> items, float scale)
    {
        row.LocalScale = new(scale);
        foreach (var item in items)
            CloneGamemObject(rewardItem, row, default).GetComponent<AwardItemLogic>().InitView(item, this);
    }
}
