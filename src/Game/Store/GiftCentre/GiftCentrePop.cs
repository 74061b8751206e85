using QTK;

/// <summary>A pack that pops up on its page of the gift centre, once a day.</summary>
public abstract class GiftCentrePop(MainPopId id, ActivityTypeID pack) : MainPop(id)
{
    public override bool IsOffer => true;

    /// <summary>True once the centre has popped up for another pack today, since this pack's page was in it. A forced pop-up comes nevertheless.</summary>
    public override bool IsOver => !IsNewToday && MainPopManager.Instance.popDic.GetValueOrDefault(Id)?.popData is { isForcePop: false };

    protected virtual bool IsOnOffer => GiftIntegrationModel.PackOf(pack).JudgeCommonGiftSysOpen(ActivityStatus.DEFAULE_PARAM);

    bool IsInCentre => Player.giftIntegrationModel.giftActivityTypeList.Contains((int)pack);

    public override bool IsDue(MainPopCheckData request, MainPopType reason) => IsNewToday && IsOnOffer && WithStateBySign(request);

    public override void Open(MainPopCheckData request)
    {
        _UpdateStrategyPopData(request);
        if (IsOnOffer)
        {
            GiftIntegrationViewLogic.Show(pack, request.state);
            foreach (var page in MainPopManager.Instance.Pops.Values.OfType<GiftCentrePop>().Where(static page => page.IsInCentre))
                page.RecordSign();
            return;
        }
        // It was bought on the way here, or has run out: the next one may come.
        EventManager.Instance.DispatchEvent(UserEventType.MAIN_POP_CLOSE_SHOW, null);
    }
}
