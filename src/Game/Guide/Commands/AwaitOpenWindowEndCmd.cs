using QTK;

/// <summary>Waits until a view has moved in; without a name, any view.</summary>
public sealed class AwaitOpenWindowEndCmd : GuideDataCmd<AwaitOpenWindowEndData>
{
    protected override bool Waits => true;

    protected override void Run() => Hear(EventManager.EVENT_SHOW_VIEW_ANI_END, view =>
    {
        if (data.WindowName == "" || GuideTargets.TemplateOf(view) == data.WindowName)
            Done();
    });
}
