/*
 * Keeps an on/off value, shows it through Mark and reports changes through ValueChanged. Clicks
 * and submits go through Turn to the Value setter, which also makes the group switch off its other
 * members. Enabling joins the group's member list and disabling leaves it.
 */
namespace Engine;

/// <summary>On or off. In a group only one is on at a time.</summary>
public class Toggle : Selectable, IPointerClick, ISubmit
{
    [State] bool value;
    [State] ToggleGroup group;

    /// <summary>Shown while it is on.</summary>
    public GameObject Mark;
    public Signal<bool> ValueChanged = new();

    public bool Value
    {
        get => value;
        set
        {
            // An unchanged value sends no signal, and a toggle that its group still needs stays
            // on.
            if (this.value == value || !value && IsNeeded)
                return;
            this.value = value;
            Show();
            // The new value is stored already, so the others find this member on and may go off.
            // Their signals come before this one's.
            if (value && group.Exists())
                group.SwitchOffOthers(this);
            ValueChanged.Invoke(value);
        }
    }

    public ToggleGroup Group
    {
        get => group;
        set
        {
            // Leaves the old group while the field still points to it.
            group?.Members.Remove(this);
            group = value;
            if (IsOn)
                Join();
        }
    }

    /// <summary>The last one that is on in a group that wants one.</summary>
    bool IsNeeded => group.Exists() && IsOn && !group.AllowsNone && !group.IsAnyOtherOn(this);

    protected override void OnEnable()
    {
        base.OnEnable();
        Join();
        Show();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        group?.Members.Remove(this);
    }

    public virtual void OnPointerClick(PointerEvent e) => Turn();
    public virtual void OnSubmit() => Turn();

    void Turn()
    {
        if (IsActiveAndEnabled && IsInteractable())
            Value = !value;
    }

    void Join()
    {
        if (!group.Exists())
            return;
        group.Members.Add(this);
        // Of several that join while on, the last to join stays on.
        if (value)
            group.SwitchOffOthers(this);
    }

    void Show()
    {
        if (Mark.Exists())
            Mark.SetActive(value);
    }
}
