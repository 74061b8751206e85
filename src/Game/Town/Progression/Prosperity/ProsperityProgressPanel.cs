using QTK;

/// <summary>The foot of the prosperity screen: the points against the next level's price. Until prosperity opens it is wrapped like a present.</summary>
public sealed class ProsperityProgressPanel : Component
{
    const float SecondsForFullBar = 2.05f;
    /// <summary>Heights of the panel: the bow needs more room than the bar.</summary>
    const float Wrapped = 0, Unwrapped = -65, Away = -260;

    public SliderAnimation ProgressBarNode;
    public GameObject HelpBtn, UnlockNode, prosperityArrowIcon;
    public Text InsufficientText, ProgressText, NextLevelText, UnlockTipText;
    /// <summary>Where points fly to.</summary>
    public Transform prosperityIcon;
    public Puppet hudiejieKorva;
    public ProsperityDigits BoomingLvNode;

    BaseViewLogic screen;
    float progressEndY;
    /// <summary>The level whose price the bar stands for.</summary>
    IProsperityVO shown;

    static ProsperityLevelManager Prosperity => ProsperityLevelManager.Instance;
    static IProsperityVO nextProsVO => Prosperity.GetNextProsperityLevelVo(0);
    static int Points => Prosperity.GetCurProsperityNums();
    /// <summary>The points are there, but not the level's task.</summary>
    static bool WaitsForTask => nextProsVO is { } next && Points >= next.ProsperityNums;

    /// <param name="bought">The lowest level that is bought and not yet shown to be, if any.</param>
    public void Show(BaseViewLogic owner, OpenStatus status, IProsperityVO bought)
    {
        screen = owner;
        bool isWrapped = status is OpenStatus.Closed or OpenStatus.Opening;
        progressEndY = isWrapped ? Wrapped : Unwrapped;
        ShowBar(!isWrapped);
        UnlockNode.SetActive(isWrapped);
        if (isWrapped)
            UnlockTipText.Value = OpeningHint() ?? UnlockTipText.Value;
        ShowWait(!isWrapped && WaitsForTask);
        // The guide lets the first points fly in.
        if (status == OpenStatus.Opening)
            _setShowLevelInfo(bought ?? nextProsVO, 0);
        else
            _setShowLevelInfo(nextProsVO, Points);
    }

    public void ComeIn()
    {
        Transform.LocalPosition = Transform.LocalPosition with { Y = Away };
        new Sequence().AppendInterval(0.2).Append(Transform.LocalMoveYTo(progressEndY + 10, 0.3)).Append(Transform.LocalMoveYTo(progressEndY - 10, 0.2))
            .Append(Transform.LocalMoveYTo(progressEndY, 0.2)).SetTarget(this);
    }

    public void GoOut()
    {
        ShowWait(false);
        new Sequence().Append(Transform.LocalMoveYTo(progressEndY + 10, 0.1)).Append(Transform.LocalMoveYTo(Away, 0.2)).SetTarget(this);
    }

    /// <summary>The bow comes off.</summary>
    public void Unwrap()
    {
        AudioManager.Instance.PlayEffect("sound_fanrongdu_chuangkou_kaiqi");
        var release = screen.HoldTouches();
        ShowBar(true);
        hudiejieKorva.SetAnimation(0, "over", false);
        this.PlayClip(GetComponent<Animation>(), "ProsperityLevelInfoItem_progressBg_unlock_ani", () =>
        {
            release();
            UnlockNode.SetActive(false);
            Transform.LocalMoveYTo(progressEndY = Unwrapped, 0.3);
        });
    }

    /// <summary>Fills the bar for a level that was bought, and empties it for the next.</summary>
    public void Fill(IProsperityVO bought, Action then)
    {
        if (shown != bought)
            _setShowLevelInfo(bought, 0);
        Run(bought.ProsperityNums, () =>
        {
            _setShowLevelInfo(Prosperity.GetNextProsperityLevelVo(bought.ID), 0);
            then();
        });
    }

    /// <summary>Runs to the points that the player has. After the last level the bar stays full.</summary>
    public void Settle(Action then)
    {
        ShowWait(WaitsForTask);
        if (shown is null)
            screen.HoldTouchesFor(0.1, then);
        else
            Run(Points, () => screen.HoldTouchesFor(0.1, then));
    }

    public void TipViewShow()
    {
        if (!WaitsForTask)
            return;
        TipViewLogic.Show(TaskHint(nextProsVO));
        ProsperityReports.Tip(0);
    }

    /// <summary>Says which day's tasks a level waits for.</summary>
    public static string TaskHint(IProsperityVO level) => LocalizedLang.GetUIValueByKey(LangTypeKey.Prosperity_Insufficient, DayOf(level.TaskID));

    static string DayOf(int task) => $"{Player.townTaskModel.GetTaskDayById(task)}";

    static string OpeningHint() => ConditionCtrl.GetConditionConentListById(ProsperityLevelManager.OpenCondition) is [var test, ..]
        ? (ConditionType)test.ConditionType switch
        {
            ConditionType.TaskComplete => LocalizedLang.GetUIValueByKey(LangTypeKey.Prosperity_NotOpen_Task, DayOf(test.Param)),
            ConditionType.Level => LocalizedLang.GetUIValueByKey(LangTypeKey.Prosperity_NotOpen_Level, $"{test.Param}"),
            _ => LocalizedLang.GetUIValueByKey(LangTypeKey.Prosperity_NotOpen),
        }
        : null;

    void ShowBar(bool isShown)
    {
        ProgressBarNode.SetSelfActive(isShown);
        HelpBtn.SetActive(isShown);
    }

    void ShowWait(bool isShown)
    {
        InsufficientText.SetSelfActive(isShown);
        prosperityArrowIcon.SetActive(isShown);
        if (isShown)
            InsufficientText.Value = TaskHint(nextProsVO);
    }

    /// <param name="next">Null after the last level.</param>
    void _setShowLevelInfo(IProsperityVO next, int points)
    {
        shown = next;
        NextLevelText.Transform.Parent.SetSelfActive(next is not null);
        BoomingLvNode.Show(next is null ? Prosperity.GetCurProsperityLevel() : next.ProsperityLevel - 1, screen);
        if (next is null)
        {
            ProgressBarNode.SetSliderValue(1);
            ProgressText.Value = LocalizedLang.GetUIValueByKey(LangTypeKey.Prosperity_Lock_Max);
            return;
        }
        NextLevelText.Value = $"{next.ProsperityLevel}";
        ShowPoints(points);
    }

    void ShowPoints(float points)
    {
        ProgressBarNode.SetSliderValue(points / Math.Max(1, shown.ProsperityNums));
        ProgressText.Value = $"{MathF.Round(points)}/{shown.ProsperityNums}";
    }

    void Run(int points, Action then)
    {
        var release = screen.HoldTouches();
        float share = ProgressBarNode.GetSliderValue(), end = MathF.Min(1, points / (float)Math.Max(1, shown.ProsperityNums));
        Tween.Between(share * shown.ProsperityNums, points, MathF.Max(0.1f, (end - share) * SecondsForFullBar), ShowPoints).SetTarget(this).OnComplete(() =>
        {
            then();
            release();
        });
    }
}
