namespace Engine;

/// <summary>Tints from "_TopColor" down to "_BottomColor": a text from the top of its letters to their foot.</summary>
public sealed class GradientEffect : Effect
{
    protected internal override void Paint(Painter painter, Material material, Renderable thing)
    {
        var area = thing is Text ? thing.PaintReach : thing.PaintArea;
        painter.BeginLayer(thing.PaintReach);
        PaintPlain(painter, thing);
        painter.Blend = BlendMode.Tint;
        painter.Rect(area.X, area.Y, area.Width, area.Height, Gradient.Vertical((0, material.GetColor("_TopColor")), (1, material.GetColor("_BottomColor"))));
        painter.EndLayer();
    }
}
