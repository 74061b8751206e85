/// <summary>One bend after another, round and round a rectangle.</summary>
public sealed class CurvePath
{
    const float SharpestTurn = 50;

    public float duration = 7;
    public float ticker;

    Vector2 startPoint, centerPoint, endPoint;

    /// <summary>The quarter that it heads for: 1 is the lower left one, and so on clockwise.</summary>
    public int curRectID { get; private set; } = 1;
    public bool IsAtEnd => ticker >= duration;

    public Vector2 Advance(float dt)
    {
        float t = Math.Clamp((ticker += dt) / duration, 0, 1);
        return startPoint * (1 - t) * (1 - t) + centerPoint * 2 * t * (1 - t) + endPoint * t * t;
    }

    public void Set(Vector2 start, Vector2 control, Vector2 end) => (ticker, startPoint, centerPoint, endPoint) = (0, start, control, end);

    /// <summary>On to the middle of the next quarter, by way of the middle of the side between the two.</summary>
    /// <param name="autoFindPath">It comes out of the bend before. Otherwise hairpins are passed over, unless there is nothing else.</param>
    public void AgainFindPath(Vector2 from, Rect area, bool clockwise, bool autoFindPath)
    {
        for (int tries = 0; tries < 4; tries++)
        {
            int next = (curRectID + (clockwise ? 0 : 2)) % 4 + 1;
            Set(from, area.Center + (Corner(curRectID) + Corner(next)) * area.Size / 4, area.Center + Corner(next) * area.Size / 4);
            curRectID = next;
            float bend = Vector2.Dot(Vector2.Normalize(centerPoint - startPoint), Vector2.Normalize(centerPoint - endPoint));
            if (autoFindPath || bend <= MathF.Cos(float.DegreesToRadians(SharpestTurn)))
                return;
        }
    }

    static Vector2 Corner(int quarter) => new(quarter <= 2 ? -1 : 1, quarter is 2 or 3 ? 1 : -1);
}
