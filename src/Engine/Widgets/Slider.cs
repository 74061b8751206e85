namespace Engine;

/// <summary>A value between two ends: to be set by hand, or as a bar that shows how far something is.</summary>
public class Slider : Track
{
    [State] float value;
    [State] float min;
    [State] float max = 1;
    [State] bool isWhole;

    /// <summary>Reaches from the beginning of its parent to the value; a filled image fills itself.</summary>
    public RectTransform Fill;
    public Signal<float> ValueChanged = new();

    public float Value
    {
        get => value;
        set
        {
            if (SetSilently(value) && IsCreated)
                ValueChanged.Invoke(this.value);
        }
    }

    public float MinValue
    {
        get => min;
        set
        {
            min = value;
            Value = this.value;
            Show();
        }
    }

    public float MaxValue
    {
        get => max;
        set
        {
            max = value;
            Value = this.value;
            Show();
        }
    }

    public bool WholeNumbers
    {
        get => isWhole;
        set
        {
            isWhole = value;
            Value = this.value;
        }
    }

    protected override void OnCreate() => SetSilently(value);

    /// <summary>The value as a share of the way from one end to the other.</summary>
    public float NormalizedValue
    {
        get => max == min ? 0 : Math.Clamp((value - min) / (max - min), 0, 1);
        set => Value = min + (max - min) * value;
    }

    /// <returns>Whether it is another value than before.</returns>
    public bool SetSilently(float to)
    {
        if (float.IsNaN(to))
            return false;
        // Templates may write the value before the ends.
        if (IsCreated)
            to = Math.Clamp(isWhole ? MathF.Round(to) : to, MathF.Min(min, max), MathF.Max(min, max));
        if (to == value)
            return false;
        value = to;
        Show();
        return true;
    }

    protected override float Position
    {
        get => NormalizedValue;
        set => NormalizedValue = value;
    }

    protected override RectTransform Way
        => Handle.Exists() || !Fill.Exists() ? base.Way : Fill.Parent as RectTransform;

    protected override void Show()
    {
        base.Show();
        if (!Fill.Exists())
            return;
        if (Fill.GetComponent<Image>() is { Kind: ImageKind.Filled } image)
            image.FillAmount = NormalizedValue;
        else
            Span(Fill, 0, NormalizedValue);
    }
}
