namespace Engine;

/// <summary>
/// Cuts a hole into a shade that covers the screen: an iris, a spotlight. "_Center" counts from the middle of the thing, y up.
/// The hole is a disc of "_Radius" (or "_Silder"), or a rectangle of "_RectangleSize" with round corners; "_Base" is added on every side, so that
/// something stays to be seen at 0. "_Soft" is the width of its edge.
/// </summary>
public sealed class HoleEffect : Effect
{
    const float Corner = 16;

    protected internal override void Paint(Painter painter, Material material, Renderable thing)
    {
        var area = thing.PaintArea;
        var center = material.GetVector("_Center");
        float x = area.Center.X + center.X;
        float y = area.Center.Y - center.Y;
        float least = material.GetFloat("_Base");
        float soft = material.GetFloat("_Soft");
        float width = 2 * (least + MathF.Max(material.GetFloat("_Radius"), material.GetFloat("_Silder")));
        float height = width;
        float radius = width / 2;
        if (material.HasProperty("_RectangleSize"))
        {
            var size = material.GetVector("_RectangleSize");
            (width, height, radius) = (size.X + 2 * least, size.Y + 2 * least, Corner);
        }
        if (width <= 0 || height <= 0)
        {
            PaintPlain(painter, thing);
            return;
        }
        if (soft <= 0)
        {
            painter.Save();
            painter.ClipRect(x - width / 2, y - height / 2, width, height, radius, true);
            PaintPlain(painter, thing);
            painter.Restore();
            return;
        }
        painter.BeginLayer(thing.PaintReach);
        PaintPlain(painter, thing);
        painter.Blend = BlendMode.Cut;
        painter.SoftRect(x - width / 2, y - height / 2, width, height, radius, soft, Color.White);
        painter.EndLayer();
    }
}
