using QTK;

/// <summary>Opens a view, and waits while it moves in.</summary>
public sealed class OpenWindowCmd : GuideDataCmd<OpenWindowData>
{
    protected override bool Waits => true;

    protected override void Run()
    {
        var view = ViewManager.Instance.ShowView(data.WindowName, null, ViewManager.ViewLayer.NORMAL, true, Done);
        if (!view.Exists() || view.GetComponent<BaseViewLogic>() is not IBaseViewAnimation)
            Done();
    }
}
