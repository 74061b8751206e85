using System.Globalization;

namespace Engine;

/// <summary>How a stretch of a text differs from the rest.</summary>
readonly record struct TextStyle(float Size, Color? Color, bool IsBold, bool IsSlanted);

/// <summary>
/// Takes <c>&lt;color=#F00&gt;</c>, <c>&lt;size=28&gt;</c>, <c>&lt;b&gt;</c> and <c>&lt;i&gt;</c> out of a text. What is no mark-up stays as it is
/// written.
/// </summary>
static class Markup
{
    static readonly List<(char Kind, TextStyle Before)> open = [];

    /// <param name="styles">The style of each stretch with the character it begins at.</param>
    internal static void Read(string text, bool isMarked, List<char> plain, List<(int From, TextStyle Style)> styles)
    {
        plain.Clear();
        styles.Clear();
        open.Clear();
        styles.Add((0, default));
        for (int i = 0; i < text.Length; i++)
        {
            int end = isMarked && text[i] == '<' ? text.IndexOf('>', i) : -1;
            if (end > 0 && Take(text.AsSpan(i + 1, end - i - 1), styles[^1].Style) is { } style)
            {
                if (styles[^1].From == plain.Count)
                    styles.RemoveAt(styles.Count - 1);
                styles.Add((plain.Count, style));
                i = end;
            }
            else if (text[i] != '\r')
                plain.Add(text[i]);
        }
    }

    /// <summary>The style after a tag; null when it is none.</summary>
    static TextStyle? Take(ReadOnlySpan<char> tag, TextStyle now)
    {
        bool closes = tag.StartsWith("/");
        var name = closes ? tag[1..] : tag;
        int cut = name.IndexOf('=');
        var value = cut < 0 ? default : name[(cut + 1)..].Trim('"');
        if (cut >= 0)
            name = name[..cut];
        char kind = name switch { "color" => 'c', "size" => 's', "b" => 'b', "i" => 'i', _ => ' ' };
        if (kind == ' ')
            return null;
        if (closes)
            return Close(kind, now);
        TextStyle? style = kind switch
        {
            'c' => Color.TryParse(value.ToString(), out var color) ? now with { Color = color } : null,
            's' => float.TryParse(value, CultureInfo.InvariantCulture, out float size) && size > 0 ? now with { Size = size } : null,
            'b' => now with { IsBold = true },
            _ => now with { IsSlanted = true },
        };
        if (style is not null)
            open.Add((kind, now));
        return style;
    }

    static TextStyle? Close(char kind, TextStyle now)
    {
        int at = open.FindLastIndex(o => o.Kind == kind);
        if (at < 0)
            return null;
        var before = open[at].Before;
        open.RemoveAt(at);
        return kind switch
        {
            'c' => now with { Color = before.Color },
            's' => now with { Size = before.Size },
            'b' => now with { IsBold = before.IsBold },
            _ => now with { IsSlanted = before.IsSlanted },
        };
    }
}
