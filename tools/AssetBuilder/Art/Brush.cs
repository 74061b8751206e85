using System.Globalization;
using System.Xml.Linq;
using SkiaSharp;
using Svg.Skia;

namespace AssetBuilder.Art;

/// <summary>Turns a drawing into pixels.</summary>
static class Brush
{
    /// <summary>The whole view box, as many pixels to a unit as the scale says.</summary>
    internal static SKBitmap Paint(XElement drawing, float scale)
    {
        var box = Drawing.Numbers((string)drawing.Attribute("viewBox"));
        // Its own size would scale the drawing a second time.
        drawing.SetAttributeValue("width", box[2]);
        drawing.SetAttributeValue("height", box[3]);
        foreach (var matrix in drawing.Descendants().Where(e => e.Name.LocalName == "feColorMatrix"))
            Calm(matrix);
        using var svg = new SKSvg();
        var picture = svg.FromSvg(drawing.ToString(SaveOptions.DisableFormatting));
        var size = new SKSizeI((int)MathF.Ceiling(box[2] * scale), (int)MathF.Ceiling(box[3] * scale));
        // Inner shadows leave hard edges: drawn twice as large and shrunk, they are smooth.
        bool isHard = drawing.Attribute("data-smooth") is null && drawing.Descendants().Any(e => e.Name.LocalName == "filter");
        var pixels = isHard ? Paint(picture, new(size.Width * 2, size.Height * 2), scale * 2) : Paint(picture, size, scale);
        if (!isHard)
            return pixels;
        using (pixels)
        {
            var half = Blank(size);
            pixels.ScalePixels(half, new SKSamplingOptions(SKFilterMode.Linear));
            return half;
        }
    }

    static SKBitmap Paint(SKPicture picture, SKSizeI size, float scale)
    {
        var pixels = Blank(size);
        using var canvas = new SKCanvas(pixels);
        canvas.Clear();
        canvas.Scale(scale);
        if (picture is not null)
            canvas.DrawPicture(picture);
        return pixels;
    }

    internal static SKBitmap Blank(SKSizeI size) => new(new SKImageInfo(size.Width, size.Height, SKColorType.Bgra8888, SKAlphaType.Premul));

    /// <summary>The renderer takes the constant column of a colour matrix for bytes, which turns every coloured inner shadow white.</summary>
    static void Calm(XElement matrix)
    {
        if ((string)matrix.Attribute("type") is not (null or "matrix") || matrix.Attribute("values") is not { } values)
            return;
        var numbers = Drawing.Numbers(values.Value);
        for (int i = 4; i < numbers.Length; i += 5)
            numbers[i] /= 255;
        values.Value = string.Join(' ', numbers.Select(n => n.ToString(CultureInfo.InvariantCulture)));
    }

    /// <summary>The smallest area that holds everything visible; none when there is nothing.</summary>
    internal static unsafe SKRectI Bounds(SKBitmap pixels)
    {
        int width = pixels.Width, height = pixels.Height, left = width, right = -1, top = -1, bottom = -1;
        var at = (uint*)pixels.GetPixels();
        for (int y = 0; y < height; y++, at += width)
        {
            int first = 0, last = width - 1;
            while (first < width && at[first] >> 24 < 3)
                first++;
            if (first == width)
                continue;
            while (at[last] >> 24 < 3)
                last--;
            (left, right) = (Math.Min(left, first), Math.Max(right, last));
            top = top < 0 ? y : top;
            bottom = y;
        }
        return right < 0 ? default : new SKRectI(left, top, right + 1, bottom + 1);
    }
}
