/// <summary>
/// Moves a picture inside its own rectangle, which cuts it off while "_Clip" is on. A clip that moves "_Speed_x", in widths and heights,
/// lets a tick or a ribbon slide into its frame.
/// </summary>
public sealed class SlideEffect : Effect
{
    public const string Name = "UI_Slide";

    protected override void Paint(Painter painter, Material material, Renderable thing)
    {
        var area = thing.PaintArea;
        var by = material.GetVector("_Speed_x");
        if (material.GetFloat("_Clip", 1) > 0)
            painter.ClipRect(area.X, area.Y, area.Width, area.Height);
        painter.Translate(-by.X * area.Width, by.Y * area.Height);
        PaintPlain(painter, thing);
    }
}
