/*
 * Shows the meanings of one word and steps through the list it was opened with. SearchWord is the
 * centre: it takes meanings from Known, or else sends a request whose answer comes back to
 * OnAnswer, is parsed by Read and stored in Known. One of three parts is visible at a time:
 * loading, failure or content. The field request marks the one question still awaited, and a new
 * search or disabling the view drops it through Forget.
 */
using System.Text.RegularExpressions;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using QTK;

/// <summary>What a word means, with steps to the words before and after it. A part of the dictionary, which opens it.</summary>
[PrefabPath("WordSearchView")]
public sealed partial class WordSearchViewLogic : BaseViewLogic
{
    public GameObject LoadingLogo, NoWifi, WordContent;
    public Text Word;
    public AniButton LastWordBtn, NextWordBtn;
    public Transform ItemParent;
    /// <summary>The models of a meaning, of the line below it, and of the note that says whose words they are.</summary>
    public Text WordSearchContent, searchLogo;
    public GameObject NullLine;

    [NotCopied] public List<string> WordList = [];
    [NotCopied] public string m_curWord;

    WebRequest request;

    /// <summary>
    /// Kept with the stage data, not with this view, so a word looked up before needs no second
    /// request when the dictionary opens again.
    /// </summary>
    static Dictionary<string, List<WordJsonData>> Known => GameViewLogicData.Instance.StageData.m_wordDictionaryResultTab;

    public override void OnEnter()
    {
        (m_curWord, WordList) = ((string, List<string>))viewData;
        SearchWord(m_curWord);
    }

    public override void OnExit() { }

    protected override void OnDisable() => Forget();

    public void OnClickLastWordBtn() => Step(-1);
    public void OnClickNextWordBtn() => Step(1);
    public void OnClickCloseBtn() => this.Hide();

    public void SearchWord(string word)
    {
        Forget();
        Word.Value = m_curWord = word;
        LastWordBtn.SetSelfActive(WordList.IndexOf(word) > 0);
        NextWordBtn.SetSelfActive(WordList.IndexOf(word) < WordList.Count - 1);
        if (Known.TryGetValue(word, out var meanings))
        {
            Report("success");
            ShowWordSearchResult(meanings);
        }
        else if (DictionaryService.RequestFor(word.ToLowerInvariant()) is { } question)
        {
            ShowOnly(LoadingLogo);
            request = question.Send(answer => OnAnswer(answer, word));
        }
        else
            ShowOnly(NoWifi);
    }

    public void ShowWordSearchResult(List<WordJsonData> result)
    {
        ShowOnly(WordContent);
        ItemParent.DestroyAllChild();
        for (int i = 0; i < result.Count; i++)
        {
            Add(WordSearchContent, $"{i + 1}. ({result[i].partOfSpeech}) {result[i].text}");
            Instantiate(NullLine, ItemParent).SetActive(true);
        }
        // An empty list is a valid answer, for a word without meanings; a failed request does not
        // get here.
        if (result.Count == 0)
            Add(WordSearchContent, LocalizedLang.GetUIValueByKey("Dictionary_unknown"));
        else if (result.Find(static meaning => !string.IsNullOrEmpty(meaning.attributionText)) is { } foreign)
            Add(searchLogo, ClearHtml(foreign.attributionText));
        WordContent.GetComponent<ScrollView>().VerticalPosition = 1;
    }

    /// <summary>Takes out tags and reads character references. The words stay as they are.</summary>
    public static string ClearHtml(string Content) => System.Net.WebUtility.HtmlDecode(Tags().Replace(Content ?? "", "")).Replace('\u00A0', ' ');

    /// <summary>
    /// A letter must follow the bracket, with at most one of /, ? or ! between them, so "x &lt; 5"
    /// keeps its sign.
    /// </summary>
    [GeneratedRegex(@"<[/?!]?[a-z][^<>]*>", RegexOptions.IgnoreCase)]
    private static partial Regex Tags();

    void OnAnswer(WebRequest answer, string word)
    {
        // An answer no longer awaited, after Forget or a newer search, must not overwrite what is
        // shown now.
        if (answer != request)
            return;
        request = null;
        Report(answer.Error ?? "success");
        if (answer.IsSuccess && Read(answer.Text) is { } meanings)
        {
            Known.TryAdd(word, meanings);
            ShowWordSearchResult(Known[word]);
            return;
        }
        // Failures are not stored in Known, so the next visit to the word asks again.
        Log.I("SearchWordRequest answer:" + (answer.Error ?? "no list of meanings"));
        ShowOnly(NoWifi);
    }

    /// <returns>Null when the text is no list of meanings.</returns>
    static List<WordJsonData> Read(string json)
    {
        try
        {
            var meanings = JArray.Parse(json).ToObject<List<WordJsonData>>();
            // Entries that are null or have no text must go first, since the next line reads the
            // text of each.
            meanings.RemoveAll(static meaning => string.IsNullOrEmpty(meaning?.text));
            meanings.ForEach(static meaning => meaning.text = ClearHtml(meaning.text));
            return meanings;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    void Step(int by)
    {
        // Beyond either end ElementAtOrDefault gives null, so stepping back from place 0 does
        // nothing, and neither does a step from a word that is not in the list.
        if (WordList.IndexOf(m_curWord) is >= 0 and var at && WordList.ElementAtOrDefault(at + by) is { } word)
            SearchWord(word);
    }

    /// <summary>Only the answer to the last question is shown.</summary>
    void Forget()
    {
        var old = request;
        // Cleared before Abort, so that OnAnswer ignores the old request even if aborting calls
        // it.
        request = null;
        old?.Abort();
    }

    void ShowOnly(GameObject part)
    {
        foreach (var other in (GameObject[])[LoadingLogo, NoWifi, WordContent])
            other.SetActive(other == part);
    }

    void Add(Text model, string text)
    {
        var line = Instantiate(model, ItemParent);
        line.Show();
        line.Value = text;
    }

    static void Report(string outcome)
        => AnalyticInit.OnEvent("g_dictionary", SerializeHelper.ToJson(new Dictionary<string, string> { ["g_dictionary_click"] = outcome }));
}
