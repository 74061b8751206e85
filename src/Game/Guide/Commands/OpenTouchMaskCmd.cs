using QTK;

/// <summary>Keeps all touches away.</summary>
public sealed class OpenTouchMaskCmd : GuideCmd
{
    protected override void Run() => Guides.InterceptView.SetSelfActive(true);
}
