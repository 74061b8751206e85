/// <summary>Points that a view gives to whoever wants to follow them.</summary>
public sealed class Polyline : Component
{
    public List<Vector3> nodes = [new(-3, 0, 0), new(3, 0, 0)];
}
