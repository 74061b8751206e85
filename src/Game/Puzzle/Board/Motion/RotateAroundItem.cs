/// <summary>Turns an object by an angle in a given time: around a point, or in place.</summary>
public sealed class RotateAroundItem : Component
{
    float m_curTime;
    float m_rotateTime;
    float m_angle;
    bool m_canRotate;
    /// <summary>Turns to the left, unlike a clock: boards and buttons are told so.</summary>
    bool m_isClock;
    Vector3 m_targetPos;
    Vector3 m_endRotation;
    Transform targetTrans;
    Action<RotateAroundItem> m_onOver;

    Vector3 Axis => m_isClock ? Vector3.UnitZ : -Vector3.UnitZ;

    public void BeginRotate(Vector3 point, float angle, float time, bool isClock, Action<RotateAroundItem> onOver)
    {
        targetTrans = null;
        Begin(point, angle, time, isClock, onOver);
    }

    /// <summary>Turns in place; without a time, around the target and at once.</summary>
    public void BeginRotate(Transform target, float angle, float time, bool isClock, Action<RotateAroundItem> onOver)
    {
        targetTrans = target;
        Begin(target.Position, angle, time, isClock, onOver);
    }

    void Begin(Vector3 point, float angle, float time, bool isClock, Action<RotateAroundItem> onOver)
    {
        (m_targetPos, m_angle, m_rotateTime, m_isClock, m_onOver, m_curTime) = (point, angle, time, isClock, onOver, 0);
        m_canRotate = time > 0;
        if (m_canRotate)
        {
            m_endRotation = Transform.LocalEulerAngles + Axis * angle;
            return;
        }
        Transform.RotateAround(point, Axis, angle);
        onOver?.Invoke(this);
    }

    protected override void OnFrame()
    {
        if (!m_canRotate)
            return;
        float step = m_angle / m_rotateTime * MathF.Min(Clock.Delta, m_rotateTime - m_curTime);
        if (targetTrans.Exists())
            Transform.Rotate(Axis * step);
        else
            Transform.RotateAround(m_targetPos, Axis, step);
        m_curTime += Clock.Delta;
        if (m_curTime < m_rotateTime)
            return;
        m_canRotate = false;
        Transform.LocalEulerAngles = m_endRotation;
        m_onOver?.Invoke(this);
    }
}
