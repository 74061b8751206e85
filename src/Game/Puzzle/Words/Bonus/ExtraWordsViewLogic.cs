/*
 * Fills the dialog of bonus words on opening: OnEnter calls InitView, which reads the main line's
 * record for the progress and the stage data for the words. The texts are a snapshot and change
 * only when InitView runs again. Pressing the gift shows a bubble, and letting go hides it.
 */
using QTK;

/// <summary>The bonus words of this level, and how far it is to the next chest.</summary>
[PrefabPath("ExtraWordsView")]
public sealed class ExtraWordsViewLogic : LevelDialogLogic
{
    const string AfterWord = "     ";

    public Text titleText, progressText, extraWordContent, noExtraWordText, BoxRewardValue;
    public Slider progressBar;
    public GameObject BoxBubble;

    public override void OnEnter()
    {
        base.OnEnter();
        InitView();
    }

    public override void SetLocalization(int tag, object data)
    {
        LocalizedLang.SetUITextLocalization(titleText, LangTypeKey.Title_ExtraWords);
        LocalizedLang.SetUITextLocalization(noExtraWordText, LangTypeKey.Extra_NoText);
    }

    public void InitView()
    {
        var record = Player.gameDataModel.GetGameDataVO(GameCSVType.MainLine);
        var words = GameViewLogicData.Instance.StageData.GetExtraWords();
        BoxBubble.SetActive(false);
        progressText.Value = $"{record.extraWordCount}/{record.extraWordTargetNum}";
        // The cast keeps the fraction: 3 of 10 gives 0.3, not 0. A target of zero leaves the bar
        // empty instead of dividing by it.
        progressBar.Value = record.extraWordTargetNum > 0 ? record.extraWordCount / (float)record.extraWordTargetNum : 0;
        extraWordContent.Value = string.Concat(words.Select(static word => word.ToUpperInvariant() + AfterWord));
        noExtraWordText.SetSelfActive(words.Count == 0);
        // With no rewards the label keeps the text it had.
        if (BonusWordChest.Rewards is [var reward, ..])
            BoxRewardValue.Value = $"x{reward.num}";
    }

    public void OnClickClose() => CloseViewAin();
    public void OnGiftDown() => BoxBubble.SetActive(true);
    public void OnGiftUp() => OnHideBubble();
    public void OnHideBubble() => BoxBubble.SetActive(false);
}
