/// <summary>
/// Shows the fixed icon while ChallengeLevelIsOpen holds, asked at each read.
/// </summary>
public sealed class ChallengeIconRule() : MainIconRule(MainUIButtonType.ChallengeIconUIView_Fixed)
{
    public override bool IsOpen => Player.challengeLevelModel.ChallengeLevelIsOpen();
}
