/*
 * Reads the displaced letters of moving and turning levels and finds them again by word.
 * RejustCSVData leads the way: it has word_element split at the dollar sign into a moving and a
 * turning section, which fill MoveWords and RotateWords, and then reads the triggers from
 * condition. Each of these readers empties its own dictionary first, so that another call rebuilds
 * the starting places. GetMoveWord and FindFilledAnimationData only search the dictionaries, so
 * the reading must come before them.
 */
using System.Globalization;

// Letters that start out of place.
public sealed partial class GamePlayCsvData
{
    /// <summary>Displaced words and the word that frees each.</summary>
    public Dictionary<string, string> Words2Triggers = [];
    /// <summary>
    /// By word; each letter is placed on the last cell of its trace, where it waits.
    /// </summary>
    public Dictionary<string, List<LetterConfigData>> MoveWords = [];
    public Dictionary<string, List<RotateLetterConfigData>> RotateWords = [];

    /// <summary>Puts displaced letters back to where the level file has them waiting.</summary>
    public void RejustCSVData()
    {
        // Analysis calls this for rows of every type, and in other types these columns have
        // another meaning.
        if (Type is not (GamePlayType.GPT_MOVE or GamePlayType.GPT_ROTATE))
            return;
        AnalysisRotateAndMove();
        AnalysisTriggerWords();
    }

    public void AnalysisRotateAndMove()
    {
        // The turning section is optional. Splitting yields at least one section even for an empty
        // cell, so the first can be read without a check.
        var sections = (word_element ?? "").Split('$');
        AnalysisMoveWords(sections[0]);
        if (sections.Length > 1)
            AnalysisRotateWords(sections[1]);
    }

    public void AnalysisMoveWords(string moveWords)
    {
        MoveWords.Clear();
        LogHelper.Log("moveWords:" + moveWords);
        foreach (var entry in moveWords.Split('|'))
        {
            var parts = entry.Split(';');
            // An entry without letters ends the section, which is also how an empty moving section
            // before the dollar sign is accepted.
            if (parts.Length < 2)
                return;
            // A word that comes again replaces its earlier letters.
            var letters = MoveWords[parts[0]] = [];
            for (int i = 1; i < parts.Length; i++)
            {
                var fields = Fields(Bare(parts[i]), 4, nameof(word_element));
                var trace = ParseMoveTrace(fields[0]);
                // "CAT;{2.3/2.1:0:C:0}" puts C, position 0 of CAT, on row 1 of column 2, the
                // trace's last cell. The second field must be there but is not read.
                letters.Add(new(trace[^1].Row, trace[^1].Column, fields[2], new() { [parts[0]] = Element(fields[3]) }, trace));
            }
        }
    }

    /// <summary>
    /// Gives at least one cell or throws, even for empty text, so callers may take the last cell
    /// without checking.
    /// </summary>
    public static List<LetterPoint> ParseMoveTrace(string traceData)
    {
        var trace = new List<LetterPoint>();
        foreach (var point in traceData.Split('/'))
        {
            var fields = Bare(point).Split('.');
            if (fields.Length < 2)
                throw new LevelFormatException(nameof(word_element), $"'{point}' is no cell");
            // The text names the column first, while the letter constructors take the row first;
            // swapping them would mirror the board.
            trace.Add(new() { Column = Element(fields[0]), Row = Element(fields[1]) });
        }
        return trace;
    }

    public void AnalysisRotateWords(string rotateWords)
    {
        RotateWords.Clear();
        // Whitespace around the section would otherwise stick to the first word, which serves as a
        // key.
        rotateWords = rotateWords.Trim();
        var entries = rotateWords.Split('|');
        LogHelper.Log($"rotateWords:{rotateWords} word length:{entries.Length}");
        foreach (var entry in entries)
        {
            var parts = entry.Split(';');
            if (parts.Length < 2)
                return;
            var letters = RotateWords[parts[0]] = [];
            // The last part is the turn that all letters of the word share: angle, direction,
            // centre column, centre row. With "CAT;{2:3:C:0};{90:0:4:3}", C starts on column 2,
            // row 3 and turns by 90 degrees around column 4, row 3; direction 0 sets IsClock.
            var turn = Fields(Bare(parts[^1]), 4, nameof(word_element));
            // Read with the invariant culture, so that "22.5" means the same on a device that
            // writes decimals with a comma.
            if (!float.TryParse(turn[0], NumberStyles.Float, CultureInfo.InvariantCulture, out float angle))
                throw new LevelFormatException(nameof(word_element), $"'{turn[0]}' is no angle");
            // Stops before the last part, which is the turn and no letter.
            for (int i = 1; i < parts.Length - 1; i++)
            {
                var fields = Fields(Bare(parts[i]), 4, nameof(word_element));
                letters.Add(new(Element(fields[1]), Element(fields[0]), fields[2], new() { [parts[0]] = Element(fields[3]) }, angle, Element(turn[1]) == 0,
                    Element(turn[2]), Element(turn[3])));
            }
        }
        PrintRotateData();
    }

    public void AnalysisTriggerWords()
    {
        Words2Triggers.Clear();
        foreach (var entry in (condition ?? "").Split('|'))
        {
            // Only a pair of word and trigger counts. Anything else, an empty condition included,
            // is logged and passed over without ending the reading.
            if (entry.Split(';') is not [var word, var trigger])
            {
                Log.W("AnalysisTriggerWords error:" + entry);
                continue;
            }
            // A displaced word has one trigger, but one trigger may free several words.
            if (!Words2Triggers.TryAdd(word, trigger))
                throw new LevelFormatException(nameof(condition), $"'{word}' has two triggers");
            LogHelper.Log($"解析 trigger  key:{word}  trigger:{trigger} (a lock and the word that opens it)");
        }
    }

    /// <summary>The words that a trigger frees.</summary>
    public List<string> GetMoveWord(string trigger)
    {
        // The dictionary is keyed by the displaced word, so the triggers have to be searched
        // through: with CAT and SUN both waiting for DOG, "DOG" gives both. The list is empty when
        // the word frees nothing.
        var words = new List<string>();
        foreach (var pair in Words2Triggers)
            if (pair.Value == trigger)
                words.Add(pair.Key);
        return words;
    }

    /// <summary>
    /// Looks among the turning letters first and then among the moving ones; null when the letter
    /// at this position is not displaced.
    /// </summary>
    public LetterConfigData FindFilledAnimationData(string word, int letterIndex)
    {
        LetterConfigData found = RotateWords.TryGetValue(word, out var turning) ? turning.Find(letter => letter.GetLetterInex(word) == letterIndex) : null;
        return found ?? (MoveWords.TryGetValue(word, out var moving) ? moving.Find(letter => letter.GetLetterInex(word) == letterIndex) : null);
    }

    public void PrintMoveData()
    {
        foreach (var (word, letters) in MoveWords)
            letters.ForEach(letter => Print("=move==word:", word, letter));
    }

    public void PrintRotateData()
    {
        foreach (var (word, letters) in RotateWords)
            letters.ForEach(letter => Print("=rotate==word:", word, letter));
    }

    static void Print(string title, string word, LetterConfigData letter)
        => LogHelper.Log($"{title}{word}letter:{letter.Letter} index:{string.Join(',', letter.WordIndexTab.Keys)}  pos Column:{letter.Column} * {letter.Row}");
}
