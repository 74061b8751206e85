/// <summary>A score that is to pop up over the board.</summary>
public sealed class CollectNumberInfo
{
    public Vector3 starPos;
    public int num;
    public float delay;
}
