/*
 * Tells the player which item is short and can lead straight into the next level. Show decides
 * between this dialog and a brief tip, SetLocalization picks texts and picture from the kinds
 * table, and OnClickGotoLevel closes the dialog and starts the level. The number of the missing
 * item links the constants, the table and the data.
 */
using QTK;

/// <summary>Something is missing that only levels give: offers to play the next one.</summary>
[PrefabPath("StarLackAlertView")]
public sealed class StarLackAlertViewLogic : DialogLogic
{
    public const int Stars = 0, Leaves = 1, Cream = 2, Eggs = 3, Pizzas = 4, Dice = 5;

    /// <summary>
    /// Indexed by the constants above, so the order must match: Dice is 5 and finds the sixth row.
    /// A new kind needs a constant and a row at the same place.
    /// </summary>
    static readonly (string Title, string Content, string Icon)[] kinds =
    [
        ("StarNotEnough_Title", "StarNotEnough_Content", "ui_sl_settlement_star"),
        ("Ex1change1_Insufficient_Title", "Exchange1_Insufficient_Content", "NotEnough_Leaf"),
        ("title_notenough", "collect_vowels", "NotEnough_dining_car"),
        ("EasterTokens_title1", "EasterTokens_title2", "notenough_easter_eggs"),
        ("Pizza_Tokens_title1", "Pizza_Tokens_title2", "ui_takeaway_help2"),
        ("Richman_remind_title", "Richman_remind_test", "ui_richman_playIcon1"),
    ];

    public Text TitleLb, ContentLb;
    public Image ImgIcon;

    [NotCopied] public StarLackAlertViewData Data;

    bool isAnswered;

    /// <summary>Says what is missing. Only where levels still bring it, it leads to one.</summary>
    /// <param name="goes">Called when the player chooses to play.</param>
    public static void Show(int missing, Action goes = null)
    {
        // Leaves need a running hunt besides a level that is left. Otherwise only the title
        // appears as a tip, and there the index isn't clamped: missing must be 0 to 5.
        if (MainLevel.IsLeft && (missing != Leaves || Player.exchangeModel.HasHunt))
            ViewManager.Instance.ShowView<StarLackAlertViewLogic>(new StarLackAlertViewData { imgNotEnoughIconType = missing, goLevelDotCallBack = goes },
                ViewManager.ViewLayer.POP, true);
        else
            TipViewLogic.Show(LocalizedLang.GetUIValueByKey(kinds[missing].Title));
    }

    /// <summary>
    /// SetLocalization reads Data, so this has to run before it.
    /// </summary>
    public override void OnEnter() => Data = DataOrNew<StarLackAlertViewData>();

    public override void SetLocalization(int tag, object data)
    {
        // Numbers outside the table fall back to stars: 5 stays 5, while 6 and -1 both become 0.
        var (title, content, icon) = kinds[Data.imgNotEnoughIconType < kinds.Length ? Math.Max(0, Data.imgNotEnoughIconType) : 0];
        TitleLb.Value = LocalizedLang.GetUIValueByKey(title);
        ContentLb.Value = LocalizedLang.GetUIValueByKey(content);
        ImgIcon.Sprite = Load<Sprite>(icon);
    }

    public void OnClickClose() => CloseViewAin();

    public void OnClickGotoLevel()
    {
        if (isAnswered)
            return;
        // Set before the callback and the closing, so that a second tap while the dialog is still
        // there can't start the level twice.
        isAnswered = true;
        Data.goLevelDotCallBack?.Invoke();
        MainPopManager.Instance.ExitUpdatePopList();
        CloseViewAin();
        DispatchEvent(CustomEvent.EventTypeVal.CloseTaskView, null);
        // The main line has to be chosen before DoPlayStageLogic, which is handed to the logo
        // screen, starts the stage.
        GameViewLogicData.Instance.GameCsvType = GameCSVType.MainLine;
        UILOGO2Logic.Show(resLoader ??= new(), Player.gameDataModel.DoPlayStageLogic);
    }
}
