using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine;

/// <summary>Draws the world: camera after camera, and for each the things of the world and the canvases by sorting layer, order and distance.</summary>
public static class Stage
{
    /// <summary>Something drawn in its turn: a thing, or a sheet or group with all below it.</summary>
    readonly record struct Item(int Layer, int Order, float Distance, int Index, float Alpha, Renderable Thing, Transform Top);

    const long CardMemory = 512 << 20;
    /// <summary>For smaller copies of atlas pages, and for letters: too little and they are made anew in every frame.</summary>
    const long PictureMemory = 256 << 20;
    const long LetterMemory = 16 << 20;
    /// <summary>What has less opacity isn't drawn.</summary>
    internal const float Invisible = 0.002f;

    static readonly List<Item> items = new(256);
    static readonly Painter painter = new();
    static Camera camera;
    static float aspect;
    static GRContext card;

    static Stage()
    {
        SKGraphics.SetResourceCacheTotalByteLimit(PictureMemory);
        SKGraphics.SetFontCacheLimit(LetterMemory);
    }

    /// <summary>
    /// The graphics card that the window is drawn with, if any. Pictures are brought there when they are first drawn and stay there.
    /// </summary>
    public static GRContext Card
    {
        get => card;
        set
        {
            card = value;
            card?.SetResourceCacheLimit(CardMemory);
        }
    }

    /// <summary>Makes the card let go of pictures that are gone. By itself it keeps them until its memory is full.</summary>
    internal static void FreeOnCard() => card?.PurgeUnlockedResources(true);

    /// <summary>Draws the present frame on a canvas: from its origin on, as large as the screen.</summary>
    public static void Draw(SKCanvas target) => Draw(target, null);

    /// <param name="strokes">Records all that is painted.</param>
    internal static void Draw(SKCanvas target, Strokes strokes)
    {
        Sheets.NoteDrawing();
        Camera.SortByDepth();
        for (int i = 0; i < Camera.All.Count; i++)
            if (Camera.All[i] is { Target: { } picture } drawing)
                Draw(drawing, picture.Redraw(), picture.PixelWidth, picture.PixelHeight);
        painter.Strokes = strokes;
        for (int i = 0; i < Camera.All.Count; i++)
            if (Camera.All[i].Target is null)
                Draw(Camera.All[i], target, Screen.Width, Screen.Height);
        painter.Strokes = null;
    }

    /// <summary>What one camera sees, as a picture. It may be switched off.</summary>
    public static Texture Capture(Camera camera, int width, int height) => Capture(width, height, canvas => Draw(camera, canvas, width, height));

    /// <summary>A part of what a camera sees, in stage pixels from the lower left.</summary>
    public static Texture Capture(Camera camera, Rect pixels)
        => Capture((int)pixels.Width, (int)pixels.Height, canvas =>
        {
            canvas.Translate(-(int)pixels.X, (int)pixels.YMax - Screen.Height);
            Draw(camera, canvas, Screen.Width, Screen.Height);
        });

    /// <summary>The present frame as a picture, drawn without any window.</summary>
    public static Texture Capture() => Capture(Screen.Width, Screen.Height, Draw);

    static Texture Capture(int width, int height, Action<SKCanvas> draw)
    {
        using var surface = CreateSurface(width, height);
        draw(surface.Canvas);
        // Copied from the graphics card's memory into the program's; without a card this is the picture itself.
        var seen = surface.Snapshot();
        var pixels = seen.ToRasterImage(true);
        if (pixels != seen)
            seen.Dispose();
        return new Texture("Capture", pixels);
    }

    internal static SKSurface CreateSurface(int width, int height)
    {
        // This order of colours is the one that the processor draws quickly.
        var info = new SKImageInfo(width, height, card is null ? SKImageInfo.PlatformColorType : SKColorType.Rgba8888, SKAlphaType.Premul);
        var surface = card is null ? SKSurface.Create(info) : SKSurface.Create(card, true, info);
        surface.Canvas.Clear(SKColors.Transparent);
        return surface;
    }

    static void Draw(Camera through, SKCanvas target, int width, int height)
    {
        Camera.Announce(through);
        (camera, aspect) = (through, (float)width / height);
        painter.Begin(target, through.WorldToPixels(width, height));
        if (through.Clear == ClearMode.Color)
            painter.Clear(through.Background);
        int from = items.Count;
        if (through.ShowsWorld)
            CollectWorld();
        CollectSheets();
        PaintFrom(from);
        painter.End();
    }

    static void CollectWorld()
    {
        for (int s = 0; s < Scenes.Loaded.Count; s++)
        {
            var roots = Scenes.Loaded[s].Roots;
            for (int i = 0; i < roots.Count; i++)
                Collect(roots[i], 1);
        }
    }

    static void CollectSheets()
    {
        for (int i = 0; i < Canvas.All.Count; i++)
        {
            var canvas = Canvas.All[i];
            if (canvas.IsSheet && canvas.IsShownBy(camera))
                Add(canvas.SortingLayer, canvas.SortingOrder, canvas.FitsStage ? 0
                    : DistanceOf(canvas.Transform), AlphaAround(canvas.Transform), null, canvas.Transform);
        }
        for (int i = 0; i < SortingGroup.All.Count; i++)
        {
            var group = SortingGroup.All[i];
            if (group.GetComponentInParent<Canvas>() is { } canvas && canvas.Transform != group.Transform && canvas.IsShownBy(camera))
                Add(group.SortingLayer, group.SortingOrder, 0, AlphaAround(group.Transform), null, group.Transform);
        }
    }

    static void Collect(GameObject o, float alpha)
    {
        if (!o.ActiveSelf || o.Canvas is not null)
            return;
        if (o.Sorting is { Enabled: true } sorting)
            Add(sorting.SortingLayer, sorting.SortingOrder, DistanceOf(o.Transform), alpha, null, o.Transform);
        else if (o.Mask is { Enabled: true })
            Add("Default", 0, DistanceOf(o.Transform), alpha, null, o.Transform);
        else
            CollectInside(o, alpha);
    }

    static void CollectInside(GameObject o, float alpha)
    {
        alpha = Fade(o, alpha);
        if (alpha < Invisible)
            return;
        if ((camera.CullingMask & 1 << o.Layer) != 0)
            foreach (var r in o.Renderables)
                if (r.Enabled && (r.LocalBounds.Width == 0 || camera.Sees(r.WorldBounds, aspect)))
                    Add(r.SortingLayer, r.SortingOrder, DistanceOf(o.Transform), alpha, r, null);
        var children = o.Transform.Children;
        for (int i = 0; i < children.Count; i++)
            Collect(children[i].GameObject, alpha);
    }

    static void Add(string layer, int order, float distance, float alpha, Renderable thing, Transform top)
        => items.Add(new(Layers.SortingValue(layer), order, distance, items.Count, alpha, thing, top));

    static float DistanceOf(Transform t) => Vector3.Dot(t.Position, camera.SortAxis);

    static float Fade(GameObject o, float alpha)
        => o.Group is { Enabled: true } group ? group.IgnoreParentGroups ? group.Alpha : alpha * group.Alpha : alpha;

    /// <summary>The opacity of all groups above something that is not drawn together with them.</summary>
    static float AlphaAround(Transform t)
    {
        float alpha = 1;
        for (t = t.Parent; t is not null; t = t.Parent)
        {
            if (t.GameObject.Group is not { Enabled: true } group)
                continue;
            alpha *= group.Alpha;
            if (group.IgnoreParentGroups)
                break;
        }
        return alpha;
    }

    /// <summary>Sorts and draws what has been collected from an item on, and forgets it.</summary>
    static void PaintFrom(int first)
    {
        int end = items.Count;
        // The list's own sort of a part would allocate each time.
        CollectionsMarshal.AsSpan(items)[first..].Sort(BackToFront);
        for (int i = first; i < end; i++)
        {
            var item = items[i];
            painter.Alpha = item.Alpha;
            if (item.Thing is not null)
                Paint(item.Thing);
            else if (item.Top is RectTransform)
                PaintTree(item.Top, true);
            else
                PaintGroup(item.Top);
        }
        items.RemoveRange(first, end - first);
    }

    static int BackToFront(Item a, Item b)
        => a.Layer != b.Layer ? a.Layer.CompareTo(b.Layer)
            : a.Order != b.Order ? a.Order.CompareTo(b.Order)
            : a.Distance != b.Distance ? b.Distance.CompareTo(a.Distance)
            : a.Index.CompareTo(b.Index);

    /// <summary>A group of the world: its own things among themselves, by layer, order and distance.</summary>
    static void PaintGroup(Transform top)
    {
        float alpha = painter.Alpha;
        var window = Open(top);
        int from = items.Count;
        CollectInside(top.GameObject, alpha);
        PaintFrom(from);
        Close(top, window);
    }

    /// <summary>Everything on a sheet, child after child.</summary>
    static void PaintTree(Transform t, bool isTop)
    {
        var o = t.GameObject;
        if (!o.ActiveSelf || !isTop && o.IsSheet)
            return;
        float alpha = painter.Alpha;
        painter.Alpha = Fade(o, alpha);
        if (painter.Alpha > Invisible)
        {
            if ((camera.CullingMask & 1 << o.Layer) != 0 && o.Mask is not { Enabled: true, ShowsGraphics: false })
                foreach (var r in o.Renderables)
                    if (r.Enabled)
                        Paint(r);
            var window = Open(t);
            for (int i = 0; i < t.Children.Count; i++)
                PaintTree(t.Children[i], false);
            Close(t, window);
        }
        painter.Alpha = alpha;
    }

    static Mask Open(Transform t)
    {
        if (t.GameObject.Mask is not { Enabled: true } window)
            return null;
        painter.Save();
        PlaceOnCorner(t);
        window.Clip(painter);
        return window;
    }

    static void Close(Transform t, Mask window)
    {
        if (window is null)
            return;
        PlaceOnCorner(t);
        window.Finish(painter);
        painter.Restore();
    }

    static void PlaceOnCorner(Transform t)
    {
        var r = t is RectTransform rect ? rect.Rect : default;
        painter.Place(t.LocalToWorld, r.XMin, r.YMax, 1);
    }

    static void Paint(Renderable thing)
    {
        thing.Place(painter);
        try
        {
            if (thing.IsPlain)
                thing.Paint(painter);
            else
                PaintWith(thing.Material, thing);
        }
        catch (Exception fault)
        {
            Logger.Exception(fault, thing);
        }
    }

    static void PaintWith(Material material, Renderable thing)
    {
        float alpha = painter.Alpha;
        painter.Save();
        painter.Alpha *= material.Color.A;
        painter.Blend = thing.Blend;
        painter.Recolor = Recolor.Tint(material.Color);
        if (Effect.Find(material.Shader) is { } effect)
            effect.Paint(painter, material, thing);
        else
            thing.Paint(painter);
        (painter.Alpha, painter.Blend, painter.Recolor) = (alpha, BlendMode.Normal, null);
        painter.Restore();
    }
}
