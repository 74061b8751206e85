/// <summary>What the dialogs of all packs report.</summary>
public static class GiftReports
{
    static long Day => Player.userDataModel.userDataVo.LaunchDayCount;
    static int TaskDay => Player.townTaskModel.GetTaskDay();

    public static void Click(int giftType) => AnalyticInit.Send("g_gift_click", new { g_gift_type = giftType });

    /// <param name="state">How the dialog was opened.</param>
    public static void EventDotMethod(GiftReport dotType, int state, int giftType)
    {
        // GiftDialogLogic sends Opened once a product is set, Bought or Unpaid when the store
        // answers, and one of the closing values on exit. A dialog that ends in a purchase
        // therefore sends both g_gift_buy and g_gift_close.
        switch (dotType)
        {
            case GiftReport.Opened:
                AnalyticInit.Send("g_gift_open", new
                {
                    g_gift_mode = state, g_level_id = StoreReports.Level, g_task_id = StoreReports.ReceivedTask, g_gift_day = Day,
                    g_gift_gameday = TaskDay, g_gift_type = giftType,
                });
                break;
            case GiftReport.Closed or GiftReport.ClosedBought or GiftReport.ClosedUnpaid:
                // Numbered the other way round from g_gift_buy_state below: a paid purchase is 2
                // here and 1 there, an unpaid one 1 here and 2 there. 0 is a dialog closed with no
                // answer from the store.
                int how = dotType switch { GiftReport.ClosedBought => 2, GiftReport.ClosedUnpaid => 1, _ => 0 };
                AnalyticInit.Send("g_gift_close", new { g_gift_close = how, g_gift_mode = state, g_gift_type = giftType });
                break;
            case GiftReport.Bought or GiftReport.Unpaid:
                // The state that the other two events call g_gift_mode goes out here as
                // g_gift_buy_scene.
                AnalyticInit.Send("g_gift_buy", new
                {
                    g_gift_buy_scene = state, g_level_version = Player.gameDataModel.StageVerson, g_level_id = StoreReports.Level,
                    g_task_id = StoreReports.ReceivedTask, g_gift_buy_day = Day, g_gift_buy_gameday = TaskDay, g_gift_buy_type = giftType,
                    g_gift_buy_state = dotType == GiftReport.Bought ? 1 : 2,
                });
                break;
        }
    }
}
