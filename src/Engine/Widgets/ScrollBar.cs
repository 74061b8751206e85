namespace Engine;

/// <summary>
/// Shows which part of something long is seen, and moves it. Its handle is as long as <see cref="Size"/> says; full it is a finished loading bar.
/// </summary>
public class ScrollBar : Track
{
    [State] float value;
    [State] float size = 0.2f;

    public Signal<float> ValueChanged = new();

    /// <summary>Where the handle stands, from 0 to 1.</summary>
    public float Value
    {
        get => value;
        set
        {
            value = float.IsNaN(value) ? 0 : Math.Clamp(value, 0, 1);
            if (this.value == value)
                return;
            this.value = value;
            Show();
            ValueChanged.Invoke(value);
        }
    }

    /// <summary>The handle's share of the way, from 0 to 1.</summary>
    public float Size
    {
        get => size;
        set
        {
            value = float.IsNaN(value) ? 0 : Math.Clamp(value, 0, 1);
            if (size == value)
                return;
            size = value;
            Show();
        }
    }

    protected override float Position
    {
        get => value;
        set => Value = value;
    }

    protected override float HandleLength => size;
}
