using System.Globalization;
using System.Numerics;

namespace Engine;

/// <summary>
/// Where a rectangle lies, as one reads it off a picture: left, top, width and height in the parent's design size,
/// and the edges that it keeps to when the parent is larger than drawn.
/// </summary>
static class Placement
{
    static readonly char[] gaps = [' ', ','];

    /// <summary>Does what an element's own attributes say about place, size and sight. What can't be read is a <see cref="FormatException"/>.</summary>
    internal static void Set(GameObject node, Words words)
    {
        node.Tag = words.Get("tag") ?? node.Tag;
        if (words.Get("layer") is { } layer)
            node.Layer = Layer(layer);
        if (words.Get("active") is { } active)
            node.ActiveSelf = bool.Parse(active);
        if (words.Get("alpha") is { } alpha)
            node.GetOrAdd<CanvasGroup>().Alpha = Number(alpha);
        if (words.Get("touch") is { } touch && node.GetComponent<Graphic>() is { } graphic)
            graphic.RaycastTarget = bool.Parse(touch);
        foreach (var clip in words.Get("clip")?.Split(',', StringSplitOptions.TrimEntries) ?? [])
            node.GetOrAdd<Animation>().AddClip((AnimationClip)ViewValues.Read(clip, typeof(AnimationClip)));
        if (words.Get("turn") is { } turn)
            node.Transform.LocalEulerAngles = turn.Contains(' ') ? Vector(turn, 0) : new(0, 0, Number(turn));
        if (words.Get("scale") is { } scale)
            node.Transform.LocalScale = Vector(scale, 1);
        if (node.RectTransform is { } rect)
            Set(rect, words);
        else if (words.Get("at") is { } at)
            node.Transform.LocalPosition = Vector(at, 0);
    }

    static void Set(RectTransform rect, Words words)
    {
        if (words.Get("pivot") is { } pivot)
            rect.Pivot = (Vector2)Values.Read(pivot, typeof(Vector2));
        var size = words.Get("size") is { } wanted ? (Vector2)Values.Read(wanted, typeof(Vector2)) : default(Vector2?);
        if (words.Get("place") is { } place)
            Place(rect, place, words.Get("anchor"), size ?? Native(rect));
        else if (size is { } given)
            rect.SizeDelta = given;
        if (words.Get("anchors") is { } anchors)
        {
            var a = Values.Numbers(anchors, 4);
            (rect.AnchorMin, rect.AnchorMax) = (new(a[0], a[1]), new(a[2], a[3]));
        }
        if (words.Get("at") is { } at)
            rect.AnchoredPosition3D += Vector(at, 0);
    }

    /// <summary>A new rectangle that nobody gave a size is as large as what it shows.</summary>
    internal static void GiveSize(GameObject node, Words words)
    {
        if (node.RectTransform is { } rect && words.Get("place") is null && words.Get("size") is null)
            rect.SizeDelta = Native(rect);
    }

    static Vector2 Native(RectTransform rect)
    {
        var wish = rect.GameObject.GetComponent<Graphic>()?.PreferredSize ?? Vector2.Zero;
        return wish == Vector2.Zero ? rect.SizeDelta : wish;
    }

    static int Layer(string text)
    {
        int layer = int.TryParse(text, out int number) ? number : Layers.Number(text);
        return layer >= 0 ? layer : throw new FormatException($"there is no layer '{text}'");
    }

    /// <summary>x and y, or x, y and z; a single number stands for all.</summary>
    static Vector3 Vector(string text, float z)
        => text.Split(gaps, StringSplitOptions.RemoveEmptyEntries).Length == 2
            ? new Vector3((Vector2)Values.Read(text, typeof(Vector2)), z)
            : (Vector3)Values.Read(text, typeof(Vector3));

    /// <summary>"left top width height". Sizes may be missing; "c" centres, "*" leaves as much on the other side
    /// and "*8" so much, "fill" and "fill 12" take the parent.</summary>
    /// <param name="native">The size that the content asks for.</param>
    static void Place(RectTransform rect, string place, string anchor, Vector2 native)
    {
        var parent = (rect.Parent as RectTransform)?.Size ?? Vector2.Zero;
        var parts = place.Split(gaps, StringSplitOptions.RemoveEmptyEntries);
        if (parts[0] == "fill")
        {
            string margin = parts.Length > 1 ? parts[1] : "0";
            parts = [margin, margin, "*", "*"];
        }
        if (parts.Length is not (2 or 4))
            throw new FormatException($"'{place}' should be left, top, width and height");
        var x = Along(parts[0], parts.Length == 4 ? parts[2] : null, parent.X, native.X);
        var y = Along(parts[1], parts.Length == 4 ? parts[3] : null, parent.Y, native.Y);
        var (low, high) = Anchors(anchor, x.Wide, y.Wide);
        Set(rect, low, high, new(x.From, parent.Y - y.From - y.Length), new(x.Length, y.Length), parent);
    }

    /// <summary>Gives anchors and leaves the rectangle where it is.</summary>
    static void Set(RectTransform rect, Vector2 low, Vector2 high, Vector2 corner, Vector2 size, Vector2 parent)
    {
        var space = (high - low) * parent;
        (rect.AnchorMin, rect.AnchorMax) = (low, high);
        rect.SizeDelta = size - space;
        rect.AnchoredPosition = corner + size * rect.Pivot - (low * parent + space * rect.Pivot);
    }

    /// <summary>"left", "right", "top", "bottom"; "wide", "tall" and "all" keep to both sides; the middle where nothing is said.</summary>
    static (Vector2 Low, Vector2 High) Anchors(string words, bool wide, bool tall)
    {
        var low = new Vector2(wide ? 0 : 0.5f, tall ? 0 : 0.5f);
        var high = new Vector2(wide ? 1 : 0.5f, tall ? 1 : 0.5f);
        foreach (var word in (words ?? "").Split(gaps, StringSplitOptions.RemoveEmptyEntries))
            switch (word)
            {
                case "left": low.X = high.X = 0; break;
                case "right": low.X = high.X = 1; break;
                case "bottom": low.Y = high.Y = 0; break;
                case "top": low.Y = high.Y = 1; break;
                case "wide": (low.X, high.X) = (0, 1); break;
                case "tall": (low.Y, high.Y) = (0, 1); break;
                case "all": (low, high) = (Vector2.Zero, Vector2.One); break;
                case "center": break;
                default: throw new FormatException($"'{word}' is no edge");
            }
        return (low, high);
    }

    static (float From, float Length, bool Wide) Along(string from, string length, float parent, float native)
    {
        if (length is ['*', .. var rest])
        {
            float start = from == "c" ? 0 : Number(from);
            return (start, parent - start - (rest == "" ? start : Number(rest)), true);
        }
        float l = length is null ? native : Number(length);
        return (from == "c" ? (parent - l) / 2 : Number(from), l, false);
    }

    static float Number(string text)
        => float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out float number)
            ? number
            : throw new FormatException($"'{text}' is no number");
}
