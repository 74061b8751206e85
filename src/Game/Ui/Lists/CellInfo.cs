/// <summary>The place of one element in a list, and its cell while it is in sight.</summary>
public struct CellInfo
{
    public Vector3 pos;
    public GameObject obj;
}
