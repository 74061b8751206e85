using System.Numerics;

namespace Engine;

/// <summary>A shape that lies around a middle.</summary>
public abstract class CentredArea : Area
{
    [State] Vector2 offset;

    /// <summary>From the object's origin to the middle.</summary>
    public Vector2 Offset
    {
        get => offset;
        set
        {
            offset = value;
            Reshape();
        }
    }
}
