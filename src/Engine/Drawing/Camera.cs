using System.Numerics;

namespace Engine;

public enum ClearMode { Color, Nothing }

/// <summary>Looks along its own z axis and draws what its culling mask lets through. Cameras draw in the order of their depth.</summary>
public sealed class Camera : Component
{
    static readonly List<Camera> all = [];

    public bool Orthographic = true;
    /// <summary>Half the height of the view in world units.</summary>
    public float OrthographicSize = 5.68f;
    /// <summary>Height of the view in degrees when it is not orthographic.</summary>
    public float FieldOfView = 60;
    public float Depth;
    /// <summary>A bit for each object layer.</summary>
    public int CullingMask = -1;
    public ClearMode Clear = ClearMode.Nothing;
    public Color Background = Color.Black;
    /// <summary>Off: only the canvases that belong to it.</summary>
    public bool ShowsWorld = true;
    /// <summary>Things of equal layer and order: those further along this axis are drawn first.</summary>
    public Vector3 SortAxis = new(0, 0, 1);
    /// <summary>Draws here instead of on the stage: a picture that others can show in the same frame.</summary>
    public Texture Target;
    public float Near = 0.01f;
    public float Far = 1000;

    /// <summary>Raised before a camera draws.</summary>
    public static event Action<Camera> Rendering;

    /// <summary>Enabled cameras, the first to draw in front.</summary>
    public static IReadOnlyList<Camera> All => all;

    static Camera() => Frame.Resetting += all.Clear;

    protected override void OnEnable() => all.Add(this);
    protected override void OnDisable() => all.Remove(this);

    /// <summary>The pixels that it fills: the stage's, or those of its own picture.</summary>
    Vector2 View => Target is null ? Screen.Size : new(Target.PixelWidth, Target.PixelHeight);

    /// <summary>From the world to stage pixels: x to the right, y down; w is the distance in perspective.</summary>
    public Matrix4x4 WorldToPixels(float width, float height)
    {
        var stand = Matrix4x4.CreateFromQuaternion(Transform.Rotation);
        stand.Translation = Transform.Position;
        Matrix4x4.Invert(stand, out var view);
        float half = height / 2;
        float zoom = Orthographic ? half / OrthographicSize : half / MathF.Tan(FieldOfView * MathF.PI / 360);
        return view * (Orthographic
            ? new Matrix4x4(zoom, 0, 0, 0, 0, -zoom, 0, 0, 0, 0, 1, 0, width / 2, half, 0, 1)
            : new Matrix4x4(zoom, 0, 0, 0, 0, -zoom, 0, 0, width / 2, half, 1, 1, 0, 0, 0, 0));
    }

    /// <summary>Stage pixels from the lower left; z is the distance from the camera.</summary>
    public Vector3 WorldToScreen(Vector3 point)
    {
        var p = Vector4.Transform(new Vector4(point, 1), WorldToPixels(View.X, View.Y));
        float w = Orthographic || p.W == 0 ? 1 : p.W;
        return new(p.X / w, View.Y - p.Y / w, p.Z);
    }

    /// <summary>The world point under a stage pixel, as far from the camera as z says.</summary>
    public Vector3 ScreenToWorld(Vector3 point)
    {
        float zoom = View.Y / 2 / (Orthographic ? OrthographicSize : MathF.Tan(FieldOfView * MathF.PI / 360));
        var seen = new Vector3((point.X - View.X / 2) / zoom, (point.Y - View.Y / 2) / zoom, point.Z);
        if (!Orthographic)
            seen = new(seen.X * point.Z, seen.Y * point.Z, point.Z);
        return Transform.Position + Vector3.Transform(seen, Transform.Rotation);
    }

    /// <summary>Start and direction of the line of sight through a stage pixel.</summary>
    public (Vector3 From, Vector3 Direction) ScreenRay(Vector2 point)
    {
        var from = Orthographic ? ScreenToWorld(new(point, 0)) : Transform.Position;
        var to = ScreenToWorld(new(point, 1));
        return (from, Vector3.Normalize(to - from));
    }

    /// <summary>Whether one thing of the world is drawn before another and so lies behind it. Neither belongs to a group.</summary>
    public bool DrawsBehind(Renderable thing, Renderable other)
    {
        int layer = Layers.SortingValue(thing.SortingLayer).CompareTo(Layers.SortingValue(other.SortingLayer));
        int order = layer != 0 ? layer : thing.SortingOrder.CompareTo(other.SortingOrder);
        return order < 0 || order == 0 && Vector3.Dot(thing.Transform.Position, SortAxis) > Vector3.Dot(other.Transform.Position, SortAxis);
    }

    /// <summary>Whether an upright box of the world is at least partly in view.</summary>
    public bool Sees(Rect box) => Sees(box, View.X / View.Y);

    internal bool Sees(Rect box, float aspect)
    {
        float half = Orthographic ? OrthographicSize : MathF.Tan(FieldOfView * MathF.PI / 360) * MathF.Abs(Transform.Position.Z);
        float wide = half * aspect;
        var at = Transform.Position;
        return box.Overlaps(new(at.X - wide, at.Y - half, wide * 2, half * 2));
    }

    /// <summary>A stage pixel in a rectangle's own space, seen through this camera. False when the rectangle is seen from its edge.</summary>
    public bool ScreenToLocal(RectTransform rect, Vector2 screen, out Vector2 local)
    {
        var m = Painter.Flatten(rect.LocalToWorld * WorldToPixels(View.X, View.Y));
        local = default;
        if (!m.TryInvert(out var back))
            return false;
        var p = back.MapPoint(screen.X, View.Y - screen.Y);
        local = new(p.X, p.Y);
        return true;
    }

    internal static void Announce(Camera camera) => Rendering?.Invoke(camera);

    internal static void SortByDepth() => all.Sort(static (a, b) => a.Depth.CompareTo(b.Depth));
}
