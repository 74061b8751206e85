/*
 * Shows two help pictures, chosen by Player.challengeLevelModel.IsStepped, which decides the
 * sprite prefix; Picture must therefore hold at least two images.
 */
using QTK;

[PrefabPath("ChallengeHelpView")]
public sealed class ChallengeHelpViewLogic : HelpViewLogic
{
    public override void OnEnter()
    {
        this.CoverHud();
        ChallengeReport.Follow(this, ChallengeScreen.Help);
        AudioManager.Instance.PlayEffect("sound_main_xingxingyindao");
        string map = Player.challengeLevelModel.IsStepped ? "ui_challenge_new" : "ui_challenge";
        (Picture[0].Sprite, Picture[1].Sprite) = (Load<Sprite>(map + "_help_first"), Load<Sprite>(map + "_help_two"));
    }
}
