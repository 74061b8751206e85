namespace Engine;

/// <summary>Makes sprites lighter above 1 and darker below, by "_MaxDark": what can be touched glints.</summary>
public sealed class GlintEffect : Effect
{
    const int Steps = 100;

    readonly Recolor[] shades = new Recolor[3 * Steps + 1];

    protected internal override void Paint(Painter painter, Material material, Renderable thing)
    {
        int step = Math.Clamp((int)MathF.Round(material.GetFloat("_MaxDark", 1) * Steps), 0, 3 * Steps);
        painter.Recolor = step == Steps ? null : shades[step] ??= Recolor.Brightness(step / (float)Steps);
        PaintPlain(painter, thing);
    }
}
