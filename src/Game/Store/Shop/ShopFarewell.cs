/*
 * Decides what the player sees once the store closes. ShopViewLogic.OnExit calls ShowOpener after
 * a purchase or when the player was taken elsewhere, and Offer when the player left without
 * buying. Offer either gives the opener back or leads to a rewarded video or a town event, and
 * both of those settle the opener through CloseOpener before anything new opens. A watched video
 * ends in Pay.
 */
using QTK;

/// <summary>What follows the store: the screen that opened it, or for those who bought nothing another way to coins or diamonds.</summary>
static class ShopFarewell
{
    const int TownEventsCondition = 22;
    const int UsualCoins = 20, UsualDiamonds = 2;
    const string VideoPlace = "10";
    const int FromTheStore = 2;

    public static void ShowOpener(ShopViewData visit)
    {
        if (!visit.fromViewLogic.Exists())
            return;
        visit.fromViewLogic.SetViewVisible(true);
        (visit.fromViewLogic as IBaseViewAnimation)?.EnterAnimation(null);
    }

    /// <summary>
    /// Coins are offered for each way of entering but MoneyNotEnough, so also to a player who was
    /// short of nothing. With MoneyNotEnough a diamond video is offered until condition 22 holds;
    /// from then on a town event is, unless CurSceneEventRestID is already above 0, when the opener
    /// returns.
    /// </summary>
    public static void Offer(ShopViewData visit)
    {
        // A story waits for the picker, and would talk on under an offer.
        if (QZStoryManager.Instance.isStorying)
            ShowOpener(visit);
        else if (visit.enterWay != EnterShopViewWay.MoneyNotEnough)
            OfferVideo(visit, EItemID.Coin);
        else if (!ConditionCtrl.GetConditionById(TownEventsCondition))
            OfferVideo(visit, EItemID.Money);
        else if (Player.sceneEventModel.CurSceneEventRestID > 0)
            ShowOpener(visit);
        else
            OfferTownEvent(visit);
    }

    static void CloseOpener(ShopViewData visit, bool somethingFollows)
    {
        // Just one of the three runs: the plain callback goes before the one with a number, and
        // the opener is closed here only when neither is set.
        if (visit.closeFormViewCallback is not null)
            visit.closeFormViewCallback();
        else if (visit.closeViewParamsCallback is not null)
            visit.closeViewParamsCallback(somethingFollows ? 1 : 0);
        else if (visit.fromViewLogic.Exists())
            visit.fromViewLogic.CloseView(false);
    }

    static void OfferTownEvent(ShopViewData visit)
    {
        var events = Player.sceneEventModel;
        int restaurant = ABTestManager.Instance.GetEventState() ? events.ExitShopEventRestaurantID_NEW() : events.ExitShopEventRestaurantID();
        // This comes before the check below, so the opener is settled even when no restaurant is
        // found; a callback with a number then gets 0.
        CloseOpener(visit, restaurant > 0);
        // Whoever was short of energy for a treat is back with the guest.
        if (restaurant < 1 || GameObject.FindComponent<NPCStoryViewLogic>() is not null)
            return;
        EventManager.Instance.DispatchEvent(UserEventType.EXIT_SHOP_CLOSE_VIEW_EVENT, null);
        events.sceneEventViewFrom = FromTheStore;
        events.ShowEventView(restaurant);
    }

    static void OfferVideo(ShopViewData visit, EItemID item)
    {
        bool isReady = SDKManager.Instance.IsRewardVideoReady();
        // Readiness is read once, so what the opener is told agrees with what follows. With no
        // video ready the opener is still settled, and no dialog opens.
        CloseOpener(visit, isReady);
        if (!isReady)
            return;
        bool isCoin = item == EItemID.Coin;
        var (constant, usual) = isCoin ? ("ShopBackVideoRewardNum", UsualCoins) : ("ShopBackVideoDiamondNum", UsualDiamonds);
        // The amount comes from the configuration, with 20 coins or 2 diamonds to fall back on.
        // The dialog's button and the payment use the same value, so the player gets what was
        // promised.
        int amount = StaticDataManager.instance.getConfigConstant(constant, "").ToInt(usual);
        AnalyticInit.Send("g_shopad_open", new { g_level_id = StoreReports.Level });
        ViewManager.Instance.ShowView<AlertViewLogic>(new AlertViewData
        {
            title = LocalizedLang.GetUIValueByKey(isCoin ? "Title_ShopAD" : "FreeDiamond_Title"),
            content = LocalizedLang.GetUIValueByKey(isCoin ? "Content_ShopAD" : "FreeDiamond_Content"),
            btnStr = LocalizedLang.GetUIValueByKey(LangTypeKey.AlertCommit), adVideoRewardBtnStr = $"{amount}", iconItemId = item,
            judgeAD = true, needParticleCover = true, showTopCoinMoney = true, eventFrom = VideoPlace,
            ADCallback = () => Pay(new() { id = (int)item, num = amount }),
            closeCallback = static () => AnalyticInit.Send("g_shopad_close", new { g_close_type = AlertViewLogic.closeType }),
        }, ViewManager.ViewLayer.DIALOG, true);
    }

    static void Pay(ItemVO reward)
    {
        var items = Player.itemDataModel;
        // The items are given before the reward view opens, so the payment does not wait for that
        // view to be closed.
        items.Give(reward.id, reward.num, InfoReportSource.UIGame, EItemChgReason.WatchAD, needNotice: false);
        if (reward.id == (int)EItemID.Coin)
            items.OpenRewardView(reward);
        else
            items.OpenRewardView(reward, null, null, null, RewardType.SingMoney, 1);
    }
}
