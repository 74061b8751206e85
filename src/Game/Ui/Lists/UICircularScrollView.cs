using System.Globalization;
using QTK;

/// <summary>
/// A grid of equal cells that a callback fills: only the cells in sight exist, and go round. Each is called like the number of its element.
/// Arrows can point to what lies beyond the window. The pagers build on it.
/// </summary>
public class UICircularScrollView : Component, IBeginDrag, IDrag, IEndDrag
{
    /// <summary>An arrow shows only when more content than this is hidden, in design units.</summary>
    const float LeastHidden = 10;
    /// <summary>Within this share of its length the list counts as being at its end.</summary>
    const float NearEnd = 0.1f;

    /// <summary>Points to what lies before the window.</summary>
    [Optional] public GameObject m_PointingFirstArrow;
    /// <summary>Points to what lies behind it.</summary>
    [Optional] public GameObject m_PointingEndArrow;
    public e_Direction m_Direction;
    /// <summary>The columns of a vertical list, the rows of a horizontal one.</summary>
    public int m_Row = 1;
    public float m_Spacing;
    public GameObject m_CellGameObject;
    /// <summary>Each update destroys all cells first, instead of reusing those that stay in sight.</summary>
    public bool m_IsClearList;

    [NotCopied] public ScrollView m_ScrollRect;
    [NotCopied] public int m_MaxCount = -1;
    /// <summary>The first and last element that the last filling has shown; -1 for none.</summary>
    [NotCopied] public int m_MinIndex = -1, m_MaxIndex = -1;

    readonly List<GameObject> m_CellGameObjects = [];
    readonly Stack<GameObject> poolsObj = new();
    CellInfo[] m_CellInfos = [];
    RectTransform m_ContentRectTrans;
    CellGrid grid;
    bool isReady;
    protected Action<GameObject, int> m_FuncCallBackFunc;
    protected Action<GameObject, int> m_FuncOnClickItem;

    /// <summary>All cells, shown or not.</summary>
    public List<GameObject> GetItemList => m_CellGameObjects;

    protected bool IsVertical => m_Direction == e_Direction.Vertical;

    /// <summary>How far the list is from its beginning, 0, to its end, 1.</summary>
    protected float ScrollPosition
    {
        get => IsVertical ? 1 - m_ScrollRect.VerticalPosition : m_ScrollRect.HorizontalPosition;
        set
        {
            if (IsVertical)
                m_ScrollRect.VerticalPosition = 1 - value;
            else
                m_ScrollRect.HorizontalPosition = value;
        }
    }

    /// <summary>How much longer the content is than the window.</summary>
    protected float Hidden => (m_ContentRectTrans.Size - RectTransform.Size)[IsVertical ? 1 : 0];

    public virtual void Init(Action<GameObject, int> callBack) => Init(callBack, null);

    /// <param name="callBack">Fills a cell with the element of that number.</param>
    public virtual void Init(Action<GameObject, int> callBack, Action<GameObject, int> onClickCallBack)
    {
        DisposeAll();
        (m_FuncCallBackFunc, m_FuncOnClickItem) = (callBack, onClickCallBack);
        m_ScrollRect = GetComponent<ScrollView>();
        if (isReady || !m_CellGameObject.Exists())
            return;
        m_ContentRectTrans = m_ScrollRect.Content;
        UpdateSize();
        grid.Pin(m_ContentRectTrans);
        m_ScrollRect.ValueChanged.RemoveAllListeners();
        m_ScrollRect.ValueChanged.Add(ScrollRectListener);
        isReady = true;
    }

    public virtual void ShowList(string numStr) { }

    /// <summary>Shows so many elements. Another number than before begins at the start again.</summary>
    public virtual void ShowList(int num)
    {
        if (!isReady)
            return;
        (m_MinIndex, m_MaxIndex) = (-1, -1);
        grid.Fit(m_ContentRectTrans, num, RectTransform.Size);
        if (num != m_MaxCount)
            grid.ScrollToStart(m_ScrollRect);
        if (m_MaxCount < 0)
            AlterInitContentPos(num);
        for (int i = m_IsClearList ? 0 : num; i < m_CellInfos.Length; i++)
            Take(i);
        Array.Resize(ref m_CellInfos, num);
        m_MaxCount = num;
        for (int i = 0; i < num; i++)
        {
            m_CellInfos[i].pos = grid.PlaceOf(i);
            if (!IsInSight(i))
            {
                Take(i);
                continue;
            }
            if (m_MinIndex < 0)
                m_MinIndex = i;
            m_MaxIndex = i;
            Place(i);
        }
        ShowArrows();
    }

    /// <summary>Fills all cells in sight anew.</summary>
    public virtual void UpdateList()
    {
        for (int i = 1; i <= m_CellInfos.Length; i++)
            UpdateCell(i);
    }

    /// <summary>Fills one cell anew, if it is in sight.</summary>
    /// <param name="index">Counted from 1.</param>
    public void UpdateCell(int index)
    {
        if (index > 0 && index <= m_CellInfos.Length && m_CellInfos[index - 1].obj is { } cell && IsInSight(index - 1))
            Fill(cell);
    }

    /// <summary>Takes the measures of the cells, from the first one.</summary>
    public void UpdateSize()
    {
        var cell = GetPoolsObj();
        grid = new(IsVertical, Math.Max(1, m_Row), m_Spacing, cell.RectTransform.Size);
        SetPoolsObj(cell);
    }

    public void SetCellGameObject(GameObject cell)
    {
        if (cell.Exists())
            m_CellGameObject = cell;
    }

    /// <summary>Takes away the cells that have left the window and fills those that have come into it.</summary>
    public virtual void ScrollRectListener(Vector2 value)
    {
        for (int i = 0; i < m_CellInfos.Length; i++)
            if (!IsInSight(i))
                Take(i);
        for (int i = 0; i < m_CellInfos.Length; i++)
            if (m_CellInfos[i].obj is null && IsInSight(i))
                Place(i);
        ShowArrows();
    }

    /// <summary>A cell in the content, the one that was last put away or a new one.</summary>
    public virtual GameObject GetPoolsObj()
    {
        if (!poolsObj.TryPop(out var cell))
        {
            m_CellGameObjects.Add(cell = Instantiate(m_CellGameObject, m_ContentRectTrans));
            CellGrid.Put(cell.RectTransform, Vector3.Zero);
            AlterItemSize(cell.RectTransform);
        }
        cell.Transform.SetParent(m_ContentRectTrans, false);
        cell.Transform.LocalIdentity();
        cell.SetSelfActive(true);
        return cell;
    }

    public virtual void SetPoolsObj(GameObject cell)
    {
        if (!cell.Exists())
            return;
        poolsObj.Push(cell);
        cell.PutAway();
    }

    public virtual void OnClickCell(GameObject cell) { }
    public virtual void OnClickExpand(int index) { }
    public virtual void SetToPageIndex(int index) { }
    public virtual void OnBeginDrag(PointerEvent e) { }
    public virtual void OnDrag(PointerEvent e) { }
    public virtual void OnEndDrag(PointerEvent e) { }

    /// <summary>The first filling: the moment to begin elsewhere than at the start.</summary>
    protected virtual void AlterInitContentPos(int maxNum) { }

    /// <summary>A new cell: the moment to give it another size than its template's.</summary>
    protected virtual void AlterItemSize(RectTransform rectTransform) { }

    /// <summary>Takes away all cells and forgets the callbacks.</summary>
    public void DisposeAll()
    {
        (m_FuncCallBackFunc, m_FuncOnClickItem) = (null, null);
        foreach (var cell in m_CellGameObjects)
            Destroy(cell);
        m_CellGameObjects.Clear();
        poolsObj.Clear();
        for (int i = 0; i < m_CellInfos.Length; i++)
            m_CellInfos[i].obj = null;
    }

    protected override void OnDestroy() => DisposeAll();

    bool IsInSight(int index) => grid.IsInSight(m_CellInfos[index].pos, m_ContentRectTrans, RectTransform.Size);

    void Take(int index)
    {
        var cell = m_CellInfos[index].obj;
        m_CellInfos[index].obj = null;
        SetPoolsObj(cell);
    }

    void Place(int index)
    {
        var cell = m_CellInfos[index].obj ??= GetPoolsObj();
        CellGrid.Put(cell.RectTransform, m_CellInfos[index].pos);
        cell.Name = index.ToString(CultureInfo.InvariantCulture);
        Fill(cell);
    }

    void Fill(GameObject cell) => m_FuncCallBackFunc?.Invoke(cell, int.Parse(cell.Name, CultureInfo.InvariantCulture));

    void ShowArrows()
    {
        bool isLonger = Hidden >= LeastHidden;
        m_PointingFirstArrow.SetSelfActive(isLonger && ScrollPosition > NearEnd);
        m_PointingEndArrow.SetSelfActive(isLonger && ScrollPosition < 1 - NearEnd);
    }
}
