/// <summary>
/// Sets the GuiThrough flag, which is cleared at the guide's end at the latest.
/// </summary>
public sealed class OpenGuiThroughCmd : GuideCmd
{
    protected override void Run() => Guides.GuiThrough = true;
}
