/*
 * Lists the words of the stage as buttons in rows and swaps between that list and one word's
 * meanings. OnEnter makes an item for each word and then lays them out, since the layout needs
 * their measured sizes. A tap hides WordsPage and opens SearchViewLogic; the close button or back
 * key undoes this before it closes the dialog, so WordsPage being active tells which page is open.
 */
using QTK;

/// <summary>The words found in this level. A tap on one tells what it means.</summary>
[PrefabPath("WordDictionaryView")]
public sealed class WordDictionaryViewLogic : LevelDialogLogic
{
    const float RowWidth = 430, Gap = 8;

    /// <summary>Runs once, when the dictionary has closed.</summary>
    public static event Action closeStarEffect;

    /// <summary>The model for all words.</summary>
    public WordDictionaryItem Item;
    public RectTransform ItemParent;
    /// <summary>The words, and the line above them.</summary>
    public GameObject WordsPage;
    public WordSearchViewLogic SearchViewLogic;
    public Text TitleText, NoWorldText;

    [NotCopied] public List<WordDictionaryItem> ItemList = [];
    [NotCopied] public List<string> WordList = [];

    /// <summary>
    /// The event is static and outlives the view, so a reset must drop its handlers too.
    /// </summary>
    static WordDictionaryViewLogic() => Frame.Resetting += static () => closeStarEffect = null;

    public override void OnEnter()
    {
        base.OnEnter();
        if (!Item.Exists())
        {
            Log.I("WordDictionaryItem null!");
            return;
        }
        WordList = [.. GameViewLogicData.Instance.StageData.m_wordDictionary.Select(static word => word.ToUpperInvariant())];
        ItemList = WordList.ConvertAll(CreateItem);
        RefreshItemsLayout();
        AnalyticInit.OnEvent("g_dictionary", """{"g_dictionary_open":"1"}""");
    }

    public override void OnExit()
    {
        base.OnExit();
        closeStarEffect?.Invoke();
        closeStarEffect = null;
    }

    public override void SetLocalization(int tag, object data)
    {
        LocalizedLang.SetUITextLocalization(TitleText, LangTypeKey.Dictionary_title);
        LocalizedLang.SetUITextLocalization(NoWorldText, LangTypeKey.Dictionary_content);
    }

    public override bool OnBackPressed()
    {
        // While the dialog's animation plays, the key is used up but does nothing.
        if (!isPlayAnimation)
            OnClickCloseBtn();
        return true;
    }

    /// <summary>Flows the words into rows.</summary>
    public void RefreshItemsLayout()
    {
        var (row, place, x) = (0, 0, 0f);
        foreach (var item in ItemList)
        {
            // A word that would pass the edge starts a new row: widths 200, 200 and 100 put the
            // third at 416, and 516 is over 430. The first of a row stays even if it is too wide,
            // so no row is left empty.
            if (place > 0 && x + item.size.X > RowWidth)
                (row, place, x) = (row + 1, 0, 0);
            (item.Layout_X, item.Layout_Y) = (row, place++);
            item.RectTransform.AnchoredPosition = new(x + item.size.X / 2, -(row + 0.5f) * (WordDictionaryItem.Height + Gap));
            x += item.size.X + Gap;
        }
        ((RectTransform)ItemParent.Parent).SetSize(1, (row + 1) * (WordDictionaryItem.Height + Gap) * ItemParent.LocalScale.Y);
    }

    public void OnClickWord(string word)
    {
        if (word.IsNullOrEmpty())
            return;
        WordsPage.SetActive(false);
        // The data must be set before OnEnter, which is called by hand here and unpacks it at
        // once.
        SearchViewLogic.viewData = (word, WordList);
        SearchViewLogic.Show();
        SearchViewLogic.OnEnter();
    }

    /// <summary>From a word's meanings it leads back to the words first.</summary>
    public void OnClickCloseBtn()
    {
        if (WordsPage.ActiveSelf)
        {
            CloseViewAin();
            return;
        }
        SearchViewLogic.OnClickCloseBtn();
        WordsPage.SetActive(true);
    }

    WordDictionaryItem CreateItem(string word)
    {
        var item = Instantiate(Item, ItemParent);
        item.Show();
        item.InitWord(word);
        item.ResetBack();
        item.OnClickItem = OnClickWord;
        return item;
    }
}
