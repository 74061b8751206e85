using QTK;

public static class PanelExtension
{
    /// <summary>Opens a copy of a template as a part of a view, with which it closes.</summary>
    public static T OpenPanel<T>(this BaseViewLogic view, GameObject template, Transform parent, object data) where T : BaseViewLogic
    {
        var panel = view.CloneGamemObject(template, parent, default).GetComponent<T>();
        (panel.viewData, panel.resLoader) = (data, new());
        panel.OpenView(parent.GameObject, view);
        return panel;
    }
}
