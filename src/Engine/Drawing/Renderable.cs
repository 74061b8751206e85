namespace Engine;

/// <summary>
/// A component that draws. Below a canvas it is drawn in tree order, elsewhere by sorting layer, order and distance.
/// </summary>
public abstract class Renderable : Component
{
    /// <summary>Sorting layer by name and order in it; only looked at outside canvases.</summary>
    public string SortingLayer = "Default";
    public int SortingOrder;

    /// <summary>Draws at the place that the painter has been set to.</summary>
    protected internal abstract void Paint(Painter painter);

    /// <summary>Sets the painter's space. World things draw around their own origin, 100 design units to a world unit, y down.</summary>
    internal virtual void Place(Painter painter) => painter.Place(Transform.LocalToWorld, 0, 0, 0.01f);

    /// <summary>What it covers in its own space; nothing is drawn that lies outside the camera's view. Empty: always drawn.</summary>
    protected internal virtual Rect LocalBounds => default;

    /// <summary>The covered part of the world, as an upright box.</summary>
    public Rect WorldBounds
    {
        get
        {
            var b = LocalBounds;
            var m = Transform.LocalToWorld;
            Span<System.Numerics.Vector2> corners = [b.Min, new(b.XMin, b.YMax), b.Max, new(b.XMax, b.YMin)];
            var min = new System.Numerics.Vector2(float.MaxValue);
            var max = new System.Numerics.Vector2(float.MinValue);
            foreach (var corner in corners)
            {
                var p = System.Numerics.Vector2.Transform(corner, m);
                min = System.Numerics.Vector2.Min(min, p);
                max = System.Numerics.Vector2.Max(max, p);
            }
            return Rect.Between(min, max);
        }
    }
}
