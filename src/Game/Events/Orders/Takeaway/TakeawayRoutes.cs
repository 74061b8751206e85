/// <summary>A corner of a route, and whether the van faces left from there on.</summary>
public readonly record struct TekeawayCarPostionData(float X, float Y, bool toLeft = false)
{
    public Vector3 pos => new(X, Y, 0);
}

/// <summary>The ways from the pizzeria to the eight houses, along the roads of the map. A corner that comes twice turns the van on the spot.</summary>
static class TakeawayRoutes
{
    internal static TekeawayCarPostionData[] _GetPathPositionList(int posIdx) => posIdx switch
    {
        0 => [new(-130, -88), new(-130, -88, true), new(-205, -30), new(-25, 98), new(74, 96)],
        1 => [new(-130, -88), new(-130, -88, true), new(-205, -30), new(-146, 28), new(-126, 74)],
        2 => [new(-130, -88), new(-130, -88, true), new(-197, -13, true), new(-190, -8, true)],
        3 => [new(-130, -88), new(-130, -88, true), new(-197, -13), new(-49, 79)],
        4 => [new(-130, -88), new(-18, -142, true), new(-115, -227, true), new(-196, -206, true)],
        5 => [new(-130, -88), new(-18, -142), new(92, -65)],
        6 => [new(-130, -88), new(-18, -142), new(53, -180)],
        7 => [new(-130, -88), new(-18, -142, true), new(-115, -227), new(-92, -301)],
        _ => [new(-112, -62), new(-152, -93), new(-203, -59), new(-191, -14), new(-21, 71), new(70, 77), new(80, 101)],
    };
}
