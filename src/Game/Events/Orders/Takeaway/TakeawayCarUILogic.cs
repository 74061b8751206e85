using QTK;

/// <summary>A pizza van. Its place on its route follows from the clock, so it arrives on time however often the screen is closed.</summary>
public sealed class TakeawayCarUILogic : BaseViewLogic
{
    public Puppet ImgCar;
    /// <summary>The van as it comes down the map, and as it goes up.</summary>
    public GameObject Front, Back;
    /// <summary>For laying out routes: the van follows the pointer, and logs where it is let go.</summary>
    public bool m_IsGetPath;

    TekeawayCarPostionData[] positionList;
    int mPositionIdx;
    float m_totalDistance;
    /// <summary>In milliseconds since 1970.</summary>
    long leaves, arrives;
    bool isDriving;

    static long Now => TimeManager.Instance.GetTimeStamp(false);

    /// <param name="duration">Seconds for the whole way.</param>
    /// <param name="fast">Seconds of them that have passed.</param>
    /// <param name="posList">A route in place of the usual one to that house.</param>
    public void InitBoxData(int posIdx, float duration, float fast, TekeawayCarPostionData[] posList = null)
    {
        (mPositionIdx, positionList) = (posIdx, posList is { Length: > 0 } ? posList : TakeawayRoutes._GetPathPositionList(posIdx));
        m_totalDistance = positionList.Zip(positionList.Skip(1), (from, to) => Vector3.Distance(from.pos, to.pos)).Sum();
        leaves = (Now / 1000 - (long)fast) * 1000;
        arrives = leaves + (long)(duration * 1000);
        AddEventListener(UserEventType.TAKEAWAY_ORDER_REMOVE, _EventOrderRemove);
        if (fast > 0 || duration <= 0)
        {
            Delivery();
            return;
        }
        StandAt(0);
        var start = ImgCar.SetAnimation(0, "show", false);
        ImgCar.UpdateOnce();
        start.Completed += _ =>
        {
            leaves = Now;
            Delivery();
        };
    }

    protected override void OnFrame()
    {
        if (m_IsGetPath)
            FollowPointer();
        else if (isDriving)
            StandAt(Now >= arrives ? 1 : (float)(Now - leaves) / Math.Max(1, arrives - leaves));
    }

    void FollowPointer()
    {
        if (Input.PointerHeld)
            Transform.Position = ViewManager.Instance.canvas.Camera.ScreenToWorld(new(Input.PointerPosition, 0)) with { Z = Transform.Position.Z };
        else if (Input.PointerUp)
            Log.I($"[Takeaway] Corner at {Transform.LocalPosition.X:0}, {Transform.LocalPosition.Y:0}");
    }

    void Delivery()
    {
        isDriving = true;
        ImgCar.SetAnimation(0, "xingzou", true);
        OnFrame();
    }

    void StandAt(float share)
    {
        float way = Math.Clamp(share, 0, 1) * m_totalDistance;
        for (int i = 1; i < positionList.Length; i++)
        {
            var (from, to) = (positionList[i - 1], positionList[i]);
            float length = Vector3.Distance(from.pos, to.pos);
            if (way >= length && i < positionList.Length - 1)
            {
                way -= length;
                continue;
            }
            Transform.LocalPosition = Vector3.Lerp(from.pos, to.pos, way < length ? way / length : 1);
            Transform.LocalScale = new(from.toLeft ? -1 : 1, 1, 1);
            Front.SetActive(to.Y < from.Y);
            Back.SetActive(to.Y >= from.Y);
            return;
        }
    }

    void _EventOrderRemove(int tag, object data)
    {
        if (m_IsGetPath || data is not int position || position != mPositionIdx)
            return;
        isDriving = false;
        StandAt(1);
        ImgCar.SetAnimation(0, "over", false).Completed += _ => Destroy(GameObject);
    }
}
