/// <summary>Draws sparks without the part that lies behind a <see cref="UIParticleDepthObject"/>.</summary>
public sealed class UIParticleEffect : Effect
{
    public const string Name = "UI_Particle";

    /// <summary>Makes everything above the least opacity solid.</summary>
    const float Steep = 100;

    static readonly Rect everywhere = new(-10000, -10000, 20000, 20000);

    readonly Dictionary<float, Recolor> solid = [];
    readonly Dictionary<int, Recolor> stepped = [];
    /// <summary>
    /// Shared by all calls of Paint, which empties it first, so a cover found for one thing doesn't
    /// cut the next.
    /// </summary>
    readonly List<UIParticleDepthObject> covers = [];

    protected override void Paint(Painter painter, Material material, Renderable thing)
    {
        covers.Clear();
        if (UIParticleCanvas.ParticleCanvas is { } canvas)
            foreach (var cover in canvas.depthObjects)
                if (cover.Hides(thing, material))
                    covers.Add(cover);
        if (covers.Count == 0)
        {
            PaintPlain(painter, thing);
            return;
        }
        // Rectangles clip the painter before the sparks are painted. Shapes can only cut what is
        // painted already, so they wait until afterwards.
        bool hasShapes = false;
        foreach (var cover in covers)
        {
            hasShapes |= !cover.IsPlain;
            if (cover.IsPlain)
                CutRectangle(painter, cover);
        }
        // CutRectangle has gone to the cover's graphic, so the painter must come back before the
        // sparks are painted.
        GoTo(painter, thing);
        // The layer keeps the cutting to the sparks; without it the shapes would also cut what was
        // painted beneath them.
        if (hasShapes)
            painter.BeginLayer(everywhere);
        PaintPlain(painter, thing);
        if (!hasShapes)
            return;
        foreach (var cover in covers)
            if (!cover.IsPlain)
                CutShape(painter, cover);
        painter.EndLayer();
    }

    static void CutRectangle(Painter painter, UIParticleDepthObject cover)
    {
        if (cover.GetComponent<Graphic>() is not { } graphic)
            return;
        GoTo(painter, graphic);
        var size = cover.RectTrans.Size;
        // The radius is at most half the shorter side: a box of 40 by 20 with radius 15 gets 10.
        // Other graphics get square corners and no foot.
        var (radius, foot) = graphic is Box { Look: { } look } ? (MathF.Min(look.Radius, MathF.Min(size.X, size.Y) / 2), look.Foot) : (0, 0);
        painter.ClipRect(0, 0, size.X, size.Y + foot, radius, true);
    }

    void CutShape(Painter painter, UIParticleDepthObject cover)
    {
        if (cover.GetComponent<Graphic>() is not { } graphic)
            return;
        GoTo(painter, graphic);
        var size = cover.RectTrans.Size;
        painter.Blend = BlendMode.Cut;
        // NoAlpha never comes here, as IsPlain sends it to CutRectangle; what remains is
        // Dithering.
        painter.Recolor = cover.alphaMode == UIParticleEnums.UIParticleMaskAlphaMode.AlphaTest
            ? Solid(cover.alphaTestTreshold)
            : Stepped(cover.ditheringSteps);
        if (cover.source == UIParticleEnums.UIParticleMaskSourceMode.MaskTexture)
            painter.Image(cover.maskTexture, new(0, 0, 1, 1), 0, 0, size.X, size.Y, Color.White);
        else
            PaintPlain(painter, graphic);
        (painter.Blend, painter.Recolor) = (BlendMode.Normal, null);
    }

    Recolor Solid(float from)
    {
        // Only opacity changes, to 100 times itself less 100 times the threshold. With 0.05, an
        // opacity of 0.05 gives 0 and 0.06 gives 1. Each threshold's matrix is made once and kept.
        if (!solid.TryGetValue(from, out var known))
            solid[from] = known = Recolor.Matrix(1, 0, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, Steep, -from * Steep);
        return known;
    }

    Recolor Stepped(int steps)
    {
        if (!stepped.TryGetValue(steps, out var known))
            stepped[steps] = known = Recolor.AlphaSteps(steps);
        return known;
    }
}
