namespace Engine;

/// <summary>Shows the thing only where the texture "_MaskTex", laid over it, is opaque.</summary>
public sealed class MaskEffect : Effect
{
    protected internal override void Paint(Painter painter, Material material, Renderable thing)
    {
        if (material.GetTexture("_MaskTex") is not { } mask)
        {
            PaintPlain(painter, thing);
            return;
        }
        var area = thing.PaintArea;
        painter.BeginLayer(thing.PaintReach);
        PaintPlain(painter, thing);
        painter.Blend = BlendMode.Keep;
        painter.Image(mask, new(0, 0, 1, 1), area.X, area.Y, area.Width, area.Height, Color.White);
        painter.EndLayer();
    }
}
