/// <summary>A word, and the items in its letters.</summary>
public sealed class EditCollectWordItem : Component
{
    public Button WordBtn, AddBtn, DeleteBtn;
    public Text WordText;
    public Dropdown ItemIdDropdown;
    public InputField ItemCountInput;

    [NotCopied] public Action<EditCollectWordItem> OnDeleteWord;
    /// <summary>
    /// Starts empty and not null, like m_itemIDList, so a fresh row can be enumerated at once;
    /// m_key and OnDeleteWord are null until set.
    /// </summary>
    [NotCopied] public List<ElementInfoVo> m_data = [];
    [NotCopied] public List<int> m_itemIDList = [];
    [NotCopied] public string m_key;
    [NotCopied] public int m_itemId, Index;
}
