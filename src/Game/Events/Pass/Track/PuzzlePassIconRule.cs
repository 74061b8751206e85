public sealed class PuzzlePassIconRule() : MainIconRule(MainUIButtonType.PuzzlePassIcon_Left)
{
    public override bool IsOpen => Player.puzzlePassModel.GetCountDownTime(ActivityStatus.DEFAULE_PARAM) > 0 && Player.puzzlePassModel.HasMore;
}
