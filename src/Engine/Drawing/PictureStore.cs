using SkiaSharp;

namespace Engine;

/// <summary>Pictures that the engine makes of things and uses again, up to an amount of memory: then those go that nobody has used for longest.</summary>
sealed class PictureStore<TKey>(Func<long> mostBytes)
{
    internal sealed class Picture
    {
        internal SKImage Image;
        /// <summary>From the picture's corner to the thing's, in pixels.</summary>
        internal SKPointI Corner;
        internal long LastUse;
        internal long Bytes => (long)Image.Width * Image.Height * 4;
    }

    readonly Dictionary<TKey, Picture> pictures = [];
    long bytes;
    long uses;

    internal bool Find(TKey key, out Picture picture)
    {
        if (!pictures.TryGetValue(key, out picture))
            return false;
        picture.LastUse = ++uses;
        return true;
    }

    internal Picture Add(TKey key, SKImage image, SKPointI corner = default)
    {
        var picture = new Picture { Image = image, Corner = corner, LastUse = ++uses };
        pictures.Add(key, picture);
        bytes += picture.Bytes;
        if (bytes > mostBytes())
            DropOldest();
        return picture;
    }

    internal void Clear()
    {
        foreach (var picture in pictures.Values)
            picture.Image.Dispose();
        pictures.Clear();
        bytes = 0;
    }

    internal void Remove(Predicate<TKey> matches) => Drop(pictures.Where(p => matches(p.Key)));

    void DropOldest() => Drop(pictures.OrderBy(p => p.Value.LastUse).Take(pictures.Count / 2));

    void Drop(IEnumerable<KeyValuePair<TKey, Picture>> some)
    {
        foreach (var (key, picture) in some.ToArray())
        {
            pictures.Remove(key);
            bytes -= picture.Bytes;
            picture.Image.Dispose();
        }
    }
}
