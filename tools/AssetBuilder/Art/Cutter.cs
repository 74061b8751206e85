using System.Xml.Linq;
using SkiaSharp;

namespace AssetBuilder.Art;

/// <summary>
/// Takes a drawing apart at its elements marked data-part="name": each becomes a picture of its own, with data-pivot="x y" (in the drawing's
/// space) as the point that it turns about, and a view puts them together again as nodes that can move. What is in no part lies behind them as one picture.
/// </summary>
/// <param name="rest">What the picture behind the parts is called.</param>
sealed class Cutter(XElement drawing, string name, string rest, float scale, Sketchbook book)
{
    readonly float[] box = Drawing.Numbers((string)drawing.Attribute("viewBox"));

    internal List<Drawn> Pictures { get; } = [];

    internal static bool HasParts(XElement drawing) => drawing.Descendants().Any(IsPart);

    static bool IsPart(XElement e) => e.Attribute("data-part") is not null;

    /// <summary>Cuts, and gives the view.</summary>
    internal XElement Cut()
    {
        var view = new XElement("node", new XAttribute("name", name), new XAttribute("size", FormattableString.Invariant($"{box[2]} {box[3]}")));
        var behind = book.Paint(Without(new XElement(drawing)), scale);
        if (Brush.Bounds(behind) is { IsEmpty: false } kept)
        {
            Pictures.Add(new(rest, behind, kept, scale));
            view.Add(new XElement("image", new XAttribute("name", "back"), new XAttribute("sprite", rest), new XAttribute("touch", "false"),
                new XAttribute("place", "0 0")));
        }
        foreach (var part in Outermost(drawing))
            view.Add(Node(part, new SKPoint(box[0], box[1])));
        return view;
    }

    static IEnumerable<XElement> Outermost(XElement e)
    {
        foreach (var child in e.Elements())
            if (IsPart(child))
                yield return child;
            else
                foreach (var inner in Outermost(child))
                    yield return inner;
    }

    /// <param name="corner">The parent's upper left corner in the drawing.</param>
    XElement Node(XElement part, SKPoint corner)
    {
        var own = (string)part.Attribute("data-part");
        var pixels = book.Paint(Alone(part), scale);
        var kept = Brush.Bounds(pixels);
        bool isEmpty = kept.IsEmpty;
        var area = isEmpty ? default : SKRect.Create(box[0] + kept.Left / scale, box[1] + kept.Top / scale, kept.Width / scale, kept.Height / scale);
        var joint = part.Attribute("data-pivot") is { } given && Drawing.Numbers(given.Value) is var at ? new SKPoint(at[0], at[1]) : new(area.MidX, area.MidY);
        if (isEmpty)
            area = new(joint.X, joint.Y, joint.X, joint.Y);

        var node = new XElement(isEmpty ? "node" : "image", new XAttribute("name", own));
        if (!isEmpty)
        {
            var pivot = new SKPoint((joint.X - area.Left) / area.Width, (area.Bottom - joint.Y) / area.Height);
            Pictures.Add(new($"{name}_{own}", pixels, kept, scale) { Pivot = pivot, Size = kept.Size, Inset = default });
            node.Add(new XAttribute("sprite", $"{name}_{own}"), new XAttribute("touch", "false"));
            node.Add(new XAttribute("pivot", FormattableString.Invariant($"{pivot.X:0.####} {pivot.Y:0.####}")));
        }
        node.Add(new XAttribute("place",
            FormattableString.Invariant($"{area.Left - corner.X:0.##} {area.Top - corner.Y:0.##} {area.Width:0.##} {area.Height:0.##}")));
        if (part.Attribute("data-hidden") is not null)
            node.Add(new XAttribute("active", "false"));
        foreach (var inner in Outermost(part))
            node.Add(Node(inner, area.Location));
        return node;
    }

    /// <summary>The drawing with nothing in it but this part, without the parts inside it.</summary>
    XElement Alone(XElement part)
    {
        var bare = Without(new XElement(part));
        for (var around = part.Parent; around != drawing && around is not null; around = around.Parent)
            bare = new XElement(around.Name, around.Attributes().Where(a => !a.Name.LocalName.StartsWith("data-", StringComparison.Ordinal)), bare);
        var shared = drawing.Descendants().Where(e => e.Name.LocalName == "defs" && !e.Ancestors().Any(a => a == part));
        return new XElement(drawing.Name, drawing.Attributes(), shared, bare);
    }

    static XElement Without(XElement e)
    {
        foreach (var inner in Outermost(e).ToList())
            inner.Remove();
        return e;
    }
}
