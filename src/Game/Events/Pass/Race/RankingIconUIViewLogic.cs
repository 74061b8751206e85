/*
 * Drives the main-screen icon of a race. SetData gives it the model, each timer tick refreshes the
 * countdown or the no-network sign, and a tick that finds a prize due asks the pop-up manager to
 * act. A tap opens the standings.
 */
using QTK;

/// <summary>The icon of either race.</summary>
public sealed class RankingIconUIViewLogic : OfferIconLogic
{
    public GameObject noNetIcon, TimeNode;

    RankingTypeBaseModel rankingModel;

    bool IsEaster => rankingModel is EasterPreHeatModel;

    /// <summary>
    /// Gives 0 before SetData, the countdown while the race is open, and null once it isn't.
    /// </summary>
    protected override long? SecondsLeft
        => rankingModel is null ? 0 : rankingModel.judgeRankingIsOpen() ? rankingModel.GetCountDown(ActivityStatus.DEFAULE_PARAM) : null;

    public void SetData(RankingTypeBaseModel model)
    {
        // Must come before ShowState, which reads the model without a null check.
        rankingModel = model;
        init();
        ShowState();
    }

    public override void OnUpdateTime(int tag, object data)
    {
        if (rankingModel is null)
            return;
        base.OnUpdateTime(tag, data);
        ShowState();
        // The end flag, set when the standings pop up for the end or pay out, stops the request
        // from repeating on every tick.
        if (IsEaster || rankingModel.LacksConnection || !rankingModel.IsRewardDue || rankingModel.GetEndHadPopStatus())
            return;
        MainPopManager.Instance.UpdateTimePopList();
        MainPopManager.Instance.PopShowUpdate(false);
    }

    protected override void Open()
        => RankingShowViewLogic.Open(new() { state = IsEaster ? RankingShowViewLogic.FromEasterIcon
            : RankingShowViewLogic.FromIcon, dataModel = rankingModel });

    void ShowState()
    {
        noNetIcon.SetActive(rankingModel.LacksConnection);
        TimeNode.SetActive(!noNetIcon.ActiveSelf);
        TextTime.Value = rankingModel.GetCountDownShow(!IsEaster && rankingModel.IsRewardDue);
    }
}
