/*
 * Redraws the icon's countdown on every UPDATE_TIMER event while it is enabled, as the handler
 * simply runs init again. A tap opens the pack's dialog. A subclass changes the drawing through
 * init and the target through Open.
 */
using QTK;

/// <summary>The icon of Easter's pack, with the event's countdown.</summary>
public class EasterGiftIconUIViewLogic : MainUIButtonLogic
{
    public Text TimeLab;

    protected static CommonEasterConversionModel Model => Player.commonEasterConversionModel;

    protected override void OnEnable() => EventManager.Instance.AddEventListener(UserEventType.UPDATE_TIMER, OnUpdateTime);
    protected override void OnDisable() => EventManager.Instance.RemoveEventListener(UserEventType.UPDATE_TIMER, OnUpdateTime);

    public override void init() => Model.UpdateIconViewUI(GameObject, TimeLab);

    public void OnClickUI()
    {
        if (!IsMutipleTouch())
            Open();
    }

    protected virtual void Open() => ViewManager.Instance.ShowView<EasterGiftViewLogic>(null, ViewManager.ViewLayer.NORMAL, true);

    void OnUpdateTime(int tag, object data) => init();
}
