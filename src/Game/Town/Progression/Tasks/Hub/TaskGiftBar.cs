/*
 * Shows how many of a day's tasks are done as a bar and a count, beside a gift icon that jumps and
 * a bubble with its contents. Begin has to come first, because the other steps use the hub it
 * stores and the day and count that ShowDay reads. Fill then moves the bar on, GiftIconAni starts
 * or stops the jumping, and End stops and hides what moves. Sequences for the bar and particles
 * are tied to Transform, jumps to GiftBtnIcon.
 */
using QTK;

/// <summary>How far the day has got, and the gift at its end.</summary>
public sealed class TaskGiftBar : Component
{
    const float AwardWidth = 65, AwardGap = 5;
    const float BelowStart = 62;

    public Text dayText, progressText;
    public Slider ProgressBarNode;
    public GameObject FillArea, ProParticleObj, GIftParticleObj, arrowTask;
    public RectTransform GiftBtnIcon;
    /// <summary>The bubble that shows what the gift holds; it grows to the left.</summary>
    public RectTransform awardNode;
    public Transform Awards;
    public GameObject TaskSmallAward;
    /// <summary>How high the gift jumps; 0 for 18 % of its height.</summary>
    public float jumpValue;

    [NotCopied] public int taskDay = 1;
    [NotCopied] public int currentGifiProgress;

    TaskViewLogic hub;

    static TownTaskModel Tasks => Player.townTaskModel;

    /// <summary>
    /// At least 1, even for a day without gift data, because the bar divides by it.
    /// </summary>
    int Goal => Math.Max(1, Tasks.GetGigftDataDay(taskDay)?.TheXDayFinishTaskNumber ?? 0);

    public static bool hasGift() => Tasks.IsOpenTaskGift(false) > 0 || Tasks.CheckedIsMissOpenGift() > 0;

    public void Begin(TaskViewLogic owner)
    {
        hub = owner;
        ShowDay();
    }

    public void End()
    {
        GiftIconAni(false);
        // Stops a running Fill or PlayGiftBarParticle, whose later steps would switch the
        // particles on again.
        Transform.KillTweens();
        ProParticleObj.SetActive(false);
        GIftParticleObj.SetActive(false);
        arrowTask.SetActive(false);
        HideAwardNode();
    }

    public void ShowDay()
    {
        (taskDay, currentGifiProgress) = (Tasks.GetTaskDay(), Tasks.GetDayCompleteTaskNum(-1));
        string word = LocalizedLang.GetUIValueByKey(LangTypeKey.Day);
        // Japanese puts the number first and without a space.
        dayText.Value = GameConst.GetLanguage(true) == LANGUAGE_ENUM.ja ? $"{taskDay}{word}" : $"{word} {taskDay}";
        ShowCount();
        ProgressBarNode.Value = (float)currentGifiProgress / Goal;
        Awards.DestroyAllChild();
        var awards = Tasks.GetGigftDataDay(taskDay)?.GetAwardList() ?? [];
        foreach (var award in awards)
            Instantiate(TaskSmallAward, Awards).GetComponent<TaskSmallAwardItem>().InitView(new() { PropId = (EItemID)award.id, PropNum = award.num }, hub);
        // The last award needs no gap after it: three awards take 65 * 3 - 5 = 190. No awards
        // would give -5, which is raised to 0.
        awardNode.SetSize(0, MathF.Max(0, AwardWidth * awards.Count - AwardGap));
    }

    /// <summary>A task has left the list: the bar runs on, and at its end the gift opens.</summary>
    /// <returns>Whether the day is over.</returns>
    public bool Fill()
    {
        bool isOver = Tasks.AllTaskCompleteOnDay(taskDay);
        arrowTask.SetActive(false);
        // Asks for the stored day, not for -1 as ShowDay does, so the count belongs to the same
        // day as isOver and Goal.
        currentGifiProgress = Tasks.GetDayCompleteTaskNum(taskDay);
        if (isOver)
            ViewManager.Instance.HoldTouchMask(this);
        new Sequence().AppendInterval(0.5)
            .AppendCallback(() =>
            {
                ShowCount();
                // Switching it off first makes the effect start afresh if it is still on from the
                // last task.
                ProParticleObj.SetActive(false);
                ProParticleObj.SetActive(true);
            })
            .Append(ProgressBarNode.ValueTo((float)currentGifiProgress / Goal, 0.5))
            .SetTarget(Transform)
            .OnComplete(() =>
            {
                // The hub is asked for the gift after every fill; it is refreshed here only if
                // that returns false and the day is over.
                if (!hub.OpenGiftAwardView(false) && isOver)
                    hub.UpdateView(false, TaskViewLogic.TaskTab);
            })
            .OnEnd(() =>
            {
                // Same condition as for the hold above, so that each hold has its release.
                if (isOver)
                    ViewManager.Instance.ReleaseTouchMask(this);
            });
        // Returned at once, while the bar has yet to run.
        return isOver;
    }

    /// <summary>The gift jumps now and then, and at first shows what it holds.</summary>
    public void GiftIconAni(bool isRun)
    {
        var clock = TimeManager.Instance;
        // Clears what an earlier call scheduled, so that repeated calls don't add up to more
        // jumps.
        clock.ClearSchedule(this);
        Settle();
        if (!isRun || Tasks.IsOpenTaskGift(true) > 0)
            return;
        this.After(1, () =>
        {
            // The bubble would hide the bar just as it fills, and nobody could read it under a guide's shade.
            awardNode.SetSelfActive(hub.IsIdle && !GuideManager.Instance.IsPlayGuide());
            OnPointerUp();
            this.After(2, HideAwardNode);
            clock.Schedule(this, _ => OnPointerUp(), 3, -1, 2);
        });
    }

    public void PlayGiftBarParicle()
        => new Sequence().AppendInterval(1).AppendCallback(() => GIftParticleObj.SetActive(true)).AppendInterval(3.5).SetTarget(Transform).OnComplete(() =>
        {
            // Reached 4.5 seconds after the call: 1 of waiting and 3.5 of particles.
            GIftParticleObj.SetActive(false);
            OnShowAwardNode();
            PointAtStart();
        });

    /// <summary>One jump, with two bounces.</summary>
    public void OnPointerUp()
    {
        Settle();
        float height = jumpValue > 0 ? jumpValue : 0.18f * GiftBtnIcon.Height;
        var jump = new Sequence();
        jump.SetTarget(GiftBtnIcon);
        // Each entry is a peak's share of the height and the seconds for one way. With an icon 100
        // high and jumpValue 0 the peaks are 18, 9 and 3.6, and the whole jump lasts 0.8 seconds.
        foreach (var (share, seconds) in new[] { (1f, 0.15), (0.5f, 0.15), (0.2f, 0.1) })
        {
            jump.Append(GiftBtnIcon.LocalMoveYTo(height * share, seconds).SetEase(Ease.OutCubic));
            jump.Append(GiftBtnIcon.LocalMoveYTo(0, seconds).SetEase(Ease.InCubic));
        }
    }

    public void OnShowAwardNode()
    {
        Settle();
        // Toggles, so a second call hides the bubble again.
        awardNode.SetSelfActive(!awardNode.GameObject.ActiveSelf);
    }

    public void HideAwardNode() => awardNode.SetSelfActive(false);

    /// <summary>The hand shows where the first task begins that can be paid.</summary>
    void PointAtStart()
    {
        var rows = hub.scrollView.GameObject.GetComponentsInChildren<TaskItemLogic>();
        // PayableButton is null for a row that isn't waiting to start or costs more stars than the
        // player has; if that holds for all rows, no hand appears.
        if (rows.Select(static row => row.PayableButton).FirstOrDefault(static button => button is not null) is not { } start)
            return;
        arrowTask.Transform.Position = start.Position;
        // The world position comes first, as it doesn't depend on the parents; the shift of 62 is
        // then in the arrow's own local units.
        arrowTask.Transform.LocalPosition -= new Vector3(0, BelowStart, 0);
        arrowTask.SetActive(true);
    }

    void Settle()
    {
        // Killed before the reset, or a running jump would move the icon away from zero again.
        GiftBtnIcon.KillTweens();
        GiftBtnIcon.LocalPosition = Vector3.Zero;
    }

    void ShowCount()
    {
        progressText.Value = $"{currentGifiProgress}/{Goal}";
        FillArea.SetActive(currentGifiProgress > 0);
    }
}
