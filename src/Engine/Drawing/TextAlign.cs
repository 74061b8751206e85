using System.Numerics;

namespace Engine;

public enum TextAlign
{
    UpperLeft, UpperCenter, UpperRight,
    MiddleLeft, MiddleCenter, MiddleRight,
    LowerLeft, LowerCenter, LowerRight,
}

static class TextAligns
{
    /// <summary>How much of the free space lies to the left and above.</summary>
    internal static Vector2 Share(this TextAlign align) => new Vector2((int)align % 3, (int)align / 3) / 2;
}
