using System.Collections;
using System.Globalization;

/// <summary>
/// Drives a grid with a fixed number of items over any number of data: a row that has left the window goes to the other end and shows what
/// comes next. A plain object that a screen keeps, not a component.
/// </summary>
public abstract class ScrollViewBase
{
    protected ScrollView scrollRect;
    protected Transform content;
    protected RectTransform contentRect;
    protected GridLayout gridLayoutGroup;
    protected GameObject prefab;
    /// <summary>From one column or row to the next.</summary>
    protected float spaceBetweenX, spaceBetweenY;
    protected float tempRecordFoward;
    /// <summary>How many items there are.</summary>
    protected int childCount;
    /// <summary>The number of the data that the last item shows.</summary>
    protected int currentindex;
    protected int maxChildCount;
    /// <summary>One more than the rows that have gone to the end.</summary>
    protected int recordCount = 1;
    protected bool isCreateInitialItem;
    protected Action<int, GameObject> updateItemAction;

    /// <summary>A row has changed ends; the number is that of the first row that has items now.</summary>
    public event Action<int> rollingAction;

    /// <summary>0 for a list that goes sideways, 1 for one that goes down.</summary>
    protected abstract int Axis { get; }
    protected float Step => Axis == 0 ? spaceBetweenX : spaceBetweenY;
    /// <summary>Rows of a list that goes sideways, columns of one that goes down.</summary>
    protected int Lines => Math.Max(1, gridLayoutGroup.ConstraintCount);
    /// <summary>How far the content has gone, in units.</summary>
    protected float Way => Axis == 0 ? -contentRect.AnchoredPosition.X : contentRect.AnchoredPosition.Y;
    /// <summary>From 0 at the beginning to 1 at the end; beyond them while it is pulled too far.</summary>
    protected float Share => Axis == 0 ? scrollRect.HorizontalPosition : 1 - scrollRect.VerticalPosition;

    /// <param name="tranContent">Holds the grid and, as its first child, the item that all are copies of.</param>
    /// <param name="initialCount">How many items to make: what fits into the window, and a row more.</param>
    /// <param name="updateItem">Shows the data of a number on an item.</param>
    /// <param name="createInitialItem">Off: the items are there already.</param>
    public virtual void Init(Transform tranContent, int initialCount, int maxCount, Action<int, GameObject> updateItem, bool createInitialItem = true)
    {
        (content, updateItemAction, isCreateInitialItem) = (tranContent, updateItem, createInitialItem);
        Count(initialCount, maxCount);
        scrollRect = content.GetComponentInParent<ScrollView>();
        gridLayoutGroup = content.GetComponent<GridLayout>();
        contentRect = content as RectTransform;
        prefab = content.ChildCount > 0 ? content.GetChild(0).GameObject : null;
        var step = gridLayoutGroup.CellSize + gridLayoutGroup.Spacing;
        (spaceBetweenX, spaceBetweenY) = (step.X, step.Y);
        if (scrollRect.Exists())
            scrollRect.ValueChanged.Add(ValueChanged);
        CreateObj();
    }

    /// <summary>For a routine: lets the grid line up the items once more.</summary>
    public virtual IEnumerator Wait()
    {
        gridLayoutGroup.Enabled = true;
        yield return Engine.Wait.EndOfFrame;
        gridLayoutGroup.Enabled = false;
    }

    public virtual void CreateObj()
    {
        if (!prefab.Exists() || !content.Exists())
            return;
        if (isCreateInitialItem)
        {
            for (int i = 0; i < childCount; i++)
                ComponentUtil.CreateGameObject(prefab, content);
            prefab.Transform.SetParent(null);
            EngineObject.Destroy(prefab);
        }
        ShowFromStart();
    }

    /// <summary>Begins anew with another number of data.</summary>
    public virtual void UpdateMaxCount(int initialCount, int maxCount)
    {
        Count(initialCount, maxCount);
        ShowFromStart();
    }

    public virtual void SetContentRectPos()
        => contentRect.SetSize(Axis, Step * ((maxChildCount + Lines - 1) / Lines));

    public virtual void ValueChanged(Vector2 value)
    {
        if (!contentRect.Exists())
        {
            Log.I("....contentRect==null....");
            return;
        }
        if (Share > tempRecordFoward)
            while (currentindex < maxChildCount - 1 && Way > Step * recordCount)
                StartScrollView(true, 0);
        else
            while (recordCount > 1 && Way < Step * (recordCount - 1))
                StartScrollView(false, childCount - 1);
        tempRecordFoward = Share;
    }

    /// <summary>Sends the row at one end to the other.</summary>
    /// <param name="isUpOrLeft">The content moves on.</param>
    /// <param name="startIndex">The item at that end.</param>
    public virtual void StartScrollView(bool isUpOrLeft, int startIndex)
    {
        if (!content.Exists() || !contentRect.Exists())
        {
            Log.I("content==null || contentRect ==null");
            return;
        }
        float pass = Step * childCount / Lines * (isUpOrLeft ? 1 : -1);
        var shift = Axis == 0 ? new Vector3(pass, 0, 0) : new Vector3(0, -pass, 0);
        for (int i = 0; i < Lines; i++)
        {
            if (isUpOrLeft ? currentindex >= maxChildCount - 1 : currentindex < childCount)
                break;
            var item = content.GetChild(startIndex);
            item.LocalPosition += shift;
            item.SiblingIndex = isUpOrLeft ? int.MaxValue : 0;
            currentindex += isUpOrLeft ? 1 : -1;
            updateItemAction(isUpOrLeft ? currentindex : currentindex + 1 - childCount, item.GameObject);
            // The last row may have been a short one.
            if (!isUpOrLeft && (currentindex + 1) % Lines == 0)
                break;
        }
        recordCount = isUpOrLeft ? recordCount + 1 : Math.Max(1, recordCount - 1);
        rollingAction?.Invoke(recordCount - 1);
    }

    void Count(int initialCount, int maxCount)
        => (childCount, currentindex, maxChildCount, recordCount, tempRecordFoward) = (initialCount, initialCount - 1, maxCount, 1, 0);

    void ShowFromStart()
    {
        SetContentRectPos();
        for (int i = 0; i < content.ChildCount; i++)
        {
            var item = content.GetChild(i).GameObject;
            item.SetSelfActive(i < maxChildCount);
            if (i >= maxChildCount)
                continue;
            item.Name = i.ToString(CultureInfo.InvariantCulture);
            updateItemAction(i, item);
        }
        // From here on the scroller moves the items, and the grid would put them back.
        gridLayoutGroup.Enabled = true;
        Layout.RebuildNow(contentRect);
        gridLayoutGroup.Enabled = false;
        if (scrollRect.Exists())
            scrollRect.NormalizedPosition = new(0, 1);
    }
}
