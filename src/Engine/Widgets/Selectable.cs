using System.Numerics;

namespace Engine;

/// <summary>How a widget looks at the moment.</summary>
public enum SelectionState { Normal, Highlighted, Pressed, Selected, Disabled }

/// <summary>What a widget does to show its state.</summary>
public enum Transition { None, ColorTint, SpriteSwap, Scale }

/// <summary>Something to press: knows whether it may be used and shows whether it is. Buttons, toggles, sliders and fields stand on it.</summary>
public abstract class Selectable : Component, INeedsRect, IPointerDown, IPointerUp, IPointerEnter, IPointerExit, ISelect, IDeselect
{
    [State] bool interactable = true;
    // What the state has changed, and what was there before: others may change it meanwhile.
    [State] Color ownColor;
    [State] Color shownColor;
    [State] Sprite ownSprite;
    [State] Sprite shownSprite;
    [State] Vector3 ownScale;
    [State] bool isScaled;
    Color tint = Color.White;
    Tween change;
    SelectionState shown;
    bool isInside;
    bool isDown;
    bool isSelected;

    public Transition Transition;
    /// <summary>What shows the state; without it the graphic of the same object.</summary>
    public Graphic TargetGraphic;
    public Color HighlightedColor = new(0.96f, 0.96f, 0.96f);
    public Color PressedColor = new(0.8f, 0.8f, 0.8f);
    public Color SelectedColor = Color.White;
    public Color DisabledColor = new(0.78f, 0.78f, 0.78f, 0.5f);
    /// <summary>Where a state has no sprite, the graphic keeps its own.</summary>
    public Sprite HighlightedSprite;
    public Sprite PressedSprite;
    public Sprite SelectedSprite;
    public Sprite DisabledSprite;
    public float PressedScale = 0.92f;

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

    /// <summary>Whether it answers: nothing does that has faded out.</summary>
    public bool IsInteractable()
    {
        if (!interactable)
            return false;
        for (var t = Transform; t is not null; t = t.Parent)
        {
            if (t.GameObject.Group is not { Enabled: true } group)
                continue;
            if (!group.Interactable || group.Alpha < Stage.Invisible)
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
    protected virtual void ShowState(SelectionState state, bool instant)
    {
        var target = TargetGraphic.Exists() ? TargetGraphic : GetComponent<Graphic>();
        if (Transition == Transition.Scale)
            Squeeze(state == SelectionState.Pressed, instant);
        else if (Transition == Transition.ColorTint && target is not null)
            Tint(target, Choose(state, Color.White, HighlightedColor, PressedColor, SelectedColor, DisabledColor), instant);
        else if (Transition == Transition.SpriteSwap && target is Image image)
            Swap(image, Choose(state, null, HighlightedSprite, PressedSprite, SelectedSprite, DisabledSprite));
    }

    static T Choose<T>(SelectionState state, T normal, T highlighted, T pressed, T selected, T disabled) => state switch
    {
        SelectionState.Highlighted => highlighted,
        SelectionState.Pressed => pressed,
        SelectionState.Selected => selected,
        SelectionState.Disabled => disabled,
        _ => normal,
    };

    void Swap(Image image, Sprite sprite)
    {
        if (image.Sprite != shownSprite || shownSprite is null)
            ownSprite = image.Sprite;
        image.Sprite = shownSprite = sprite ?? ownSprite;
    }

    void Tint(Graphic target, Color to, bool instant)
    {
        change?.Kill();
        if (instant)
            SetTint(target, to);
        else if (to != tint)
            change = Tween.Between(tint, to, 0.1, now => SetTint(target, now)).SetTarget(this);
    }

    void SetTint(Graphic target, Color to)
    {
        if (target.Color != shownColor)
            ownColor = target.Color;
        tint = to;
        target.Color = shownColor = ownColor * to;
    }

    void Squeeze(bool pressed, bool instant)
    {
        if (!isScaled && !pressed)
            return;
        if (!isScaled)
            ownScale = Transform.LocalScale;
        isScaled = true;
        change?.Kill();
        if (instant)
            (Transform.LocalScale, isScaled) = (ownScale, false);
        else if (pressed)
            change = Transform.ScaleTo(ownScale * PressedScale, 0.08);
        else
            change = Transform.ScaleTo(ownScale, 0.25).SetEase(Ease.OutBack).OnComplete(() => isScaled = false);
    }
}
