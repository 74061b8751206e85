/*
 * Shows a list in a scroll view with cells for the visible elements only. UpdateList, which needs
 * the scroll view found by OnCreate, computes the place of each element and then calls
 * ScrollRectListener, as scrolling does. That gives cells to elements that come into sight and
 * takes them from those that leave. m_ItemInfos holds each element's cell, null while it has none,
 * and _items holds the cells in use.
 */
using QTK;

/// <summary>A grid of equal cells for any number of elements: only the cells in sight exist, and go round.</summary>
public class CircularListView : ItemList
{
    public ScrollDirection Direction = ScrollDirection.Vertical;
    /// <summary>The columns of a vertical list, the rows of a horizontal one.</summary>
    public int m_RowOrColumn = 1;
    public int m_Spacing;

    RectTransform m_ContentRectTrans;
    CellInfo[] m_ItemInfos = [];
    /// <summary>
    /// Below zero until the first UpdateList, which alone reads direction, columns and spacing;
    /// later changes to them have no effect.
    /// </summary>
    int m_MaxCount = -1;
    CellGrid grid;
    Action<GameObject, int> m_ItemUpdateCallBack;

    public List<GameObject> GetItemList => _items;

    protected override Transform Holder => m_ContentRectTrans;

    protected override void OnCreate()
    {
        _scrollRect = GetComponent<ScrollView>();
        if (!_scrollRect.Exists())
        {
            Log.E("找不到 scrollRect (no ScrollRect)");
            return;
        }
        m_ContentRectTrans = _scrollRect.Content;
        _scrollRect.ValueChanged.RemoveAllListeners();
        _scrollRect.ValueChanged.Add(ScrollRectListener);
    }

    public void UpdateList<T, U>(List<T> list, U parent)
    {
        if (!m_ContentRectTrans.Exists())
            return;
        // The list itself is kept and read whenever a cell comes into sight, so it must not shrink
        // before the next UpdateList.
        m_ItemUpdateCallBack = (item, index) => ListBinding.Show(item, list[index], parent);
        foreach (var item in _items)
            GiveBack(item);
        _items.Clear();
        if (m_MaxCount < 0)
        {
            grid = new(Direction == ScrollDirection.Vertical, Math.Max(1, m_RowOrColumn), m_Spacing, prefabItem.RectTransform.Size);
            grid.Pin(m_ContentRectTrans);
        }
        grid.Fit(m_ContentRectTrans, list.Count, RectTransform.Size);
        // A list of the same length keeps its scroll position, so a mere refresh doesn't jump.
        if (list.Count != m_MaxCount)
            grid.ScrollToStart(_scrollRect);
        m_MaxCount = list.Count;
        m_ItemInfos = new CellInfo[list.Count];
        // With 3 columns, cells of 100 by 50 and spacing 10, element 4 lies in column 1, row 1, at
        // (110, -60).
        for (int i = 0; i < m_ItemInfos.Length; i++)
            m_ItemInfos[i].pos = grid.PlaceOf(i);
        ScrollRectListener(default);
    }

    /// <summary>Takes away the cells that have left the window and shows those that have come into it.</summary>
    public void ScrollRectListener(Vector2 position)
    {
        var window = RectTransform.Size;
        // Leaving cells go first, so that the second loop can take them again.
        for (int i = 0; i < m_ItemInfos.Length; i++)
            if (m_ItemInfos[i].obj is { } left && !grid.IsInSight(m_ItemInfos[i].pos, m_ContentRectTrans, window))
                RemoveItem(left);
        for (int i = 0; i < m_ItemInfos.Length; i++)
            if (m_ItemInfos[i].obj is null && grid.IsInSight(m_ItemInfos[i].pos, m_ContentRectTrans, window))
                Place(i);
    }

    /// <summary>An empty cell in the content.</summary>
    public GameObject AddItem(int index) => Take();

    protected override void LetGo(GameObject item)
    {
        // Without clearing the link, the element would count as shown and get no cell when it
        // comes back.
        for (int i = 0; i < m_ItemInfos.Length; i++)
            if (m_ItemInfos[i].obj == item)
                m_ItemInfos[i].obj = null;
        GiveBack(item);
    }

    void Place(int index)
    {
        var item = m_ItemInfos[index].obj = Take();
        _items.Add(item);
        CellGrid.Put(item.RectTransform, m_ItemInfos[index].pos);
        m_ItemUpdateCallBack(item, index);
    }
}
