/*
 * Draws one reward of the track and handles its two buttons. InitItem derives the cell's state
 * from HalloweenModel, and the track's screen calls it when it builds the cells and again on
 * HALLOWEEN_REFRESH_ITEM. Both buttons change the model first, then send that event and close the
 * screen; after a purchase the reward pop-up's callback, GoOn, leads back.
 */
using QTK;

/// <summary>A reward of the track: still far, the next one that diamonds can buy, or reached and waiting for its place in the town.</summary>
public sealed class HalloweenItemLogic : Component
{
    /// <summary>Bright and dim.</summary>
    public GameObject BgImg1, BgImg2;
    public GameObject StateImg, UseBtn, UnlockBtn;
    public Text NameLab, InfoLab, UnlockPriceLab, UseLab;
    /// <summary>Above the price: levels bring the look as well.</summary>
    public Text WinLab;
    public Image Icon;

    HalloweenItemState m_ItemState;
    int m_Idx;
    BaseViewLogic m_Parent;

    static HalloweenModel Model => Player.halloweenModel;

    ItemRewardVO Reward => Model.PrizeAt(m_Idx);

    public void InitItem(int idx, BaseViewLogic parent)
    {
        (m_Idx, m_Parent) = (idx, parent);
        // Without a picture name the icon keeps the sprite it has.
        if (RewardPicture.NameOf(Reward) is { Length: > 0 } picture)
            Icon.Sprite = parent.Load<Sprite>(picture);
        bool isCoins = Model.PaysCoinsInstead(idx);
        // The order of the cases matters. With 5 levels for each reward and a progress of 12,
        // Reached is 2: cells 0 and 1 are usable or used, cell 2 can be bought, and cell 3 is
        // NONE. If cell 2 would pay coins it can't be bought and falls through to NONE. A reached
        // cell that paid coins counts as used, for there is nothing to place.
        m_ItemState = idx == Model.Reached && !isCoins ? HalloweenItemState.WAIT_UNLOCK
            : idx >= Model.Reached || EventPrizes.IsSlotClosed(Reward) ? HalloweenItemState.NONE
            : isCoins || Model.IsCheckCellItemUse(idx) ? HalloweenItemState.USED
            : HalloweenItemState.CANUSE;
        BgImg1.SetActive(m_ItemState != HalloweenItemState.NONE);
        BgImg2.SetActive(m_ItemState == HalloweenItemState.NONE);
        InfoLab.SetSelfActive(m_ItemState == HalloweenItemState.NONE);
        StateImg.SetActive(m_ItemState == HalloweenItemState.USED);
        UseBtn.SetActive(m_ItemState == HalloweenItemState.CANUSE);
        UnlockBtn.SetActive(m_ItemState == HalloweenItemState.WAIT_UNLOCK);
        (NameLab.Value, UnlockPriceLab.Value) = (EventPrizes.CaptionOf(Reward), $"{Model.GetBuyPrice()}");
        UseLab.Value = EventPrizes.ButtonOf(Reward);
        if (isCoins)
            NameLab.Value = LocalizedLang.GetUIValueByKey("Season_coinsInstead", [$"{Reward.num}"]);
        // The levels needed in total: at 5 for each reward, the third cell (idx 2) says 15.
        WinLab.Value = LocalizedLang.GetUIValueByKey(LangTypeKey.Halloween_activity_button3, $"{Model.GetSpaceNum() * (idx + 1)}");
        WinLab.SetSelfActive(Model.IsPlaying);
        InfoLab.Value = !Model.IsPlaying ? LocalizedLang.GetUIValueByKey(LangTypeKey.EventEnded)
            : idx >= Model.Reached ? WinLab.Value
            : LocalizedLang.GetUIValueByKey(LangTypeKey.Halloween_activity_button4);
    }

    public HalloweenItemState GetItemCellState() => m_ItemState;
    public void SetUseItBtnName() => UseBtn.Name = "btn_Halloween_guide";

    public void OnClickUse()
    {
        // Only a costume is marked and placed; anything else just refreshes and closes.
        if (RewardPicture.IsCostume(Reward))
        {
            Model.SetCellItemUse(m_Idx, 1);
            EventPrizes.Place(Reward);
        }
        RefreshAndClose();
    }

    public void OnClickUnlock()
    {
        // Checked again, because the track may have moved since InitItem drew the button.
        if (m_Idx != Model.Reached || Model.PaysCoinsInstead(m_Idx))
            return;
        if (!Model.BuyNextReward())
        {
            ShopViewLogic.Open(EnterShopViewWay.MoneyNotEnough, m_Parent);
            return;
        }
        // The purchase has already granted the reward, so the pop-up must not add it again.
        // Reached has moved past this cell by now, so Reward still names the look and not the
        // coins for an owned one.
        var list = new CommonReceiveRewardsViewData { itemRewardList = [Reward], isAddReward = false, isAddExtendReward = false, callBack = GoOn };
        ViewManager.Instance.ShowView<CommonReceiveRewardsViewLogic>(list, ViewManager.ViewLayer.POP, false);
        RefreshAndClose();
    }

    /// <summary>
    /// Runs after the cell's screen has been closed, so it relies on nothing of the cell.
    /// </summary>
    static void GoOn()
    {
        if (Model.CheckAllUnLock())
            MainPopManager.Instance.AddMainPop(new()
            {
                popId = MainPopId.HALLOWEEN, isForcePop = true, other = HalloweenViewData.AfterLastReward, popType = (MainPopType)2,
            });
        else
            HalloweenViewLogic.Open();
    }

    void RefreshAndClose()
    {
        // Sent while the screen still listens, before it closes.
        EventManager.Instance.DispatchEvent(UserEventType.HALLOWEEN_REFRESH_ITEM, null);
        m_Parent.CloseView(false);
    }
}
