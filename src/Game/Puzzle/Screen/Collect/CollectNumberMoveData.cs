/// <summary>A number that pops up, and where it goes from there.</summary>
public sealed class CollectNumberMoveData
{
    /// <summary>It flies to its counter.</summary>
    public bool IsMove = true;
    public Vector3 pos;
    public Vector3 moveTargetPos;
    public bool IsAdd = true;
    public int Num;
    public float delay;
    /// <summary>The number has arrived.</summary>
    public Action CallBack;
}
