using System.Reflection;

namespace QTK;

/// <summary>
/// Opens every view, stacks them and closes them. A view's class names its template; the <see cref="ViewLayer"/> says what it lies over.
/// Views that fill the screen hide those below them on the stack.
/// </summary>
public sealed partial class ViewManager
{
    const int MostDialogs = 30;

    /// <summary>The open views, the oldest first. Views inside others are not among them.</summary>
    public static readonly List<BaseViewLogic> viewLogicList = [];

    /// <summary>What was closed last, to be opened once more.</summary>
    public object LastCloseViewData;
    /// <summary>The object that it lay on, such as "PopLayer".</summary>
    public string LastCloseViewLayer;
    public string LastCloseViewName;
    /// <summary>How many views are open that count as such: nothing pops up by itself while there are any.</summary>
    public int openViewIdx;

    public static ViewManager Instance { get; private set; } = new();
    public static ViewManager GetInstance() => Instance;

    static ViewManager() => Frame.Resetting += static () =>
    {
        viewLogicList.Clear();
        Instance = new();
    };

    /// <summary>Takes all views away without closing them, and the layers' manager with them.</summary>
    public static void Reset()
    {
        var all = viewLogicList.ToArray();
        viewLogicList.Clear();
        foreach (var view in all)
        {
            view.SetSelfActive(false);
            view.DestroyGameObjGracefully();
        }
        Instance = new();
    }

    /// <param name="viewData">Whatever the view wants to know.</param>
    /// <param name="animate">Lets it move in, if it can. Only then is <paramref name="onComplete"/> called.</param>
    /// <returns>The view's object; null when it could not be opened.</returns>
    public GameObject ShowView<T>(object viewData, ViewLayer layer, bool animate, Action onComplete = null) where T : BaseViewLogic
    {
        if (TemplateOf<T>() is not { } name)
            return null;
        if (FeatureHooks.MayOpenView(name))
            return ShowView(name, viewData, layer, animate, onComplete);
        Log.Yellow("已开启自动跑剧情,暂不打开：" + name + "页面！ (stories run by themselves: this view stays closed)");
        return null;
    }

    /// <inheritdoc cref="ShowView{T}"/>
    public GameObject ShowView(string name, object viewData, ViewLayer layer, bool animate, Action onComplete = null)
    {
        if (Create(name, RootOf(layer)) is not { } view)
            return null;
        var shown = view.GameObject;
        if (view is IBaseViewCounter)
        {
            view.isCounted = true;
            SetOpenViewIdx(1);
        }
        AddViewToLayer(shown, layer);
        view.viewData = viewData;
        view.OpenView(null, null);
        EventManager.Instance.DispatchEvent(EventManager.EVENT_SHOW_VIEW, name);
        bool movesIn = Enter(view, animate, () => TellGuide(name), onComplete);
        if (!movesIn && FeatureHooks.IsGuideOpen())
            shown.After(0.1f, () => TellShown(name));
        return shown;
    }

    /// <summary>Opens a cell or panel under an object.</summary>
    /// <param name="parentLogic">The view that it belongs to. Without one it goes on the stack like a screen.</param>
    public GameObject ShowItem<T>(object data, GameObject parent, BaseViewLogic parentLogic, bool animate = false, Action onComplete = null)
        where T : BaseViewLogic
        => TemplateOf<T>() is { } name ? ShowItem(name, data, parent, parentLogic, animate, onComplete) : null;

    /// <inheritdoc cref="ShowItem{T}"/>
    public GameObject ShowItem(string name, object data, GameObject parent, BaseViewLogic parentLogic, bool animate = false,
        Action onComplete = null)
    {
        if (!parent.Exists() || Create(name, parent) is not { } view)
            return null;
        view.Transform.SetParent(parent.Transform, false);
        view.viewData = data;
        view.OpenView(parent, parentLogic);
        Enter(view, animate, null, onComplete);
        return view.GameObject;
    }

    public void CloseView(GameObject view, bool animate)
    {
        if (!view.Exists() || view.GetComponent<BaseViewLogic>() is not { } logic)
            return;
        if (animate)
            logic.CloseViewAin();
        else
            logic.CloseView(false);
    }

    /// <summary>Closes everything at once, the oldest first.</summary>
    public void CloseAllView()
    {
        foreach (var view in viewLogicList.ToArray())
            if (view.Exists())
                view.CloseView(false);
    }

    /// <summary>A dialog or another screen has the player, be it in sight or hidden for a while. One that is closing may open another in its place.</summary>
    public bool HasDialog => openViewIdx > 0 || viewLogicList.Exists(static view => view.Exists() && view.HasPlayer);
    /// <summary>The same, but whatever is closing no longer counts.</summary>
    public bool HasOpenDialog => openViewIdx > 0 || viewLogicList.Exists(static view => view.Exists() && !view.IsClosed && view.HasPlayer);

    /// <summary>Closes all that belongs to the place which the player leaves, the uppermost first.</summary>
    public void CloseDialogs()
    {
        // A dialog may bring back the one from which it was opened.
        for (int left = MostDialogs; left > 0 && viewLogicList.FindLast(static view => view.Exists() && view.ClosesWithPlace) is { } top; left--)
            top.CloseView(false);
    }

    /// <summary>Opens what was closed last, on the layer on which it lay.</summary>
    public void OpenLastView()
    {
        if (LastCloseViewName.IsNullOrEmpty())
            return;
        string layer = LastCloseViewLayer?.Replace("Layer", "").ToUpperInvariant();
        ShowView(LastCloseViewName, LastCloseViewData, Enum.TryParse<ViewLayer>(layer, out var known) ? known : ViewLayer.NORMAL, false);
    }

    public void PushViewLogic(BaseViewLogic view)
    {
        if (!view.Exists())
            return;
        viewLogicList.Add(view);
        ResetViewListState();
    }

    public void PopViewLogic(BaseViewLogic view)
    {
        viewLogicList.Remove(view);
        ResetViewListState();
    }

    public List<BaseViewLogic> GetViewLogicList() => viewLogicList;

    /// <summary>Shows what no full screen covers, and hides the rest. A screen that was hidden by hand covers all the same.</summary>
    public void ResetViewListState()
    {
        bool isCovered = false;
        // What is shown or hidden may open or close others.
        for (int i = viewLogicList.Count - 1; i >= 0; i--)
        {
            if (i >= viewLogicList.Count || !viewLogicList[i].Exists())
                continue;
            var view = viewLogicList[i];
            bool covers = isCovered || view.isFullScene;
            view.GameObject.SetActive(isCovered ? view.isBackground : !view.isHide);
            isCovered = covers;
        }
    }

    public int GetOpenViewIdx() => openViewIdx;

    /// <param name="delta">To be added to the number.</param>
    public void SetOpenViewIdx(int delta) => openViewIdx = Math.Max(0, openViewIdx + delta);

    internal void RememberClosed(BaseViewLogic view)
    {
        LastCloseViewData = view.viewData;
        LastCloseViewName = view.Name.Replace("(Clone)", "");
        LastCloseViewLayer = view.Transform.Parent?.Name;
    }

    static string TemplateOf<T>()
    {
        var path = typeof(T).GetCustomAttribute<PrefabPath>();
        if (path is null)
            LogHelper.LogError("not found prefab path");
        return path?.filePath;
    }

    /// <summary>A copy of a template with its own handle; null when there is no such view.</summary>
    static BaseViewLogic Create(string name, GameObject parent)
    {
        var loader = new ResLoader();
        var template = loader.LoadSync<GameObject>(name);
        if (template?.GetComponent<BaseViewLogic>() is null)
        {
            loader.Dispose();
            if (template is null)
                LogHelper.LogErrorFormat("load prefab {0} fail", name);
            else
                LogHelper.LogWarningFormat("not found view logic {0}", name);
            return null;
        }
        // Below something that is switched off it would not wake up before it opens.
        var place = parent.Exists() && parent.ActiveInTree ? parent.Transform : null;
        var view = EngineObject.Instantiate(template, place).GetComponent<BaseViewLogic>();
        view.resLoader = loader;
        return view;
    }

    /// <returns>Whether it moves in; otherwise it is there.</returns>
    static bool Enter(BaseViewLogic view, bool animate, Action shown, Action onComplete)
    {
        if (!view.Exists())
            return true;
        if (!animate || view is not IBaseViewAnimation animation)
        {
            view.OnAfterShow();
            return false;
        }
        view.OnBeforeShow();
        view.isPlayAnimation = true;
        animation.EnterAnimation(() =>
        {
            if (!view.Exists())
                return;
            view.OnAfterShow();
            shown?.Invoke();
            onComplete?.Invoke();
            view.EndEnterAnimation();
        });
        return true;
    }

    static void TellGuide(string name)
    {
        if (FeatureHooks.IsGuideOpen())
            TellShown(name);
    }

    static void TellShown(string name) => EventManager.Instance.DispatchEvent(EventManager.EVENT_SHOW_VIEW_ANI_END, name);
}
