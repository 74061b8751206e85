/*
 * Shows one bubble in two forms, chosen by the slot manager's mode when initData is called: a
 * pointer to the next task in SMM_TOTASK, otherwise a costume bubble with the icon of the slot's
 * type. _updateIcon sets up the form and keeps it in isTask. A tap hands both answers to Pop, and
 * each of them checks the mode again, so only the one that fits acts.
 */
using QTK;

/// <summary>The bubble over a slot: it opens the choice of costumes, or points at the next task.</summary>
public sealed class SlotCosplayBtnTouch : PolygonTouchMono
{
    const string IconFileNamePre = "ui_cosplay_qipao_";
    const float ShowSeconds = 3;
    /// <summary>In world units.</summary>
    const float TaskIconSize = 0.5f;

    public SpriteRenderer spriteRender;
    public SpriteRenderer spriteBG;
    public Sprite normalSprite;
    /// <summary>For a slot that owns a costume which the player has not seen.</summary>
    public Sprite newcosplaySprite;
    public GameObject toTaskObj;
    public GameObject cosplayObj;
    /// <summary>For a task that builds. Another one shows its own picture: a hammer over what is finished would look forgotten.</summary>
    public SpriteRenderer Hammer, TaskIcon;

    bool isTask;

    static SlotManagerMode Mode => TownSlotManager.Instance._slotMode;

    /// <summary>Called whenever it is put over another slot.</summary>
    public override void initData()
    {
        isSelected = false;
        base.initData();
        _updateIcon();
    }

    public override void OnTouchDown()
        => isSelected = Mode is SlotManagerMode.SMM_COSPLAY or SlotManagerMode.SMM_TOTASK
            && !QZStoryManager.Instance.isStorying && !GuideManager.Instance.IsPlayGuide() && !isAnimation;

    public override void OnTouchUp()
    {
        // A touch with several fingers is no tap on the bubble.
        if (isSelected && !MainUIButtonLogic.IsMutipleTouch())
            Pop(LeadToTask, _openChoseViewLogic);
        isSelected = false;
    }

    public override void OnTouchCancel() => isSelected = false;

    /// <summary>
    /// While the guide has its focus on this slot the pointer is hidden, and it returns by itself
    /// afterwards.
    /// </summary>
    protected override void OnFrame() => toTaskObj.SetActive(isTask && GuideManager.Instance.FocusedSlotId != slotID);

    void _updateIcon()
    {
        isTask = Mode == SlotManagerMode.SMM_TOTASK;
        toTaskObj.SetActive(isTask);
        cosplayObj.SetActive(!isTask);
        // The bubble is used again for other slots, so an idle clip still scheduled from the last
        // one would break into the new "show" clip.
        UnSchedule(Idle);
        if (isTask)
        {
            ShowTask(TownSlotManager.Instance.GetTaskToPointAt());
            toTaskObj.GetComponent<Puppet>().SetAnimation(0, "show", false);
            Schedule(Idle, ShowSeconds, 1, -1);
            return;
        }
        // Type 3 gives "ui_cosplay_qipao_3". A type without a sprite, or a slot that isn't found,
        // falls back to number 0.
        string icon = IconFileNamePre + (int?)StoryDataManager.Instance.GetSlotById(slotID)?.slotType;
        spriteRender.Sprite = m_resLoader.LoadSync<Sprite>(Assets.Has<Sprite>(icon) ? icon : IconFileNamePre + 0);
        var costumes = Player.cosplayDataModel;
        // One costume without its anim state is enough for the new background; a slot without a
        // costume list gets the normal one.
        bool hasNew = costumes.GetSlotCosplayIds(slotID)?.Exists(id => !costumes.GetCosplayAnimState(slotID, id)) is true;
        spriteBG.Sprite = hasNew ? newcosplaySprite : normalSprite;
    }

    void ShowTask(ITownTaskVO task)
    {
        // Only a task with a BuildID below 1 and an icon name gets a picture. Without a task the
        // hammer shows.
        var picture = task is { BuildID: < 1, Icon.Length: > 0 } ? m_resLoader.LoadSync<Sprite>(task.Icon) : null;
        Hammer.SetSelfActive(picture is null);
        TaskIcon.SetSelfActive(picture is not null);
        if (picture is null)
            return;
        TaskIcon.Sprite = picture;
        // The longer side becomes 0.5 units: 200 by 100 pixels at 100 per unit are scaled by 0.5 *
        // 100 / 200 = 0.25, from 2 units to 0.5.
        TaskIcon.Transform.LocalScale = new(TaskIconSize * picture.PixelsPerUnit / MathF.Max(picture.Size.X, picture.Size.Y));
    }

    void Idle(float dt) => toTaskObj.GetComponent<Puppet>().SetAnimation(0, "idle", true);

    void LeadToTask()
    {
        if (Mode == SlotManagerMode.SMM_TOTASK)
            DispatchEvent(CustomEvent.EventTypeVal.SLOTCOSPLAY_TOTASK, null);
    }

    void _openChoseViewLogic()
    {
        if (Mode == SlotManagerMode.SMM_COSPLAY && StoryDataManager.Instance.GetSlotById(slotID) is not null)
            SlotTouchMono.ShowOwnCostumes(slotID, 3, false);
    }
}
