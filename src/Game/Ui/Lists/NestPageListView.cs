/// <summary>A pager inside a list that scrolls the other way: each drag is for the one that goes along its direction.</summary>
public sealed class NestPageListView : FlipPageListView
{
    /// <summary>Takes the scroll view around it when it is given none.</summary>
    public bool m_isNestPageView;
    [Optional] public ScrollView m_parentScrollRect;
    /// <summary>The list around it goes sideways, and this one up and down.</summary>
    public bool isHorizontal;

    bool isDecided;
    bool isParents;

    public int GetCurPageIndex() => m_NowIndex;
    public bool GetDragStatus() => m_IsDrag;
    public void SetParentScrollRect(ScrollView rect) => m_parentScrollRect = rect;

    protected override void OnStart()
    {
        if (m_isNestPageView && !m_parentScrollRect.Exists())
            m_parentScrollRect = Transform.Parent.GetComponentInParent<ScrollView>();
    }

    public override void OnBeginDrag(PointerEvent e)
    {
        base.OnBeginDrag(e);
        isDecided = isParents = false;
    }

    public override void OnDrag(PointerEvent e)
    {
        base.OnDrag(e);
        if (!m_parentScrollRect.Exists())
            return;
        if (!isDecided)
            Decide(e);
        if (isParents)
            m_parentScrollRect.OnDrag(e);
    }

    public override void OnEndDrag(PointerEvent e)
    {
        if (!isParents)
        {
            base.OnEndDrag(e);
            return;
        }
        GlideBack();
        m_parentScrollRect.OnEndDrag(e);
        m_ScrollRect.Enabled = true;
    }

    /// <summary>The way since the press settles it for the whole drag: a finger that strays must not pull both.</summary>
    void Decide(PointerEvent e)
    {
        var way = Vector2.Abs(e.Position - e.PressPosition);
        isDecided = true;
        isParents = way.X > way.Y == isHorizontal;
        if (!isParents)
            return;
        m_ScrollRect.Enabled = false;
        m_parentScrollRect.OnBeginDrag(e);
    }
}
