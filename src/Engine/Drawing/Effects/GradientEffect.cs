namespace Engine;

/// <summary>Tints from "_TopColor" down to "_BottomColor": a text from the top of its capitals to their foot.</summary>
public sealed class GradientEffect : Effect
{
    /// <summary>What lies above capitals and below their foot, in letter sizes.</summary>
    const float Above = 0.4f, Below = 0.45f;
    const int MostFills = 100;

    readonly Dictionary<(Color Top, Color Bottom, float From, float To), Gradient> fills = [];

    protected internal override void Paint(Painter painter, Material material, Renderable thing)
    {
        var area = thing.PaintReach;
        var (from, to) = thing is Text text
            ? (Above * text.FontSize, area.Height - Below * text.FontSize)
            : (thing.PaintArea.Y - area.Y, thing.PaintArea.YMax - area.Y);
        painter.BeginLayer(area);
        PaintPlain(painter, thing);
        painter.Blend = BlendMode.Tint;
        painter.Rect(area.X, area.Y, area.Width, area.Height,
            Fill(material.GetColor("_TopColor"), material.GetColor("_BottomColor"), from / area.Height, to / area.Height));
        painter.EndLayer();
    }

    Gradient Fill(Color top, Color bottom, float from, float to)
    {
        if (fills.TryGetValue((top, bottom, from, to), out var known))
            return known;
        if (fills.Count >= MostFills)
            fills.Clear();
        return fills[(top, bottom, from, to)] = Gradient.Vertical((from, top), (to, bottom));
    }
}
