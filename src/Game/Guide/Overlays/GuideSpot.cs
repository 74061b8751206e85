using QTK;

/// <summary>Where things are seen, from the middle of the canvas: those of the interface and those of the town alike.</summary>
public readonly record struct GuideSpot(Vector2 Min, Vector2 Max)
{
    /// <summary>Half the width of a thing of the town that has no shape, in world units.</summary>
    const float PlainRadius = 0.5f;

    static Canvas Stage => ViewManager.Instance.canvas;

    public Vector2 Center => (Min + Max) / 2;
    public Vector2 Size => Max - Min;

    /// <summary>Around all of them; null when none is there.</summary>
    public static GuideSpot? Around(List<GameObject> things)
    {
        GuideSpot? all = null;
        foreach (var thing in things)
            if (Of(thing) is { } spot)
                all = all?.With(spot) ?? spot;
        return all;
    }

    public static GuideSpot? Of(GameObject thing)
    {
        if (!thing.Exists() || !thing.ActiveInTree || CameraOf(thing) is not { } camera)
            return null;
        if (thing.RectTransform is { } rect && thing.GetComponentInParent<Canvas>() is { RootCanvas.FitsStage: true })
            return Between(camera, rect.ToWorld(new(rect.Rect.Min, 0)), rect.ToWorld(new(rect.Rect.Min + rect.Size, 0)));
        GuideSpot? all = null;
        var areas = Borrowed<Area>.Take();
        thing.GetComponentsInChildren(areas);
        foreach (var area in areas)
        {
            var spot = Between(camera, new(area.Bounds.Min, 0), new(area.Bounds.Max, 0));
            all = all?.With(spot) ?? spot;
        }
        Borrowed<Area>.Return(areas);
        var reach = new Vector3(PlainRadius, PlainRadius, 0);
        return all ?? Between(camera, thing.Transform.Position - reach, thing.Transform.Position + reach);
    }

    /// <summary>Whether the player can see it: on the stage, and under no other view.</summary>
    public static bool IsInSight(GameObject thing)
    {
        if (Of(thing) is not { } spot || spot.Size.X < 1 || !Stage.RectTransform.Rect.Contains(spot.Center))
            return false;
        var hits = Borrowed<Hit>.Take();
        Pointers.Raycast(spot.OnScreen(), hits);
        var (own, isCovered) = (HeightOf(thing.Transform), false);
        foreach (var hit in hits)
            isCovered |= hit.IsInterface && HeightOf(hit.Object.Transform).CompareTo(own) > 0 && hit.Object != ViewManager.Instance.touchMask
                && hit.Object.GetComponentInParent<GuideViewLogic>() is null;
        Borrowed<Hit>.Return(hits);
        return !isCovered;
    }

    /// <summary>Its middle in stage pixels.</summary>
    public Vector2 OnScreen() => Stage.Camera.WorldToScreen(Stage.Transform.ToWorld(new(Center, 0))).AsVector2();

    GuideSpot With(GuideSpot other) => new(Vector2.Min(Min, other.Min), Vector2.Max(Max, other.Max));

    static GuideSpot Between(Camera camera, Vector3 from, Vector3 to)
    {
        var (a, b) = (OnCanvas(camera, from), OnCanvas(camera, to));
        return new(Vector2.Min(a, b), Vector2.Max(a, b));
    }

    static Vector2 OnCanvas(Camera camera, Vector3 point)
        => Stage.Camera.ScreenToLocal(Stage.RectTransform, camera.WorldToScreen(point).AsVector2(), out var local) ? local : default;

    static Camera CameraOf(GameObject thing)
        => thing.GetComponentInParent<Canvas>()?.RootCanvas is { FitsStage: true } canvas ? canvas.Camera : TownCamera.Current?.GetComponent<Camera>();

    /// <summary>The layer and the view that something belongs to, counted from below. The town lies under all.</summary>
    static (int Layer, int View) HeightOf(Transform thing)
    {
        var canvas = Stage.Transform;
        for (; thing.Parent is { } above; thing = above)
            if (above.Parent == canvas)
                return (above.SiblingIndex, thing.SiblingIndex);
        return (-1, 0);
    }
}
