namespace Engine;

/// <summary>
/// Lets anything be pressed: turns notifications into signals, to be bound in a view or listened to in code. Drags go on to whatever scrolls around
/// it.
/// </summary>
public class EventTrigger : Component, IPointerDown, IPointerUp, IPointerClick, IPointerEnter, IPointerExit, IBeginDrag, ISelect, IDeselect, IUpdateSelected
{
    public Signal<PointerEvent> Down = new();
    public Signal<PointerEvent> Up = new();
    public Signal<PointerEvent> Click = new();
    public Signal<PointerEvent> Enter = new();
    public Signal<PointerEvent> Exit = new();
    public Signal<PointerEvent> BeginDrag = new();
    public Signal Select = new();
    public Signal Deselect = new();
    public Signal UpdateSelected = new();

    public virtual void OnPointerDown(PointerEvent e) => Down.Invoke(e);
    public virtual void OnPointerUp(PointerEvent e) => Up.Invoke(e);
    public virtual void OnPointerClick(PointerEvent e) => Click.Invoke(e);
    public virtual void OnPointerEnter(PointerEvent e) => Enter.Invoke(e);
    public virtual void OnPointerExit(PointerEvent e) => Exit.Invoke(e);
    public virtual void OnBeginDrag(PointerEvent e) => BeginDrag.Invoke(e);
    public virtual void OnSelect() => Select.Invoke();
    public virtual void OnDeselect() => Deselect.Invoke();
    public virtual void OnUpdateSelected() => UpdateSelected.Invoke();
}
