namespace Engine;

/// <summary>Draws in changed colours, such as grey for what cannot be had yet.</summary>
public sealed class RecolorEffect(Recolor recolor) : Effect
{
    protected internal override void Paint(Painter painter, Material material, Renderable thing)
    {
        painter.Recolor = recolor;
        PaintPlain(painter, thing);
    }
}
