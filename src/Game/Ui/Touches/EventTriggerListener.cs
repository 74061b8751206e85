/// <summary>Lets code say what happens when an object of the interface is touched.</summary>
public sealed class EventTriggerListener : EventTrigger
{
    public Action onClick;
    public Action<PointerEvent> onEventClick;
    public Action onDown;
    public Action onEnter;
    public Action onExit;
    public Action onUp;
    public Action onSelect;
    public Action onUpdateSelect;
    public Action onBeginDrag;

    /// <summary>The listener of an object, made if it has none.</summary>
    public static EventTriggerListener Add(GameObject go) => go.GetOrAdd<EventTriggerListener>();

    public override void OnPointerClick(PointerEvent e)
    {
        onClick?.Invoke();
        onEventClick?.Invoke(e);
    }

    public override void OnPointerDown(PointerEvent e) => onDown?.Invoke();
    public override void OnPointerUp(PointerEvent e) => onUp?.Invoke();
    public override void OnPointerEnter(PointerEvent e) => onEnter?.Invoke();
    public override void OnPointerExit(PointerEvent e) => onExit?.Invoke();
    public override void OnBeginDrag(PointerEvent e) => onBeginDrag?.Invoke();
    public override void OnSelect() => onSelect?.Invoke();
    public override void OnUpdateSelected() => onUpdateSelect?.Invoke();
}
