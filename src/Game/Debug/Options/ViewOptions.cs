/*
 * Drives the view manager from the developer menu. Opening and closing work on the name typed into
 * ViewName, while the mask entries read and clear the manager's touch mask directly, without
 * regard to that name.
 */
using QTK;

/// <summary>Opens and closes any view by its name, and frees a screen that takes no touches.</summary>
[OptionCategory("打开指定界面", "Views")]
public sealed class ViewOptions : DeveloperOptions
{
    const string Mask = "<color=#00ff00>当前屏蔽层</color>";

    bool lastOpen;

    static ViewManager Manager => ViewManager.Instance;

    [Option("界面名字", "Name")] public string ViewName { get; set; } = "";
    [Option("打开", "Open")] public void OpenView() => Manager.ShowView(ViewName, null, ViewManager.ViewLayer.NORMAL, true);
    /// <summary>
    /// Tries the bare name first, then the name with the "(Clone)" suffix that instantiated objects
    /// carry. If neither is found, CloseView gets null.
    /// </summary>
    [Option("关闭", "Close")] public void CloseView() => Manager.CloseView(GameObject.Find(ViewName) ?? GameObject.Find(ViewName + "(Clone)"), false);

    [Option("显示状态", "Shown"), OptionCategory(Mask, "Touch mask")] public string GetMaskLayerState => Manager.GetTouchMaskVisible().ToString();
    [Option("设置隐藏", "Hide"), OptionCategory(Mask, "Touch mask")] public void SetMaskLayerHide() => Manager.SetTouchMaskVisible(false);

    [Option("打开上次关闭面板", "Open the last view again"), OptionCategory("多语言UI测试", "Languages")]
    public bool OpenLastView
    {
        get => lastOpen;
        set
        {
            // Only remembers the switch for the getter. OpenLastView runs whichever way it is
            // turned.
            lastOpen = value;
            Manager.OpenLastView();
        }
    }

    [Option("常量查看", "Show them"), OptionCategory("-----常量查看-----", "Constants")]
    public void ShowConfigConstantView() => Manager.ShowView("ConfigConstantView", null, ViewManager.ViewLayer.MESSAGE, false);
}
