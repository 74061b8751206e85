/// <summary>A bar that shows how much has been loaded. It glides to what it is told, and counts the parts when there are several.</summary>
public sealed class DownLoadScrollbar : Component
{
    /// <summary>How much of what is left to glide it makes in a frame, and the least.</summary>
    const float Pace = 0.2f, LeastStep = 0.004f;

    [Optional] public Text PlanText;
    public int section = 1;

    Slider bar;

    /// <summary>Where the bar stands or is gliding to, from 0 to 1.</summary>
    public float Size { get; private set; }

    Slider Bar => bar ??= GetComponent<Slider>();

    public void SetSection(int section)
    {
        this.section = Math.Max(1, section);
        SetSize(Size);
    }

    /// <param name="size">The whole progress from 0 to 1. The bar shows that of the present part.</param>
    public void SetSize(float size)
    {
        float part = 1f / section;
        int number = 1;
        for (; part < size && number < section; number++)
            size -= part;
        Size = size / part;
        if (Size < Bar.Value)
            Bar.Value = Size;
        if (PlanText.Exists())
            PlanText.Value = section == 1 ? $"{Size * 100:N0}%" : $"{number}/{section}";
    }

    protected override void OnFrame()
    {
        if (Bar.Value < Size)
            Bar.Value = Math.Min(Size, Bar.Value + Math.Max(LeastStep, (Size - Bar.Value) * Pace));
    }
}
