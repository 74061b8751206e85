using QTK;

/// <summary>The countdown over a building site. It ends the build when the time is up.</summary>
public sealed class CosplayBuildInfo : Component
{
    const float BUILD_UPDATA_FRAME = 1;
    const int Hour = 3600;
    const float HoursScale = 0.7f;

    /// <summary>By number: it appears, the build is done, it waits to be collected, it is collected.</summary>
    public string[] AnimationClips = ["start", "done", "waiting", "collected"];
    public Animation Animation;
    public Transform TouchNode;

    SlotBuildBtnTouch m_slotBuildBtnTouch;
    SpriteNumberLogic m_numLogic;
    float m_time_interval;
    SlotBuildStatus shown;

    /// <summary>Null before it is bound.</summary>
    public ITownSlotItem m_item { get; private set; }

    static TownModel townModel => Player.townModel;
    TownSlotVO m_slotVO => m_item is null ? null : townModel.GetSlotVOById(m_item.id);

    public void SetDataByTransform(int slotId)
    {
        m_item = StoryDataManager.Instance.GetSlotById(slotId);
        m_slotBuildBtnTouch = TouchNode.GetComponent<SlotBuildBtnTouch>();
        m_slotBuildBtnTouch.Bind(slotId);
        m_numLogic = m_slotBuildBtnTouch.SpriteNumber.GetComponent<SpriteNumberLogic>();
        Refresh();
    }

    /// <summary>It has stood still while it was out of sight.</summary>
    protected override void OnEnable() => m_time_interval = BUILD_UPDATA_FRAME;

    protected override void OnFrame()
    {
        m_time_interval += Clock.Delta;
        if (m_time_interval >= BUILD_UPDATA_FRAME || m_slotVO?.BuildStatus != shown)
            Refresh();
    }

    void Refresh()
    {
        m_time_interval = 0;
        if (m_slotVO is not { } slot)
            return;
        long seconds = slot.GetCompleteTime();
        if (slot.BuildStatus == SlotBuildStatus.SBS_BUILDING && seconds < 1)
            townModel.CompleteBuilding(slot.id);
        m_slotBuildBtnTouch.setBuildType(shown = slot.BuildStatus);
        if (shown != SlotBuildStatus.SBS_BUILDING)
            return;
        m_numLogic.setString(TimeManager.Instance.GetSecondString(seconds, seconds >= Hour), Color.White);
        m_numLogic.setScale(seconds < Hour ? 1 : HoursScale, seconds < Hour ? 1 : HoursScale, 1);
        m_numLogic.setSortingLayerAndOrder(TownLayers.Overlay, 0);
        if (!GuideManager.Instance.IsPlayGuide())
            Tools.changeLayer(m_numLogic.Transform, TownSlotManager.TownViewLayer);
    }
}
