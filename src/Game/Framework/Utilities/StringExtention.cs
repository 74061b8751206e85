/*
 * Extends strings with tests, parsing, comma lists, case changes and formatting. Parsing and
 * formatting use the invariant culture, so the device's language does not change a result. The
 * parsers return the caller's default where a text does not fit, while the other helpers mostly
 * expect a text that is not null.
 */
using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;

namespace QTK;

/// <summary>Everyday work with texts. Numbers and dates read the same in every country.</summary>
public static partial class StringExtention
{
    public static bool IsNullOrEmpty(this string selfStr) => string.IsNullOrEmpty(selfStr);
    /// <summary>Blanks count as something.</summary>
    public static bool IsNotNullAndEmpty(this string selfStr) => !string.IsNullOrEmpty(selfStr);
    /// <summary>
    /// Blanks alone count as nothing here, and null throws.
    /// </summary>
    public static bool IsTrimNotNullAndEmpty(this string selfStr) => selfStr.Trim().Length > 0;

    /// <summary>
    /// Null, "abc", "1.5" and numbers beyond the range of int all give the default.
    /// </summary>
    public static int ToInt(this string selfStr, int defaulValue = 0)
        => int.TryParse(selfStr, NumberStyles.Integer, CultureInfo.InvariantCulture, out int number) ? number : defaulValue;

    /// <summary>
    /// Commas are read as thousands separators, so "1,5" gives 15 and not 1.5.
    /// </summary>
    public static float ToFloat(this string selfStr, float defaulValue = 0)
        => float.TryParse(selfStr, NumberStyles.Float | NumberStyles.AllowThousands, CultureInfo.InvariantCulture, out float number)
            ? number
            : defaulValue;

    public static DateTime ToDateTime(this string selfStr, DateTime defaultValue = default)
        => DateTime.TryParse(selfStr, CultureInfo.InvariantCulture, DateTimeStyles.None, out var date) ? date : defaultValue;

    /// <summary>The text without the targets, taken out one after another.</summary>
    public static string RemoveString(this string str, params string[] targets)
        => targets.Aggregate(str, static (rest, target) => rest.Replace(target, ""));

    /// <summary>
    /// Needs at least one character, since an empty text has no str[0].
    /// </summary>
    public static string UppercaseFirst(this string str) => char.ToUpperInvariant(str[0]) + str[1..];
    public static string LowercaseFirst(this string str) => char.ToLowerInvariant(str[0]) + str[1..];
    /// <summary>
    /// The pair goes first; otherwise "\r\n" would turn into two line breaks.
    /// </summary>
    public static string ToUnixLineEndings(this string str) => str.Replace("\r\n", "\n").Replace('\r', '\n');

    /// <summary>"a, b" from whatever is not empty.</summary>
    public static string ToCSV(this string[] values) => string.Join(", ", values.Where(IsNotNullAndEmpty).Select(v => v.Trim()));

    /// <summary>
    /// Empty parts are dropped before the trimming, so "a,,b" gives two parts, but "a, ,b" gives
    /// three with "" in the middle.
    /// </summary>
    public static string[] ArrayFromCSV(this string values)
        => [.. values.Split(',', StringSplitOptions.RemoveEmptyEntries).Select(v => v.Trim())];

    /// <summary>"Level End View" from "levelEndView".</summary>
    public static string ToSpacedCamelCase(this string text)
    {
        var spaced = new StringBuilder(text.Length * 2).Append(char.ToUpperInvariant(text[0]));
        for (int i = 1; i < text.Length; i++)
        {
            // Each capital starts a word unless a blank is already before it: "level End" gives
            // "Level End", and "openUI" gives "Open U I".
            if (char.IsUpper(text[i]) && text[i - 1] != ' ')
                spaced.Append(' ');
            spaced.Append(text[i]);
        }
        return spaced.ToString();
    }

    public static string FillFormat(this string selfStr, params object[] args)
        => string.Format(CultureInfo.InvariantCulture, selfStr, args);
    /// <summary>
    /// Starts a new StringBuilder from the text, so further calls can be chained without copying
    /// the string each time.
    /// </summary>
    public static StringBuilder Append(this string selfStr, string toAppend) => new StringBuilder(selfStr).Append(toAppend);
    public static StringBuilder AppendFormat(this string selfStr, string toAppend, params object[] args)
        => new StringBuilder(selfStr).AppendFormat(CultureInfo.InvariantCulture, toAppend, args);

    public static string AddPrefix(this string selfStr, string toPrefix) => toPrefix + selfStr;
    /// <summary>What follows the last slash.</summary>
    public static string LastWord(this string selfUrl) => selfUrl[(selfUrl.LastIndexOf('/') + 1)..];
    public static bool HasChinese(this string input) => Chinese().IsMatch(input);
    public static bool HasSpace(this string input) => input.Contains(' ');

    /// <summary>
    /// One character from U+4E00 to U+9FA5 is enough for a match; Chinese punctuation lies outside
    /// this range.
    /// </summary>
    [GeneratedRegex("[\u4e00-\u9fa5]")]
    private static partial Regex Chinese();
}
