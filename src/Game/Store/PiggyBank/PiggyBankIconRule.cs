/// <summary>
/// Shows the piggy bank's icon while the player's own bank is open.
/// </summary>
public sealed class PiggyBankIconRule() : MainIconRule(MainUIButtonType.PiggyBankIconUIView_Right)
{
    public override bool IsOpen => Player.piggyBankModel.judgePiggyBankOpen();
    public override bool FollowsServer => false;
}
