namespace Engine;

/// <summary>Movements of colour and opacity.</summary>
public static class GraphicTweens
{
    public static Tween ColorTo(this Graphic g, Color color, double seconds)
        => Make(g, static g => g.Color, static (g, v) => g.Color = v, color, seconds);

    public static Tween FadeTo(this Graphic g, float alpha, double seconds)
        => Make(g, static g => g.Alpha, static (g, v) => g.Alpha = v, alpha, seconds);

    public static Tween ColorTo(this SpriteRenderer r, Color color, double seconds)
        => Make(r, static r => r.Color, static (r, v) => r.Color = v, color, seconds);

    public static Tween FadeTo(this SpriteRenderer r, float alpha, double seconds)
        => Make(r, static r => r.Color.A, static (r, v) => r.Color = r.Color.WithAlpha(v), alpha, seconds);

    public static Tween FadeTo(this CanvasGroup g, float alpha, double seconds)
        => Make(g, static g => g.Alpha, static (g, v) => g.Alpha = v, alpha, seconds);

    static Tween Make<TOwner, T>(TOwner owner, Func<TOwner, T> get, Action<TOwner, T> set, T end, double seconds)
        => new ValueTween<TOwner, T>(owner, get, set, end, seconds) { Target = owner };
}
