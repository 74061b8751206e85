using System.Security.Cryptography;
using SkiaSharp;

namespace AssetBuilder.Art;

/// <summary>A picture ready for its atlas: its pixels, and the part of them that is worth keeping.</summary>
sealed record Drawn(string Name, SKBitmap Pixels, SKRectI Kept, float Scale)
{
    /// <summary>The point that stands on the object's position, as a share of the whole, from the lower left.</summary>
    public SKPoint Pivot { get; init; } = new(0.5f, 0.5f);
    /// <summary>Left, bottom, right and top edges that are not stretched, in design units.</summary>
    public float[] Border { get; init; } = [0, 0, 0, 0];
    /// <summary>The size of the whole in pixels.</summary>
    public SKSizeI Size { get; init; } = new(Pixels.Width, Pixels.Height);
    /// <summary>Where the kept part lies in the whole.</summary>
    public SKPointI Inset { get; init; } = new(Kept.Left, Kept.Top);

    /// <summary>The same for pictures that can share their pixels.</summary>
    internal string Hash()
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        var rows = Pixels.GetPixelSpan();
        for (int y = Kept.Top; y < Kept.Bottom; y++)
            hash.AppendData(rows.Slice((y * Pixels.Width + Kept.Left) * 4, Kept.Width * 4));
        return $"{Kept.Width} {Convert.ToHexString(hash.GetHashAndReset())}";
    }

    /// <summary>What the game needs to cut it out again: place on the page, whole size, inset, pivot, border.</summary>
    internal string Describe(SKPointI at) => FormattableString.Invariant(
        $"{at.X} {at.Y} {Kept.Width} {Kept.Height} {Size.Width} {Size.Height} {Inset.X} {Inset.Y} {Pivot.X:0.####} {Pivot.Y:0.####} {string.Join(' ', Border)}");
}
