/// <summary>
/// Script points are added behind the zero node, which MoveChaCmd drops first.
/// </summary>
public sealed class MoveChaData
{
    public List<Vector3> nodes = [Vector3.Zero];
    public float speed = 1;
    public int chaId;
    public string chaName = "";
    public int selectIndex;
}
