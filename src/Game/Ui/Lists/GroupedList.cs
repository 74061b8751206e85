/// <summary>
/// A list whose cells are placed by the layout group in its scroll view: one for each element, so it is for short lists. An update keeps the
/// cells that are there and only shows the new data on them.
/// </summary>
public abstract class GroupedList : ItemList
{
    const string Clipped = "ListView.AddItem()：给定索引超出ListView元素数量，被自动裁剪为【{0}】。 (no such place in the list: goes to its end)";

    /// <summary>Cells that are added without a place go first instead of last.</summary>
    public bool NewElementOnTop;

    [NotCopied] public LayoutGroup _content;

    public int ItemCount => _items.Count;

    protected override Transform Holder => _content.Transform;
    protected virtual string CellKind => "IListItem";

    protected override void OnCreate() => SetUp();

    /// <param name="parent">What the cells get as their <see cref="IListItem{T, U}.parentLogic"/>.</param>
    public void UpdateList<T, U>(List<T> list, U parent)
    {
        int before = _items.Count;
        for (int i = 0; i < list.Count; i++)
            ListBinding.Show(i < before ? _items[i] : AddItem(-1), list[i], parent, CellKind);
        for (int i = _items.Count - 1; i >= list.Count; i--)
            RemoveItem(_items[i]);
    }

    /// <param name="index">Its place; below 0 at the usual end.</param>
    /// <returns>Null when there is no layout group to line it up.</returns>
    public GameObject AddItem(int index)
    {
        if (!_content.Exists() && !SetUp())
            return null;
        if (index > _items.Count)
        {
            Log.W(string.Format(Clipped, _items.Count));
            index = _items.Count;
        }
        var item = Take();
        if (index < 0)
            index = NewElementOnTop ? 0 : _items.Count;
        item.Transform.SiblingIndex = index == _items.Count ? int.MaxValue : index;
        _items.Insert(index, item);
        return item;
    }

    bool SetUp()
    {
        _scrollRect = GetComponent<ScrollView>();
        _content = GetComponentInChildren<LayoutGroup>(true);
        if (_scrollRect.Exists() && _content.Exists())
            return true;
        Log.E("找不到Layout 或者找不到 scrollRect (no layout, or no ScrollRect)");
        return false;
    }
}
