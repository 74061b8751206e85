using QTK;
using SkiaSharp;

namespace Look;

/// <summary>
/// How much of a slot's piece is to be seen at this moment. It is drawn alone, to know its own pixels, and then the stage with the piece cut out:
/// where a hole is left, nothing stands in front of it.
/// </summary>
public sealed class SeenPiece
{
    /// <summary>Stage pixels for a measured one.</summary>
    const int Step = 4;
    /// <summary>The piece may reach beyond the stage: so many stages wide and high is the picture of it alone.</summary>
    const int Reach = 3;
    /// <summary>No camera shows this object layer otherwise.</summary>
    const int OwnLayer = 30;
    /// <summary>Shadows and glows are fainter.</summary>
    const byte Solid = 160;
    /// <summary>What lies over the piece hides it from this opacity on. A dialog's shade does.</summary>
    const byte Hiding = 96;

    readonly Camera town = TownCamera.Current.m_camera;
    readonly List<SpriteRenderer> parts;
    readonly Rect? part;
    int whole, inside, seen;

    /// <param name="withScreen">Whether what the screen shows over the town counts, such as its bars and dialogs.</param>
    /// <param name="part">Counts only what lies in this box of the world; null for all of the piece.</param>
    public SeenPiece(int slotId, bool withScreen = true, Rect? part = null)
    {
        this.part = part;
        parts = TownSlotManager.Instance.GetLook(slotId)?.GameObject.GetComponentsInChildren<SpriteRenderer>() ?? [];
        if (parts.Count > 0)
            Measure(withScreen);
    }

    /// <summary>The share of the piece that lies in the picture, and under none of the screen's bars.</summary>
    public float Inside => (float)inside / Math.Max(1, whole);
    /// <summary>The share of the piece that can be seen.</summary>
    public float Seen => (float)seen / Math.Max(1, whole);
    /// <summary>How much can be seen, in square design units of the screen.</summary>
    public float Area => seen * Step * Step / (Canvas.ScaleFactor * Canvas.ScaleFactor);
    /// <summary>Where it can be seen, in stage pixels from the lower left.</summary>
    public List<Vector2> Points { get; } = [];

    public override string ToString() => FormattableString.Invariant($"{Inside:0%} in the picture, {Seen:0%} seen, {Area:0} square units");

    void Measure(bool withScreen)
    {
        var masks = Camera.All.Select(static camera => (camera, camera.CullingMask, camera.Clear)).ToList();
        var looks = parts.ConvertAll(static part => (part.GameObject.Layer, part.Material, part.Blend));
        float size = town.OrthographicSize;
        foreach (var part in parts)
            (part.GameObject.Layer, part.Material, part.Blend) = (OwnLayer, null, BlendMode.Normal);
        try
        {
            foreach (var (camera, _, _) in masks)
                (camera.CullingMask, camera.Clear) = (0, ClearMode.Nothing);
            (town.CullingMask, town.OrthographicSize) = (1 << OwnLayer, size * Reach);
            using var alone = Draw(Reach, SKColors.Transparent);
            town.OrthographicSize = size;
            parts.ForEach(static part => part.Blend = BlendMode.Cut);
            foreach (var (camera, mask, clear) in masks)
                if (withScreen && camera != town)
                    (camera.CullingMask, camera.Clear) = (mask, clear);
            using var uncovered = Draw(1, SKColors.Black);
            town.CullingMask = masks.Find(old => old.camera == town).CullingMask | 1 << OwnLayer;
            using var all = Draw(1, SKColors.Black);
            Count(alone, uncovered, all);
        }
        finally
        {
            town.OrthographicSize = size;
            foreach (var (camera, mask, clear) in masks)
                (camera.CullingMask, camera.Clear) = (mask, clear);
            foreach (var (part, look) in parts.Zip(looks))
                (part.GameObject.Layer, part.Material, part.Blend) = look;
        }
    }

    /// <param name="stages">How many stages' width the camera has been set to show.</param>
    static SKBitmap Draw(int stages, SKColor ground)
    {
        using var recorder = new SKPictureRecorder();
        Stage.Draw(recorder.BeginRecording(SKRect.Create(Screen.Width, Screen.Height)));
        using var drawing = recorder.EndRecording();
        var pixels = new SKBitmap(Screen.Width * stages / Step, Screen.Height * stages / Step, SKImageInfo.PlatformColorType, SKAlphaType.Premul);
        using var canvas = new SKCanvas(pixels);
        canvas.Clear(ground);
        canvas.Scale((float)stages / Step);
        canvas.DrawPicture(drawing);
        return pixels;
    }

    void Count(SKBitmap alone, SKBitmap uncovered, SKBitmap all)
    {
        var own = alone.GetPixelSpan();
        var free = uncovered.GetPixelSpan();
        var left = all.GetPixelSpan();
        // Far beyond the piece when all of it counts.
        var box = part ?? new(-1000, -1000, 2000, 2000);
        var (from, to) = (InMeasure(box.Min), InMeasure(box.Max));
        int startX = (alone.Width - all.Width) / 2, startY = (alone.Height - all.Height) / 2;
        for (int y = 0; y < alone.Height; y++)
            for (int x = 0; x < alone.Width; x++)
            {
                byte solid = own[4 * (y * alone.Width + x) + 3];
                int px = x - startX, py = y - startY;
                if (solid < Solid || px < from.X || px > to.X || py > from.Y || py < to.Y)
                    continue;
                whole++;
                if (px < 0 || py < 0 || px >= all.Width || py >= all.Height)
                    continue;
                int at = 4 * (py * all.Width + px) + 3;
                int most = byte.MaxValue - solid + Hiding;
                if (free[at] < most)
                    inside++;
                if (left[at] >= most)
                    continue;
                seen++;
                Points.Add(new((px + 0.5f) * Step, Screen.Height - (py + 0.5f) * Step));
            }

        Vector2 InMeasure(Vector2 point)
        {
            var at = town.WorldToScreen(new(point, 0));
            return new Vector2(at.X, Screen.Height - at.Y) / Step;
        }
    }
}
