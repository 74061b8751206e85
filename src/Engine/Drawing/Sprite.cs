using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>A piece of a texture that is shown as one picture.</summary>
public sealed class Sprite
{
    /// <summary>The piece in texture pixels, counted from the upper left.</summary>
    internal readonly SKRect Source;
    SKLattice lattice;
    SKShader tile;

    /// <summary>Where that piece lies in the whole picture, as shares of it from the upper left: transparent edges are not stored.</summary>
    internal readonly SKRect Kept;

    public string Name;
    public readonly Texture Texture;
    /// <summary>The native size in design units.</summary>
    public readonly Vector2 Size;
    /// <summary>The share of the picture that stands on the object's position.</summary>
    public readonly Vector2 Pivot;
    /// <summary>Left, bottom, right, top edges that keep their size when the picture is stretched, in design units.</summary>
    public readonly Vector4 Border;
    public readonly float PixelsPerUnit;

    public Sprite(string name, Texture texture, SKRect source, Vector2 pivot, Vector4 border = default, float pixelsPerUnit = 100, SKRect? kept = null)
    {
        (Name, Texture, Source, Pivot, Border, PixelsPerUnit) = (name, texture, source, pivot, border, pixelsPerUnit);
        Kept = kept ?? new(0, 0, 1, 1);
        Size = new Vector2(source.Width / Kept.Width, source.Height / Kept.Height) / texture.Scale;
    }

    /// <summary>The lines between border and middle, in texture pixels.</summary>
    internal SKLattice Lattice => lattice.XDivs is not null ? lattice : lattice = new SKLattice
    {
        Bounds = SKRectI.Round(Source),
        XDivs = Cuts(Source.Left, Source.Right, Border.X, Border.Z),
        YDivs = Cuts(Source.Top, Source.Bottom, Border.W, Border.Y),
    };

    /// <summary>The middle lies between two lines, or goes on to the end after one.</summary>
    int[] Cuts(float from, float to, float before, float after)
    {
        int first = (int)MathF.Round(from + before * Texture.Scale);
        int second = Math.Max(first + 1, (int)MathF.Round(to - after * Texture.Scale));
        return second < (int)MathF.Round(to) ? [first, second] : [first];
    }

    /// <summary>Paint that repeats the picture in design units, from the lower left.</summary>
    internal SKShader Tile
    {
        get
        {
            if (tile is not null)
                return tile;
            var part = Texture.Image.Subset(SKRectI.Round(Source));
            var place = SKMatrix.CreateScale(1 / Texture.Scale, 1 / Texture.Scale);
            return tile = part.ToShader(SKShaderTileMode.Repeat, SKShaderTileMode.Repeat, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Nearest),
                place);
        }
    }

    /// <summary>The whole texture, with its pivot in the middle.</summary>
    public static Sprite Whole(Texture texture)
        => new(texture.Name, texture, SKRect.Create(texture.PixelWidth, texture.PixelHeight), new(0.5f));

    /// <summary>Whether the picture hides what lies behind it, at a place given in shares of it from the upper left.</summary>
    internal bool IsSolidAt(float x, float y)
    {
        const byte solid = 128;
        x = Source.Left + (x - Kept.Left) / Kept.Width * Source.Width;
        y = Source.Top + (y - Kept.Top) / Kept.Height * Source.Height;
        if (x < Source.Left || x >= Source.Right || y < Source.Top || y >= Source.Bottom)
            return false;
        using var pixels = Texture.Image.PeekPixels();
        return pixels is null || pixels.GetPixelColor((int)x, (int)y).Alpha >= solid;
    }

    /// <summary>The piece as a picture of its own.</summary>
    public Texture Cut() => new(Name, Texture.Image.Subset(SKRectI.Round(Source)), Texture.Scale);

    /// <summary>The same picture under another name.</summary>
    public Sprite Copy(string name) => new(name, Texture, Source, Pivot, Border, PixelsPerUnit, Kept);
}
