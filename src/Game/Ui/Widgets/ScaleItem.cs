/*
 * BeginScale records the present scale and the goal, and OnFrame then moves the scale in a
 * straight line from one to the other once the delay is over. Frames do nothing while m_canScale
 * is off. A new BeginScale during a run starts from the scale reached so far.
 */
namespace QTK;

/// <summary>Grows or shrinks its object evenly over some time.</summary>
public sealed class ScaleItem : Component
{
    [NotCopied] public float m_curTime;
    [NotCopied] public float m_scaleTime = 0.5f;
    [NotCopied] public float m_endValue;
    [NotCopied] public Action m_callback;
    [NotCopied] public bool m_canScale;
    [NotCopied] public Vector3 m_targetScale = Vector3.One;
    [NotCopied] public Vector3 m_srcScale = Vector3.One;
    [NotCopied] public float m_delay;

    /// <param name="callback">Null keeps the one from before.</param>
    public void BeginScale(float endValue, float time, float delay, Action callback)
    {
        (m_curTime, m_scaleTime, m_endValue, m_delay) = (0, time, endValue, delay);
        m_callback = callback ?? m_callback;
        (m_srcScale, m_targetScale) = (Transform.LocalScale, new(endValue));
        m_canScale = true;
    }

    protected override void OnFrame()
    {
        if (!m_canScale)
            return;
        m_curTime += Clock.Delta;
        if (m_delay > 0)
        {
            if (m_curTime <= m_delay)
                return;
            // Time past the delay counts towards the scaling: with a delay of 0.2 and m_curTime at
            // 0.25, it begins at 0.05.
            m_curTime -= m_delay;
            m_delay = 0;
        }
        if (m_curTime < m_scaleTime)
        {
            Transform.LocalScale = Vector3.Lerp(m_srcScale, m_targetScale, m_curTime / m_scaleTime);
            return;
        }
        Transform.LocalScale = m_targetScale;
        // Cleared before the callback, which may call BeginScale and set it again.
        m_canScale = false;
        m_callback?.Invoke();
    }
}
