using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>Draws the world: camera after camera, and for each the things of the world and the canvases by sorting layer, order and distance.</summary>
public static class Stage
{
    readonly record struct Item(int Layer, int Order, float Distance, int Index, Renderable Thing, Transform Sheet);

    static readonly List<Item> items = new(256);
    static readonly Painter painter = new();

    /// <summary>Draws the present frame on a canvas of the screen's size.</summary>
    public static void Draw(SKCanvas target)
    {
        Camera.SortByDepth();
        for (int i = 0; i < Camera.All.Count; i++)
            Draw(Camera.All[i], target, Screen.Width, Screen.Height);
    }

    /// <summary>What one camera sees, as a picture.</summary>
    public static Texture Capture(Camera camera, int width, int height) => Capture(width, height, canvas => Draw(camera, canvas, width, height));

    /// <summary>The present frame as a picture, drawn without any window.</summary>
    public static Texture Capture() => Capture(Screen.Width, Screen.Height, Draw);

    static Texture Capture(int width, int height, Action<SKCanvas> draw)
    {
        using var surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        surface.Canvas.Clear(SKColors.Transparent);
        draw(surface.Canvas);
        return new Texture("Capture", surface.Snapshot());
    }

    static void Draw(Camera camera, SKCanvas target, int width, int height)
    {
        Camera.Announce(camera);
        if (camera.Clear == ClearMode.Color)
            target.Clear(camera.Background.ToSkia());
        painter.Begin(target, camera.WorldToPixels(width, height));
        Collect(camera);
        items.Sort(static (a, b) =>
            a.Layer != b.Layer ? a.Layer.CompareTo(b.Layer)
            : a.Order != b.Order ? a.Order.CompareTo(b.Order)
            : a.Distance != b.Distance ? b.Distance.CompareTo(a.Distance)
            : a.Index.CompareTo(b.Index));
        for (int i = 0; i < items.Count; i++)
        {
            var item = items[i];
            if (item.Thing is not null)
                Paint(item.Thing);
            else
                PaintSheet(item.Sheet, camera.CullingMask);
        }
        items.Clear();
        painter.End();
    }

    static void Collect(Camera camera)
    {
        foreach (var scene in Scenes.Loaded)
            foreach (var root in scene.Roots)
                Collect(camera, root);
        foreach (var canvas in Canvas.All)
            if (canvas.Camera == camera && canvas.IsRoot)
                Add(canvas.SortingLayer, canvas.SortingOrder, 0, null, canvas.Transform);
            else if (canvas.OverrideSorting && canvas.RootCanvas.Camera == camera && !canvas.IsRoot)
                Add(canvas.SortingLayer, canvas.SortingOrder, 0, null, canvas.Transform);
    }

    static void Collect(Camera camera, GameObject o)
    {
        if (!o.ActiveSelf || o.Canvas is not null)
            return;
        if (o.Sorting is { Enabled: true } own)
        {
            Add(own.SortingLayer, own.SortingOrder, Vector3.Dot(o.Transform.Position, camera.SortAxis), null, o.Transform);
            return;
        }
        if ((camera.CullingMask & 1 << o.Layer) != 0)
            foreach (var r in o.Renderables)
                if (r.Enabled && (r.LocalBounds.Width == 0 || camera.Sees(r.WorldBounds)))
                    Add(r.SortingLayer, r.SortingOrder, Vector3.Dot(o.Transform.Position, camera.SortAxis), r, null);
        var children = o.Transform.Children;
        for (int i = 0; i < children.Count; i++)
            Collect(camera, children[i].GameObject);
    }

    static void Add(string layer, int order, float distance, Renderable thing, Transform sheet)
        => items.Add(new(Layers.SortingValue(layer), order, distance, items.Count, thing, sheet));

    /// <summary>A canvas or sorting group and all below it, child after child.</summary>
    static void PaintSheet(Transform top, int mask)
    {
        painter.Alpha = 1;
        for (var t = top.Parent; t is not null; t = t.Parent)
        {
            if (t.GameObject.Group is not { Enabled: true } group)
                continue;
            painter.Alpha *= group.Alpha;
            if (group.IgnoreParentGroups)
                break;
        }
        PaintTree(top, mask, true);
        painter.Alpha = 1;
    }

    static void PaintTree(Transform t, int mask, bool isTop)
    {
        var o = t.GameObject;
        if (!o.ActiveSelf || !isTop && (o.Canvas is { OverrideSorting: true, Enabled: true } || o.Sorting is { Enabled: true }))
            return;
        float alpha = painter.Alpha;
        if (o.Group is { Enabled: true } group)
            painter.Alpha = group.IgnoreParentGroups ? group.Alpha : alpha * group.Alpha;
        if (painter.Alpha > 0.002f)
        {
            if ((mask & 1 << o.Layer) != 0)
                foreach (var r in o.Renderables)
                    if (r.Enabled)
                        Paint(r);
            var window = o.Mask is { Enabled: true } ? o.Mask : null;
            if (window is not null)
            {
                var r = t is RectTransform rect ? rect.Rect : default;
                painter.Save();
                painter.Place(t.LocalToWorld, r.XMin, r.YMax, 1);
                window.Clip(painter);
            }
            for (int i = 0; i < t.Children.Count; i++)
                PaintTree(t.Children[i], mask, false);
            if (window is not null)
                painter.Restore();
        }
        painter.Alpha = alpha;
    }

    static void Paint(Renderable thing)
    {
        thing.Place(painter);
        try
        {
            thing.Paint(painter);
        }
        catch (Exception fault)
        {
            Logger.Exception(fault, thing);
        }
    }
}
