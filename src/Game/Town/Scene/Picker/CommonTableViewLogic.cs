/*
 * Lays a list of costumes out as a strip, sideways or downwards, and keeps track of the selected
 * row. InitData comes first: it takes back old cells, sets gaps and sizes, then places a cell for
 * each row. Scrolling afterwards moves cells between m_cells, keyed by row index, and the queue of
 * idle ones. A tap arrives in OnCellClick, which marks the cell and sends the row's id as
 * COSPLAY_PREVIEW for the picker to act on.
 */
using QTK;

/// <summary>The picker's strip. From four costumes on the cells move closer and can be dragged; those out of sight are used again.</summary>
public sealed class CommonTableViewLogic : EventTarget
{
    const float Height = 190;
    /// <summary>The selected cell is drawn larger, by this share of its size on each side.</summary>
    const float Bulge = 0.1f;

    public float cellInterval = 10;
    public float cellIntervalHead = 1;
    public float cellScalNum = 1;
    public GameObject m_cell;

    readonly SortedDictionary<int, CommonTableCellLogic> m_cells = [];
    readonly Queue<CommonTableCellLogic> m_reUseCellList = [];
    List<ITownCosplayItem> m_dataList = [];
    ResLoader loader;
    float m_cellSize, m_totalViewSize, m_visibleViewSize;

    public int m_selectIndex { get; private set; } = -1;
    /// <summary>The cells in use, in the order of their rows.</summary>
    public List<CommonTableCellLogic> Cells => [.. m_cells.Values];

    ScrollView Scroll => GetComponent<ScrollView>();

    public void InitData(List<ITownCosplayItem> list, ResLoader resLoader)
    {
        (m_dataList, loader) = (list, resLoader);
        // Recycle removes entries from m_cells, so the loop needs a copy of the keys.
        foreach (int i in m_cells.Keys.ToArray())
            Recycle(i);
        // Sets the gaps that StartOf reads, so it has to run before Stack or LineUp measures the
        // strip.
        float width = Fit(list.Count);
        if (Scroll.Vertical)
            Stack();
        else
            LineUp(width);
        Scroll.Content.AnchoredPosition = Vector2.Zero;
        for (int i = 0; i < list.Count; i++)
            OnCellCreateAtIndex(i);
    }

    /// <summary>The player owns something new.</summary>
    public void RefreshCells()
    {
        foreach (var (i, cell) in m_cells)
            cell.setData(i + 1, m_dataList[i], loader);
    }

    public void OnScrollValueChanged(float x, float y)
    {
        if (m_totalViewSize <= m_visibleViewSize)
            return;
        // A vertical scroll reports 1 at the top, hence the flip. A strip 700 long in a view of
        // 500 has moved by 100 at x = 0.5.
        float offset = Math.Clamp(Scroll.Vertical ? 1 - y : x, 0, 1) * (m_totalViewSize - m_visibleViewSize);
        // Cells are given back before new ones are placed, so that the second loop finds them in
        // the queue.
        for (int i = 0; i < m_dataList.Count; i++)
            if (!IsInSight(i, offset))
                Recycle(i);
        for (int i = 0; i < m_dataList.Count; i++)
            if (IsInSight(i, offset) && !m_cells.ContainsKey(i))
                OnCellCreateAtIndex(i);
    }

    /// <summary>
    /// Null for -1 and for an index past the end, which is how callers see that nothing is
    /// selected.
    /// </summary>
    public ITownCosplayItem getDataByIndex(int index) => m_dataList.ElementAtOrDefault(index);

    public void SetSelectLogic(int index)
    {
        // Set before the loop, because the event each cell sends makes the picker read the
        // selection.
        m_selectIndex = index;
        foreach (var (i, cell) in m_cells)
            cell.SetSelectIconVisible(i == index, true);
    }

    /// <summary>Scrolls so that a cell is wholly in sight.</summary>
    public void SetNormalizedPosition(bool horizontal, int index)
    {
        if (m_dataList.Count < 2)
            return;
        // Row 2 of 5 gives 2 / 4 = 0.5. A single row would divide by zero, hence the check above.
        float share = Math.Clamp(index / (m_dataList.Count - 1f), 0, 1);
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

    protected override void OnCreate() => Scroll.ValueChanged.Add(at => OnScrollValueChanged(at.X, at.Y));

    void LineUp(float width)
    {
        (m_cellSize, m_visibleViewSize) = (((RectTransform)m_cell.Transform).Width, width);
        m_totalViewSize = m_dataList.Count == 0 ? 0 : StartOf(m_dataList.Count - 1) + m_cellSize + cellIntervalHead;
        var content = Scroll.Content;
        ((RectTransform)Transform).SetSize(new(width, Height));
        content.AnchorMin = content.AnchorMax = content.Pivot = new(0, 0.5f);
        content.SetSize(new(MathF.Max(m_totalViewSize, width), Height));
        // The gap is negative from four cells on, which lowers the threshold. With cells 150 wide,
        // four make 506 against 470 and can be dragged; three make 472 against 510 and stay put.
        Scroll.Horizontal = m_totalViewSize > width + cellInterval;
    }

    /// <summary>A strip that scrolls downwards keeps the size that its view gave it.</summary>
    void Stack()
    {
        (m_cellSize, m_visibleViewSize) = (((RectTransform)m_cell.Transform).Height, ((RectTransform)Transform).Height);
        // The start of the row after the last, which leaves a gap at both ends: three cells of 100
        // with gaps of 10 make 340.
        m_totalViewSize = m_dataList.Count == 0 ? 0 : StartOf(m_dataList.Count);
        var content = Scroll.Content;
        content.AnchorMin = content.AnchorMax = content.Pivot = new(0.5f, 1);
        content.SetSize(1, m_totalViewSize);
    }

    float StartOf(int i) => (Scroll.Vertical ? cellInterval : cellIntervalHead) + (m_cellSize + cellInterval) * i;

    /// <summary>
    /// Counts the bulge on both sides, so a cell of 150 that starts at 100 is in sight from 85 to
    /// 265.
    /// </summary>
    bool IsInSight(int i, float offset) => StartOf(i) + m_cellSize * (1 + Bulge) > offset && StartOf(i) - m_cellSize * Bulge < offset + m_visibleViewSize;

    void Recycle(int i)
    {
        if (!m_cells.Remove(i, out var cell))
            return;
        cell.SetSelfActive(false);
        m_reUseCellList.Enqueue(cell);
    }

    void OnCellCreateAtIndex(int i)
    {
        if (!m_reUseCellList.TryDequeue(out var cell))
        {
            cell = Instantiate(m_cell, Scroll.Content).GetComponent<CommonTableCellLogic>();
            cell.setClickCall(OnCellClick);
        }
        var place = (RectTransform)cell.Transform;
        // Guides point at cells by these names.
        cell.GameObject.Name = $"CommonTableCell_{i + 1}";
        place.AnchorMin = place.AnchorMax = place.Pivot = new(0.5f, Scroll.Vertical ? 1 : 0.5f);
        // Sideways, a cell is placed by its centre from the content's centre. With three cells of
        // 150, gaps of 10 and a head of 1, the total is 472 and the middle cell lands on 161 - 161
        // = 0.
        place.AnchoredPosition = Scroll.Vertical ? new(0, -StartOf(i)) : new(StartOf(i) + (m_cellSize - m_totalViewSize) / 2, 0);
        place.LocalScale = new(cellScalNum);
        place.SetAsLastSibling();
        cell.SetSelfActive(true);
        cell.setData(i + 1, m_dataList[i], loader);
        // No event here: a cell that scrolls into sight changes nothing about the selection.
        cell.SetSelectIconVisible(i == m_selectIndex, false);
        m_cells[i] = cell;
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
