/*
 * Sells the current bank, whether it was opened from an icon or popped up. OnEnter takes the
 * product and the coins once, and the pictures, texts and reports use that copy. A timer checks
 * the time left and ends the bank when it is over. Buying goes through the shop model; the result
 * comes back as an event, which books the purchase, marks the screen as bought and closes it.
 * OnExit then reports which way it ended.
 */
using QTK;
using static LangTypeKey;

/// <summary>The piggy bank for sale: what it holds, how full it is, and how long it stays.</summary>
[PrefabPath("PiggyBankShowView")]
public sealed class PiggyBankShowViewLogic : BaseViewLogic, IBaseViewAnimation, IBaseViewCounter
{
    const int GiftType = 1;

    public Animation viewAnim;
    public Text curPBCoinNum, countDownTimeText, ContentTitle, ContentText, BuyBtnText;
    public GameObject BuyBtn, BubbleGo, PigCollectGo, pigFullGo;
    public Slider progressBar;
    /// <summary>What it holds, what it began with, and what fills it.</summary>
    public List<Text> progressGoldTextList = [];
    public RectTransform goldIconNode;
    /// <summary>Marks on the bar what it began with.</summary>
    public Transform goldIcon2;

    [NotCopied] public PiggyBankShowViewData Data;

    ShopVO PBProduct;
    /// <summary>
    /// A copy from the opening: closing the bank sets the model's coins to 0, while this screen and
    /// its purchase report still need the amount.
    /// </summary>
    int CurPiggyBankCoin;
    bool isBought;
    bool mIsMarkClose;

    bool HasPoppedUp => Data.state is not (PiggyBankShowViewData.FromHome or PiggyBankShowViewData.FromResults);
    bool IsFull => CurPiggyBankCoin >= Bank.FullCoinNum;
    static PiggyBankModel Bank => Player.piggyBankModel;

    public override void OnEnter()
    {
        Data = DataOrNew<PiggyBankShowViewData>();
        AudioManager.Instance.PlayEffect("sound_main_libao");
        // Only a pop-up uses up the sign; opening from an icon does not.
        if (HasPoppedUp)
            Player.mainPopModel.SavePopSign((int)MainPopId.PIG_BANK);
        this.CoverHud(TopUIInfoType.COIN, TopUIInfoType.MONEY).WithoutPlus();
        DispatchEvent(UserEventType.CHANGE_SUCCESS_VIEW_STAR, false);
        AddEventListener(UserEventType.OPEN_RECEIVE_REWARD, OnPurchaseComplete);
        (PBProduct, CurPiggyBankCoin) = (Bank.GetCurPiggyBankProduct(), Bank.CurPiggyBankCoin);
        InitProgressShow();
        PigCollectGo.SetActive(!IsFull);
        pigFullGo.SetActive(IsFull);
        // Without a product the bank can be looked at but not bought.
        BuyBtn.SetActive(PBProduct is not null);
        BuyBtnText.Value = PBProduct?.PriceText ?? "";
        curPBCoinNum.Value = $"{CurPiggyBankCoin}";
        countDownTimeText.Value = TimeUtils.GetTimeFormat(Math.Max(0, Bank.GetCountDownTime()));
        // Runs once a second for as long as the screen is open.
        Schedule(_ => UpdateCountTimeShow(), 1, -1, -1);
        GiftReports.EventDotMethod(GiftReport.Opened, Data.state, GiftType);
    }

    public override void SetLocalization(int tag, object data)
    {
        // Starting with 50 and full at 200: 200 inside gives the full text, 120 the second text
        // with 50, and 50 the first text with the 150 still missing.
        var (title, text, number) = IsFull ? (Piggy_ContentTitle03, Piggy_Content03, 0)
            : CurPiggyBankCoin > Bank.CenterCoinNum ? (Piggy_ContentTitle02, Piggy_Content02, Bank.CenterCoinNum)
            : (Piggy_ContentTitle01, Piggy_Content01, Bank.FullCoinNum - CurPiggyBankCoin);
        ContentTitle.Value = LocalizedLang.GetUIValueByKey(title);
        // With no main level left, a bank that is not full gets a text with its present coins
        // instead.
        ContentText.Value = IsFull || MainLevel.IsLeft ? LocalizedLang.GetUIValueByKey(text, $"{number}")
            : LocalizedLang.GetUIValueByKey("Piggy_Content04", [$"{CurPiggyBankCoin}"]);
    }

    public override void OnExit()
    {
        GiftReports.EventDotMethod(isBought ? GiftReport.ClosedBought : GiftReport.Closed, Data.state, GiftType);
        DispatchEvent(UserEventType.CHANGE_SUCCESS_VIEW_STAR, true);
    }

    public override bool OnBackPressed()
    {
        // While an animation plays, back is swallowed without closing.
        if (!isPlayAnimation)
            OnClickCloseBtn();
        return true;
    }

    public void CloseCountCallBack() => DispatchEvent(UserEventType.MAIN_POP_CLOSE_SHOW, null);

    public void EnterAnimation(Action onComplete)
    {
        // A full bank hides the bubble until the entrance is over.
        BubbleGo.SetActive(!IsFull);
        var letGo = this.HoldTouches();
        this.PlayClip(viewAnim, "ui_PiggyBankShowView_beigin_ani", () =>
        {
            letGo();
            BubbleGo.SetActive(true);
            // The full clip runs on the same Animation as the exit, so it must not start once
            // closing has begun.
            if (IsFull && !mIsMarkClose)
                viewAnim.Play("ui_PiggyBankShowView_full_ani");
            onComplete?.Invoke();
        });
    }

    public void ExitAnimation(Action onComplete) => this.PlayClip(viewAnim, "ui_PiggyBankShowView_over_ani", onComplete);

    public void OnClickCloseBtn()
    {
        // The button, back and a purchase all lead here; only the first call closes.
        if (mIsMarkClose)
            return;
        mIsMarkClose = true;
        // A pop-up closed without a purchase raises this event; one that was bought from, or
        // opened by an icon, does not.
        if (HasPoppedUp && !isBought)
            DispatchEvent(UserEventType.MAIN_AUTO_POP_SHOW, null);
        CloseViewAin();
        AudioManager.Instance.PlayEffect("sound_UI_off");
    }

    public void OnClickHelpBtn() => ViewManager.Instance.ShowView<PiggyBankHelpViewLogic>(null, ViewManager.ViewLayer.NORMAL, true);

    public void OnClickBuyBtn()
    {
        GiftReports.Click(GiftType);
        // A late order may have emptied the bank behind this screen.
        if (!Bank.judgePiggyBankOpen() || Bank.GetCurPiggyBankProduct() is not { } product)
        {
            OnClickCloseBtn();
            return;
        }
        // Marks the order as coming from the piggy bank before it goes to the shop.
        product.formType = (int)ProductBuyType.PIGGY_BANK;
        Player.shopDataModel.PurchaseProduct(product);
    }

    /// <summary>Other purchases may end while this screen is open; they are not the bank's.</summary>
    public void OnPurchaseComplete(int tag, object data)
    {
        // With no product the id is null and matches no purchase.
        if (data is not PayEventData { isSuccess: true } purchase || purchase.shopVO.id != PBProduct?.id)
            return;
        // The model listens to the same event. Whichever comes second finds the bank closed, so it
        // is not closed twice.
        Bank.VerifyOrderCallback(purchase.shopVO);
        // Set before closing, since the close button and OnExit both ask for it.
        isBought = true;
        AnalyticInit.Send("saving", new { g_save_buy_count = CurPiggyBankCoin, g_save_buy_price = PBProduct.price });
        GiftReports.EventDotMethod(GiftReport.Bought, Data.state, GiftType);
        OnClickCloseBtn();
    }

    void InitProgressShow()
    {
        // Pairs each label with its number by position and stops at the shorter list.
        foreach (var (text, coins) in progressGoldTextList.Zip([CurPiggyBankCoin, Bank.CenterCoinNum, Bank.FullCoinNum]))
            text.Value = $"{coins}";
        // At least 1, so a missing limit does not divide by zero.
        float full = Math.Max(1, Bank.FullCoinNum);
        progressBar.Value = Math.Min(CurPiggyBankCoin / full, 1);
        // A start of 50 out of 200 puts the mark at a quarter of the node's width.
        goldIcon2.LocalPosition = goldIcon2.LocalPosition with { X = Bank.CenterCoinNum / full * goldIconNode.Width };
    }

    void UpdateCountTimeShow()
    {
        long left = Bank.GetCountDownTime();
        countDownTimeText.Value = TimeUtils.GetTimeFormat(Math.Max(0, left));
        if (left > 0)
            return;
        // The bank is ended before the screen goes, which also hides its icons.
        Bank.ClosePiggyBank();
        CloseViewAin();
    }
}
