/// <summary>One thing on its way along a bow.</summary>
/// <param name="middlePoint">Pulls the bow towards itself; a place of the world, like the others.</param>
/// <param name="mignoreZ">It stays at depth 0 on the way.</param>
public sealed class CurveMove(Transform moveObj, Vector3 middlePoint, Vector3 endPoint, float attackTime, Action<Transform> moveFinish,
    Action<Transform> startCallBack, bool mignoreZ)
{
    readonly Vector3 fromPoint = moveObj.Position;
    Vector3 curPoint;
    float ticker;

    /// <summary>Neither landed nor gone.</summary>
    public bool move { get; private set; } = true;

    public Vector3 GetCurvePoint(Vector3 p0, Vector3 p1, Vector3 p2, float t)
        => curPoint = UIAnimationExtend.CalculateCubicBezierPoint(t, p0, p1, p2);

    public void FrameUpdate(float deltaTime)
    {
        move &= moveObj.Exists();
        if (!move)
            return;
        if (ticker == 0)
            startCallBack?.Invoke(moveObj);
        ticker += deltaTime;
        float t = Math.Clamp(ticker / attackTime, 0, 1);
        GetCurvePoint(fromPoint, middlePoint, endPoint, t);
        moveObj.Position = curPoint;
        if (mignoreZ)
            moveObj.LocalPosition = moveObj.LocalPosition with { Z = 0 };
        if (t < 1)
            return;
        move = false;
        moveFinish?.Invoke(moveObj);
    }
}
