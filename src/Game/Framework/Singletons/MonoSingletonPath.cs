namespace QTK;

/// <summary>Where in the tree a component's one instance lives, such as "Root/Child".</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class MonoSingletonPath(string pathInHierarchy) : Attribute
{
    public string PathInHierarchy => pathInHierarchy;
}
