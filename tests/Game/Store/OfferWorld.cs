using Phone;
using QTK;

namespace Tests;

/// <summary>A player at home to whom only the test's own offers pop up.</summary>
public abstract class OfferWorld : StoreWorld
{
    protected static MainPopManager Pops => MainPopManager.Instance;
    protected static GiftIntegrationModel Centre => Models.giftIntegrationModel;
    protected static SpecialGiftModel Ice => Models.specialGiftModel;

    protected static int Reported(string name) => Handset.Current.Reports.Named(name).Count();
    protected static void Own(EItemID item, int count) => Models.itemDataModel.ChangeItemNum((int)item, count - Count(item));

    protected static void AskServer()
    {
        ActivityManager.Instance.RequestActivityList("");
        Frame.Run(0.3);
    }

    /// <summary>A new visit of the main screen, in which only these may pop up.</summary>
    protected static void ComeHome(params MainPopId[] allowed)
    {
        Pops.ExitUpdatePopList();
        Pops.InitAutoBoardOrderConfig();
        Pops.m_PopOrderList.RemoveAll(place => !allowed.Contains(place.popId));
        Pops.m_PopOrderList.AddRange(allowed.Where(id => !Pops.m_PopOrderList.Exists(place => place.popId == id)).Select(id => new MainPopOrderData(id, 0)));
        Send(UserEventType.MAIN_AUTO_POP_SHOW, new MainPopEventData { isUpdata = true });
        Frame.Run(2);
    }

    /// <summary>Presses the buy button of the offer that is in sight, pays, and takes the goods.</summary>
    protected static void BuyWhatIsShown()
    {
        PressBuy();
        PhoneSheets.Confirm();
        Frame.Run(1);
        Collect();
    }

    protected static void PressBuy()
    {
        if (Find<GiftIntegrationViewLogic>() is { } centre)
            centre.GetViewLogicDicByIdx(centre.PageItemScrollView.m_NowIndex).OnClickBuy();
        else
            Find<OfferDialogLogic>().OnClickBuyBtn();
    }

    /// <returns>False when no offer was open.</returns>
    protected static bool CloseWhatIsShown()
    {
        if (((BaseViewLogic)Find<GiftIntegrationViewLogic>() ?? Find<OfferDialogLogic>()) is not { } offer)
            return false;
        offer.OnBackPressed();
        Frame.Run(2);
        return true;
    }
}
