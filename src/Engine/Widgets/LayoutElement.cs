using System.Numerics;

namespace Engine;

/// <summary>What an object asks of the group that lines it up, instead of what its content asks for. Below 0: the content's wish counts.</summary>
public sealed class LayoutElement : Component, INeedsRect
{
    /// <summary>The group leaves it where it is.</summary>
    public bool IgnoresLayout;
    public Vector2 Min = new(-1);
    public Vector2 Preferred = new(-1);
    /// <summary>Its share of the space that is left over.</summary>
    public Vector2 Flexible = new(-1);
}
