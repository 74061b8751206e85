using SkiaSharp;

namespace Tests;

/// <summary>Draws frame after frame only where they change, and compares each picture with one that is drawn whole.</summary>
public sealed class PiecewiseView : IDisposable
{
    /// <summary>Slanting edges differ a little where pieces meet.</summary>
    const int MostDifference = 40;

    readonly StageView view = new();
    readonly SKSurface pieces = SKSurface.Create(new SKImageInfo(Screen.Width, Screen.Height));
    readonly SKSurface whole = SKSurface.Create(new SKImageInfo(Screen.Width, Screen.Height));
    bool isBegun;

    /// <summary>Pixels that the last frame drew anew.</summary>
    public int Drawn { get; private set; }

    public void Show()
    {
        view.Look(!isBegun);
        isBegun = true;
        Drawn = 0;
        using (var parts = view.Changes.CreateRectIterator())
            while (parts.Next(out var part))
                Drawn += part.Width * part.Height;
        pieces.Canvas.Save();
        pieces.Canvas.ClipRegion(view.Changes);
        view.Draw(pieces.Canvas);
        pieces.Canvas.Restore();
        view.Draw(whole.Canvas);
        var a = pieces.PeekPixels().GetPixelSpan();
        var b = whole.PeekPixels().GetPixelSpan();
        if (a.SequenceEqual(b))
            return;
        for (int i = 0; i < a.Length; i++)
            if (Math.Abs(a[i] - b[i]) > MostDifference)
                Assert.Fail($"at {i / 4 % Screen.Width}, {i / 4 / Screen.Width} something old is left");
    }

    public void Dispose()
    {
        view.Dispose();
        pieces.Dispose();
        whole.Dispose();
    }
}
