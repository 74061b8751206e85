namespace Engine;

/// <summary>Draws nothing while the thing has its back to the camera.</summary>
public sealed class FrontOnlyEffect : Effect
{
    protected internal override void Paint(Painter painter, Material material, Renderable thing)
    {
        if (!painter.ShowsBack)
            PaintPlain(painter, thing);
    }
}
