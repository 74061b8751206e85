using System.Text;
using System.Text.RegularExpressions;

/// <summary>
/// Reading with links that can be tapped: <c>See ##https://example.org## for more.</c> The signs around a link are not shown.
/// </summary>
public partial class HyperlinkText : Text, IPointerClick
{
    /// <summary>A link with the rectangles that it covers, one on each line, in the text's own space.</summary>
    public sealed class HyperlinkInfo
    {
        public string name;
        public readonly List<Rect> boxes = [];
    }

    static readonly StringBuilder s_TextBuilder = new();

    /// <summary>Told the link that was tapped.</summary>
    public Signal<string> onHrefClick = new();

    /// <summary>How links are marked up to be seen.</summary>
    public string _hrefColorStr1 = "<color=#2F86BD>";
    public string _hrefColorStr2 = "</color>";

    readonly List<HyperlinkInfo> m_HrefInfos = [];
    [State] string _textInfo;

    [GeneratedRegex(@"##(http\S+?)##")]
    private static partial Regex HrefRegex();

    /// <summary>The text with its links marked.</summary>
    public string GetHyperlinkInfo
    {
        get => _textInfo ?? Value;
        set
        {
            _textInfo = value ?? "";
            Value = GetOutputText(_textInfo);
        }
    }

    protected override void OnCreate() => GetHyperlinkInfo = GetHyperlinkInfo;

    /// <summary>Finds the links in a text, and marks them up to be seen.</summary>
    public virtual string GetOutputText(string outputText)
    {
        s_TextBuilder.Clear();
        m_HrefInfos.Clear();
        int cursor = 0;
        foreach (Match match in HrefRegex().Matches(outputText))
        {
            string link = match.Groups[1].Value;
            m_HrefInfos.Add(new() { name = link });
            s_TextBuilder.Append(outputText, cursor, match.Index - cursor).Append(_hrefColorStr1).Append(link).Append(_hrefColorStr2);
            cursor = match.Index + match.Length;
        }
        return s_TextBuilder.Append(outputText, cursor, outputText.Length - cursor).ToString();
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (!e.In(RectTransform, out var at))
            return;
        FindBoxes();
        foreach (var link in m_HrefInfos)
            foreach (var box in link.boxes)
                if (box.Contains(at))
                {
                    onHrefClick.Invoke(link.name);
                    return;
                }
    }

    /// <summary>For trying out: writes down what was tapped.</summary>
    public void OnHyperlinkTextInfo(string info) => Log.I("超链接信息[" + info + "] (link pressed)");

    /// <summary>Where the links stand now. Letters that follow each other on a line make one box.</summary>
    void FindBoxes()
    {
        string shown = ShownText;
        int cursor = 0;
        foreach (var link in m_HrefInfos)
        {
            link.boxes.Clear();
            int from = shown.IndexOf(link.name, cursor, StringComparison.Ordinal);
            cursor = from + link.name.Length;
            for (int i = from; i < cursor; i++)
            {
                var letter = CharacterRect(i);
                if (link.boxes.Count > 0 && link.boxes[^1] is var line && line.Y == letter.Y)
                    link.boxes[^1] = Rect.Between(line.Min, letter.Max);
                else
                    link.boxes.Add(letter);
            }
        }
    }
}
