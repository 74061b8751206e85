using QTK;

/// <summary>A pack that pops up on its page of the gift centre, once a day.</summary>
public abstract class GiftCentrePop(MainPopId id, ActivityTypeID pack) : MainPop(id)
{
    protected virtual bool IsOnOffer => GiftIntegrationModel.PackOf(pack).JudgeCommonGiftSysOpen(ActivityStatus.DEFAULE_PARAM);

    public override bool IsDue(MainPopCheckData request, MainPopType reason) => IsNewToday && IsOnOffer && WithStateBySign(request);

    public override void Open(MainPopCheckData request)
    {
        _UpdateStrategyPopData(request);
        if (IsOnOffer)
        {
            RecordSign();
            GiftIntegrationViewLogic.Show(pack, request.state);
            return;
        }
        // It was bought on the way here, or has run out: the next one may come.
        EventManager.Instance.DispatchEvent(UserEventType.MAIN_POP_CLOSE_SHOW, null);
    }
}
