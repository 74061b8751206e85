using QTK;

/// <summary>
/// A pager: every element is a step, and the content always comes to rest on one. A short drag turns one page, a notch of the wheel too.
/// Dots can show where one is: one for each place of rest, so fewer than elements when several are in sight at once.
/// </summary>
public class FlipPageListView : UICircularScrollView, IWheel
{
    /// <summary>Tolerance within which the content counts as resting on a page.</summary>
    const float Hair = 0.001f;
    /// <summary>Slows the end of a page turn: the content moves at most this share of the remaining distance in a frame.</summary>
    const float Landing = 0.3f;
    /// <summary>A trackpad tells one turn in many small steps, with less time than this between them.</summary>
    const double StepSeconds = 0.1;

    /// <summary>Elements in sight at once.</summary>
    public int m_OnePageCount = 1;
    /// <summary>How fast it glides at most: whole lists a second.</summary>
    public float m_MoveSpeed = 1.5f;
    /// <summary>A drag may turn several pages and ends on the nearest one.</summary>
    public bool m_IsMaxRange;
    public bool m_IsOpenNavIcon;
    /// <summary>From the middle of one dot to the next.</summary>
    public float m_IconSpacing = 5;
    public Sprite m_SelectIcon;
    public Sprite m_NormalIcon;
    [Optional] public Transform m_PointParent;
    /// <summary>Another size for the pages than their template's, where it is above 0.</summary>
    public Vector2 m_UpdateItemSize;

    /// <summary>The number of the last page, counted from 0 like all others here.</summary>
    [NotCopied] public int m_AllPageCount;
    [NotCopied] public int m_NowIndex;
    [NotCopied] public bool m_IsDrag;

    readonly List<GameObject> m_NavigationList = [];
    int m_LastIndex = -1;
    int m_InitPageIdx = -1;
    float m_TargetPos;
    bool isInit;
    bool isMoving;
    /// <summary>The wheel has notches: its turn began with a whole one.</summary>
    bool isNotched;
    double lastStep = double.NegativeInfinity;
    Action<int> m_FuncOnClickCallBack;

    /// <param name="initPageIdx">The page to open at, counted from 0; below 1 for the first.</param>
    public void UpdateList<T, U>(List<T> list, U parent, int initPageIdx = -1)
    {
        m_InitPageIdx = initPageIdx;
        if (!isInit)
            Init(null);
        isInit = true;
        m_FuncCallBackFunc = (cell, index) => ListBinding.Show(cell, list[index], parent);
        ShowList(list.Count);
    }

    /// <param name="callBack">Hears of every new page, counted from 1.</param>
    public void SetOnClickCallBack(Action<int> callBack) => m_FuncOnClickCallBack = callBack ?? m_FuncOnClickCallBack;

    /// <summary>To be set before the first filling.</summary>
    public void SetUpdateItemSize(Vector2 itemSize) => m_UpdateItemSize = itemSize;

    /// <summary>Gives the pages another size and stays where it is.</summary>
    public void ResizeItems(Vector2 itemSize)
    {
        SetUpdateItemSize(itemSize);
        foreach (var cell in GetItemList)
            AlterItemSize(cell.RectTransform);
        UpdateSize();
        base.ShowList(m_MaxCount);
        isMoving = false;
        ScrollPosition = m_TargetPos = PositionOf(m_NowIndex);
        ScrollRectListener(default);
    }

    public override void ShowList(int num)
    {
        base.ShowList(num);
        m_AllPageCount = Math.Max(0, num - m_OnePageCount);
        m_NowIndex = 0;
        MakeDots();
        if (m_InitPageIdx < 1)
            m_FuncOnClickCallBack?.Invoke(1);
        else if (m_InitPageIdx <= m_AllPageCount)
        {
            m_NowIndex = m_InitPageIdx;
            if (m_NowIndex != m_LastIndex)
                m_FuncOnClickCallBack?.Invoke(m_NowIndex + 1);
            MarkDots();
        }
        m_LastIndex = m_NowIndex;
        isMoving = false;
        ScrollPosition = m_TargetPos = PositionOf(m_NowIndex);
        ScrollRectListener(default);
    }

    /// <param name="idx">A page, counted from 1; -1 for the next one on that side.</param>
    public void FlipPageLeftRight(bool isLeft, int idx = -1)
    {
        if (idx == -1)
            idx = isLeft ? m_NowIndex : m_NowIndex + 2;
        idx = Math.Clamp(idx, 1, m_AllPageCount + 1);
        if (idx == m_NowIndex + 1)
            return;
        isMoving = true;
        SetToPageIndex(idx);
    }

    /// <summary>Makes a page the present one without going there.</summary>
    /// <param name="index">Counted from 1.</param>
    public override void SetToPageIndex(int index)
    {
        m_IsDrag = false;
        m_NowIndex = m_LastIndex = index - 1;
        m_TargetPos = PositionOf(m_NowIndex);
        MarkDots();
        m_FuncOnClickCallBack?.Invoke(index);
    }

    public override void OnBeginDrag(PointerEvent e) => m_IsDrag = true;

    public override void OnEndDrag(PointerEvent e)
    {
        GlideBack();
        if (m_AllPageCount == 0)
            return;
        float at = ScrollPosition;
        float way = at - PositionOf(m_NowIndex);
        if (m_IsMaxRange)
            m_NowIndex = (int)MathF.Ceiling(at / Pages * m_AllPageCount - 0.5f);
        else if (MathF.Abs(way) > Hair)
            m_NowIndex += MathF.Sign(way);
        m_NowIndex = Math.Clamp(m_NowIndex, 0, m_AllPageCount);
        m_TargetPos = PositionOf(m_NowIndex);
        if (m_NowIndex != m_LastIndex)
            m_FuncOnClickCallBack?.Invoke(m_NowIndex + 1);
        m_LastIndex = m_NowIndex;
        if (m_IsOpenNavIcon)
            MarkDots();
    }

    /// <summary>Inside a list that scrolls up and down the wheel is the list's.</summary>
    public void OnWheel(PointerEvent e)
    {
        bool isOurs = IsVertical || PointerDispatch.Nearest<IWheel>(Transform.Parent?.GameObject) is null;
        float back = e.Wheel.X != 0 ? -e.Wheel.X : isOurs ? e.Wheel.Y : 0;
        if (back == 0)
            return;
        bool isFirst = Clock.UnscaledTime - lastStep > StepSeconds;
        isNotched = isFirst ? float.IsInteger(back) : isNotched;
        if (isFirst || isNotched)
            FlipPageLeftRight(back > 0);
        lastStep = Clock.UnscaledTime;
    }

    /// <summary>Ends a drag on the page where it began.</summary>
    protected void GlideBack() => (m_IsDrag, isMoving) = (false, true);

    protected override void OnFrame()
    {
        if (!isMoving || m_IsDrag || !m_ScrollRect.Exists())
            return;
        float way = m_TargetPos - ScrollPosition;
        float halfUnit = 0.5f / MathF.Max(1, Hidden);
        float step = MathF.Min(Clock.Delta * m_MoveSpeed, MathF.Max(halfUnit, MathF.Abs(way) * Landing));
        isMoving = MathF.Abs(way) > step;
        ScrollPosition = isMoving ? ScrollPosition + MathF.CopySign(step, way) : m_TargetPos;
    }

    protected override void AlterInitContentPos(int maxNum)
    {
        m_AllPageCount = Math.Max(0, maxNum - m_OnePageCount);
        if (m_InitPageIdx > 0 && m_InitPageIdx <= m_AllPageCount)
            ScrollPosition = PositionOf(m_InitPageIdx);
    }

    protected override void AlterItemSize(RectTransform rectTransform)
    {
        if (m_UpdateItemSize.X > 0)
            rectTransform.SetSizeWidth(m_UpdateItemSize.X);
        if (m_UpdateItemSize.Y > 0)
            rectTransform.SetSizeHeight(m_UpdateItemSize.Y);
    }

    /// <summary>The content's share that the pages take: behind the last one there is a gap.</summary>
    float Pages => 1 - m_Spacing / MathF.Max(Hidden, m_Spacing + 1);

    /// <summary>How far the content has gone when it shows a page, from 0 to 1.</summary>
    float PositionOf(int page) => m_AllPageCount == 0 ? 0 : Pages * page / m_AllPageCount;

    void MakeDots()
    {
        m_NavigationList.Clear();
        if (m_PointParent.Exists())
            m_PointParent.DestroyAllChild();
        if (!m_IsOpenNavIcon || m_AllPageCount == 0)
            return;
        if (!m_PointParent.Exists())
            m_PointParent = Transform.Find("m_PointParent");
        for (int i = 0; i <= m_AllPageCount; i++)
        {
            var dot = new GameObject($"icon{i}", true);
            dot.Transform.SetParent(m_PointParent, false);
            dot.Transform.LocalPosition = new(m_IconSpacing * (i - m_AllPageCount / 2f), 0, 0);
            dot.AddComponent<Image>();
            m_NavigationList.Add(dot);
        }
        MarkDots();
    }

    void MarkDots()
    {
        for (int i = 0; i < m_NavigationList.Count; i++)
        {
            var image = m_NavigationList[i].GetOrAdd<Image>();
            image.Sprite = i == m_NowIndex ? m_SelectIcon : m_NormalIcon;
            image.SetNativeSize();
        }
    }
}
