/// <summary>A pointer that is shown.</summary>
public sealed class FingerObjData
{
    /// <summary>What it points at.</summary>
    public GameObject Object;
    public GameObject FingerObject;
    public FingerData Data;
    public GuideObjectData ObjectData;
    public Puppet mCurrenMoveSkeleton;
    /// <summary>The letters that it draws over.</summary>
    public List<GameObject> mPathGoList = [];
    /// <summary>How far the stroke has come, in letters.</summary>
    public float Along;
    public Sequence Stroke;

    public bool IsSwipe => mCurrenMoveSkeleton is not null && mPathGoList.Count >= 3;
}
