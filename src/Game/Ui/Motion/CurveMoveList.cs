/// <summary>Lets things fly one after another along the same bow, such as coins to their counter, and goes when the last one has landed.</summary>
public sealed class CurveMoveList : Component
{
    List<CurveMove> mlist = [];
    List<CurveMove> templist = [];
    bool move;
    float mintervalTime;
    float tempTime;

    /// <summary>Every flock has a new one.</summary>
    public static CurveMoveList GetEntity() => new GameObject("CurveMoveList").AddComponent<CurveMoveList>();

    /// <param name="intervalTime">Seconds between two launches, and before the first.</param>
    /// <param name="finish">Called for each one that lands.</param>
    public void StartMove(float duration, float intervalTime, Vector3 middlePoint, Vector3 endPoint, List<Transform> list,
        Action<Transform> finish = null, Action<Transform> startCallBack = null, bool ignoreZ = false)
    {
        (tempTime, mintervalTime, mlist, templist) = (0, intervalTime, [], []);
        if (list is null or [])
            return;
        foreach (var thing in list)
        {
            thing.SetAsLastSibling();
            mlist.Add(new(thing, middlePoint, endPoint, duration, finish, startCallBack, ignoreZ));
        }
        move = true;
    }

    protected override void OnFrame()
    {
        if (!move)
            return;
        if (mlist.Count > 0)
        {
            tempTime += Clock.Delta;
            if (tempTime > mintervalTime)
            {
                templist.Add(mlist[0]);
                mlist.RemoveAt(0);
                tempTime = 0;
            }
        }
        bool isFlying = mlist.Count > 0;
        for (int i = 0; i < templist.Count; i++)
        {
            templist[i].FrameUpdate(Clock.Delta);
            isFlying |= templist[i].move;
        }
        if (!isFlying)
            Destroy(GameObject);
    }
}
