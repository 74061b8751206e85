namespace QTK;

public static class ColorExtension
{
    /// <summary>"#FF8800", "#FF880080" or a name; black for anything else.</summary>
    public static Color HtmlStringToColor(this string htmlString) => Color.TryParse(htmlString, out var color) ? color : Color.Black;
}
