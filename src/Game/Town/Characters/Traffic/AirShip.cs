/// <summary>Flies round the corners of the polygon "point" for ever, if its slot was built when the map was loaded. It is drawn looking left.</summary>
public sealed class AirShip : Component
{
    public float moveSpeed = 0.4f;
    /// <summary>Degrees a second.</summary>
    public float rotationSpeed = 8;
    public float scal = 0.5f;
    public int slotId;
    public Transform Model;

    /// <summary>The corners as seen from above, where turns are round.</summary>
    List<Vector2> pathList = [];
    Vector2 place;
    int curPathIndex;
    /// <summary>Radians, counter-clockwise from the right.</summary>
    float heading;
    bool wasAhead;

    public bool isPlay { get; set; }

    protected override void OnStart()
    {
        place = FromAbove(Transform.Position.AsVector2());
        if (Transform.Parent?.Parent?.Find("point")?.GetComponentInChildren<PolygonArea>() is { } polygon)
            InitScalPostion(polygon);
        isPlay = Player.townModel.GetTownSlotCmdPairBySlotID(slotId) is { Count: > 0 };
        Show();
    }

    void InitScalPostion(PolygonArea polygon)
    {
        pathList = [.. polygon.Outline.Select(FromAbove)];
        place = pathList[^1];
        heading = Bearing();
        Transform.LocalScale = new(scal);
        // It only marks the way: nothing taps it or bumps into it.
        polygon.Enabled = false;
    }

    protected override void OnFrame()
    {
        if (isPlay)
            Move(Clock.Delta);
    }

    void Move(float dt)
    {
        if (pathList.Count > 0)
            Steer(dt);
        place += new Vector2(MathF.Cos(heading), MathF.Sin(heading)) * moveSpeed * dt;
        Show();
    }

    /// <summary>A corner that falls behind is done with.</summary>
    void Steer(float dt)
    {
        float off = MathF.IEEERemainder(Bearing() - heading, MathF.Tau), most = float.DegreesToRadians(rotationSpeed) * dt;
        bool isAhead = MathF.Abs(off) < MathF.PI / 2;
        if (wasAhead && !isAhead)
            curPathIndex = (curPathIndex + 1) % pathList.Count;
        wasAhead = isAhead;
        heading += Math.Clamp(off, -most, most);
    }

    float Bearing() => MathF.Atan2(pathList[curPathIndex].Y - place.Y, pathList[curPathIndex].X - place.X);

    static Vector2 FromAbove(Vector2 point) => new(point.X, point.Y * 2);

    void Show()
    {
        Transform.Position = new(place.X, place.Y / 2, 0);
        float across = MathF.Cos(heading);
        Model.LocalScale = new(-MathF.CopySign(0.6f + 0.4f * MathF.Abs(across), across), 1, 1);
    }
}
