/// <summary>
/// Shows the download's icon for as long as the main screen's static flag is set.
/// </summary>
public sealed class HotUpdateIconRule() : MainIconRule(MainUIButtonType.HotUpdate_position_Right)
{
    public override bool IsOpen => MainUIViewLogic.isShowHotUpdateUI;
}
