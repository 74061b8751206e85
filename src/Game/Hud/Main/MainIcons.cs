using QTK;
using static MainUIButtonType;

/// <summary>The icons of events and offers around the main screen. An icon exists from the first time that its <see cref="MainIconRule"/> says open.</summary>
public sealed class MainIcons : Component
{
    public RectTransform LeftLayouParent, RightLayouParent;
    /// <summary>How high the left column stands with and without energy on the top bar.</summary>
    public RectTransform IconLeftOpen, IconLeftClose;
    /// <summary>Where the columns must end.</summary>
    public Transform LeftFoot, RightFoot;
    /// <summary>Places outside the columns, each named after the icon that it is for.</summary>
    public List<Transform> fixedButtonParentList = [];

    [NotCopied] public Dictionary<MainUIButtonType, GameObject> systemButtonMap = [];

    public List<MainIconRule> Rules => field ??= MainIconRule.FindAll();

    /// <summary>Hidden icons wait here.</summary>
    public Transform cacheObjectParent
        => field.Exists() ? field : field = IdleObjects.Parent.Transform;

    /// <summary>The icons have come in, and an icon that opens now comes alone.</summary>
    bool isInSight;

    MainUIViewLogic Screen => GetComponent<MainUIViewLogic>();

    /// <summary>Hidden icons are no children of the screen any more.</summary>
    protected override void OnDestroy()
    {
        foreach (var icon in systemButtonMap.Values)
            icon.DestroySelfGracefully();
    }

    /// <param name="isLocal">False after news from the server: then only the icons that follow it can have changed.</param>
    public void UpdateAll(bool isLocal)
    {
        foreach (var rule in Rules)
            if (isLocal || rule.FollowsServer)
                UpdateMainUIButton(rule.Type);
        FitColumns();
    }

    public bool IsMainButtonOpen(MainUIButtonType type) => !QZStoryManager.Instance.isStorying && RuleOf(type)?.IsOpen is true;

    public void UpdateMainUIButton(MainUIButtonType type)
    {
        bool isOpen = IsMainButtonOpen(type);
        if (ShowMainUIButton(type, isOpen) && isOpen)
        {
            LogicOf(type)?.init();
            RuleOf(type).Shown(systemButtonMap[type]);
        }
        TownMapCtrl.Instance.AddOpenActivity(type, isOpen);
    }

    /// <returns>False when the icon should be there and isn't: it is made when the buttons are in sight.</returns>
    public bool ShowMainUIButton(MainUIButtonType type, bool show)
    {
        if (!systemButtonMap.ContainsKey(type) && (!show || !Screen.m_SubVisible || !LoadMainUIButton(type)))
            return !show;
        var icon = systemButtonMap[type];
        // Below a covering screen it waits for the others.
        if (show && !icon.ActiveSelf && !Screen.m_SubVisible)
            return false;
        if (show)
            Place(type, icon.Transform);
        else
            icon.Transform.SetParent(cacheObjectParent, false);
        bool isBack = show && !icon.ActiveSelf;
        icon.SetActive(show);
        // The last time it may have gone out of sight with the others.
        if (isBack && isInSight)
            LogicOf(type)?.PlayAim(true);
        return true;
    }

    /// <summary>Makes an icon, once.</summary>
    /// <returns>Whether it is there.</returns>
    public bool LoadMainUIButton(MainUIButtonType type)
    {
        if (systemButtonMap.ContainsKey(type))
            return true;
        string name = TemplateOf(type);
        if (Screen.Load<GameObject>(name) is not { } template)
        {
            Log.E($"The main screen's icon {name} has no template.");
            return false;
        }
        var icon = systemButtonMap[type] = ComponentUtil.CreateGameObject(template, GetMainUIButtonParent(type)).Name(name);
        if (LogicOf(type) is { } logic)
            logic.loader = Screen.resLoader;
        Place(type, icon.Transform);
        return true;
    }

    public Transform GetFixedButtonParent(string name) => fixedButtonParentList.Find(parent => parent.Name.Contains(name));

    public Transform GetMainUIButtonParent(MainUIButtonType type) => type.ToString() switch
    {
        var name when name.EndsWith("_Right") => RightLayouParent,
        var name when name.EndsWith("_Left") => LeftLayouParent,
        _ => GetFixedButtonParent(TemplateOf(type)),
    };

    /// <summary>Lets all open icons come or go.</summary>
    public void PlayAll(bool show)
    {
        isInSight = show;
        foreach (var (type, icon) in systemButtonMap)
            if (icon.ActiveSelf)
                LogicOf(type)?.PlayAim(show);
    }

    /// <param name="hasEnergy">Energy takes its place below the top bar.</param>
    public void Align(bool hasEnergy)
    {
        var left = LeftLayouParent.AnchoredPosition = new(hasEnergy ? 55 : 54, (hasEnergy ? IconLeftOpen : IconLeftClose).AnchoredPosition.Y);
        RightLayouParent.AnchoredPosition = new(-55, left.Y + 7);
        FitColumns();
    }

    /// <summary>New content can be fetched. Its reward will come out of the icon.</summary>
    public void ShowHotUpdate()
    {
        MainUIViewLogic.isShowHotUpdateUI = true;
        if (!Screen.m_SubVisible)
            return;
        UpdateMainUIButton(HotUpdate_position_Right);
        FitColumns();
        if (systemButtonMap.TryGetValue(HotUpdate_position_Right, out var icon))
            HotPatchManager.Instance.MainUIHotButtonPosition = icon.Transform.Position;
    }

    public void Open_TownMapBtn(int status)
    {
        if (!LoadMainUIButton(UIMainMapBtn_Fixed))
            return;
        var icon = systemButtonMap[UIMainMapBtn_Fixed];
        icon.GetComponent<MapMainUIButtonLogic>().Open_TownMapBtn(status);
        // Below a covering screen it waits for the others.
        if (!Screen.m_SubVisible)
            icon.SetActive(false);
    }

    MainIconRule RuleOf(MainUIButtonType type) => Rules.Find(rule => rule.Type == type);

    void Place(MainUIButtonType type, Transform icon)
    {
        var parent = GetMainUIButtonParent(type);
        if (icon.Parent != parent)
        {
            icon.SetParent(parent, false);
            icon.LocalIdentity();
        }
        if (type == UIMainMapBtn_Fixed)
            icon.LocalEulerAngles = new(0, 0, 90);
        icon.SiblingIndex = systemButtonMap.Count(other => other.Key < type && other.Value.Transform.Parent == parent);
    }

    /// <summary>A crowded column shrinks so that it doesn't run into the buttons below.</summary>
    void FitColumns()
    {
        foreach (var (column, foot) in ((RectTransform, Transform)[])[(LeftLayouParent, LeftFoot), (RightLayouParent, RightFoot)])
        {
            Layout.RebuildNow(column);
            column.LocalScale = new(Math.Clamp((column.LocalPosition.Y - foot.LocalPosition.Y) / MathF.Max(1, column.Height), 0.5f, 1));
        }
    }

    static string TemplateOf(MainUIButtonType type) => type.ToString().Replace("_Left", "").Replace("_Right", "").Replace("_Fixed", "");

    public MainUIButtonLogic LogicOf(MainUIButtonType type)
    {
        if (systemButtonMap[type].GetComponent<MainUIButtonLogic>() is { } logic)
            return logic;
        Log.E($"主界面按钮[{type}]没有MainUIButtonLogic控件 (this button at home has no MainUIButtonLogic)");
        return null;
    }
}
