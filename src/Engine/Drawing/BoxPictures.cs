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

    static readonly PictureStore<Key> pictures = new(static () => MostBytes);

    static BoxPictures() => Frame.Resetting += pictures.Clear;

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
        if (!pictures.Find(key, out var picture))
        {
            if (width > Offscreen.Largest || height > Offscreen.Largest)
                return false;
            picture = Make(key, middle > 0 ? 2 * middle + 1 : width);
        }
        if (middle == 0)
            painter.Picture(picture.Image, -picture.Corner.X, -picture.Corner.Y, scale, tint);
        else
            painter.Picture(picture.Image, -picture.Corner.X, -picture.Corner.Y, middle + picture.Corner.X, width - (2 * middle + 1), scale, tint);
        return true;
    }

    static PictureStore<Key>.Picture Make(Key key, int width)
    {
        var (look, _, height, scale) = key;
        var reach = look.Reach;
        int left = (int)MathF.Ceiling(reach.Left * scale);
        int top = (int)MathF.Ceiling(reach.Top * scale);
        int right = (int)MathF.Ceiling(reach.Right * scale);
        int bottom = (int)MathF.Ceiling(reach.Bottom * scale);
        look.Draw(Offscreen.Begin(left + width + right, top + height + bottom, scale, left, top), width / scale, height / scale);
        return pictures.Add(key, Offscreen.End(), new(left, top));
    }
}
