/*
 * Drives the plate of one building site through its clips and answers taps on it. CosplayBuildInfo
 * binds it to a slot and then passes the slot's status to setBuildType at each refresh, which
 * starts the clip for a new state and sets what a tap does. A tap goes from OnTouchUp to Click,
 * and from there to the offer to hurry or to Collect. Remove ends it by destroying the whole
 * countdown object, either after the collecting clip or when DestoryQuickBuildComplete arrives.
 */
using QTK;

/// <summary>The plate of a countdown. While it runs a tap offers to hurry; when it is over a tap collects the building.</summary>
public sealed class SlotBuildBtnTouch : PolygonTouchMono
{
    /// <summary>
    /// These four are places in CosplayBuildInfo.AnimationClips and must keep its order.
    /// </summary>
    const int StartClip = 0;
    const int DoneClip = 1;
    const int WaitingClip = 2;
    const int CollectedClip = 3;

    public SpriteRenderer BuildingInfo;
    public SpriteRenderer FinishInfo;
    public Transform SpriteNumber;
    public CosplayBuildInfo CosplayBuildInfo;

    SlotBuildType m_buildType;
    /// <summary>
    /// This flag and the next are true until their state has been entered once. setBuildType is
    /// called again about every second, and without them each call would restart the clip.
    /// </summary>
    bool isPlayBuilding = true;
    bool isPlayBuilded = true;
    bool isCollected;
    /// <summary>The offer to hurry, while it is open.</summary>
    GameObject quickBuildView;

    static TownModel Town => Player.townModel;
    TownSlotVO slot_dataVo => Town.GetSlotVOById(slotID);

    public override void initData()
    {
        isSelected = false;
        base.initData();
    }

    public void setBuildType(SlotBuildStatus status)
    {
        if (status == SlotBuildStatus.SBS_BUILDING && isPlayBuilding)
        {
            (m_buildType, isPlayBuilding) = (SlotBuildType.TIME, false);
            PlayAnim(StartClip, null);
        }
        else if (status == SlotBuildStatus.SBS_BUILDED && isPlayBuilded)
        {
            (m_buildType, isPlayBuilded) = (SlotBuildType.FINISH, false);
            FinishInfo.SetSelfActive(true);
            BuildingInfo.SetSelfActive(false);
            PlayAnim(DoneClip, () =>
            {
                // A tap may collect the building while the done clip still runs; the waiting clip
                // would then cut off the collecting one.
                if (!isCollected)
                    PlayAnim(WaitingClip, AnnounceBuilt);
            });
        }
    }

    void AnnounceBuilt()
    {
        if (StoryDataManager.Instance.GetSlotById(slotID) is null)
            Log.W("slot_item null");
        else
            DispatchEvent(UserEventType.AWAIT_SLOT_BUILDOVER, slotID);
    }

    public void PlayAnim(int animIdx, Action finish)
    {
        // When no clip starts, finish is called at once, so the steps that hang on it, such as
        // Remove after collecting, still happen.
        if (CosplayBuildInfo.Animation.Play(CosplayBuildInfo.AnimationClips.ElementAtOrDefault(animIdx) ?? "") is not { } clip)
            finish?.Invoke();
        else if (finish is not null)
            Tween.After(clip.Length, finish, true).SetTarget(CosplayBuildInfo);
    }

    public override void OnTouchDown()
        => isSelected = !isAnimation && !isCollected && !QZStoryManager.Instance.isStorying
            && TownSlotManager.Instance._slotMode != SlotManagerMode.SMM_COSPLAY_CHOSE
            && slot_dataVo is { BuildStatus: SlotBuildStatus.SBS_BUILDING or SlotBuildStatus.SBS_BUILDED };

    public override void OnTouchUp()
    {
        if (isSelected)
            Pop(null, Click);
        isSelected = false;
    }

    public override void OnTouchCancel() => isSelected = false;

    /// <summary>A task was completed from the list. Other builds go on.</summary>
    /// <param name="val">The task's slot; without one, every countdown that is over goes.</param>
    public void DestoryQuickBuildComplete(int eventType, object val)
    {
        // A slot number removes that slot's plate even while it is building. Without a number a
        // running countdown stays, and so does a plate whose slot has no data.
        if (val is int slotId ? slotId == slotID : slot_dataVo is { BuildStatus: not SlotBuildStatus.SBS_BUILDING })
            Remove();
    }

    /// <summary>Out of sight it never starts, yet it must hear when its task is completed.</summary>
    internal void Bind(int slotId)
    {
        slotID = slotId;
        AddEventListener(CustomEvent.EventTypeVal.DestoryQuickBuildComplete, DestoryQuickBuildComplete);
    }

    void Click()
    {
        Log.I(" 完毕！！！  (the countdown's plate goes)");
        DispatchEvent(EventManager.EVENT_CLICK_BUTTON, "SlotBuildType");
        // The guide can bar one slot: the tap is still reported, but nothing follows.
        if (GuideManager.Instance.DisableSlotId == slotID)
            return;
        if (m_buildType == SlotBuildType.FINISH)
            Collect();
        else if (!quickBuildView.Exists())
        {
            // action forgets the view so that a later tap can open another, and callback ends the
            // build. The plate itself changes only when CosplayBuildInfo sees the new status and
            // calls setBuildType.
            var data = new QuickBuildViewData { slotID = slotID, action = () => quickBuildView = null, callback = () => Town.CompleteBuilding(slotID) };
            data.taskVo = Player.townTaskModel.GetTownTaskVO(slot_dataVo.timerTaskId);
            quickBuildView = ViewManager.Instance.ShowView<QuickBuildViewLogic>(data, ViewManager.ViewLayer.NORMAL, true);
        }
    }

    void Collect()
    {
        // Set before all else, as it stops further touches and the waiting clip.
        isCollected = true;
        var tasks = Player.townTaskModel;
        int taskId = slot_dataVo.timerTaskId;
        // A task that can't be found counts as not PROP_TIMER, so its slot is built here as well.
        if (tasks.GetTownTaskVO(taskId)?.TaskType != TownTaskType.PROP_TIMER)
            TownSlotManager.Instance.BuildSlotLogic(slotID, 0);
        // Not after the clip: the story may clear the slot, and this plate with it, before that ends.
        Town.SetSlotVoStatus(slotID, SlotBuildStatus.SBS_COSPLAYED);
        tasks.PlayFinishStory(taskId, null);
        if (this.Exists())
            PlayAnim(CollectedClip, () =>
            {
                TownSlotManager.Instance.StopSlotGlinting();
                Remove();
            });
    }

    void Remove()
    {
        // The clip's end and the event can both lead here, and the second call must do nothing.
        if (!this.Exists())
            return;
        Destroy(CosplayBuildInfo.GameObject);
        // Collect has set this status already, but a removal through the event has not.
        Town.SetSlotVoStatus(slotID, SlotBuildStatus.SBS_COSPLAYED);
    }
}
