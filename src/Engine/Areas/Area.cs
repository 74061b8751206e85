using System.Numerics;

namespace Engine;

/// <summary>A flat shape on an object of the world, seen from the front: what taps, animals and other areas can find. Nothing is pushed by it.</summary>
public abstract class Area : Component
{
    static int count;

    /// <summary>The areas that lie in this one, if it asks for news of them.</summary>
    internal readonly List<Area> Touching = [];
    readonly List<Vector2> outline = new(8);
    Matrix4x4 place;
    bool isStale = true;
    Rect bounds;

    /// <summary>Components of its object that are <see cref="IAreaEnter"/> or <see cref="IAreaExit"/> hear which areas come and go.</summary>
    public bool IsTrigger;

    /// <summary>Queries answer in this order.</summary>
    internal int Number { get; private set; }

    /// <summary>The upright box around it in the world.</summary>
    public Rect Bounds
    {
        get
        {
            Resolve();
            return bounds;
        }
    }

    /// <summary>Its corners in the world.</summary>
    public IReadOnlyList<Vector2> Outline
    {
        get
        {
            Resolve();
            return outline;
        }
    }

    public bool Contains(Vector2 point)
    {
        Resolve();
        return bounds.Contains(point) && Polygons.Contains(outline, point);
    }

    /// <summary>How far a point is from it; 0 inside.</summary>
    public float Distance(Vector2 point) => Contains(point) ? 0 : Polygons.Distance(outline, point);

    public bool Touches(Area other)
        => Bounds.Overlaps(other.Bounds) && Polygons.Overlap(outline, other.outline);

    /// <summary>Where a straight line first meets it, as a length; 0 when it begins inside, infinite when it misses.</summary>
    public float Meet(Vector2 from, Vector2 direction)
        => Contains(from) ? 0 : Polygons.Meet(outline, from, direction);

    protected override void OnCreate() => Number = ++count;
    protected override void OnEnable() => Areas.Add(this);
    protected override void OnDisable() => Areas.Remove(this);

    /// <summary>The corners in the object's own space.</summary>
    protected abstract void Draw(List<Vector2> corners);

    protected void Reshape() => isStale = true;

    void Resolve()
    {
        var now = Transform.LocalToWorld;
        if (!isStale && now == place)
            return;
        (isStale, place) = (false, now);
        outline.Clear();
        Draw(outline);
        var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        for (int i = 0; i < outline.Count; i++)
        {
            var p = Vector3.Transform(new Vector3(outline[i], 0), place);
            outline[i] = new(p.X, p.Y);
            min = Vector2.Min(min, outline[i]);
            max = Vector2.Max(max, outline[i]);
        }
        bounds = outline.Count == 0 ? default : Rect.Between(min, max);
    }
}

/// <summary>Hears of areas that come into its object's own.</summary>
public interface IAreaEnter
{
    void OnAreaEnter(Area other);
}

public interface IAreaExit
{
    void OnAreaExit(Area other);
}
