using SkiaSharp;

namespace Engine;

/// <summary>
/// Sprites in the size and colour in which they are seen. The processor copies such a picture ten times as fast as one that it has to scale;
/// a graphics card needs none.
/// </summary>
static class FittedPictures
{
    /// <summary>What is kept, counted in pictures of the whole screen: a small window needs less.</summary>
    const long MostScreens = 14;
    /// <summary>Pixels of a picture that is worth it.</summary>
    const int Least = 2000;
    /// <summary>Pixels that are made in a frame, unless one picture alone has more. The rest follow in the next frames.</summary>
    const int MostInFrame = 300_000;

    static readonly PictureStore<(SKImage, SKRect, SKSizeI, Color)> pictures = new(static () => MostScreens * 4 * Screen.Width * Screen.Height);
    static (long Tick, int Pixels) made;

    static FittedPictures() => Frame.Resetting += pictures.Clear;

    /// <summary>A sheet goes, and with it all that was made of it.</summary>
    internal static void Forget(SKImage sheet) => pictures.Remove(key => key.Item1 == sheet);

    /// <summary>The picture for a place on the surface. Null when the sprite had better be drawn as it is.</summary>
    internal static SKImage For(Sprite sprite, SKRectI place, Color tint)
    {
        if (Stage.Card is not null || (long)place.Width * place.Height < Least || place.Width > Offscreen.Largest || place.Height > Offscreen.Largest)
            return null;
        var key = (sprite.Texture.Image, sprite.Source, place.Size, tint);
        if (pictures.Find(key, out var known))
            return known.Image;
        int pixels = place.Width * place.Height, earlier = made.Tick == Clock.Tick ? made.Pixels : 0;
        if (earlier > 0 && earlier + pixels > MostInFrame)
            return null;
        made = (Clock.Tick, earlier + pixels);
        Offscreen.Begin(place.Width, place.Height, 1, 0, 0).Image(sprite.Texture, sprite.Source, SKRect.Create(place.Width, place.Height), tint);
        return pictures.Add(key, Offscreen.End()).Image;
    }
}
