namespace QTK;

public static class SelectableExtension
{
    public static T EnableInteract<T>(this T s) where T : Selectable
    {
        s.Interactable = true;
        return s;
    }

    public static T DisableInteract<T>(this T s) where T : Selectable
    {
        s.Interactable = false;
        return s;
    }

    /// <summary>It no longer shows whether it is pressed or closed.</summary>
    public static T CancalAllTransitions<T>(this T s) where T : Selectable
    {
        s.Transition = Transition.None;
        return s;
    }
}
