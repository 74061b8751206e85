namespace QTK;

/// <summary>Says to tools where the class of a template goes, and whether it is a view.</summary>
public sealed class UIOutPath : Component
{
    public bool viewCtrl = true;
    public string path;
}
