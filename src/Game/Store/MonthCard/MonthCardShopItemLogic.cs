using QTK;

/// <summary>A page of the store's banner: the ice gift, the once-a-day pack or a month card.</summary>
public class MonthCardShopItemLogic : EventTarget, IListItem<ShopVO, BaseViewLogic>
{
    /// <summary>The ice gift, the once-a-day pack, the month card. A cell that shows only cards has only the last.</summary>
    public List<GameObject> bgNodeList = [];

    [NotCopied] public GameObject curBgNode;

    public ShopVO data { get; set; }
    public BaseViewLogic parentLogic { get; set; }

    protected virtual bool IsForSale => true;
    protected static MonthCardModel Cards => Player.monthCardModel;

    protected override void OnCreate() => AddEventListener(UserEventType.MONTH_CARD_UPDATE_ITEM_SHOW, (_, _) => Init());

    public void Init()
    {
        if (data is not null && parentLogic.Exists())
            UpdateView();
    }

    public virtual void UpdateView()
    {
        curBgNode = data.Kind switch { ProductType.LIMITEDTIME => bgNodeList[0], ProductType.EVERYDAY => bgNodeList[1], _ => bgNodeList[^1] };
        bgNodeList.ForEach(face => face.SetActive(face == curBgNode));
        OfferFace.Show(curBgNode, data, data.Kind == ProductType.MONTH_CARD ? data.getDailyRewardList() : data.getRewardList());
        curBgNode.GetComponent<IcePackFace>()?.Show(parentLogic);
        curBgNode.GetComponent<MonthCardFace>()?.Show(data, parentLogic, IsForSale);
    }

    public void SetCurBgNodeShow(bool value) => curBgNode.SetActive(value);

    public void OnClickBuyBtn()
    {
        Cards.SetBuyFromViewLogic(parentLogic);
        var values = StoreReports.Of(data);
        values["action"] = "clickProduct";
        AnalyticInit.Send("shop", values);
        data.formType = (int)ProductBuyType.NONE;
        Player.shopDataModel.PurchaseProduct(data);
    }

    /// <summary>Tries the card's costume on in the town.</summary>
    /// <param name="isMonthCardItem">The way back leads to the cards' own screen, not to the store.</param>
    public void OnClickPreviewBtn(bool isMonthCardItem)
    {
        if (GameViewLogicData.Instance.StageData.StageType != StageType.None || SuccessViewLogic.isSuccessView || QZStoryManager.Instance.isStorying)
        {
            TipViewLogic.Show(LocalizedLang.GetUIValueByKey("MonthCardPreviewKey"));
            return;
        }
        if (curBgNode.GetComponent<MonthCardFace>()?.cosplayRewardVO is not { } costume)
            return;
        AnalyticInit.Send("g_monthlycard", new { g_preview_open = 1 });
        var (from, isChallenge) = (parentLogic, GameConst.GAME_SCENE == GameSceneType.ChallengeScene);
        if (!isChallenge)
            from.SetViewVisible(false);
        ViewManager.Instance.ShowView<CosplayChoseViewLogic>(new CosplayChoose_GardenActivity
        {
            unlock = false, isFocus = true, slotId = costume.id, previewCosplayId = costume.itemValue, viewLogicFrom = isChallenge ? from : null,
            enterCallBack = () => TownSlotManager.Instance.CreateSlotPreviewCmdAndPlay(costume.id, costume.itemValue, null, false),
            closeCallBack = _ => ComeBack(isChallenge ? null : from, isMonthCardItem),
        }, ViewManager.ViewLayer.NORMAL, false);
    }

    /// <param name="hidden">Null when the screen had to close to show the town.</param>
    static void ComeBack(BaseViewLogic hidden, bool isMonthCardItem)
    {
        AnalyticInit.Send("g_monthlycard", new { g_preview_close = 1 });
        if (hidden.Exists())
            hidden.SetViewVisible(true);
        else if (hidden is null && isMonthCardItem)
            MonthCardViewLogic.Open();
        else if (hidden is null)
            ShopViewLogic.Open(EnterShopViewWay.Initiative_Enter);
    }
}
