/// <summary>Gives lettering a rim of any width and colour, in place of the one in its look.</summary>
public sealed class OutlineEx : Component
{
    [State] Color color = Color.White;
    [State] float width;

    (bool Has, float Width, Color Color) before;

    public Color OutlineColor
    {
        get => color;
        set
        {
            color = value;
            _Refresh();
        }
    }

    /// <summary>How far it stands out around the letters, in units.</summary>
    public float OutlineWidth
    {
        get => width;
        set
        {
            width = value;
            _Refresh();
        }
    }

    protected override void OnEnable()
    {
        if (GetComponent<Text>() is not { } text)
            return;
        before = (text.HasRim, text.RimWidth, text.RimColor);
        _Refresh();
    }

    protected override void OnDisable()
    {
        if (GetComponent<Text>() is { } text)
            (text.HasRim, text.RimWidth, text.RimColor) = before;
    }

    public void _Refresh()
    {
        if (IsActiveAndEnabled && GetComponent<Text>() is { } text)
            (text.HasRim, text.RimWidth, text.RimColor) = (width > 0, 2 * width, color);
    }
}
