/*
 * Turns script text into numbered commands and reads sizes, points and numbers from their words.
 * Read goes through the characters once, gathering words until a newline, semicolon or note ends
 * the command. Malformed values give null or false, not an exception.
 */
using System.Globalization;
using System.Text;

namespace Look;

/// <summary>A script as it is written: a command a line or between semicolons, words apart by blanks or in quotes, notes behind "#".</summary>
public static class Script
{
    public readonly record struct Line(int Number, string Command, string[] Words);

    public static List<Line> Read(string text)
    {
        var lines = new List<Line>();
        var words = new List<string>();
        var word = new StringBuilder();
        int number = 1;
        char quote = '\0';
        bool isWord = false;
        for (int i = 0; i <= text.Length; i++)
        {
            // The step past the end acts as a newline, so the last command needs none.
            char c = i < text.Length ? text[i] : '\n';
            if (quote != '\0' && c != '\n')
            {
                if (c == quote)
                    quote = '\0';
                else
                    word.Append(c);
                continue;
            }
            // Quotes may open inside a word: a"b c"d gives "ab cd", and "" gives an empty word.
            if (c is '"' or '\'')
            {
                (quote, isWord) = (c, true);
                continue;
            }
            // Within a word "#" is an ordinary character, as in a#b.
            bool isNote = c == '#' && !isWord;
            if (!char.IsWhiteSpace(c) && c != ';' && !isNote)
            {
                word.Append(c);
                isWord = true;
                continue;
            }
            if (isWord)
                words.Add(word.ToString());
            word.Clear();
            isWord = false;
            // The loop's own i++ then skips this newline, so the note must raise the line number
            // itself below.
            if (isNote)
                i = text.IndexOf('\n', i) is >= 0 and var end ? end : text.Length;
            if ((isNote || c is '\n' or ';') && words.Count > 0)
            {
                lines.Add(new(number, words[0].ToLowerInvariant(), [.. words[1..]]));
                words.Clear();
            }
            // A semicolon keeps the number, and an unclosed quote ends with its line.
            if (isNote || c == '\n')
                (number, quote) = (number + 1, '\0');
        }
        return lines;
    }

    /// <summary>"640x1136", or null.</summary>
    public static (int Width, int Height)? Size(string text)
    {
        var parts = text.Split('x');
        return parts.Length == 2 && int.TryParse(parts[0], out int width) && int.TryParse(parts[1], out int height) && width > 0 && height > 0
            ? (width, height)
            : null;
    }

    /// <summary>"320,500", or null.</summary>
    public static Vector2? Point(string text)
    {
        var parts = text.Split(',');
        return parts.Length == 2 && Number(parts[0], out float x) && Number(parts[1], out float y) ? new(x, y) : null;
    }

    /// <summary>
    /// Invariant, so "0.5" reads alike under any system culture.
    /// </summary>
    public static bool Number(string text, out float number) => float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out number);
}
