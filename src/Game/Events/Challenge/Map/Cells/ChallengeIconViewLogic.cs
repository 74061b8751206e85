/// <summary>A level on the older map, whose medals are stars.</summary>
public sealed class ChallengeIconViewLogic : ChallengeIconLogic
{
    protected override string MedalPicture(int index, bool isWon)
        => !isWon ? "ui_challenge_star_small_slot" : index < 3 ? "ui_challenge_star_small" : "ui_challenge_star_special_small";

    protected override string MedalEffect(int index) => index < 3 ? "ChallengeIcon_Star1Effect" : "ChallengeIcon_Star1Effect_red";
}
