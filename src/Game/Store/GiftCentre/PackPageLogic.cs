/// <summary>The page of a pack that runs as an event.</summary>
public abstract class PackPageLogic : GiftPageLogic
{
    CommonActivityGiftBaseModel dataModel => GiftIntegrationModel.PackOf(Pack);

    public override void OnEnter() => Offer(dataModel.GetCurCommonActivityProduct());

    public override void UpdateCountTimeShow()
    {
        if (dataModel.SecondsLeft is { } seconds)
            lbCountDownTime.Value = TimeUtils.GetTimeFormat(seconds);
    }

    protected override void EndGift() => dataModel.StopActivity("", false);
}
