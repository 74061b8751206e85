/// <summary>A bonus word as the cell of a list.</summary>
public sealed class ExtraWordItemLogic : Component, IListItem<string, ExtraWordsViewLogic>
{
    public Text wordText;

    public string data { get; set; }
    public ExtraWordsViewLogic parentLogic { get; set; }

    public void Init()
    {
        wordText.Value = data.ToUpperInvariant();
        wordText.RectTransform.SetSize(0, wordText.PreferredWidth);
    }
}
