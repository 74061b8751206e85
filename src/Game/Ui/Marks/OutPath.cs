namespace QTK;

/// <summary>Says to tools where the class of a template goes.</summary>
public sealed class OutPath : Component
{
    public string Path = "default";
    public InheritType InheritType;
}
