/// <summary>
/// Shows the wheel's icon while judgeWheelIsOpen holds; asking can itself begin a new day.
/// </summary>
public sealed class WheelIconRule() : MainIconRule(MainUIButtonType.WheelPosition_Left)
{
    public override bool IsOpen => Player.wheelModel.judgeWheelIsOpen();
}
