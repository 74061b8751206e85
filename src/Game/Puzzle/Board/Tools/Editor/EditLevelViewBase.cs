/// <summary>A panel of the editor for one kind of editing.</summary>
public class EditLevelViewBase : Component
{
    public virtual void Init() { }
    public virtual void AddListener() { }
    public virtual void RemoveListener() { }
    public virtual void HideUI() { }
}
