namespace QTK;

/// <summary>
/// Base of every screen, dialog, panel and cell. A view opens once and is gone when it has closed. What a view can rely on, in order:
/// <list type="bullet">
/// <item><see cref="OnEnter"/>, then <see cref="SetLocalization"/> with 0, with data and handle in place;</item>
/// <item>if it moves in: <see cref="OnBeforeShow"/> and its enter animation; then always <see cref="OnAfterShow"/>;</item>
/// <item>if it moves out: <see cref="OnBeforeHide"/>, its exit animation and <see cref="OnAfterHide"/>;</item>
/// <item><see cref="OnExit"/>, the same for the views inside it, and then it lets go of all that it listened to, scheduled and loaded.</item>
/// </list>
/// </summary>
public partial class BaseViewLogic : EventTarget
{
    /// <summary>Stays in sight when a full screen covers it.</summary>
    public bool isBackground;
    /// <summary>Hides the views below it. Dialogs, toasts and whatever else lets them shine through say false.</summary>
    public bool isFullScene = true;
    /// <summary>Tells everyone that something has popped up.</summary>
    public bool isPop;
    /// <summary>The back key closes it.</summary>
    public bool isBackPressed;
    /// <summary>Stands on the stack, not inside another view.</summary>
    [NotCopied] public bool isView;
    [NotCopied] public bool isHide;
    /// <summary>Holds what the view has loaded until it closes.</summary>
    [NotCopied] public ResLoader resLoader;
    /// <summary>What the opener passed on.</summary>
    [NotCopied] public object viewData;
    [NotCopied] public BaseViewLogic parentViewLogic;
    /// <summary>In the order in which they were opened.</summary>
    [NotCopied] public List<BaseViewLogic> subViewLogicList = [];
    /// <summary>On its way in or out, or closing: the back key waits.</summary>
    [NotCopied] public bool isPlayAnimation;

    /// <summary>The player is busy with it: meanwhile nothing else opens by itself.</summary>
    public virtual bool HasPlayer => this is IBaseViewAnimation or IBaseViewCounter;
    /// <summary>It has let the player go, and may still be telling others of that.</summary>
    internal bool IsClosed { get; private set; }
    /// <summary>It belongs to the place in which it opened, and closes when the player goes elsewhere.</summary>
    public virtual bool ClosesWithPlace => HasPlayer && !isBackground;

    /// <summary>Just before <see cref="OnExit"/>, for what the view has borrowed.</summary>
    public event Action Closing;

    /// <summary>Added to the number of open views, and to be taken off it again.</summary>
    internal bool isCounted;
    bool isLeaving;
    Action onLeft;

    /// <summary>Called by the <see cref="ViewManager"/>. Without both parents the view goes on the stack.</summary>
    public void OpenView(GameObject parent, BaseViewLogic parentLogic)
    {
        isView = !parent.Exists() || !parentLogic.Exists();
        if (isView)
            ViewManager.Instance.PushViewLogic(this);
        else
            SetParentLogic(parentLogic);
        AddEventListener(EventManager.EVENT_SET_LOCALIZATION, SetLocalization);
        if (isPop)
            DispatchEvent(EventManager.EVENT_SHOW_POP, Name);
        OnEnter();
        if (!IsClosed)
            SetLocalization(0, null);
    }

    public virtual void OnEnter() { }

    /// <summary>Writes the view's texts: when it opens and whenever the player chooses another language.</summary>
    public virtual void SetLocalization(int tag, object data) { }

    public virtual void OnBeforeShow() { }
    public virtual void OnAfterShow() { }
    public virtual void OnBeforeHide() { }
    public virtual void OnAfterHide() { }
    public virtual void OnExit() => ViewManager.Instance.RememberClosed(this);

    /// <returns>Whether the key has done its work here.</returns>
    public virtual bool OnBackPressed()
    {
        if (isBackPressed && !isPlayAnimation)
            CloseViewAin();
        return isBackPressed;
    }

    public void CloseViewAin() => CloseViewAin(null, false);

    /// <summary>Closes with the exit animation. Without one it closes at once, and nobody is called back.</summary>
    public void CloseViewAin(Action onComplete, bool isFromParent)
    {
        if (this is not IBaseViewAnimation animation)
        {
            CloseView(isFromParent);
            return;
        }
        if (IsClosed)
            return;
        onLeft += onComplete;
        if (isLeaving)
            return;
        isLeaving = true;
        ViewManager.Instance.HoldTouchMask(this);
        OnBeforeHide();
        isPlayAnimation = true;
        DispatchEvent(EventManager.EVENT_CLOSE_VIEW_ANI_START, Name);
        animation.ExitAnimation(() => Leave(isFromParent));
    }

    /// <summary>Closes at once. Views that clean up here do so first and then call the base.</summary>
    /// <param name="isFromParent">The view around it closes and empties its list itself.</param>
    public virtual void CloseView(bool isFromParent)
    {
        if (IsClosed)
            return;
        (IsClosed, isPlayAnimation) = (true, true);
        ViewManager.Instance.RememberClosed(this);
        Closing?.Invoke();
        OnExit();
        StopCounting();
        (this as IBaseViewCounter)?.CloseCountCallBack();
        if (isPop)
            DispatchEvent(EventManager.EVENT_HIDE_POP, Name);
        CloseSubViews();
        if (parentViewLogic.Exists() && !isFromParent)
            parentViewLogic.subViewLogicList.Remove(this);
        Clear();
        ReleaseAllAssets();
        if (isView)
            ViewManager.Instance.PopViewLogic(this);
        resLoader?.Dispose();
        DispatchEvent(EventManager.EVENT_CLOSE_VIEW, Name);
        // Whoever heard of it may have scheduled something more.
        TimeManager.Instance.ClearSchedule(this);
        Destroy(GameObject);
        if (isView)
        {
            ViewManager.Instance.ReleaseUnusedAssets();
            AudioManager.Instance.Clear();
        }
        StopLeaving();
    }

    /// <summary>The stack's other views stay as they are.</summary>
    public void SetViewVisible(bool isVisible)
    {
        isHide = !isVisible;
        GameObject.SetActive(isVisible);
    }

    public void ShowView(string name) => ViewManager.Instance.ShowView(name, null, ViewManager.ViewLayer.NORMAL, false, null);

    /// <summary>Makes this a view inside another one, which takes it along when it closes.</summary>
    public void SetParentLogic(BaseViewLogic parent)
    {
        if (!parent.Exists() || parent.subViewLogicList.Contains(this))
            return;
        parent.subViewLogicList.Add(this);
        parentViewLogic = parent;
    }

    /// <summary>A copy of a model under a parent, in its own size.</summary>
    public GameObject CloneGamemObject(GameObject model, Transform parent, Vector3 localPosition)
    {
        var copy = Instantiate(model, parent);
        copy.Transform.LocalPosition(localPosition).LocalScaleIdentity();
        return copy;
    }

    /// <summary>The enter animation is over. The view may be on its way out already.</summary>
    internal void EndEnterAnimation() => isPlayAnimation = isLeaving || IsClosed;

    /// <summary>Also for views that go without having been closed, with their scene or with what is around them.</summary>
    protected override void OnDestroy()
    {
        isPlayAnimation = false;
        StopCounting();
        StopLeaving();
        if (isView && !IsClosed)
            ViewManager.Instance.PopViewLogic(this);
        resLoader?.Dispose();
        base.OnDestroy();
    }

    /// <summary>What the opener passed on, or a new one when it passed null or something else.</summary>
    protected T DataOrNew<T>() where T : class, new() => viewData as T ?? new();

    void Leave(bool isFromParent)
    {
        if (!isLeaving)
            return;
        isLeaving = false;
        try
        {
            OnAfterHide();
            CloseView(isFromParent);
            onLeft?.Invoke();
        }
        finally
        {
            ViewManager.Instance.ReleaseTouchMask(this);
        }
    }

    /// <summary>Closed by somebody else on its way out: nobody waits for it any more.</summary>
    void StopLeaving()
    {
        if (!isLeaving)
            return;
        isLeaving = false;
        ViewManager.Instance.ReleaseTouchMask(this);
    }

    void StopCounting()
    {
        if (!isCounted)
            return;
        isCounted = false;
        ViewManager.Instance.SetOpenViewIdx(-1);
    }

    void CloseSubViews()
    {
        for (int i = subViewLogicList.Count - 1; i >= 0; i--)
            if (i < subViewLogicList.Count && subViewLogicList[i].Exists())
                subViewLogicList[i].CloseView(true);
        subViewLogicList.Clear();
    }
}
