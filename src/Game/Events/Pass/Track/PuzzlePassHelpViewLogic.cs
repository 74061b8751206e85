/*
 * Adapts the inherited help dialog to the current pass: the title, the fourth caption and the
 * fourth picture depend on the skin, and opening and closing are reported.
 */
using QTK;

[PrefabPath("PuzzlePassHelpView")]
public sealed class PuzzlePassHelpViewLogic : HelpViewLogic
{
    static PuzzlePassModel Pass => Player.puzzlePassModel;

    public override void OnEnter()
    {
        Pass.PuzzlePassEventDot(("g_pp_tips_open", 1));
        // The picture follows the caller's id, which stays 1 if unset, while the texts follow the
        // model's skin.
        Picture[3].Sprite = Load<Sprite>($"ui_puzzlepass{DataOrNew<PuzzlePassHelpViewData>().puzzlePassID}_big_icon");
    }

    public override void SetLocalization(int tag, object data)
    {
        (TextTitle.Value, Caption[3].Value) = (Pass.SkinText("Name"), Pass.SkinText("Tutorial_Four"));
        base.SetLocalization(tag, data);
    }

    public override void OnExit()
    {
        base.OnExit();
        Pass.PuzzlePassEventDot(("g_pp_tips_close", 1));
    }
}
