using QTK;

/// <summary>Waits until one of the named buttons is clicked.</summary>
public sealed class AwaitButtonClickCmd : GuideDataCmd<AwaitButtonClickData>
{
    /// <summary>A button that takes no taps at the moment must not keep the player under the mask.</summary>
    const int MostTapsInVain = 3;

    protected override bool Waits => true;

    public override void Upate()
    {
        if (Guides.InterceptView is { TapsOnTarget: >= MostTapsInVain })
            Guides.FinishCmd();
        else
            WatchFinger();
    }

    protected override void Run()
    {
        Hear(EventManager.EVENT_CLICK_BUTTON, OnClick);
        if (data.TimeOutFinish)
            Hear(UserEventType.AWAIT_SLOT_BUILDOVER, static _ => Guides.FinishCmd());
    }

    void OnClick(object name)
    {
        bool isNamed = data.ButtonName == "" || name is "GotitBtn" || data.ButtonName.Split(',').Contains(name as string);
        if (!isNamed || data.banMultiTouch && Input.TouchCount > 1)
            return;
        Done();
        Guides.InterceptView?.ClearTouchObject();
    }
}
