using QTK;

/// <summary>A found word to tap.</summary>
public sealed class WordDictionaryItem : Component
{
    public const float Height = 50;
    const float Margins = 30;

    public Text WordText;
    public Button WordBtn;

    [NotCopied] public Action<string> OnClickItem;
    /// <summary>Its row, and its place in the row.</summary>
    [NotCopied] public int Layout_X, Layout_Y;
    [NotCopied] public Vector2 size;

    public void InitWord(string word) => WordText.Value = word;
    public void ResetBack() => RectTransform.SetSize(size = new(WordText.PreferredWidth + Margins, Height));
    public void OnClickWord() => OnClickItem?.Invoke(WordText.Value);
}
