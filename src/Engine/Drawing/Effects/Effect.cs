namespace Engine;

/// <summary>
/// A way of drawing things that materials ask for by name. Any part of the game may add its own:
/// paint the thing with <see cref="PaintPlain"/>, before it set the painter's colours and blending, or work on it in a layer.
/// </summary>
public abstract class Effect
{
    static readonly Dictionary<string, Effect> effects = new()
    {
        ["UI_UIGray"] = new RecolorEffect(Recolor.Grey),
        ["UI_Add"] = new BlendEffect(BlendMode.Additive),
        ["UI_Multiply"] = new BlendEffect(BlendMode.Multiply),
        ["UI_Cull"] = new FrontOnlyEffect(),
        ["UI_MoveLight"] = new MoveLightEffect(),
        ["UI_Mask"] = new MaskEffect(),
        ["UI_Gradient"] = new GradientEffect(),
        ["UI_Hole"] = new HoleEffect(),
        ["Sprite_Glint"] = new GlintEffect(),
    };

    public static void Add(string shader, Effect effect) => effects[shader] = effect;

    public static bool Has(string shader) => effects.ContainsKey(shader);

    /// <summary>Null for plain drawing, and a warning for a name that nobody has added.</summary>
    internal static Effect Find(string shader)
    {
        if (shader.Length == 0 || effects.TryGetValue(shader, out var effect) && effect is null)
            return null;
        if (effect is null)
        {
            Logger.Warning($"[Material] there is no effect '{shader}'");
            effects[shader] = null;
        }
        return effect;
    }

    /// <summary>Draws the thing. The painter stands at its place and is set back afterwards.</summary>
    protected internal abstract void Paint(Painter painter, Material material, Renderable thing);

    /// <summary>Draws the thing as it is without a material.</summary>
    protected static void PaintPlain(Painter painter, Renderable thing) => thing.Paint(painter);

    /// <summary>Moves the painter to another thing's place, to draw or cut something there. What was cut stays cut.</summary>
    protected static void GoTo(Painter painter, Renderable thing) => thing.Place(painter);
}
