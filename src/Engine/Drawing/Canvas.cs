using System.Numerics;

namespace Engine;

/// <summary>
/// The sheet that interface objects are drawn on, child after child. The outermost one fits itself to the stage: 640 × 1136 design units,
/// widened to the stage's shape. One inside another may be lifted out of the order by <see cref="OverrideSorting"/>.
/// </summary>
public sealed class Canvas : Component, INeedsRect
{
    public static readonly Vector2 DesignSize = new(640, 1136);
    const float UnitsPerWorld = 100;
    /// <summary>How far in front of its camera a canvas stands that has no place of its own.</summary>
    const float PlaneDistance = 10;

    internal static readonly List<Canvas> All = [];

    [State] Camera camera;

    public string SortingLayer = "Default";
    public int SortingOrder;
    public bool OverrideSorting;
    /// <summary>Off for canvases that stand in the world with a size of their own.</summary>
    public bool FitsStage = true;

    /// <summary>The camera that shows it. A canvas in the world without one is shown by all.</summary>
    public Camera Camera
    {
        get => camera;
        set
        {
            camera = value;
            Fit();
        }
    }

    public bool IsRoot => Transform.Parent?.GameObject.GetComponentInParent<Canvas>() is null;
    public Canvas RootCanvas => Transform.Parent?.GameObject.GetComponentInParent<Canvas>()?.RootCanvas ?? this;

    /// <summary>Drawn in an order of its own.</summary>
    internal bool IsSheet => OverrideSorting || IsRoot;

    internal bool IsShownBy(Camera by)
    {
        var root = RootCanvas;
        return root.camera == by || !root.FitsStage && !root.camera.Exists();
    }

    /// <summary>Stage pixels for a design unit.</summary>
    public static float ScaleFactor => MathF.Min(Screen.Width / DesignSize.X, Screen.Height / DesignSize.Y);

    static Canvas()
    {
        Frame.Resetting += All.Clear;
        Screen.Refitting += static () => All.ForEach(static canvas => canvas.Fit());
    }

    protected override void OnEnable()
    {
        All.Add(this);
        Fit();
    }

    protected override void OnDisable() => All.Remove(this);

    /// <summary>Makes it as large as the stage and puts it before its camera.</summary>
    void Fit()
    {
        if (!FitsStage || !IsOn || !IsRoot)
            return;
        var size = Screen.Size / ScaleFactor;
        RectTransform.SizeDelta = size;
        Transform.LocalScale = new(1 / UnitsPerWorld);
        if (!camera.Exists())
            return;
        var eye = camera.Transform;
        var ahead = Vector3.Transform(Vector3.UnitZ, eye.Rotation);
        float half = size.Y / 2 / UnitsPerWorld;
        float distance = Vector3.Dot(Transform.Position - eye.Position, ahead);
        if (!camera.Orthographic)
            distance = half / MathF.Tan(camera.FieldOfView * MathF.PI / 360);
        else
        {
            camera.OrthographicSize = half;
            if (distance <= 0)
                distance = PlaneDistance;
        }
        Transform.Position = eye.Position + ahead * distance;
        Transform.Rotation = eye.Rotation;
    }
}
