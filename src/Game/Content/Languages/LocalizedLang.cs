/*
 * Turns keys into texts and pictures in the player's language and puts them into Text and Image
 * components. InitLocalizationLang has to run first, once the tables are loaded: it builds the
 * shared langModel that the lookups read. Until then, and again after a frame reset, interface
 * lookups give back the key itself, while story lookups need the model. The overloads for
 * interface texts all end in the one that takes a string key, and Fill then puts values into the
 * text.
 */
using System.Text.RegularExpressions;
using QTK;

/// <summary>Every text that the player reads comes through here, by its key and in the player's language.</summary>
public static partial class LocalizedLang
{
    public static LanguageModel langModel;
    static ResLoader resLoader = new();

    static LocalizedLang() => Frame.Resetting += static () => (langModel, resLoader) = (null, new());

    /// <summary>To be called once the tables are there.</summary>
    public static void InitLocalizationLang()
    {
        langModel = new LanguageModel();
        TimeUtils.Word = GetUIValueByKey;
        // Reads langModel at each call, so it follows a reset or a newly built model. A missing
        // key gives null here, not the key as in GetUIValueByKey.
        ViewValues.TextOf = key => langModel is null ? "" : langModel.uiLangDic.GetValueOrDefault(key);
        Views.Reword();
        // Sent last, so listeners already find langModel and the two hooks set.
        EventManager.Instance.DispatchEvent(UserEventType.INIT_LOCALLIZED_MODEL, null);
    }

    public static string GetUIValueByKey(string key) => langModel is null ? key : langModel.GetUIValueByKey(key);
    public static string GetUIValueByKey(LangTypeKey key) => GetUIValueByKey(key.ToString());
    public static string getString(string key) => GetUIValueByKey(key);

    /// <summary>Fills the places "{#1}" one after another, whatever their digits.</summary>
    public static string GetUIValueByKey(string key, List<string> values) => Fill(GetUIValueByKey(key), values);

    /// <summary>
    /// Values go in by order: "{#5} of {#2}" with 3 and 8 becomes "3 of 8". When values run out,
    /// the remaining places stay as they are.
    /// </summary>
    static string Fill(string text, List<string> values)
    {
        if (values is null or [])
            return text;
        int next = 0;
        foreach (Match place in Places().Matches(text))
            if (next < values.Count)
                text = text.Replace(place.Value, values[next++]);
        return text;
    }

    public static string GetUIValueByKey(LangTypeKey key, List<string> values) => GetUIValueByKey(key.ToString(), values);
    /// <summary>
    /// A null value stays a null list, so Fill returns the text untouched.
    /// </summary>
    public static string GetUIValueByKey(LangTypeKey key, string values) => GetUIValueByKey(key, values is null ? null : [values]);

    public static string GetStoryValueByKey(string key) => langModel.GetStoryValueByKey(key);

    /// <summary>A picture that differs by language: its name is a text.</summary>
    public static Sprite GetSpriteByKey(string key) => resLoader.LoadSync<Sprite>(GetUIValueByKey(key));

    public static void SetUITextLocalization(Text text, string key, bool useKey = true)
    {
        // Before the model exists the component keeps the text it has.
        if (text.Exists() && key.IsNotNullAndEmpty() && langModel is not null)
            text.Value = GetUIValueByKey(key);
    }

    public static void SetUITextLocalization(Text text, string key, List<string> values, bool useKey = true)
    {
        // Without a model this writes the key, unlike the overload without values. useKey matters
        // only when the lookup gives null: false then keeps the present text.
        if (text.Exists())
            text.Value = GetUIValueByKey(key, values) ?? (useKey ? key : text.Value);
    }

    public static void SetUITextLocalization(Text text, LangTypeKey key, List<string> values = null, bool useKey = true)
        => SetUITextLocalization(text, key.ToString(), values, useKey);

    public static void SetImageLocalization(Image img, string key)
    {
        // Without a sprite for the key, the present picture stays.
        if (img.Exists() && key.IsNotNullAndEmpty() && GetSpriteByKey(key) is { } sprite)
            img.Sprite = sprite;
    }

    /// <summary>Guests' stories and questions stand among the story texts.</summary>
    public static void SetNpcStoryDialogTextLocalization(Text text, string key) => text.Value = GetStoryValueByKey(key);
    public static void SetNpcStoryAnswerTextLocalization(Text text, string key) => SetNpcStoryDialogTextLocalization(text, key);

    public static void SetNpcStoryAnswerTextLocalization(Text text, string key, List<string> values) => text.Value = Fill(GetStoryValueByKey(key), values);

    /// <summary>
    /// Matches a single digit only, so "{#10}" is no place and stays in the text.
    /// </summary>
    [GeneratedRegex(@"\{#[0-9]\}")]
    private static partial Regex Places();
}
