/// <summary>
/// Clears the GuiThrough flag, which the guide's end clears too.
/// </summary>
public sealed class CloseGuiThroughCmd : GuideCmd
{
    protected override void Run() => Guides.GuiThrough = false;
}
