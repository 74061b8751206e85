using System.Numerics;

namespace Engine;

/// <summary>
/// A component that draws. Below a canvas it is drawn in tree order, elsewhere by sorting layer, order and distance.
/// </summary>
public abstract class Renderable : Component
{
    [State] Material material;
    bool hasOwnMaterial;

    /// <summary>Sorting layer by name and order in it; only looked at outside canvases.</summary>
    public string SortingLayer = "Default";
    public int SortingOrder;
    /// <summary>How it meets what lies behind it.</summary>
    public BlendMode Blend;

    /// <summary>How it is drawn; shared with all that have the same. Without one it has <see cref="Material.Default"/>.</summary>
    public Material Material
    {
        get => material ?? Material.Default;
        set => (material, hasOwnMaterial) = (value == Material.Default ? null : value, false);
    }

    internal bool IsPlain => material is null && Blend == BlendMode.Normal;

    /// <summary>A copy of the material for this thing alone, to be changed at will.</summary>
    public Material OwnMaterial()
    {
        if (!hasOwnMaterial)
            material = Material.Copy();
        hasOwnMaterial = true;
        return material;
    }

    /// <summary>Draws at the place that the painter has been set to.</summary>
    protected internal abstract void Paint(Painter painter);

    /// <summary>Sets the painter's space. World things draw around their own origin, 100 design units to a world unit, y down.</summary>
    internal virtual void Place(Painter painter) => painter.Place(Transform.LocalToWorld, 0, 0, 0.01f);

    /// <summary>What it covers in its own space; nothing is drawn that lies outside the camera's view. Empty: always drawn.</summary>
    protected internal virtual Rect LocalBounds => default;

    /// <summary>What it covers in the painter's space, y down.</summary>
    public virtual Rect PaintArea
    {
        get
        {
            var b = LocalBounds;
            return new(b.X * 100, -b.YMax * 100, b.Width * 100, b.Height * 100);
        }
    }

    /// <summary>The same with shadows, rims and whatever else sticks out.</summary>
    public virtual Rect PaintReach => PaintArea;

    /// <summary>The covered part of the world, as an upright box.</summary>
    public Rect WorldBounds
    {
        get
        {
            var b = LocalBounds;
            var m = Transform.LocalToWorld;
            Span<Vector2> corners = [b.Min, new(b.XMin, b.YMax), b.Max, new(b.XMax, b.YMin)];
            var min = new Vector2(float.MaxValue);
            var max = new Vector2(float.MinValue);
            foreach (var corner in corners)
            {
                var p = Vector2.Transform(corner, m);
                min = Vector2.Min(min, p);
                max = Vector2.Max(max, p);
            }
            return Rect.Between(min, max);
        }
    }
}
