/// <summary>Shows a slot being built. The story can wait until the town says that a slot is done, whichever it is, and it has been seen.</summary>
public abstract class BuildEvent : RegisteredEvent
{
    const float CentreSeconds = 0.6f;

    public bool isWait;
    /// <summary>Where the camera has what was built in the middle.</summary>
    public Vector3 CentrePoint;

    Action resume;

    protected void Build(int slot)
    {
        resume = Playback.Hold();
        Playback.Listen(UserEventType.SLOT_UNLOCK_COMPLETE, GoOn);
        TownSlotManager.Instance.BuildSlotView(slot, false);
        if (!isWait || !StorySlots.ReportsCompletion(slot))
            GoOn(0, null);
    }

    protected virtual void OnBuilt() { }

    void GoOn(int tag, object data)
    {
        Playback.StopListening(UserEventType.SLOT_UNLOCK_COMPLETE, GoOn);
        OnBuilt();
        // The picker has covered the lower half until now.
        if (data is not null && CentrePoint != default)
            TownSlotManager.Instance.FocusToPosition(CentrePoint, CentreSeconds, null, null, SlotFocus.KeepZoom, Ease.InOutQuad);
        TimeToLook.Then(resume);
    }
}
