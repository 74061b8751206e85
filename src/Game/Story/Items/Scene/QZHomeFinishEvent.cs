/// <summary>Shows the last screenshot of the town as the picture of a finished room.</summary>
public sealed class QZHomeFinishEvent : ScreenAnimationAction
{
    protected override string Template => "juqing_fangjian_wancheng";
}
