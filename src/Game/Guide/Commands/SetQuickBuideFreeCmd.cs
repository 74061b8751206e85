/// <summary>The next hurried build costs nothing.</summary>
public sealed class SetQuickBuideFreeCmd : GuideCmd
{
    protected override void Run() => Guides.QuickBuideFree = true;
}
