/*
 * Opens the help dialog by building the data of its pages and handing it to a flip list, with this
 * view as the parent through which each page loads its picture.
 */
using QTK;

/// <summary>The word game in four pages.</summary>
[PrefabPath("GameHelpView")]
public sealed class GameHelpViewLogic : LevelDialogLogic
{
    const int Pages = 4;

    public Text titleText;
    public FlipPageListView PageItemScrollView;

    public override void OnEnter()
    {
        base.OnEnter();
        InitView();
    }

    public override void SetLocalization(int tag, object data) => LocalizedLang.SetUITextLocalization(titleText, LangTypeKey.UI_Help_Title);

    public void InitView() => PageItemScrollView.UpdateList<GameHelpDataVO, BaseViewLogic>([.. Enumerable.Range(1, Pages).Select(Page)], this);
    public void OnClickTurn(bool isLeft) => PageItemScrollView.FlipPageLeftRight(isLeft);
    public void OnCloseClick() => CloseViewAin();

    /// <summary>
    /// The texts are numbered in pairs, title before content: page 1 takes Teach1 and Teach2, page
    /// 4 takes Teach7 and Teach8.
    /// </summary>
    static GameHelpDataVO Page(int number)
        => new() { TitleKey = $"Teach{2 * number - 1}_Setting", IconPath = $"ui_settings_help_{number}", ContentKey = $"Teach{2 * number}_Setting" };
}
