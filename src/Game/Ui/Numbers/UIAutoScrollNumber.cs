using System.Globalization;

/// <summary>A number that rolls to its new value.</summary>
public class UIAutoScrollNumber : Component
{
    public Text TargetText;
    /// <summary>Seconds for any way.</summary>
    public float ScrollTime = 0.5f;
    public int StartNumber;

    int m_targetNumber;
    bool m_canScroll;
    float m_curScrollTime;
    int m_curNumber;

    /// <summary>What it shows at last. Another one makes it roll on from what it shows now.</summary>
    public int TargetNumber
    {
        get => m_targetNumber;
        set
        {
            (m_targetNumber, m_canScroll) = (value, value != m_curNumber);
            if (m_canScroll)
                (StartNumber, m_curScrollTime) = (m_curNumber, 0);
        }
    }

    /// <summary>Shows the first number at once.</summary>
    public void InitUI(float scrollTime)
    {
        ScrollTime = scrollTime;
        (m_targetNumber, m_curNumber, m_canScroll) = (StartNumber, StartNumber, false);
        TargetText.Value = FormatData(StartNumber);
    }

    public virtual string FormatData(int number) => number.ToString(CultureInfo.InvariantCulture);

    protected override void OnFrame()
    {
        if (!m_canScroll)
            return;
        m_curScrollTime += Clock.Delta;
        m_canScroll = m_curScrollTime < ScrollTime;
        double share = m_canScroll ? m_curScrollTime / ScrollTime : 1;
        int now = (int)(StartNumber + ((double)m_targetNumber - StartNumber) * share);
        if (now == m_curNumber)
            return;
        m_curNumber = now;
        if (TargetText.Exists())
            TargetText.Value = FormatData(now);
    }
}
