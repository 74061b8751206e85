using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>
/// Pictures of boxes, shared by all boxes of the same look and height. Where a look allows it, a narrow picture serves every width.
/// </summary>
static class BoxPictures
{
    const long MostBytes = 96 << 20;

    readonly record struct Key(BoxLook Look, int Width, int Height, float Scale);

    sealed class Picture
    {
        internal SKImage Image;
        /// <summary>From the picture's corner to the box's, in pixels.</summary>
        internal SKPointI Corner;
        internal long LastUse;
        internal long Bytes => (long)Image.Width * Image.Height * 4;
    }

    static readonly Dictionary<Key, Picture> pictures = [];
    static long bytes;
    static long uses;

    static BoxPictures() => Frame.Resetting += Clear;

    /// <returns>False when a picture would be too large.</returns>
    internal static bool Draw(Painter painter, BoxLook look, Vector2 size, bool isStill, Color tint)
    {
        // What moves or grows uses the picture for the size at which it will probably rest.
        float scale = isStill ? painter.PixelScale : MathF.Max(Canvas.ScaleFactor, painter.PixelScale / 2);
        int width = Math.Max(1, (int)MathF.Round(size.X * scale));
        int height = Math.Max(1, (int)MathF.Round(size.Y * scale));
        float cap = (look.RadiusOf(size.X, size.Y) + look.Softness) * scale;
        int middle = look.IsStretchable && width > 2 * cap + 4 ? (int)MathF.Ceiling(cap) + 1 : 0;
        var key = new Key(look, middle > 0 ? 0 : width, height, scale);
        if (!pictures.TryGetValue(key, out var picture))
        {
            if (width > Offscreen.Largest || height > Offscreen.Largest)
                return false;
            picture = Make(look, middle > 0 ? 2 * middle + 1 : width, height, scale);
            pictures.Add(key, picture);
            bytes += picture.Bytes;
            if (bytes > MostBytes)
                DropOldest();
        }
        picture.LastUse = ++uses;
        if (middle == 0)
            painter.Picture(picture.Image, -picture.Corner.X, -picture.Corner.Y, scale, tint);
        else
            painter.Picture(picture.Image, -picture.Corner.X, -picture.Corner.Y, middle + picture.Corner.X, width - (2 * middle + 1), scale, tint);
        return true;
    }

    static Picture Make(BoxLook look, int width, int height, float scale)
    {
        var reach = look.Reach;
        int left = (int)MathF.Ceiling(reach.Left * scale);
        int top = (int)MathF.Ceiling(reach.Top * scale);
        int right = (int)MathF.Ceiling(reach.Right * scale);
        int bottom = (int)MathF.Ceiling(reach.Bottom * scale);
        look.Draw(Offscreen.Begin(left + width + right, top + height + bottom, scale, left, top), width / scale, height / scale);
        return new() { Image = Offscreen.End(), Corner = new(left, top) };
    }

    static void DropOldest()
    {
        foreach (var (key, picture) in pictures.OrderBy(p => p.Value.LastUse).Take(pictures.Count / 2).ToArray())
        {
            pictures.Remove(key);
            bytes -= picture.Bytes;
            picture.Image.Dispose();
        }
    }

    static void Clear()
    {
        foreach (var picture in pictures.Values)
            picture.Image.Dispose();
        pictures.Clear();
        bytes = 0;
    }
}
