/// <summary>
/// Shows the left icon by judgeChallengeLevelOpen, where ChallengeIconRule asks
/// ChallengeLevelIsOpen.
/// </summary>
public sealed class ChallengeLevelIconRule() : MainIconRule(MainUIButtonType.ChallengeLevelIconView_Left)
{
    public override bool IsOpen => Player.challengeLevelModel.judgeChallengeLevelOpen();
}
