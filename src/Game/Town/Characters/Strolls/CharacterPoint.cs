/// <summary>A stop on a story character's stroll.</summary>
public sealed class CharacterPoint
{
    public int PointID;
    public Vector3 Point;
    public List<int> ToPoint = [];
    public List<int> ActionID = [];
}
