using QTK;

/// <summary>Breaks a line before it is typed, so that no word jumps down while it appears. A long one gets smaller letters.</summary>
public sealed class LineBreaker(Text label)
{
    const float Margin = 10;
    const float SmallestSize = 22;

    readonly float usualSize = label.FontSize;

    /// <summary>Japanese has no spaces to break at.</summary>
    public static bool TextWrapsItself => GameConst.GetLanguage(true) == LANGUAGE_ENUM.ja;

    public string Fit(string text)
    {
        var room = label.RectTransform.Size;
        if (!TextWrapsItself)
            Log.I("<color=#ff00ff>文本限制最大宽度：{0}</color> (widest line)", room.X - Margin);
        for (label.FontSize = usualSize; ; label.FontSize--)
        {
            string broken = TextWrapsItself ? text : Break(text, room.X - Margin);
            if (label.FontSize <= SmallestSize || label.Measure(broken, TextWrapsItself ? room.X : float.PositiveInfinity).Y <= room.Y)
                return broken;
        }
    }

    /// <summary>Spaces become line ends. A word longer than a line stays whole.</summary>
    string Break(string text, float maxWidth)
    {
        char[] broken = text.ToCharArray();
        int start = 0, space = -1;
        for (int i = 0; i <= text.Length; i++)
        {
            if (i < text.Length && text[i] is not (' ' or '\n'))
                continue;
            // A last letter may reach into the margin.
            if (space >= start && i - 1 > start && label.Measure(text[start..(i - 1)]).X >= maxWidth)
                (broken[space], start) = ('\n', space + 1);
            space = i;
            if (i < text.Length && text[i] == '\n')
                start = i + 1;
        }
        return new(broken);
    }
}
