/*
 * Explains the piggy bank with the numbers of the player's current one. Entering moves the text to
 * just behind the title among its siblings.
 */
using QTK;

/// <summary>How the piggy bank fills.</summary>
[PrefabPath("PiggyBankHelpView")]
public sealed class PiggyBankHelpViewLogic : HelpViewLogic
{
    public Text contentText;

    public override void OnEnter()
    {
        AudioManager.Instance.PlayEffect("sound_main_xingxingyindao");
        contentText.Transform.SiblingIndex = TextTitle.Transform.SiblingIndex + 1;
    }

    public override void SetLocalization(int tag, object data)
    {
        var bank = Player.piggyBankModel;
        // The text takes its numbers in this order: coins per level, coins at the start, coins
        // when full.
        contentText.Value = LocalizedLang.GetUIValueByKey(LangTypeKey.Piggy_CourseContent,
            [$"{bank.Coefficient}", $"{bank.CenterCoinNum}", $"{bank.FullCoinNum}"]);
        base.SetLocalization(tag, data);
    }
}
