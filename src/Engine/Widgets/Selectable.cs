namespace Engine;

/// <summary>How a widget looks at the moment.</summary>
public enum SelectionState { Normal, Highlighted, Pressed, Selected, Disabled }

/// <summary>What a widget does to show its state.</summary>
public enum Transition { None, ColorTint, SpriteSwap, Scale }

/// <summary>Something to press: knows whether it may be used and shows whether it is. Buttons, toggles, sliders and fields stand on it.</summary>
public abstract class Selectable : Component, INeedsRect, IPointerDown, IPointerUp, IPointerEnter, IPointerExit, ISelect, IDeselect
{
    [State] bool interactable = true;
    SelectionState shown;
    bool isInside;
    bool isDown;
    bool isSelected;

    /// <summary>Whether a press makes it the object that keys go to.</summary>
    public bool TakesSelection = true;

    /// <summary>Its own switch. The groups above have a say too: see <see cref="IsInteractable"/>.</summary>
    public bool Interactable
    {
        get => interactable;
        set
        {
            interactable = value;
            ShowState(false);
        }
    }

    /// <summary>Which of its looks fits the moment.</summary>
    protected virtual SelectionState CurrentState
        => !IsInteractable() ? SelectionState.Disabled
        : isDown && isInside ? SelectionState.Pressed
        : isSelected ? SelectionState.Selected
        : isInside ? SelectionState.Highlighted
        : SelectionState.Normal;

    public bool IsInteractable()
    {
        if (!interactable)
            return false;
        for (var t = Transform; t is not null; t = t.Parent)
        {
            if (t.GameObject.Group is not { Enabled: true } group)
                continue;
            if (!group.Interactable)
                return false;
            if (group.IgnoreParentGroups)
                break;
        }
        return true;
    }

    protected override void OnEnable() => ShowState(true);

    /// <summary>A group above may have changed its mind.</summary>
    protected override void OnLateFrame() => ShowState(false);

    protected override void OnDisable()
    {
        (isInside, isDown) = (false, false);
        if (Pointers.Selected == GameObject)
            Pointers.Selected = null;
        isSelected = false;
    }

    public virtual void OnPointerDown(PointerEvent e)
    {
        if (TakesSelection && IsInteractable())
            Pointers.Selected = GameObject;
        isDown = true;
        ShowState(false);
    }

    public virtual void OnPointerUp(PointerEvent e)
    {
        isDown = false;
        ShowState(false);
    }

    public virtual void OnPointerEnter(PointerEvent e)
    {
        isInside = true;
        ShowState(false);
    }

    public virtual void OnPointerExit(PointerEvent e)
    {
        isInside = false;
        ShowState(false);
    }

    public virtual void OnSelect()
    {
        isSelected = true;
        ShowState(false);
    }

    public virtual void OnDeselect()
    {
        isSelected = false;
        ShowState(false);
    }

    void ShowState(bool instant)
    {
        var now = CurrentState;
        if (now == shown && !instant || !IsOn)
            return;
        shown = now;
        ShowState(now, instant);
    }

    /// <summary>Puts on the look of a state, at once or gently.</summary>
    protected virtual void ShowState(SelectionState state, bool instant) { }
}
