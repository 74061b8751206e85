using QTK;

/// <summary>What the lists have in common that copy one template for their cells.</summary>
public abstract class ItemList : Component
{
    const string NoSuchItem = "ListView.RemoveListItem()：没有索引为【{0}】的元素，移除失败。 (no such item in the list)";

    /// <summary>What each cell is a copy of.</summary>
    public GameObject prefabItem;
    /// <summary>The cells that exist, in the order of the list.</summary>
    [NotCopied] public List<GameObject> _items = [];
    [NotCopied] public ScrollView _scrollRect;

    SimpleObjectPool<GameObject> pool;

    public List<GameObject> items => _items;
    public ScrollView scrollRect => _scrollRect;

    /// <summary>Where the cells hang.</summary>
    protected abstract Transform Holder { get; }

    /// <summary>Takes a cell away that is no longer in the list.</summary>
    protected abstract void LetGo(GameObject item);

    public GameObject GetItem(int index) => index >= 0 && index < _items.Count ? _items[index] : null;

    public bool RemoveItem(GameObject item)
    {
        if (!_items.Remove(item))
            return false;
        LetGo(item);
        return true;
    }

    public bool RemoveItem(int index)
    {
        if (index >= 0 && index < _items.Count)
            return RemoveItem(_items[index]);
        Log.W(string.Format(NoSuchItem, index));
        return false;
    }

    /// <summary>Takes a cell away without looking at the list.</summary>
    public void RemoveListItem(GameObject item) => LetGo(item);

    /// <returns>How many there were.</returns>
    public int RemoveAllItems()
    {
        int count = _items.Count;
        for (int i = count - 1; i >= 0; i--)
            RemoveItem(_items[i]);
        return count;
    }

    /// <summary>Calls a method by name on every object in the list that has it.</summary>
    public void AllItemMessage(string methodName, object parameter)
    {
        for (int i = 0; i < Holder.ChildCount; i++)
            Holder.GetChild(i).GameObject.SendMessage(methodName, parameter);
    }

    /// <summary>A cell in the list's content, switched on.</summary>
    protected GameObject Take()
    {
        pool ??= new(() => Instantiate(prefabItem, Holder));
        var item = pool.Allocate();
        // Whoever had it may have destroyed it.
        while (!item.Exists())
            item = pool.Allocate();
        item.Transform.SetParent(Holder, false);
        item.SetSelfActive(true);
        return item;
    }

    protected void GiveBack(GameObject item)
    {
        if (item.Exists())
            item.PutAway();
        pool.Recycle(item);
    }
}
