namespace Engine;

/// <summary>
/// A soft band of light that sweeps over the thing's own shape. "_Offset" is its place, 0 just before the left edge and 1 just behind the
/// right one. "_Speed_x" lets it run by itself, in passes a second; "_Speed_Y" lets it run down, which for a slanting band adds up.
/// "_Width" is a share of the thing's width, "_LightColor" the light.
/// </summary>
public sealed class MoveLightEffect : Effect
{
    const float Slant = 20;

    static readonly string[] speeds = ["_Speed_x", "_Speed_X", "_Speed_Y"];

    readonly Dictionary<Color, Gradient> bands = [];

    protected internal override void Paint(Painter painter, Material material, Renderable thing)
    {
        var area = thing.PaintArea;
        painter.BeginLayer(thing.PaintReach);
        PaintPlain(painter, thing);
        painter.Blend = BlendMode.Atop;
        float width = area.Width * material.GetFloat("_Width", 0.3f);
        float lean = area.Height / 2 * MathF.Tan(Slant * MathF.PI / 180) + width;
        float place = Place(material);
        painter.Translate(area.X - lean + (area.Width + 2 * lean) * (place - MathF.Floor(place)), area.Center.Y);
        painter.Rotate(Slant);
        painter.Rect(-width / 2, -area.Height, width, 2 * area.Height, Band(material));
        painter.EndLayer();
    }

    Gradient Band(Material material)
    {
        var light = material.HasProperty("_LightColor") ? material.GetColor("_LightColor") : Color.White.WithAlpha(0.7f);
        if (!bands.TryGetValue(light, out var band))
        {
            var dark = light.WithAlpha(0);
            bands[light] = band = Gradient.Linear(new(0, 0.5f), new(1, 0.5f), (0, dark), (0.35f, light), (0.65f, light), (1, dark));
        }
        return band;
    }

    /// <summary>Speeds may change at any time: the way that the light has come is kept with the material.</summary>
    static float Place(Material material)
    {
        float speed = 0;
        bool runs = false;
        foreach (var name in speeds)
        {
            runs |= material.HasProperty(name);
            speed += material.GetFloat(name);
        }
        if (!runs)
            return material.GetFloat("_Offset");
        var way = material.GetVector("_Way");
        double now = Clock.Time;
        material.SetVector("_Way", way = new(way.X + speed * (float)(now - way.Y), (float)now, 0, 0));
        return material.GetFloat("_Offset") + way.X;
    }
}
