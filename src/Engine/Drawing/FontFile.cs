using HarfBuzzSharp;
using SkiaSharp;

namespace Engine;

/// <summary>The letters of one font file: some alphabets of a family in one weight.</summary>
public sealed class FontFile
{
    const int Em = 1000;
    const float Slant = -0.2f;

    // Letters that melt into each other would have no place of their own.
    static readonly Feature[] features = [Feature.Parse("-liga"), Feature.Parse("-clig")];
    static readonly HarfBuzzSharp.Buffer buffer = new();

    readonly SKTypeface typeface;
    readonly HarfBuzzSharp.Font shaper;
    readonly SKFont font;

    internal FontFile(SKTypeface typeface)
    {
        this.typeface = typeface;
        font = new SKFont(typeface, Em) { Subpixel = true, LinearMetrics = true, Hinting = SKFontHinting.None, Edging = SKFontEdging.Antialias };
        (Ascent, Descent) = (-font.Metrics.Ascent / Em, font.Metrics.Descent / Em);
        shaper = new HarfBuzzSharp.Font(new Face(Table));
        shaper.SetScale(Em, Em);
        shaper.SetFunctionsOpenType();
    }

    public static FontFile Read(string path)
    {
        using var bytes = SKData.CreateCopy(AssetFile.ReadBytes(path));
        return new(SKTypeface.FromData(bytes) ?? throw new FormatException($"'{path}' holds no letters"));
    }

    /// <summary>From the baseline up and down, as shares of the size.</summary>
    internal float Ascent { get; }
    internal float Descent { get; }

    internal bool Has(int character) => font.ContainsGlyph(character);

    /// <summary>The letters at a size. It changes with the next call.</summary>
    internal SKFont At(float size, bool isSlanted)
    {
        font.Size = size;
        font.SkewX = isSlanted ? Slant : 0;
        return font;
    }

    /// <summary>Sets a stretch of a text side by side, pairs drawn together as the font wants it.</summary>
    internal void Shape(ReadOnlySpan<char> text, int from, int length, int style, List<Glyph> into)
    {
        buffer.ClearContents();
        buffer.AddUtf16(text, from, length);
        buffer.GuessSegmentProperties();
        shaper.Shape(buffer, features);
        var infos = buffer.GetGlyphInfoSpan();
        var places = buffer.GetGlyphPositionSpan();
        for (int i = 0; i < infos.Length; i++)
        {
            ref readonly var p = ref places[i];
            into.Add(new()
            {
                File = this,
                Id = (ushort)infos[i].Codepoint,
                Character = (int)infos[i].Cluster,
                Style = style,
                Advance = (float)p.XAdvance / Em,
                Right = (float)p.XOffset / Em,
                Up = (float)p.YOffset / Em,
            });
        }
    }

    unsafe Blob Table(Face face, Tag tag)
    {
        if (!typeface.TryGetTableData(tag, out var data))
            return null;
        fixed (byte* start = data)
            return new Blob((nint)start, data.Length, MemoryMode.Duplicate);
    }
}
