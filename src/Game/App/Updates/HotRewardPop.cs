/*
 * Offers the present of an installed update: the check in IsDue also stores the rewards that the
 * opened dialog pays.
 */
using QTK;

public sealed class HotRewardPop() : MainPop(MainPopId.HOT_REWARD)
{
    public override bool IsDue(MainPopCheckData request, MainPopType reason)
    {
        if (!HotViewLogic.CheckHotUpdateDone())
            return false;
        Log.I("showHotReward....");
        return true;
    }

    public override void Open(MainPopCheckData request) => Show<HotViewLogic>(new HotViewData(null, true, true, null));
}
