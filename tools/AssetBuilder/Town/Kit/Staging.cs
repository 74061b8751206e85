using SkiaSharp;

namespace AssetBuilder.Town;

/// <summary>Cuts a piece into sprites, so that people can pass between them.</summary>
sealed class Staging(Pen pen)
{
    /// <summary>
    /// Moves there and begins a sprite of its own, sorted by that place, or by one `front` nearer to the viewer. One that is long `along` u is
    /// sorted length by length, and still moves as one.
    /// </summary>
    public void Put(Action body, float u = 0, float v = 0, float z = 0, float front = 0, string layer = null, string clip = null, string cue = null,
        string script = null, string name = null, bool hidden = false, bool along = false)
    {
        var order = layer is null ? pen.Part.Layer
            : Enum.TryParse(layer, true, out Layer named) ? named
            : throw new FormatException($"there is no layer '{layer}'");
        pen.At(() => Begin(order, front, body, part
            => (part.Clip, part.Cue, part.Script, part.Name, part.IsHidden, part.IsLong) = (clip, cue, script, name ?? part.Name, hidden, along)), u, v, z);
    }

    /// <summary>Begins a sprite of its own that is sorted and turns about (u, v), without moving there.</summary>
    public void Layered(Action body, string layer, float u = 0, float v = 0, float front = 0) => Put(() => pen.At(body, -u, -v), u, v, 0, front, layer);

    /// <summary>The window of a menu board: what is drawn inside is the shape in which the dishes show.</summary>
    public void Card(Action body, float u = 0, float v = 0, float z = 0) => pen.At(() => Begin(Layer.Standing, 1, body, part => part.IsCard = true), u, v, z);

    /// <summary>A soft shadow cast along +u, and a tight one where the thing meets the ground.</summary>
    public void Shadow(float w, float d, float h, float r = 10) => Shade(() => pen.Flat(() =>
    {
        pen.Blurred(() => pen.Rect(-w / 2, -d / 2, w + h * .45f, d, Tones.Shadow, r, o: .26f), 4);
        pen.Blurred(() => pen.Rect(-w / 2 - 1, -d / 2 - 1, w + 4, d + 4, Tones.Shadow, r, o: .16f), 2);
    }));

    /// <summary>What is drawn inside lies on the floor, under everybody's feet.</summary>
    public void Shade(Action body)
    {
        var part = pen.Part;
        bool isOnFloor = part.Layer == Layer.Standing && MathF.Abs(pen.Height) < .01f;
        pen.Into(isOnFloor ? part.Shadow ??= new(part.Name + "_shadow", Layer.Shadow, part.Pivot, part.Foot) : part, body);
    }

    void Begin(Layer layer, float front, Action body, Action<Part> prepare)
    {
        var pivot = pen.Matrix.MapPoint(SKPoint.Empty);
        // Of two parts in one place the later one is in front, also in the game.
        var part = new Part($"part{pen.Parts.Count}", layer, pivot, pivot.Y + pen.Height + front + pen.Parts.Count * .004f);
        prepare(part);
        pen.Parts.Add(part);
        pen.Into(part, body);
    }
}
