/// <summary>A list of few elements in a scroll view. What is no longer in it is gone.</summary>
public class ListView : GroupedList
{
    public ScrollView GetScrollRect() => _scrollRect;

    /// <summary>Another template for the cells that are added from now on.</summary>
    public void SetCellGameObject(GameObject cell)
    {
        if (cell.Exists())
            prefabItem = cell;
    }

    /// <summary>The first and the last cell in sight; only the last one when all lie above the window.</summary>
    public List<int> getScreenFirstAndLastIndex()
    {
        var seen = new List<int>(2);
        if (_items.Count == 0)
            return seen;
        var content = (RectTransform)Holder;
        Layout.RebuildNow(content);
        float top = content.AnchoredPosition.Y;
        for (int i = 0; i < _items.Count && seen.Count < 2; i++)
        {
            var cell = _items[i].RectTransform;
            float foot = content.Rect.YMax - cell.LocalPosition.Y - cell.Rect.YMin;
            if (seen.Count == 0 && foot >= top)
                seen.Add(i);
            if (seen.Count == 1 && foot >= top + RectTransform.Height)
                seen.Add(i);
        }
        if (seen.Count < 2)
            seen.Add(_items.Count - 1);
        return seen;
    }

    protected override void LetGo(GameObject item) => Destroy(item);
}
