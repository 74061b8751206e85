using QTK;

/// <summary>
/// Waits until the player can see a thing and nothing else is going on. If that doesn't happen, the guide ends and comes another time. Nobody who is
/// spelling words is interrupted.
/// </summary>
public sealed class AwaitObjectCmd : GuideDataCmd<AwaitObjectData>
{
    float waited;

    protected override bool Waits => true;

    static bool IsBusy => ViewManager.Instance.touchMaskActive || CookBookManager.Instance.MakeCookbookOngoing;

    public override void Upate()
    {
        if (Guides.mGameUIViewLogic is { IsSpelling: true })
            return;
        if (!IsBusy && Guides.GetGuideGameObject(data) is [var thing, ..] && GuideSpot.IsInSight(thing))
            Done();
        else if ((waited += Clock.Delta) > data.time)
            Guides.FinishCmd();
    }
}
