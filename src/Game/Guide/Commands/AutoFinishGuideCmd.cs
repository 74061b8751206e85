using QTK;

/// <summary>Waits for a tap on a slot or its countdown. If that runs out first, the guide ends.</summary>
public sealed class AutoFinishGuideCmd : GuideCmd
{
    protected override bool Waits => true;

    public override void Upate() => WatchFinger();

    protected override void Run()
    {
        Hear(UserEventType.AWAIT_SLOT_BUILDOVER, static _ => Guides.FinishCmd());
        Hear(EventManager.EVENT_CLICK_BUTTON, name =>
        {
            if (name is not "SlotBuildType")
                return;
            Done();
            Guides.InterceptView?.ClearTouchObject();
        });
    }
}
