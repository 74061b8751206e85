using System.Reflection;

namespace QTK;

/// <summary>
/// A list of any length whose rows may differ in size and kind. Only cells in and near the window exist; those that leave it show the rows
/// that come. A screen opens the table with itself, names the classes of its cells, and hands over the rows:
/// <code><![CDATA[
/// tableView.openViewLogic(this);
/// tableView.addItemType(typeof(RankingItem));
/// tableView.reloadData(rows, true, false);
/// ]]></code>
/// </summary>
public class BaseTableView : BaseViewLogic
{
    /// <summary>Cells are ready so far beyond the window.</summary>
    const float Margin = 100;

    /// <summary>Where the cells hang: the content of the scroll view.</summary>
    public Transform m_parentItem;
    /// <summary>A table without it stays empty.</summary>
    public GameObject m_itemPrefab;

    readonly Dictionary<int, BaseTableItem> m_cellNodeMap = [];
    readonly Dictionary<Type, Queue<BaseTableItem>> m_cellNodePool = [];
    readonly Dictionary<Type, string> m_prefabPathMap = [];
    /// <summary>The upper left corner of every row, counted from that of the content.</summary>
    readonly List<Vector2> m_cellPosArr = [];
    List<TableCellData> m_cellDataList = [];
    ScrollView m_scrollView;
    RectTransform m_scrollRT;
    int m_minCellIdx;
    int m_maxCellIdx = -1;
    /// <summary>All rows together.</summary>
    float length;

    int Axis => m_scrollView.Horizontal ? 0 : 1;
    RectTransform Content => m_scrollView.Content;
    Vector2 Hidden => Content.Size - m_scrollRT.Size;
    /// <summary>How far the content has gone.</summary>
    float Way => -(Axis == 0 ? getScrollPosX() : getScrollPosY());

    /// <summary>Inside a screen it covers nothing.</summary>
    public BaseTableView() => isFullScene = false;

    protected override void OnCreate()
    {
        m_scrollView = GetComponent<ScrollView>();
        m_scrollRT = RectTransform;
        m_scrollView.ValueChanged.Add(onEventScroll);
        CellGrid.Free(Content);
    }

    /// <summary>Makes the table a part of a screen: it closes with it, and its cells too.</summary>
    public void openViewLogic(BaseViewLogic parentLogic) => OpenView(Transform.Parent.GameObject, parentLogic);

    /// <summary>Names a class of cells. Each has to be named before the first rows that use it.</summary>
    public void addItemType(Type type)
    {
        if (type.GetCustomAttribute<PrefabPath>() is not { } path)
        {
            LogHelper.LogError("not found prefab path");
            return;
        }
        m_prefabPathMap[type] = path.filePath;
        m_cellNodePool[type] = new();
    }

    /// <summary>Shows other rows, or the same ones anew.</summary>
    /// <param name="dataList">The table keeps it.</param>
    /// <param name="isResetPos">From the first row on; otherwise from where one is.</param>
    /// <param name="isWithCurrentAnchors">The content keeps its anchors either way.</param>
    public void reloadData(List<TableCellData> dataList, bool isResetPos, bool isWithCurrentAnchors = false)
    {
        if (dataList is null)
            return;
        float way = isResetPos ? 0 : Way;
        m_cellDataList = dataList;
        Release(0, -1);
        LayOut();
        if (isResetPos)
            m_scrollView.StopMovement();
        ScrollTo(way);
        Show(Way, Way + m_scrollRT.Size[Axis]);
    }

    /// <summary>Brings a row to the middle of the window, as far as the list reaches.</summary>
    /// <param name="pos">Moves the row on from there.</param>
    public void scrollToCellByIndex(int index, Vector2 pos)
    {
        if (Hidden[Axis] <= 0 || index < 0 || index >= m_cellPosArr.Count)
            return;
        float edge = Axis == 0 ? EndOf(index) : StartOf(index);
        ScrollTo(edge - pos[Axis] - m_scrollRT.Size[Axis] / 2);
    }

    /// <summary>The cells that exist, in the order of their rows; null stands for cells of another class.</summary>
    public List<T> getTableCellList<T>() where T : BaseTableItem
    {
        var cells = new List<T>(m_cellNodeMap.Count);
        for (int i = m_minCellIdx; i <= m_maxCellIdx; i++)
            if (m_cellNodeMap.TryGetValue(i, out var cell))
                cells.Add(cell as T);
        return cells;
    }

    /// <summary>The cells that exist, in any order.</summary>
    public List<BaseTableItem> GetAllTableItemList() => [.. m_cellNodeMap.Values];

    public Vector2 getContentOffset() => Content.AnchoredPosition;

    /// <summary>Brings the cells up to where the content is. For who moves the content by hand.</summary>
    public void onEventScroll(Vector2 offVec) => _onScrollMove();

    public void _onScrollMove() => Show(Way - Margin, Way + m_scrollRT.Size[Axis] + Margin);

    /// <summary>0 at the start, and less the further the content has gone.</summary>
    public float getScrollPosX() => -Hidden.X * m_scrollView.HorizontalPosition;
    /// <inheritdoc cref="getScrollPosX"/>
    public float getScrollPosY() => -Hidden.Y * (1 - m_scrollView.VerticalPosition);

    public void setScrollPosX(float posX)
    {
        if (Hidden.X > 0)
            m_scrollView.HorizontalPosition = -posX / Hidden.X;
    }

    public void setScrollPosY(float posY)
    {
        if (Hidden.Y > 0)
            m_scrollView.VerticalPosition = 1 + posY / Hidden.Y;
    }

    void ScrollTo(float way)
    {
        way = Math.Clamp(way, 0, MathF.Max(0, Hidden[Axis]));
        if (Axis == 0)
            setScrollPosX(-way);
        else
            setScrollPosY(-way);
    }

    /// <summary>Places all rows and makes the content as long as they are.</summary>
    void LayOut()
    {
        m_cellPosArr.Clear();
        length = 0;
        foreach (var row in m_cellDataList)
        {
            m_cellPosArr.Add(Axis == 0 ? new(length, 0) : new(0, -length));
            length += row.size[Axis];
        }
        Content.SetSize(Axis, length);
    }

    float StartOf(int row) => MathF.Abs(m_cellPosArr[row][Axis]);
    float EndOf(int row) => row + 1 < m_cellPosArr.Count ? StartOf(row + 1) : length;

    /// <summary>Lets exactly those cells exist whose rows lie at least partly between two points of the way.</summary>
    void Show(float from, float to)
    {
        if (m_cellPosArr.Count == 0)
            return;
        int first = FirstEndingAfter(from);
        int last = first;
        while (last + 1 < m_cellPosArr.Count && StartOf(last + 1) <= to)
            last++;
        Release(first, last);
        for (int i = first; i <= last; i++)
            if (!m_cellNodeMap.ContainsKey(i))
                Place(i);
        (m_minCellIdx, m_maxCellIdx) = (first, last);
    }

    int FirstEndingAfter(float point)
    {
        var (low, high) = (0, m_cellPosArr.Count - 1);
        while (low < high)
        {
            int middle = (low + high) / 2;
            if (EndOf(middle) > point)
                high = middle;
            else
                low = middle + 1;
        }
        return low;
    }

    /// <summary>Puts all cells away but those of some rows.</summary>
    void Release(int first, int last)
    {
        for (int i = m_minCellIdx; i <= m_maxCellIdx; i++)
        {
            if (i >= first && i <= last || !m_cellNodeMap.Remove(i, out var cell) || !cell.Exists())
                continue;
            cell.GameObject.PutAway();
            m_cellNodePool[cell.type].Enqueue(cell);
        }
    }

    void Place(int row)
    {
        // The screen may be changing its list, and reloads it afterwards.
        if (row >= m_cellDataList.Count || TakeCell(m_cellDataList[row].type) is not { } cell)
            return;
        m_cellNodeMap[row] = cell;
        CellGrid.Put(cell.RectTransform, new(m_cellPosArr[row], 0));
        cell.SetSelfActive(true);
        cell.setData(row, m_cellDataList[row]);
    }

    BaseTableItem TakeCell(Type type)
    {
        if (!m_cellNodePool.TryGetValue(type, out var idle))
        {
            Log.E($"[BaseTableView] {Name}: {type.Name} has not been named by addItemType");
            return null;
        }
        while (idle.TryDequeue(out var waiting))
            if (waiting.Exists())
                return waiting;
        if (!m_itemPrefab.Exists())
            return null;
        var made = ViewManager.Instance.ShowItem(m_prefabPathMap[type], null, m_parentItem.GameObject, this)?.GetComponent<BaseTableItem>();
        if (made is not null)
            made.type = type;
        return made;
    }
}
