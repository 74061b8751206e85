/*
 * Turns one ShopVO of the store's list into a cell. UpdateView picks a face with FaceOf, sizes the
 * cell to it, fills it as a banner or a product, and hides it until the store calls
 * SetCurBgNodeActive or PlayItemAnimation. Markers in staticString make the banner and the two
 * buttons; other entries are told apart by their kind. The banner turns its own pages on the timer
 * event, and clicks go on to the shop model, the store or the payment manager.
 */
using QTK;
using static ProductType;

/// <summary>An entry of the store's list: a product in the face of its kind, the banner, or a button.</summary>
public sealed class ShopItemLogic : EventTarget, IListItem<ShopVO, ShopViewLogic>
{
    const string EnterClip = "shop_ite_begin_ani", ExitClip = "shop_ite_over_ani";
    const string PicturePrefix = "ui_shop_rewardImage_";
    const int UsualPageSeconds = 5;
    const int ReportedScene = 4;

    /// <summary>
    /// The values are indexes into bgNodeList, so the order here must match the list's: Ice is 0,
    /// Banner 7.
    /// </summary>
    enum Face { Ice, Daily, Pack, Currency, NoAds, More, Restore, Banner }

    /// <summary>By <see cref="Face"/>.</summary>
    public List<GameObject> bgNodeList = [];
    public List<GameObject> EffectNodeList = [];
    public Text RemoveAdTitle, RemoveAdTimeText;
    public NestPageListView pageListView;

    /// <summary>
    /// Set by UpdateView and null before the first fill, which is why the show and animation
    /// methods test it.
    /// </summary>
    [NotCopied] public GameObject curBgNode;
    [NotCopied] public List<ShopVO> topBannerList = [];

    /// <summary>The more and the restore button answer once.</summary>
    bool moreBtnEnable;
    /// <summary>
    /// The ticks a page stays, and the ticks counted for the present one.
    /// </summary>
    int _configFilpPageTime, _autoFilpPageTime;

    public ShopVO data { get; set; }
    public ShopViewLogic parentLogic { get; set; }

    bool IsBanner => data?.staticString == ShopVO.BannerMarker;

    public static GameObject GetRewardItemNodeByItemId(GameObject parentNode, EItemID itemId, IItemVO iItemVO = null)
        => OfferFace.NodeOf(parentNode, itemId, iItemVO);

    /// <summary>
    /// Only a payload of true shows the effects; null or anything else hides them.
    /// </summary>
    protected override void OnCreate() => AddEventListener(UserEventType.SHOP_EFFECT_ACTIVE_EVENT, (_, isShown) => ShowEffects(isShown is true));

    public void Init() => UpdateView();

    /// <summary>Fills the cell and leaves it out of sight: the store brings its cells in one by one.</summary>
    public void UpdateView()
    {
        // Every face goes off first, so one from an earlier fill does not stay under the new one.
        // An entry without a face then leaves the cell empty.
        bgNodeList.ForEach(face => face.SetActive(false));
        if (FaceOf(data) is not { } chosen)
            return;
        curBgNode = bgNodeList[(int)chosen];
        // The faces differ in size, and the cell takes over that of the chosen one.
        RectTransform.SetSize(curBgNode.RectTransform.Size);
        curBgNode.SetActive(true);
        if (IsBanner)
            ShowBanner();
        else if (data.staticString.Length == 0)
            ShowProduct();
        // The face is active while it is filled and hidden only now. The more and restore buttons
        // come here unfilled, as their marker is neither the banner's nor empty.
        curBgNode.SetActive(false);
    }

    public void SetCurBgNodeActive() => curBgNode?.SetActive(true);

    /// <param name="finish">Called after the exit, also when there is no clip for it.</param>
    public void PlayItemAnimation(bool enter, Action finish = null)
    {
        SetCurBgNodeActive();
        ShowEffects(enter);
        this.PlayClip(curBgNode?.GetComponent<Animation>(), enter ? EnterClip : ExitClip, finish);
    }

    /// <summary>
    /// The first frame of the exit clip is the pose before leaving, so sampling it at 0 undoes an
    /// exit already played.
    /// </summary>
    public void ResetAnimation() => bgNodeList.ForEach(face => face.GetComponent<Animation>()?.Sample(ExitClip, 0));

    /// <summary>A finger on the banner starts its page's time anew.</summary>
    protected override void OnFrame()
    {
        if (IsBanner && pageListView.GetDragStatus())
            _autoFilpPageTime = 0;
    }

    public void OnClickBuyBtn()
    {
        var values = StoreReports.Of(data);
        (values["action"], values["scene"], values["type"]) = ("clickProduct", ReportedScene, data.type);
        // The report goes out before the purchase starts, so it counts clicks, also those that end
        // in no purchase.
        AnalyticInit.Send("shop", values);
        data.formType = (int)ProductBuyType.NONE;
        Player.shopDataModel.PurchaseProduct(data);
    }

    public void OnClickMoreBtn() => Once("clickMore", parentLogic.ShowMoreProduct);
    public void OnClickreStoreBtn() => Once("clickRestore", SDKManager.Instance.payManager.RestoreProducts);

    void Once(string action, Action act)
    {
        // True means already used, in spite of the field's name. It is set before the action runs,
        // so a tap during the action does nothing either.
        if (moreBtnEnable)
            return;
        moreBtnEnable = true;
        AnalyticInit.Send("shop", new { action });
        act();
    }

    void ShowEffects(bool isShown) => EffectNodeList.ForEach(effect => effect.SetActive(isShown));

    void ShowBanner()
    {
        _configFilpPageTime = StaticDataManager.instance.getConfigConstant("BannerConfig", "").ToInt(UsualPageSeconds);
        topBannerList = Player.shopDataModel.GetTopBannerList(parentLogic.curShowStatus, null);
        // The second page has a banner also when nothing in it is recommended: it must not be blank.
        if (topBannerList.Count == 0)
            topBannerList = Player.shopDataModel.GetTopBannerList(false, null);
        pageListView.SetParentScrollRect(parentLogic.scrollView.GetScrollRect());
        if (Player.monthCardModel.GetMonthCardGroupIdx() == 2)
            pageListView.SetCellGameObject(parentLogic.Load<GameObject>("MonthCardShopItem2"));
        pageListView.UpdateList<ShopVO, BaseViewLogic>(topBannerList, parentLogic);
        AddEventListener(UserEventType.UPDATE_TIMER, (_, _) => pageListViewFlipLogic());
    }

    /// <summary>The banner rests while it is held, and while a look is tried on in the town.</summary>
    void pageListViewFlipLogic()
    {
        // The counter comes last because || stops at the first true: a banner that is single,
        // hidden or held does not age. With 5 configured, four ticks only count and the fifth
        // turns the page.
        if (topBannerList.Count < 2 || !GameObject.ActiveInTree || pageListView.GetDragStatus() || ++_autoFilpPageTime < _configFilpPageTime)
            return;
        _autoFilpPageTime = 0;
        // On the last page the direction is reversed: with three pages, indexes 0 and 1 pass -1
        // and index 2 passes 1.
        pageListView.FlipPageLeftRight(false, pageListView.GetCurPageIndex() == topBannerList.Count - 1 ? 1 : -1);
    }

    void ShowProduct()
    {
        // The parts common to all products come first, then what the kind adds. EVERYDAY has no
        // case, as the common parts are all it gets.
        OfferFace.Show(curBgNode, data, data.getRewardList());
        switch (data.Kind)
        {
            case LIMITEDTIME:
                curBgNode.GetComponent<IcePackFace>().Show(parentLogic);
                break;
            case GIFTPACK:
                ShowPicture("showImage", true);
                // One of three nodes is lit, and any file but the two named ones, such as
                // giftPack2, lights LV1_3. The nodes must exist on this face, as they are used
                // without a null test.
                string level = data.file switch { "giftPack4" => "LV4", "giftPack5" => "LV5", _ => "LV1_3" };
                foreach (string name in (string[])["LV1_3", "LV4", "LV5"])
                    OfferFace.Part(curBgNode, name).SetActive(name == level);
                break;
            case GOLD:
                // One diamond among the rewards is enough for the diamond picture, also when coins
                // come with it.
                bool hasDiamonds = data.GetItemNum((int)EItemID.Money) > 0;
                ShowPicture("showImageGold", !hasDiamonds);
                ShowPicture("showImageDiamond", hasDiamonds);
                break;
            case REMOVEAD:
                // Only an offer with a term shows its days. One that lasts for ever hides that
                // line, and its title moves to Y 0.
                RemoveAdTimeText.SetSelfActive(data.ad != ShopVO.ForEver);
                RemoveAdTimeText.Value = $"({RewardPicture.DaysOf(data.AdFreeDays)})";
                if (data.ad == ShopVO.ForEver)
                    RemoveAdTitle.Transform.LocalPosition = RemoveAdTitle.Transform.LocalPosition with { Y = 0 };
                break;
        }
    }

    /// <summary>A product without a picture of its own keeps the face's.</summary>
    void ShowPicture(string name, bool isShown)
    {
        // The node and its Image must exist here, unlike in OfferFace.Write, which passes over
        // missing ones.
        var image = OfferFace.Part(curBgNode, name).GetComponent<Image>();
        image.SetSelfActive(isShown);
        if (data.file.Length > 0 && parentLogic.Load<Sprite>(PicturePrefix + data.file) is { } picture)
            image.Sprite = picture;
    }

    /// <summary>
    /// The markers stand before the kinds, so a marked entry gets its face whatever its Kind is.
    /// Null means there is no face, and UpdateView then shows nothing.
    /// </summary>
    static Face? FaceOf(ShopVO entry) => (entry.staticString, entry.Kind) switch
    {
        (ShopVO.MoreMarker, _) => Face.More,
        (ShopVO.BannerMarker, _) => Face.Banner,
        (ShopVO.RestoreMarker, _) => Face.Restore,
        (_, LIMITEDTIME) => Face.Ice,
        (_, EVERYDAY) => Face.Daily,
        (_, GIFTPACK) => Face.Pack,
        (_, GOLD) => Face.Currency,
        (_, REMOVEAD) => Face.NoAds,
        _ => null,
    };
}
