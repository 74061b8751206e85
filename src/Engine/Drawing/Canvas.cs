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

    internal static readonly List<Canvas> All = [];

    public Camera Camera;
    public string SortingLayer = "Default";
    public int SortingOrder;
    public bool OverrideSorting;
    /// <summary>Off for canvases that stand in the world with a size of their own.</summary>
    public bool FitsStage = true;

    public bool IsRoot => Transform.Parent?.GameObject.GetComponentInParent<Canvas>() is null;
    public Canvas RootCanvas => Transform.Parent?.GameObject.GetComponentInParent<Canvas>()?.RootCanvas ?? this;

    /// <summary>Stage pixels for a design unit.</summary>
    public static float ScaleFactor => MathF.Min(Screen.Width / DesignSize.X, Screen.Height / DesignSize.Y);

    static Canvas() => Frame.Resetting += All.Clear;

    protected override void OnEnable()
    {
        All.Add(this);
        Screen.Resized += Fit;
        Fit();
    }

    protected override void OnDisable()
    {
        All.Remove(this);
        Screen.Resized -= Fit;
    }

    void Fit()
    {
        if (!FitsStage || !IsRoot)
            return;
        RectTransform.SizeDelta = Screen.Size / ScaleFactor;
        Transform.LocalScale = new(1 / UnitsPerWorld);
        if (Camera is { Orthographic: true })
            Camera.OrthographicSize = RectTransform.SizeDelta.Y / 2 / UnitsPerWorld;
    }
}
