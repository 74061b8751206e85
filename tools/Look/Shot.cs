using System.Runtime.InteropServices;
using SkiaSharp;

namespace Look;

/// <summary>What the stage shows, without the sky behind it: so it can be told how much is there, and where.</summary>
public sealed class Shot : IDisposable
{
    const byte Faint = 16;
    const float Margin = 1.2f;
    const float MostZoom = 3;

    readonly SKBitmap pixels = new(Screen.Width, Screen.Height, SKImageInfo.PlatformColorType, SKAlphaType.Premul);
    readonly SKColor sky = SKColors.White;

    /// <param name="around">Fills the picture, as far as that stays sharp. In pixels from the upper left.</param>
    public Shot(SKRect? around = null)
    {
        using var canvas = new SKCanvas(pixels);
        canvas.Clear(SKColors.Transparent);
        if (around is { } box)
        {
            float zoom = Math.Clamp(Math.Min(Screen.Width / box.Width, Screen.Height / box.Height) / Margin, 1, MostZoom);
            var half = new Vector2(Screen.Width, Screen.Height) / 2;
            var middle = Vector2.Clamp(new(box.MidX, box.MidY), half / zoom, 2 * half - half / zoom);
            canvas.Translate(half.X, half.Y);
            canvas.Scale(zoom);
            canvas.Translate(-middle.X, -middle.Y);
        }
        var camera = Sky;
        var clear = camera?.Clear ?? default;
        if (camera is not null)
            (camera.Clear, sky) = (ClearMode.Nothing, (SKColor)new SKColorF(camera.Background.R, camera.Background.G, camera.Background.B));
        // The stage draws at its own size only; a recording of it can be played larger.
        using var recorder = new SKPictureRecorder();
        Stage.Draw(recorder.BeginRecording(SKRect.Create(Screen.Width, Screen.Height)));
        using var drawing = recorder.EndRecording();
        canvas.DrawPicture(drawing);
        camera?.Clear = clear;
        Measure();
    }

    public static Camera Sky => GameObject.Find("GameCamera")?.GetComponent<Camera>();

    /// <summary>How many pixels something is drawn on.</summary>
    public int Ink { get; private set; }
    public SKRect Box { get; private set; }
    public bool IsBlank => Ink < 12 || MemoryMarshal.Cast<byte, int>(pixels.GetPixelSpan()) is var all && !all.ContainsAnyExcept(all[0]);

    public bool IsLike(Shot other) => pixels.GetPixelSpan().SequenceEqual(other.pixels.GetPixelSpan());

    public byte[] ToPng(Shot behind = null)
    {
        using var surface = SKSurface.Create(pixels.Info);
        surface.Canvas.Clear(sky);
        foreach (var layer in new[] { behind, this }.OfType<Shot>())
        {
            using var image = SKImage.FromPixels(layer.pixels.Info, layer.pixels.GetPixels());
            surface.Canvas.DrawImage(image, 0, 0, new SKSamplingOptions());
        }
        using var all = surface.PeekPixels();
        using var data = all.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.Sub, 2));
        return data.ToArray();
    }

    public void Dispose() => pixels.Dispose();

    void Measure()
    {
        var bytes = pixels.GetPixelSpan();
        int width = pixels.Width, height = pixels.Height, left = width, top = height, right = 0, bottom = 0, ink = 0;
        // Every other pixel tells enough.
        for (int y = 0; y < height; y += 2)
            for (int x = 0; x < width; x += 2)
                if (bytes[4 * (y * width + x) + 3] > Faint)
                    (left, top, right, bottom, ink) = (x < left ? x : left, y < top ? y : top, x > right ? x : right, y, ink + 4);
        (Ink, Box) = (ink, new(left, top, right + 2, bottom + 2));
    }
}
