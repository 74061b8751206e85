/// <summary>
/// Ties the ranking's main-screen button to the model's opening check, which may create the rivals.
/// </summary>
public sealed class OperatorRankingIconRule() : MainIconRule(MainUIButtonType.OperatorRankingIconUIView_Left)
{
    public override bool IsOpen => Player.operatorRankingModel.JudgeOperatorRankingSysIsOpen();
}
