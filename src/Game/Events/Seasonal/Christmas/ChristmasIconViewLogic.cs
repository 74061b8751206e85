using QTK;

/// <summary>It follows the eve into Christmas, and brings the marker in the town back.</summary>
public sealed class ChristmasIconViewLogic : OfferIconLogic
{
    protected override long? SecondsLeft => ChristmasBaseModel.Current is var phase && phase.CheckOpen() ? phase.SecondsLeft : null;

    public override void init()
    {
        base.init();
        EventManager.Instance.DispatchEvent(UserEventType.SCENE_ACTIVITY_SWITCH_EVENT, (int)MainPopId.CHRISTMAS);
    }

    protected override void Open()
        => ChristmasPreheatViewLogic.Open(new() { state = 2, openType = ChristmasBaseModel.Current == Player.christmasModel ? 0 : 2 });
}
