using QTK;

/// <summary>What the daily gift and both wheels do alike: paying a prize.</summary>
static class ChancePrizes
{
    /// <summary>The counters learn of it when it has flown to them.</summary>
    public static void GiveItem(ItemVO item, InfoReportSource source, EItemChgReason reason = EItemChgReason.None)
    {
        Player.itemDataModel.Give(item.id, item.num, source, reason, needNotice: false);
    }

    /// <returns>False for a slot that the story has yet to build.</returns>
    public static bool GiveCostume(int slot, int costume)
    {
        if (Player.cosplayDataModel.IsSlotClosed(slot))
            return false;
        Player.cosplayDataModel.Give(slot, costume);
        InfoReport.ReportSlotGet(slot, 6, costume);
        return true;
    }

    public static bool IsMoney(int itemId) => (EItemID)itemId is EItemID.Coin or EItemID.Money;

    public static void FlyToCounter(ItemVO money, Transform from, int heaps = 1)
        => Player.itemDataModel.OpenRewardView(money, null, from, null, money.id == (int)EItemID.Money ? RewardType.SingMoney : RewardType.SingleCoin, heaps);

    /// <summary>A copy of a picture flies into Play. It lies beside the view, which may close meanwhile.</summary>
    public static void FlyToPlay(BaseViewLogic view, Transform picture)
        => view.DispatchEvent(UserEventType.SIGNIN_PROP_FLY, (Action<object>)(_ =>
        {
            var copy = ComponentUtil.CreateGameObject(picture.GameObject, view.Transform.Parent).Transform;
            copy.Position = picture.Position;
            view.DispatchEvent(UserEventType.MAIN_COLLECT_ANI, new List<Transform> { copy });
        }));
}
