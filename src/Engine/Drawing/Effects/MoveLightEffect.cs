using System.Numerics;

namespace Engine;

/// <summary>
/// A band of light that sweeps over the thing's own shape. "_Offset" is its place, 0 just before the left edge and 1 just behind the right one;
/// "_Speed_x" lets it run by itself, in passes a second. "_Width" is a share of the thing's width, "_LightColor" the light.
/// </summary>
public sealed class MoveLightEffect : Effect
{
    const float Slant = 0.35f;

    static readonly string[] speeds = ["_Speed_x", "_Speed_X"];

    protected internal override void Paint(Painter painter, Material material, Renderable thing)
    {
        var area = thing.PaintArea;
        painter.BeginLayer(thing.PaintReach);
        PaintPlain(painter, thing);
        painter.Blend = BlendMode.Atop;
        float width = area.Width * material.GetFloat("_Width", 0.3f);
        float lean = area.Height * Slant;
        float place = Place(material);
        float x = area.X - width - lean + (area.Width + width + lean) * (place - MathF.Floor(place));
        var light = material.HasProperty("_LightColor") ? material.GetColor("_LightColor") : Color.White.WithAlpha(0.55f);
        Span<Vector2> band = [new(x + lean, area.Y), new(x + lean + width, area.Y), new(x + width, area.YMax), new(x, area.YMax)];
        painter.Polygon(band, light);
        painter.EndLayer();
    }

    /// <summary>Speeds may change at any time: the way that the light has come is kept with the material.</summary>
    static float Place(Material material)
    {
        float place = material.GetFloat("_Offset");
        foreach (var name in speeds)
        {
            if (!material.HasProperty(name))
                continue;
            var way = material.GetVector("_Way");
            double now = Clock.Time;
            material.SetVector("_Way", way = new(way.X + material.GetFloat(name) * (float)(now - way.Y), (float)now, 0, 0));
            place += way.X;
        }
        return place;
    }
}
