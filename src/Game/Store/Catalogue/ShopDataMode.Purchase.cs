using QTK;
using static ProductType;

/// <summary>The one road of every purchase: upload, billing, grant, finish.</summary>
public sealed partial class ShopDataMode
{
    enum Step { Started = 1, AtBilling, Answered, Granted = 5 }

    /// <summary>The product whose purchase was begun last.</summary>
    public ShopVO cachePurchaseShopVo;

    /// <summary>Set its formType first. A success is told by OPEN_RECEIVE_REWARD, whichever screen began it: look whose product it is.</summary>
    public void PurchaseProduct(ShopVO data)
    {
        ShowWaiting();
        cachePurchaseShopVo = data;
        if (data.Kind == PIGGYBANK)
            Products.Ledger.MakePromise(data);
        PurchaseStepEventDot((int)Step.Started, data, -1, "");
        if (HasTown)
            ServerManager.Instance.SendDataBack(UploadDataToServer);
        else
            UploadDataToServer(true);
    }

    public void UploadDataToServer(bool success)
    {
        Send(UserEventType.CLOSE_NET_LOADING_VIEW, null);
        if (!success)
        {
            TipViewLogic.Show(LocalizedLang.GetUIValueByKey(LangTypeKey.Shop_Connected_Failed));
            return;
        }
        PurchaseStepEventDot((int)Step.AtBilling, cachePurchaseShopVo, -1, "");
        ShowWaiting();
        // The till reads from its list of products what it writes on the slip; the piggy bank's coins have changed since it got one.
        if (GoodsText.Of(cachePurchaseShopVo) is { Length: > 0 } goods)
            cachePurchaseShopVo.desc = goods;
        Products.loadProducts();
        // What was promised must be on disk before it can be paid for.
        Store.Save();
        Phone.payManager.Purchase(cachePurchaseShopVo);
    }

    public void OnPurchaseComplete(int tag, object data)
    {
        if (data is not PayEventData outcome)
            return;
        Send(EventManager.EVENT_PURCHASE_COMPLETE_BACK, outcome);
        if (!outcome.isSuccess)
        {
            PurchaseStepEventDot((int)Step.Answered, null, 0, "");
            TipViewLogic.Show(LocalizedLang.GetUIValueByKey(LangTypeKey.Shop_Tips));
            return;
        }
        var order = outcome.payCallbackData;
        PurchaseStepEventDot((int)Step.Answered, outcome.shopVO, 1, order.orderId);
        if (!HasTown || ServerManager.Instance.isLoginSuccess || Products.noConsumeCacheData.Contains(order))
            VerifyOrderSuccessCallback(outcome);
        else
            Products.Park(order);
    }

    /// <summary>Hands out the orders that have been waiting.</summary>
    public void dealNoConsumeOrder(int tag, object objData)
    {
        foreach (var order in Products.noConsumeCacheData.ToArray())
        {
            order.consumeCache = true;
            Send(EventManager.EVENT_NATIVE_PURCHASE_COMPLETE, order);
        }
    }

    /// <summary>The grant. Goods and the note that they were given are saved together.</summary>
    public void VerifyOrderSuccessCallback(PayEventData completeData)
    {
        var (product, order) = (completeData.shopVO, completeData.payCallbackData);
        PurchaseStepEventDot((int)Step.Granted, product, -1, order.orderId);
        EventDot(product);
        Products.Ledger.Book(order, product);
        if (product.Kind == EVERYDAY)
            MarkEverydayPack();
        bool isPaidByView = product.Kind == LIMITED_REMOVEAD && !order.consumeCache;
        if (product.Kind == MONTH_CARD)
            Player.monthCardModel.VerifyOrderCallback(order.consumeCache, product);
        // Without a town there are no letters that could tell of a late order.
        else if (order.consumeCache && HasTown)
            HandOutLate(product);
        else
            PopRewardView(completeData);
        _EventDotBuySuccess(product, !isPaidByView);
        Player.userADDataModel.AddAdFreeTime(product.ad);
        Products.Finish(order);
        // After everybody else has heard of this purchase, so that nobody counts it a second time.
        TimeManager.Instance.ScheduleOnce(
            _ => Player.userTagModel.AddTagAmount(Json.Write(new { paid = Products.Ledger.granted.Count, amount = Products.Ledger.cents / 100m })), this);
    }

    public void PopRewardView(PayEventData completeData)
    {
        var product = completeData.shopVO;
        switch (product.Kind)
        {
            case RICHMAC_GOLDROAD:
                Player.richManGiftModel.VerifyOrderCallback(product);
                return;
            case PUZZLE_PASS:
                Player.puzzlePassModel.VerifyOrderCallback(product);
                Send(UserEventType.PUZZLE_PASS_PRODUCT_PURCHASE_COMPLETE, product);
                return;
        }
        bool endsAds = product.Kind is REMOVEAD or LIMITED_REMOVEAD;
        var list = new CommonReceiveRewardsViewData
        {
            from = InfoReportSource.Shop, completePayData = completeData, productBuyType = (ProductBuyType)product.formType,
            rewardList = product.Kind == REMOVEAD ? [] : [.. product.getRewardList()],
            itemRewardList = endsAds ? [new() { itemType = ItemRewardType.Ads, itemValue = product.AdFreeDays }] : [.. product.getSpecialRewardList()],
            isAddReward = product.Kind == LIMITED_REMOVEAD, isAddExtendReward = !endsAds,
        };
        if (product.getSpecialRewardList().Count > 0)
            Player.userTagModel.BuyCosplayGiftCall(product);
        ViewManager.Instance.ShowView<CommonReceiveRewardsViewLogic>(list, ViewManager.ViewLayer.NORMAL, false);
    }

    /// <summary>Tells what a late order has brought. Claiming the mail pays nothing more.</summary>
    public void SendReplenishOrderEmail(ShopVO shopInfo, bool hadDailyReward)
    {
        var entries = shopInfo.getRewardList().Concat(hadDailyReward ? shopInfo.getDailyRewardList() : [])
            .GroupBy(item => item.id, (id, items) => $"1;{id};{items.Sum(item => item.num)}").ToList();
        if (shopInfo.ad != 0)
            entries.Add(FormattableString.Invariant($"4;0;{shopInfo.AdFreeDays}"));
        if (entries.Count == 0)
            return;
        Player.mailModel.AddMailVOToSqlite_activity(new()
        {
            MailID = Player.mailModel.FreeId(), TriggerType = 1, TriggerLevel = 1, DurationTime = 30, TriggerTaskID = 1, StartTime = "20201016000000",
            Content = LocalizedLang.GetUIValueByKey("SupplementMailContext"), Content_from = LocalizedLang.GetUIValueByKey("SupplementMailFooter"),
            RewardObtain = string.Join('|', entries), cosplayCanUnlockSlot = true, isReplacementOrder = true,
        });
    }

    /// <summary>Gives the bought goods; the report of the purchase is <see cref="EventDot"/>.</summary>
    /// <param name="credit">False if the list of rewards gives them: then only the gain is booked here.</param>
    public void _EventDotBuySuccess(ShopVO shopVO, bool credit = true)
    {
        foreach (var item in shopVO.getRewardList())
        {
            if (credit)
                Player.itemDataModel.Give(item.id, item.num, InfoReportSource.Shop);
            else
                Player.itemDataModel.GetItem(item.id, item.num, EItemChgReason.None, InfoReportSource.Shop);
        }
    }

    public void EventDot(ShopVO shopInfo)
    {
        var values = StoreReports.Of(shopInfo);
        if (shopInfo.PriceNumber is { } price)
            values["price_num"] = price;
        (values["count"], values["action"]) = (Products.getPurchaseTimes(), "buySuccess");
        (values["coin"], values["diamond"], values["type"]) = (StoreReports.Coins, StoreReports.Diamonds, shopInfo.type);
        AnalyticInit.Send("shop", values);
    }

    /// <param name="result">Left out when below 0, like an empty order id.</param>
    public void PurchaseStepEventDot(int step, ShopVO shopinfo, int result, string orderId)
    {
        Dictionary<string, object> values = new() { ["g_purchase_step"] = step };
        if (shopinfo is not null)
            values["g_purchase_id"] = shopinfo.id;
        if (result >= 0)
            values["g_purchase_result"] = result;
        if (orderId.IsNotNullAndEmpty())
            values["g_purchase_orderId"] = orderId;
        AnalyticInit.Send("g_purchase", values);
    }

    public void ReStoreLogic(PayEventData completeData) => Send(UserEventType.UPDATE_SHOP_SHOW_LIST_EVENT, completeData);

    /// <summary>No list of rewards opens for a late order, so the offers are told directly.</summary>
    void HandOutLate(ShopVO product)
    {
        SendReplenishOrderEmail(product, false);
        foreach (var costume in product.Costumes)
            Player.cosplayDataModel.Give(costume.id, costume.itemValue);
        Player.puzzlePassModel.VerifyOrderCallback(product);
        Player.halloweenModel.VerifyOrderCallback(product);
        Player.christmasModel.VerifyOrderCallback(product);
        Player.piggyBankModel.VerifyOrderCallback(product);
        Player.specialGiftModel.VerifyOrderCallback(product);
        Player.takeawayModel.VerifyOrderCallback(product);
        Player.richManGiftModel.VerifyOrderCallback(product);
    }

    static void ShowWaiting() => ViewManager.Instance.ShowView<NetLoadingViewLogic>(null, ViewManager.ViewLayer.POP, false);
    static void Send(object tag, object data) => EventManager.Instance.DispatchEvent(tag, data);
}
