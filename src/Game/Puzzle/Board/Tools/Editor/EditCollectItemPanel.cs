/// <summary>The controls for items that are hidden in letters.</summary>
public sealed class EditCollectItemPanel : EditLevelViewBase
{
    public Button CancelBtn, AddWordBtn, DeleteAllBtn, SaveAllBtn, ShowItemBtn;
    public Transform ItemParent;
    /// <summary>The model for all rows.</summary>
    public EditCollectWordItem Item;

    [NotCopied] public List<EditCollectWordItem> Items = [], ItemsCache = [];
}
