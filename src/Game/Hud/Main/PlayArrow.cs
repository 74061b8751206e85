using QTK;

/// <summary>Points at Play when nothing has happened on the main screen for a while.</summary>
public sealed class PlayArrow : Component
{
    public Transform PlayGameArrowNode;
    public float arrowTipTime = 10;
    public float arrowTipTimeShow = 3;

    /// <summary>The second in which the arrow came or went.</summary>
    [NotCopied] public long arrowTime;
    /// <summary>0 at rest, 1 waiting, 2 in sight.</summary>
    [NotCopied] public int arrowState;

    /// <param name="isUncovered">The main screen has its buttons.</param>
    public void Update(bool isUncovered)
    {
        if (!isUncovered || !MainPopManager.Instance.IsHomeFree || GuideManager.Instance.IsPlayGuide() || MainUIViewLogic.IsEveryLevelDone)
        {
            UpdateArrowShow(0, 0, false);
            return;
        }
        long now = TimeManager.Instance.GetTimeStamp(true);
        if (arrowState == 0)
            UpdateArrowShow(1, now, false);
        else if (arrowState == 1 && now - arrowTime >= arrowTipTime)
            UpdateArrowShow(2, now, true);
        else if (arrowState == 2 && now - arrowTime >= arrowTipTimeShow)
            UpdateArrowShow(0, 0, false);
    }

    public void UpdateArrowShow(int state, long time, bool isShow)
    {
        (arrowState, arrowTime) = (state, time);
        PlayGameArrowNode.SetSelfActive(isShow);
    }
}
