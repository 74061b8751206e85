/*
 * Builds tweens that move one value of an object from a getter and setter pair. Plain properties
 * go through Make, and values that a material keeps under a name go through Named; TypeTo alone
 * builds a TypeTween instead. The getters and setters are static and get their owner handed in, so
 * they capture nothing.
 */
using System.Numerics;

namespace Engine;

/// <summary>Movements of what is drawn: colours, opacity, texts, values of materials and sliders.</summary>
public static class GraphicTweens
{
    public static Tween ColorTo(this Graphic g, Color color, double seconds)
        => Make(g, static g => g.Color, static (g, v) => g.Color = v, color, seconds);

    public static Tween FadeTo(this Graphic g, float alpha, double seconds)
        => Make(g, static g => g.Alpha, static (g, v) => g.Alpha = v, alpha, seconds);

    /// <summary>
    /// Writes the whole colour with its opacity, so a FadeTo running on the same renderer writes
    /// the same alpha and the last to write wins.
    /// </summary>
    public static Tween ColorTo(this SpriteRenderer r, Color color, double seconds)
        => Make(r, static r => r.Color, static (r, v) => r.Color = v, color, seconds);

    /// <summary>
    /// Puts the new alpha into the colour of that moment, so red, green and blue may change
    /// meanwhile.
    /// </summary>
    public static Tween FadeTo(this SpriteRenderer r, float alpha, double seconds)
        => Make(r, static r => r.Color.A, static (r, v) => r.Color = r.Color.WithAlpha(v), alpha, seconds);

    public static Tween FadeTo(this CanvasGroup g, float alpha, double seconds)
        => Make(g, static g => g.Alpha, static (g, v) => g.Alpha = v, alpha, seconds);

    /// <summary>Writes a text letter by letter, from nothing.</summary>
    public static Tween TypeTo(this Text t, string text, double seconds) => new TypeTween(t, text, seconds) { Target = t };

    public static Tween ValueTo(this Slider s, float value, double seconds)
        => Make(s, static s => s.Value, static (s, v) => s.Value = v, value, seconds);

    /// <summary>The opacity of the material's "_Color"; all that share it fade.</summary>
    public static Tween FadeTo(this Material m, float alpha, double seconds)
        => Make(m, static m => m.Color.A, static (m, v) => m.Color = m.Color.WithAlpha(v), alpha, seconds);

    public static Tween FloatTo(this Material m, string name, float value, double seconds)
        => Named(m, name, static n => n.Of.GetFloat(n.Name), static (n, v) => n.Of.SetFloat(n.Name, v), value, seconds);

    public static Tween ColorTo(this Material m, string name, Color value, double seconds)
        => Named(m, name, static n => n.Of.GetColor(n.Name), static (n, v) => n.Of.SetColor(n.Name, v), value, seconds);

    /// <summary>
    /// Material and name travel together as the owner, since the static functions need both. Target
    /// is the material alone, as with the tweens from Make.
    /// </summary>
    static Tween Named<T>(Material m, string name, Func<(Material Of, string Name), T> get, Action<(Material Of, string Name), T> set, T end, double seconds)
        => new ValueTween<(Material, string), T>((m, name), get, set, end, seconds) { Target = m };

    static Tween Make<TOwner, T>(TOwner owner, Func<TOwner, T> get, Action<TOwner, T> set, T end, double seconds)
        => new ValueTween<TOwner, T>(owner, get, set, end, seconds) { Target = owner };
}
