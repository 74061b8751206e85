/*
 * Checks how texts are found by key, filled with values and shown on labels and pictures, how the
 * first language is chosen, and how names are proposed and screened. The code under test keeps its
 * state in shared objects such as StaticDataManager.instance, LocalizedLang.langModel and
 * GameConst, so a test changes them first and then calls the code that reads them. The constructor
 * puts the content's texts in place before each test; a test that needs its own wording replaces
 * the UI list through Say.
 */
using QTK;

namespace Tests;

public sealed class LanguageTests : World
{
    static StaticDataManager tables => StaticDataManager.instance;

    public LanguageTests() => Content.Texts();

    /// <summary>
    /// Replaces the list instead of adding to it, then calls SetUILang so that the model takes in
    /// the new rows. A key may be passed twice, which a dictionary parameter would not allow.
    /// </summary>
    static void Say(params (string Key, string Value)[] texts)
    {
        tables.UILangMap.list = [.. texts.Select(text => new ILangVO { key = text.Key, value = text.Value })];
        LocalizedLang.langModel.SetUILang();
    }

    [Fact]
    public void Every_text_that_code_knows_by_name_is_written()
    {
        // The count is pinned: adding or removing a member of LangTypeKey fails here until the
        // number is changed too.
        Assert.Equal(392, Enum.GetValues<LangTypeKey>().Length);
        // Assert.Subset takes the larger set first, so the dictionary may hold keys that the enum
        // lacks, but not the other way round.
        Assert.Subset(LocalizedLang.langModel.uiLangDic.Keys.ToHashSet(), Enum.GetNames<LangTypeKey>().ToHashSet());
        // 259260 seconds are three days and a minute; the odd minute is dropped.
        Assert.Equal("3 days", TimeUtils.GetTimeFormat(3 * 86400 + 60));
        var (lowest, highest) = tables.getConfigConstant("Loadingtips", null).Split('|') is [var a, var b] ? (a.ToInt(), b.ToInt()) : default;
        Assert.All(Enumerable.Range(lowest, highest), n => Assert.NotEqual($"Loadingtips{n}", LocalizedLang.getString($"Loadingtips{n}")));
    }

    /// <summary>
    /// Values go by order of appearance, not by the number in the place: in "{#1} of {#0}" the
    /// first value lands on {#1}. A repeated place shows the same value again yet uses up a turn,
    /// so "two" is passed over and {#2} gets "three". Places without a value stay as written, and
    /// so does the two-digit {#10}.
    /// </summary>
    [Theory]
    [InlineData("{#1} of {#0}", "one of two", "one", "two")]
    [InlineData("{#1} of {#1} and {#2}", "one of one and three", "one", "two", "three")]
    [InlineData("{#1} of {#2}", "one of {#2}", "one")]
    [InlineData("{#1} of {#2}", "{#1} of {#2}")]
    [InlineData("{#10} cups", "{#10} cups", "one")]
    public void Places_in_a_text_are_filled_one_after_another(string text, string filled, params string[] values)
    {
        Say(("key", text));
        Assert.Equal(filled, LocalizedLang.GetUIValueByKey("key", [.. values]));
    }

    [Fact]
    public void Components_show_texts_and_pictures_by_key()
    {
        // With Play given twice, the first wording, Go, wins and the second is reported as one
        // fault.
        Say(("Play", "Go"), ("picture", "dengpao"), ("Play", "twice"));
        Assert.StartsWith("多语言key值重复：Play", Assert.Single(Faults));
        Faults.Clear();
        var label = new GameObject("Label").AddComponent<Text>();
        LocalizedLang.SetUITextLocalization(label, LangTypeKey.Play);
        Assert.Equal("Go", label.Value);
        // An empty key leaves the label as it was, and a null label is passed over without an
        // exception.
        LocalizedLang.SetUITextLocalization(label, "");
        LocalizedLang.SetUITextLocalization(null, "Play");
        Assert.Equal("Go", label.Value);
        LocalizedLang.SetUITextLocalization(label, "unwritten");
        Assert.Equal("unwritten", label.Value);

        // The key stands in dialogId itself and is overwritten by the text found; "a day later"
        // has no entry and stays.
        tables.LanguageStory.map = new() { ["hello"] = new() { key = "hello", value = "Welcome back!" } };
        var (line, card) = (new SayDialogData { dialogId = "hello" }, new ScreenTransitionData { desc = "a day later" });
        LocalizedLang.SetDialogLocalization(line);
        LocalizedLang.SetScreenTranLocalization(card);
        Assert.Equal(("Welcome back!", "a day later"), (line.dialogId, card.desc));

        var image = new GameObject("Image").AddComponent<Image>();
        // The text of a picture's key is a sprite's name. Go names no sprite, so the second call
        // keeps the picture already set.
        LocalizedLang.SetImageLocalization(image, "picture");
        LocalizedLang.SetImageLocalization(image, "Play");
        Assert.StartsWith("dengpao", image.Sprite.Name);
    }

    [Fact]
    public void Texts_of_views_follow_the_language()
    {
        var label = new GameObject("Label").AddComponent<Text>();
        label.Key = "Play";
        var copy = EngineObject.Instantiate(label);
        Assert.Equal("Play", copy.Value);
        Say(("Play", "Spielen"));
        Views.Reword();
        Assert.Equal("Spielen", copy.Value);
        // Writing Value by hand cuts the copy's tie to its key: the reload returns the label to
        // Play but leaves "Level 3" alone.
        copy.Value = "Level 3";
        tables.ReloadLanguage();
        Assert.Equal(("Level 3", "Play"), (copy.Value, label.Value));
    }

    /// <summary>
    /// French is not on offer and falls back to en, while the region in en-US picks us. Once
    /// somebody has played, the computer's speech no longer counts: without a stored choice the
    /// language is en.
    /// </summary>
    [Theory]
    // What the computer speaks, what was chosen before, whether somebody has played, and the language then.
    [InlineData("de", "", false, LANGUAGE_ENUM.de)]
    [InlineData("fr", "", false, LANGUAGE_ENUM.en)]
    [InlineData("en-US", "", false, LANGUAGE_ENUM.us)]
    [InlineData("en-GB", "", false, LANGUAGE_ENUM.en)]
    [InlineData("de", "", true, LANGUAGE_ENUM.en)]
    [InlineData("de", "us", true, LANGUAGE_ENUM.us)]
    [InlineData("en", "klingon", true, LANGUAGE_ENUM.en)]
    public void The_first_start_speaks_like_the_computer(string computer, string chosen, bool hasPlayed, LANGUAGE_ENUM language)
    {
        Device.Current = new Speaker(computer);
        Store.Set(LanguageModel.LanguageKey_Local, chosen);
        Store.Set("USER_DATA", hasPlayed ? "{}" : "");
        LanguageModel.SetDefaultLanguage(new PackConfigVO(), ["en", "de", "us"]);
        Assert.Equal(language, GameConst.GAME_LANGUAGE);
        Assert.Equal(language.ToString(), Store.Get(LanguageModel.LanguageKey_Local));
        // With ja set in the package and alone on offer, the language stored a moment ago gives
        // way.
        LanguageModel.SetDefaultLanguage(new PackConfigVO { Language = "ja" }, ["ja"]);
        Assert.Equal((LANGUAGE_ENUM.ja, "："), (GameConst.GAME_LANGUAGE, LanguageModel.GetLanguageColon()));
    }

    [Fact]
    public void Names_are_proposed_and_looked_over()
    {
        tables.CharacterNameMap = new() { list = [new() { value = "Leo|Mia" }] };
        StaticDataManager.NameInUse = _ => "Leo|Mia";
        Assert.Equal("Mia", tables.GetUserNameByRandom(true, 0));
        Assert.Contains(tables.GetUserNameByRandom(false, 0), new[] { "Leo", "Mia" });
        Assert.NotEqual("", tables.GetUserNameByRandom(false, 1));
        // Kind 1 draws on this list, so emptying it gives an empty name and no exception.
        tables.PetNameMap.list.Clear();
        Assert.Equal("", tables.GetUserNameByRandom(false, 1));
        tables.NickNameLimitList.list = [new() { words = "Mould" }];
        // True means that a listed word was found: case and punctuation are ignored, so
        // "m.o-U_l,d" reads as mould.
        Assert.Equal([true, false], new[] { "my m.o-U_l,d", "Moulin" }.Select(tables.CheckNameLimit));
    }

    /// <summary>
    /// Splits "en-US" into en and US; plain "de" has a null Country.
    /// </summary>
    sealed class Speaker(string speech) : Device
    {
        public override string Language => speech.Split('-')[0];
        public override string Country => speech.Split('-').ElementAtOrDefault(1);
    }
}
