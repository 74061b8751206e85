using System.Numerics;
using SkiaSharp;

namespace AssetBuilder.Town;

/// <summary>The projection: u to the lower right, v to the lower left, z up; and where that lies in the game's world.</summary>
static class Ground
{
    internal const float Unit = 100;
    /// <summary>Actors walk on a tilted plane whose z is this much of their y; standing things take the same, and so sort with them.</summary>
    internal const float Tilt = 1.7320508f;

    /// <summary>All that the camera can reach, in the design units of pictures.</summary>
    internal static readonly SKRect Land = SKRect.Create(-1300, -500, 3000, 2200);

    internal static SKPoint ToScreen(float u, float v, float z = 0) => new(u - v, (u + v) / 2 - z);

    internal static SKPoint ToScreen(Vector2 place) => ToScreen(place.X, place.Y);

    internal static Vector2 ToWorld(SKPoint point) => new Vector2(point.X - Land.Left, Land.Bottom - point.Y) / Unit;
}
