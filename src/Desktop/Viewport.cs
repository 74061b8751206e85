using System.Numerics;

namespace Desktop;

/// <summary>
/// Where the stage stands in the window. It fills an upright window; in a wide one it stands in the middle, a little wider than it was designed,
/// and in a very slim one it leaves room above and below.
/// </summary>
readonly record struct Viewport(int X, int Y, int Width, int Height, int WindowWidth, int WindowHeight)
{
    const float Widest = 10f / 16;
    const float Slimmest = 9f / 21;

    public static Viewport In(int width, int height)
    {
        float shape = Math.Clamp(width / (float)height, Slimmest, Widest);
        int wide = Math.Min(width, (int)MathF.Round(height * shape));
        int high = Math.Min(height, (int)MathF.Round(width / shape));
        return new((width - wide) / 2, (height - high) / 2, wide, high, width, height);
    }

    public bool FillsWindow => Width == WindowWidth && Height == WindowHeight;

    /// <summary>A window pixel, counted from the upper left, as a stage pixel from the lower left.</summary>
    public Vector2 ToStage(float x, float y) => new(x - X, Y + Height - y);

    public bool Contains(float x, float y) => x >= X && x < X + Width && y >= Y && y < Y + Height;
}
