using System.Numerics;

namespace Engine;

/// <summary>How values of a type are mixed and added: what tweens and clips can move.</summary>
static class Blend<T>
{
    /// <summary>The value at a share of the way from the first to the second; shares beyond 1 go on in the same direction. Null for other types.</summary>
    internal static readonly Func<T, T, float, T> Mix = (Func<T, T, float, T>)Blend.Mixes.Find(m => m is Func<T, T, float, T>);
    internal static readonly Func<T, T, T> Add = (Func<T, T, T>)Blend.Sums.Find(m => m is Func<T, T, T>);
}

static class Blend
{
    internal static readonly List<Delegate> Mixes =
    [
        static (float a, float b, float t) => a + (b - a) * t,
        static (double a, double b, float t) => a + (b - a) * t,
        static (int a, int b, float t) => (int)Math.Round(a + ((double)b - a) * t),
        static (long a, long b, float t) => (long)Math.Round(a + ((double)b - a) * t),
        static (Vector2 a, Vector2 b, float t) => a + (b - a) * t,
        static (Vector3 a, Vector3 b, float t) => a + (b - a) * t,
        static (Vector4 a, Vector4 b, float t) => a + (b - a) * t,
        Color.Lerp,
        Quaternion.Slerp,
    ];

    internal static readonly List<Delegate> Sums =
    [
        static (float a, float b) => a + b,
        static (double a, double b) => a + b,
        static (int a, int b) => a + b,
        static (long a, long b) => a + b,
        static (Vector2 a, Vector2 b) => a + b,
        static (Vector3 a, Vector3 b) => a + b,
        static (Vector4 a, Vector4 b) => a + b,
        static (Color a, Color b) => new Color(a.R + b.R, a.G + b.G, a.B + b.B, a.A + b.A),
        static (Quaternion a, Quaternion b) => a * b,
    ];
}
