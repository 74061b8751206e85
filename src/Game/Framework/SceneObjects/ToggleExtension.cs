/*
 * Adds a handler for a toggle's new value to its ValueChanged.
 */
namespace QTK;

public static class ToggleExtension
{
    public static void RegOnValueChangedEvent(this Toggle toggle, Action<bool> onValueChangedEvent)
        => toggle.ValueChanged.Add(onValueChangedEvent);
}
