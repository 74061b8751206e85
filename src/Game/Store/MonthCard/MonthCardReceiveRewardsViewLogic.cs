using QTK;

/// <summary>Shows what a month card pays. It gives the day's reward and the costume as it opens, so closing the game over it loses nothing.</summary>
[PrefabPath("MonthCardReceiveRewardsView")]
public sealed class MonthCardReceiveRewardsViewLogic : BaseViewLogic, IBaseViewCounter
{
    /// <summary>One panel alone, and what stands above and below it, move this far towards the middle.</summary>
    const float Closer = 100;

    public Transform Head, purchaseRewardPanel, dailyRewardPanel, btnClam;
    public Image Heap, cosplayIconImage;
    public GameObject removeAdsNode, cosplayNode;
    public Text removeAdsText;

    [NotCopied] public MonthCardReceiveRewardsViewData Data;
    /// <summary>The costume that was handed out, or null.</summary>
    [NotCopied] public ItemRewardVO cosplayItemVO;

    static TownSlotManager Slots => TownSlotManager.Instance;

    /// <summary>A level only hides it: the player still sees what he got, once he is home.</summary>
    public override bool ClosesWithPlace => false;

    public override void OnEnter()
    {
        Data = DataOrNew<MonthCardReceiveRewardsViewData>();
        if (Data.shopInfo is not { } product)
            return;
        if (Data.dailyReward)
            MonthCardModel.PayDailyReward(product);
        if ((cosplayItemVO = MonthCardModel.NewCostumeOf(product)) is not null)
            Player.cosplayDataModel.Give(cosplayItemVO.id, cosplayItemVO.itemValue);
        Store.Flush();

        this.CoverHud(TopUIInfoType.COIN, TopUIInfoType.MONEY).WithoutPlus();
        AudioManager.Instance.PlayEffect("sound_main_libao");
        Heap.Sprite = Load<Sprite>(MonthCardFace.HeapOf(Player.monthCardModel.GetMonthCardItemDataByShopVO(product).monthCardGrade));
        if (Data.purchaseReward)
            ShowPurchase(product);
        if (Data.dailyReward)
            Fill(dailyRewardPanel, product.getDailyRewardList());
        if (Data.purchaseReward != Data.dailyReward)
            CloseUp();
    }

    public override void OnExit() => DispatchEvent(UserEventType.MONTH_CARD_UPDATE_ITEM_SHOW, null);
    public override bool OnBackPressed() => true;
    public void CloseCountCallBack() => DispatchEvent(UserEventType.MAIN_POP_CLOSE_SHOW, null);

    /// <summary>A new costume is shown in the town, so the screen that sold it makes way.</summary>
    public void OnClickCloseBtn()
    {
        if (cosplayItemVO is not null)
        {
            var seller = Data.fromViewLogic.Exists() ? Data.fromViewLogic : null;
            bool isChallenge = GameConst.GAME_SCENE == GameSceneType.ChallengeScene;
            Slots.OnebyOneShowSlotAnim(new() { [cosplayItemVO.id] = cosplayItemVO.itemValue }, 0.3f, null, null, seller);
            if (!isChallenge)
                seller?.CloseView(false);
        }
        CloseView(false);
    }

    void ShowPurchase(ShopVO product)
    {
        Fill(purchaseRewardPanel, product.getRewardList());
        removeAdsNode.SetActive(product.ad == ShopVO.ForEver || Player.userADDataModel.GainsBy(product.ad));
        removeAdsText.SetSelfActive(product.ad > 0);
        removeAdsText.Value = $"<size=36>{product.AdFreeDays}</size><size=28>{LocalizedLang.GetUIValueByKey(LangTypeKey.gift_days)}</size>";
        cosplayNode.SetActive(cosplayItemVO is not null);
        if (cosplayItemVO is not null)
            cosplayIconImage.Sprite = Load<Sprite>(RewardPicture.NameOf(cosplayItemVO));
    }

    void Fill(Transform panel, List<ItemVO> rewards)
    {
        panel.SetSelfActive(true);
        foreach (var reward in rewards)
        {
            if (OfferFace.NodeOf(panel.GameObject, (EItemID)reward.id) is not { } node)
                continue;
            node.SetActive(true);
            OfferFace.Write(node, "rewardNumText", $"x{reward.num}");
            if (!Data.purchaseReward && reward.id < OfferFace.FirstProp)
                node.GetComponentInChildren<Image>(true).Transform.LocalScale = Vector3.One;
        }
    }

    void CloseUp()
    {
        var step = new Vector3(0, Closer, 0);
        Head.LocalPosition -= step;
        purchaseRewardPanel.LocalPosition -= step;
        dailyRewardPanel.LocalPosition += step;
        btnClam.LocalPosition += step;
    }
}
