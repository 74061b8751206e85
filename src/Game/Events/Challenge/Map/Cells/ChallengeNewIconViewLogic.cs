/// <summary>A level on the map in steps.</summary>
public sealed class ChallengeNewIconViewLogic : ChallengeIconLogic
{
    protected override string MedalPicture(int index, bool isWon) => isWon ? "ui_challenge_new_badge_small" : "ui_challenge_new_badge_slot_small";
    protected override string MedalEffect(int index) => "ChallengeIcon_badge_effect";

    protected override float OpenPath(float seconds)
    {
        ((ChallengeLevelNewViewLogic)parentLogic).PlayPointAnimById(data.level_id, seconds);
        // The cast needs the map in steps as parent. The stones wait for the seconds passed in,
        // and the result is one second later: 2 gives 3.
        return seconds + 1;
    }
}
