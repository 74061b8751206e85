/*
 * Keeps GotitClickAny set while it runs and ends on the first touch or button click; a spotlight
 * target lost for too long ends the guide.
 */
using QTK;

/// <summary>Waits for a touch anywhere.</summary>
public sealed class AwaitTouchCmd : GuideCmd
{
    protected override bool Waits => true;

    public override void Upate() => WatchSpotlight();

    protected override void Run()
    {
        Guides.GotitClickAny = true;
        Hear(UserEventType.GUIDE_CLICK, _ => Done());
        Hear(EventManager.EVENT_CLICK_BUTTON, _ => Done());
    }

    protected override void Leave() => Guides.GotitClickAny = false;
}
