/*
 * Checks word meanings in two ways: by asking the backend's WordMeanings directly, and through the
 * dictionary panel of a running game. The panel tests use Open, which plays a level until two
 * words are in the dictionary and taps the first, and then AwaitAnswer before they read Lines or
 * NoWifi. The answering side must be set up before Open, since the tap already sends the first
 * request.
 */
using System.Text;
using QTK;

namespace Tests;

/// <summary>What the words mean.</summary>
public sealed class DictionaryTests : ScreenWorld
{
    static WordSearchViewLogic Panel => GameObject.FindComponent<WordDictionaryViewLogic>().SearchViewLogic;
    static string[] Lines => [.. Panel.ItemParent.GameObject.GetComponentsInChildren<Text>().Select(line => line.Value)];

    [Fact]
    public void Nearly_every_word_that_counts_has_a_meaning()
    {
        var meanings = new Backend.WordMeanings();
        var files = Enumerable.Range(1, CsvDataCached.FileNumber(GameDataModel.GetMaxStage()));
        // Bonus words count as well as board words, and a word that stands in several levels is
        // asked for once.
        var words = files.SelectMany(file => CsvDataCached.LoadCsvData<GameCsvData>($"stage_{file}_en").Values)
            .SelectMany(row => row.RightWordsList.Concat(row.extraPools)).Where(word => word != "").Distinct().ToList();
        // A body of two bytes holds at most an empty JSON list, so such a word has no meaning.
        var unknown = words.Where(word => meanings.Answer(word).Body.Length <= "[]".Length).ToList();
        // Integer division rounds down: of 250 words two may be unknown, of 99 none.
        Assert.True(unknown.Count <= words.Count / 100, string.Join(' ', unknown));
    }

    [Theory]
    [InlineData("cat table plate cream stew pot", "animal|furniture|eat from|milk|pot|cooking")]
    [InlineData("drove mice refile labeler spore amen skies castes", "drive|mouse|to file again|can label|ferns|prayer|“sky”|“caste”")]
    public void The_everyday_meaning_comes_first(string words, string says)
    {
        var meanings = new Backend.WordMeanings();
        // Looks at the text of the first entry alone, so a fitting meaning further down the list
        // does not pass.
        Assert.All(words.Split(' ').Zip(says.Split('|')), pair
            => Assert.Contains(pair.Second, (string)Newtonsoft.Json.Linq.JArray.Parse(Encoding.UTF8.GetString(meanings.Answer(pair.First).Body))[0]["text"]));
    }

    [Theory]
    [InlineData("steal", true)]
    [InlineData("acroter", false)]
    public void The_source_is_named_for_its_own_words_only(string word, bool isNamed)
        => Assert.Equal(isNamed, Encoding.UTF8.GetString(new Backend.WordMeanings().Answer(word).Body).Contains("WordNet"));

    [Fact]
    public void The_games_own_server_knows_words_and_their_forms()
    {
        Backend.InsideServer.Start(new());
        Open("steal", "ate");
        AwaitAnswer();
        Assert.StartsWith("1. (verb) take without", Lines[0]);
        // The first word has none before it, so just the button to the next one shows.
        Assert.Equal((false, true), (Panel.LastWordBtn.GameObject.ActiveSelf, Panel.NextWordBtn.GameObject.ActiveSelf));
        Panel.OnClickNextWordBtn();
        AwaitAnswer();
        Assert.StartsWith("1. (verb) a form of “eat”", Lines[0]);
        // The back key leads to the words first, and only then out.
        ViewManager.Instance.OnBackPressed();
        Assert.Equal((false, true), (Panel.GameObject.ActiveSelf, Screen.DisableDraw));
        ViewManager.Instance.OnBackPressed();
        Frame.Run(1);
        Assert.False(Screen.DisableDraw);
    }

    [Theory]
    [InlineData(200, """[{"partOfSpeech":"noun","text":"A <i>monkey</i>&#39;s &lt;tea&gt;; a < b"},{"partOfSpeech":"verb"}]""",
        "1. (noun) A monkey's <tea>; a < b", 2)]
    [InlineData(200, "{broken", null, 3)]
    [InlineData(200, "[1]", null, 3)]
    [InlineData(500, "[]", null, 3)]
    public void Only_a_good_answer_is_shown_and_kept(int status, string body, string shown, int requests)
    {
        int asked = 0;
        WebRequest.Inside = _ =>
        {
            // Requests may be answered on another thread, hence the interlocked count.
            Interlocked.Increment(ref asked);
            return new(status, Encoding.UTF8.GetBytes(body), new Dictionary<string, string>());
        };
        Open("steal", "ate");
        AwaitAnswer();
        Panel.OnClickNextWordBtn();
        AwaitAnswer();
        Panel.OnClickLastWordBtn();
        AwaitAnswer();
        // A good answer is kept, so steal, ate and steal again make two requests. After a bad one
        // the return to steal asks again, which makes three, and NoWifi shows in place of the
        // lines.
        Assert.Equal((shown, shown is null, requests), (Lines.FirstOrDefault(), Panel.NoWifi.ActiveSelf, asked));
    }

    static void Open(string found, string other)
    {
        BoardWorld.WriteSteal();
        Play(2);
        Assert.False(Part<SideButtons>().WordDictionaryBtnMask.ActiveSelf);
        Swipe(found);
        // Put straight into the level's dictionary, because ate is neither on the board nor among
        // the bonus words of WriteSteal.
        GameViewLogicData.Instance.StageData.m_wordDictionary.Add(other);
        Frame.Run(1);
        Tap(Part<SideButtons>().WordTabBtn);
        Frame.Run(1);
        Tap(GameObject.FindComponent<WordDictionaryViewLogic>().ItemList[0]);
    }

    /// <summary>It comes from another thread, in its own time.</summary>
    static void AwaitAnswer()
    {
        // The logo shows as long as the answer is out; each tick lets the game take up what has
        // arrived.
        while (Panel.LoadingLogo.ActiveSelf)
        {
            Thread.Sleep(5);
            Frame.Tick();
        }
        Frame.Tick();
    }
}
