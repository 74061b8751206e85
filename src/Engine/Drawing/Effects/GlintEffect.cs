namespace Engine;

/// <summary>Makes sprites lighter while "_MaxDark" is above "_Plain" and darker below it, as much as "_Strength" says: they glint.</summary>
public sealed class GlintEffect : Effect
{
    const int Steps = 100;

    readonly Recolor[] shades = new Recolor[3 * Steps + 1];

    protected internal override void Paint(Painter painter, Material material, Renderable thing)
    {
        float brightness = 1 + (material.GetFloat("_MaxDark", 1) - material.GetFloat("_Plain", 1)) * material.GetFloat("_Strength", 1);
        int step = Math.Clamp((int)MathF.Round(brightness * Steps), 0, 3 * Steps);
        painter.Recolor = step == Steps ? null : shades[step] ??= Recolor.Brightness(step / (float)Steps);
        PaintPlain(painter, thing);
    }
}
