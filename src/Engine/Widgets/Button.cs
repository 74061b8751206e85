/*
 * Raises one signal for a pointer click and a submit alike, provided the button is active, enabled
 * and interactable.
 */
namespace Engine;

public class Button : Selectable, IPointerClick, ISubmit
{
    public Signal Click = new();

    public virtual void OnPointerClick(PointerEvent e) => Press();
    public virtual void OnSubmit() => Press();

    void Press()
    {
        if (IsActiveAndEnabled && IsInteractable())
            Click.Invoke();
    }
}
