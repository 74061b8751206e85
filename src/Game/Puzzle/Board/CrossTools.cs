/*
 * Turns letters into picture numbers and back, and picks the colour theme that names the land
 * behind a level. InitLetterNumberTap fills one table per language, and both letter lookups read
 * the table of the language in use at that moment. For themes the order of calls matters:
 * InitMainColor parses the levels at which themes begin, InitCurStageStyle picks from them when a
 * level opens, and GetColor and GetLand read the result.
 */
using System.Globalization;

/// <summary>Names the pictures of a level: letters by their number in each language, everything else by the colour theme.</summary>
public static class CrossTools
{
    /// <summary>
    /// The place in the string makes the number: a is 1, z is 26, and the ä that German appends is
    /// 27. Inserting a letter would shift the number of each one after it.
    /// </summary>
    const string Latin = "abcdefghijklmnopqrstuvwxyz";
    const string Kana = "うくすつぬふむゆるえけせてねへめれいきしちにひみりおこそとのほもよろをあかさたなはまやらわんがざだばぎじぢびぐずづぶげぜでべごぞどぼぱぴぷぺぽ"
        + "ウクスツヌフムユルエケセテネヘメレイキシチニヒミリオコソトノホモヨロヲアカサタナハマヤラワンガザダバギジヂビグズヅブゲゼデベゴゾドボパピプペポ"
        + "ぁぃぅぇぉっゐゑゃゅょゎァィゥヴェォヵッヰヱャュョヮ";
    /// <summary>
    /// う gets 74, く 75, and so on through the string.
    /// </summary>
    const int FirstKana = 74;
    const string HardTheme = "red", HalloweenTheme = "purple";
    const string DefaultThemes = "blue,0;green,25;purple,75;red,150;lightpurple,250;orange,525;lightblue,900;lightyellow,1275;lightgreen,1800";

    [SurvivesReset] public static Dictionary<LANGUAGE_ENUM, Dictionary<string, int>> LetterSpriteTap = [];
    /// <summary>Themes by the level from which on they are used, the last one first.</summary>
    public static Dictionary<int, string> levelColorTab = [];
    /// <summary>The theme of the current level.</summary>
    public static string CurStageStyle;

    /// <summary>
    /// A reset empties the themes but keeps the letter tables, so InitMainColor has to run again
    /// before a level can find its theme by number.
    /// </summary>
    static CrossTools() => Frame.Resetting += static () => (levelColorTab, CurStageStyle) = ([], null);

    public static void InitLetterNumberTap()
    {
        Add(LANGUAGE_ENUM.en, Latin);
        Add(LANGUAGE_ENUM.id, Latin);
        Add(LANGUAGE_ENUM.de, Latin + "äöüß");
        Add(LANGUAGE_ENUM.it, Latin + "àèéòìù");
        Add(LANGUAGE_ENUM.es, Latin + "áéíóúñü");
        Add(LANGUAGE_ENUM.pt, Latin + "áãàâçéèêìîíòôóõúùû");
        Add(LANGUAGE_ENUM.da, Latin + "æøåé");
        Add(LANGUAGE_ENUM.no, Latin + "æøåéô");
        Add(LANGUAGE_ENUM.sv, Latin + "äåöéà");
        Add(LANGUAGE_ENUM.cs, Latin + "áčďéěíňóřšťúůýž");
        // From here on the alphabets have their own order, so a number means nothing without its
        // language: r is 18 in English but 17 in Polish, which has no q.
        Add(LANGUAGE_ENUM.fr, "aàâbcçdeéèêëfghiîïjklmnoôœpqrstuùûvwxyzöüä");
        Add(LANGUAGE_ENUM.pl, "abcdefghijklmnoprstuwyząćęłńóśźż");
        Add(LANGUAGE_ENUM.nl, "abcdefghijklmnoprstuvwzxy");
        Add(LANGUAGE_ENUM.ja, Kana, FirstKana);

        static void Add(LANGUAGE_ENUM language, string letters, int first = 1)
        {
            // The tables outlive a reset, so a second call finds them filled and leaves them
            // alone.
            if (LetterSpriteTap.ContainsKey(language))
                return;
            var numbers = LetterSpriteTap[language] = new(letters.Length);
            for (int i = 0; i < letters.Length; i++)
                numbers[letters[i].ToString()] = first + i;
        }
    }

    /// <summary>The number in the name of a letter's picture.</summary>
    public static int GetLetterSprite(string letter)
    {
        // Latin keys are lower case and must match exactly: "A" is logged as an error and gets 1,
        // like any other letter that isn't in the table.
        var language = GameConst.GetLanguage(false);
        if (!LetterSpriteTap.TryGetValue(language, out var numbers))
            QTK.Log.E("GetLetterSprite Error language:" + language);
        else if (numbers.TryGetValue(letter, out int number))
            return number;
        else
            QTK.Log.E($"GetLetterSprite language:{language} Error letter:{letter}");
        return 1;
    }

    public static string GetLetterTextById(int id)
    {
        var language = GameConst.GetLanguage(false);
        if (!LetterSpriteTap.TryGetValue(language, out var numbers))
        {
            QTK.Log.E("GetLetterTextById language Error:" + language);
            return "";
        }
        // Searches from number to letter: 3 is c in English but â in French.
        foreach (var (letter, number) in numbers)
            if (number == id)
                return letter;
        QTK.Log.E($"GetLetterTextById language:{language} Error id:{id}");
        return "";
    }

    public static void InitMainColor()
    {
        if (GameConst.GAME_TYPE != GameConstType.MAIN)
            return;
        var themes = new Dictionary<int, string>();
        // Entries without a comma or a whole number are skipped. If a level occurs twice, its
        // first theme stays.
        foreach (var pair in StaticDataManager.instance.getConfigConstant("Uilevel", DefaultThemes).Split(';'))
            if (pair.Split(',') is [var name, var from, ..] && int.TryParse(from, NumberStyles.Integer, CultureInfo.InvariantCulture, out int level))
                themes.TryAdd(level, name);
        // Highest level first, because InitCurStageStyle takes the first entry that isn't above
        // the level.
        levelColorTab = themes.OrderByDescending(static theme => theme.Key).ToDictionary();
    }

    /// <summary>Chooses the theme of a level that opens.</summary>
    public static void InitCurStageStyle(GameCsvData config)
    {
        if (GameConst.GAME_TYPE == GameConstType.SUB)
            return;
        if (config.isHardLevel == 1)
        {
            CurStageStyle = HardTheme;
            return;
        }
        // With the default themes, level 100 passes over 1800 down to 150 and stops at 75, purple.
        // If no entry fits, the former theme stays.
        foreach (var (level, theme) in levelColorTab)
            if (level <= config.level_id)
            {
                CurStageStyle = theme;
                return;
            }
    }

    /// <summary>The land behind the level.</summary>
    public static string GetLand() => GameViewLogicData.Instance.GameCsvType == GameCSVType.Challenge ? "challenge_bg" : "scene_" + GetColor();

    public static string GetColor()
    {
        if (GameConst.GAME_TYPE != GameConstType.SUB)
            return GameViewLogicData.Instance.GameCsvType == GameCSVType.Halloween ? HalloweenTheme : CurStageStyle;
        // The style comes from the main line's record, whichever line is played. An unknown style
        // gives null, and GetLand then returns just "scene_".
        int style = Player.gameDataModel.GetGameDataVO(GameCSVType.MainLine).UIStyleID;
        return StaticDataManager.instance.UIStyleMap.GetItem(style)?.uiStyle;
    }
}
