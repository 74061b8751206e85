/// <summary>
/// Holds the fields of a thought; its command finishes without them.
/// </summary>
public sealed class DialogImagineData
{
    public int chaId = -1;
    public int expressId = -1;
    public float time;
}
