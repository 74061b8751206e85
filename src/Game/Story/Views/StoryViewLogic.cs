using QTK;

/// <summary>The dark bars that say that a story plays. They make way while the player chooses a look.</summary>
[PrefabPath("StoryView")]
public sealed class StoryViewLogic : BaseViewLogic
{
    public RectTransform top_block, bottom_block;
    /// <summary>Shows the story's time to an author.</summary>
    public Text RunTimer;
    public bool BackBlockIsResident = true;
    public float BlockOffY = 84;
    /// <summary>Has the skip button.</summary>
    [NotCopied] public DialogViewLogic dialogView;

    CinemaBars bars;

    static bool IsStorying => QZStoryManager.Instance.isStorying;

    public override void OnEnter()
    {
        bars = new(top_block, bottom_block, BlockOffY);
        RunTimer.SetSelfActive(false);
        AddEventListener(UserEventType.START_STORY, (_, _) => ComeIf(true, 1));
        AddEventListener(UserEventType.SLOT_UNLOCK_COMPLETE, (_, _) => ComeIf(IsStorying, 2));
        // The next story may have begun already.
        AddEventListener(UserEventType.END_STORY, (_, _) => LeaveIf(!IsStorying));
        AddEventListener(CustomEvent.EventTypeVal.OpenCoplayViewBack, (_, _) => LeaveIf(IsStorying));
    }

    /// <param name="isActive">They slide; otherwise they jump and nobody is called back.</param>
    public void ShowBackBlock(bool isActive, Action endcall)
    {
        if (isActive)
            bars.SlideIn(endcall);
        else
            bars.Place(true);
    }

    /// <inheritdoc cref="ShowBackBlock"/>
    public void HideBackBlock(bool isActive, Action endcall)
    {
        TimeManager.Instance.ClearSchedule(this);
        if (isActive)
            bars.SlideOut(endcall, () => ShowSkip(false));
        else
            bars.Place(false);
    }

    protected override void OnFrame()
    {
        if (RunTimer.GameObject.ActiveSelf && QZStoryManager.Instance.StoryEngine is { } engine)
            RunTimer.Value = $"运行时间:{engine.runningTime}";
    }

    void ComeIf(bool isDue, float secondsUntilSkip)
    {
        if (isDue && BackBlockIsResident)
            ShowBackBlock(true, () => this.After(secondsUntilSkip, () => ShowSkip(true)));
    }

    void LeaveIf(bool isDue)
    {
        if (isDue && BackBlockIsResident)
            HideBackBlock(true, null);
    }

    void ShowSkip(bool isShown)
    {
        if (dialogView.Exists())
            dialogView.skipBtn.SetActive(isShown);
    }
}
