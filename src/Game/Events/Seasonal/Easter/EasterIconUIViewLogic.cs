using QTK;

/// <summary>Easter's own icon counts down as its pack's does, and has a dot while there are eggs enough for the next look.</summary>
public sealed class EasterIconUIViewLogic : EasterGiftIconUIViewLogic
{
    public GameObject RedImg;

    public override void init()
    {
        base.init();
        RedImg.SetActive(Model.CheckRedPointState());
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        EventManager.Instance.DispatchEvent(UserEventType.MAIN_EXCHANGE_ICON_UPDATE, null);
    }

    protected override void Open()
        => ViewManager.Instance.ShowView<EasterViewLogic>(new EasterViewData { state = EasterViewData.ByPlayer }, ViewManager.ViewLayer.NORMAL, true);
}
