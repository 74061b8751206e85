/// <summary>
/// Shows the pass icon whenever the pass model's HasIcon says so.
/// </summary>
public sealed class PuzzlePassIconRule() : MainIconRule(MainUIButtonType.PuzzlePassIcon_Left)
{
    public override bool IsOpen => Player.puzzlePassModel.HasIcon;
}
