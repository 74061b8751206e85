using QTK;

/// <summary>The picker's strip. A slot has few costumes, so each keeps a cell of its own; from four on they move closer and can be dragged.</summary>
public sealed class CommonTableViewLogic : EventTarget
{
    const float Height = 190;

    public float cellInterval = 10;
    public float cellIntervalHead = 1;
    public float cellScalNum = 1;
    public GameObject m_cell;

    List<ITownCosplayItem> m_dataList = [];

    public int m_selectIndex { get; private set; } = -1;
    public List<CommonTableCellLogic> Cells { get; } = [];

    ScrollView Scroll => GetComponent<ScrollView>();

    public void InitData(List<ITownCosplayItem> list, ResLoader resLoader)
    {
        m_dataList = list;
        float visible = Fit(list.Count);
        if (Scroll.Vertical)
        {
            Stack(resLoader);
            return;
        }
        float cellSize = ((RectTransform)m_cell.Transform).Width;
        float total = list.Count == 0 ? 0 : cellSize * list.Count + cellInterval * (list.Count - 1) + 2 * cellIntervalHead;
        var content = Scroll.Content;
        ((RectTransform)Transform).SetSize(new(visible, Height));
        content.AnchorMin = content.AnchorMax = content.Pivot = new(0, 0.5f);
        content.SetSize(new(MathF.Max(total, visible), Height));
        content.AnchoredPosition = Vector2.Zero;
        Scroll.Horizontal = total > visible + cellInterval;
        for (int i = 0; i < list.Count; i++)
            OnCellCreateAtIndex(i, new(0.5f), new(cellIntervalHead + (i + 0.5f) * cellSize + cellInterval * i - total / 2, 0), resLoader);
    }

    public ITownCosplayItem getDataByIndex(int index) => m_dataList.ElementAtOrDefault(index);

    public void SetSelectLogic(int index)
    {
        m_selectIndex = index;
        for (int i = 0; i < Cells.Count; i++)
            Cells[i].SetSelectIconVisible(i == index, true);
    }

    /// <summary>Scrolls so that a cell is wholly in sight.</summary>
    public void SetNormalizedPosition(bool horizontal, int index)
    {
        if (Cells.Count < 2)
            return;
        float share = Math.Clamp(index / (Cells.Count - 1f), 0, 1);
        if (horizontal)
            Scroll.HorizontalPosition = share;
        else
            Scroll.VerticalPosition = 1 - share;
    }

    /// <param name="position">From 1.</param>
    public void OnCellClick(int position)
    {
        SetSelectLogic(position - 1);
        UpdatePreview();
    }

    public void UpdatePreview()
    {
        if (getDataByIndex(m_selectIndex) is { } row)
            DispatchEvent(CustomEvent.EventTypeVal.COSPLAY_PREVIEW, row.id);
    }

    /// <summary>A strip that scrolls downwards keeps the size that its view gave it.</summary>
    void Stack(ResLoader resLoader)
    {
        float step = ((RectTransform)m_cell.Transform).Height + cellInterval;
        var (content, top) = (Scroll.Content, new Vector2(0.5f, 1));
        content.AnchorMin = content.AnchorMax = content.Pivot = top;
        content.SetSize(1, m_dataList.Count == 0 ? 0 : cellInterval + step * m_dataList.Count);
        content.AnchoredPosition = Vector2.Zero;
        for (int i = 0; i < m_dataList.Count; i++)
            OnCellCreateAtIndex(i, top, new(0, -step * i - cellInterval), resLoader);
    }

    void OnCellCreateAtIndex(int i, Vector2 anchor, Vector2 position, ResLoader resLoader)
    {
        var cell = Instantiate(m_cell, Scroll.Content).GetComponent<CommonTableCellLogic>();
        var place = (RectTransform)cell.Transform;
        // Guides point at cells by these names.
        cell.GameObject.Name = $"CommonTableCell_{i + 1}";
        place.AnchorMin = place.AnchorMax = place.Pivot = anchor;
        (place.AnchoredPosition, place.LocalScale) = (position, new(cellScalNum));
        cell.setClickCall(OnCellClick);
        cell.setData(i + 1, m_dataList[i], resLoader);
        Cells.Add(cell);
    }

    /// <returns>The strip's width.</returns>
    float Fit(int count)
    {
        if (count > 4)
            (cellScalNum, cellInterval, cellIntervalHead) = (0.93f, -40, -12);
        else if (count == 4)
            (cellScalNum, cellInterval, cellIntervalHead) = (0.97f, -30, -2);
        return count switch { 1 => 173, 0 or 2 => 340, _ => 500 };
    }
}
