namespace Engine;

/// <summary>Lets the thing meet what lies behind it in another way.</summary>
public sealed class BlendEffect(BlendMode mode) : Effect
{
    protected internal override void Paint(Painter painter, Material material, Renderable thing)
    {
        painter.Blend = mode;
        PaintPlain(painter, thing);
    }
}
