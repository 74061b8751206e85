using System.Globalization;
using System.Xml.Linq;
using SkiaSharp;

namespace Engine;

/// <summary>
/// A panel, button, badge, bar or cell: layers of one round rectangle, painted in the order in which they are written. As in a style sheet,
/// <c>blur</c> is the width of the soft edge, <c>grow</c> makes a shadow larger than the box, and colours may have places (<c>#62B52F 55%</c>).
/// <code><![CDATA[<box name="panel" radius="36">        radius="round" for pills and discs
///   <shadow y="24" blur="40" color="#32140073"/>     below the box, also x and grow; inside="true" for a hollow
///   <edge size="10" color="#B9733D"/>                 the hard foot that stands out below
///   <ring width="3" color="#FFF"/>                    a line around the box
///   <fill colors="#FFFAF0, #FDEBCD"/>                 top to bottom; center="0.5 0.38" makes it run outwards from there
///   <light size="4" color="#FFFFFF73"/>               the lit inner edge at the top
///   <lip size="7" color="#205A0859"/>                 the dark inner edge at the foot
///   <line width="5" color="#FFF"/>                    a line inside; the next one lies further in
/// </box>]]></code>
/// </summary>
public sealed class BoxLook
{
    enum Kind { Shadow, Hollow, Fill, Line }

    readonly record struct Layer(Kind Kind, Fill Fill, float X, float Y, float Blur, float Grow, float Width);

    readonly List<Layer> layers = [];
    /// <summary>How far the filling stays inside a line around it: else its colour would show along the line's soft outer edge.</summary>
    float inset;
    /// <summary>One can see through the box: its own shadow must not lie under it.</summary>
    bool isSheer;

    public string Name { get; private set; }
    /// <summary>Infinite for a box that is as round as it can be.</summary>
    public float Radius { get; private set; }

    /// <summary>How far its hard edge stands out below.</summary>
    public float Foot { get; private set; }

    /// <summary>How far the layers reach beyond the box: left, top, right and bottom.</summary>
    internal SKRect Reach { get; private set; }
    /// <summary>Between its corners every column looks the same, so that a picture of the box can be made wider.</summary>
    internal bool IsStretchable { get; private set; } = true;
    /// <summary>A rectangle of one colour: quicker to draw than any picture of it.</summary>
    internal bool IsPlain => Radius == 0 && layers is [{ Kind: Kind.Fill, Fill.Gradient: null }];
    /// <summary>How far soft edges reach into the box.</summary>
    internal float Softness { get; private set; }

    public static BoxLook Read(XElement from)
    {
        var look = new BoxLook { Name = (string)from.Attribute("name") };
        look.Radius = (string)from.Attribute("radius") == "round" ? float.PositiveInfinity : Number(from, "radius");
        float inner = 0;
        foreach (var e in from.Elements())
        {
            float size = Number(e, "size");
            float width = Number(e, "width");
            switch (e.Name.LocalName)
            {
                case "shadow":
                    var kind = (bool?)e.Attribute("inside") == true ? Kind.Hollow : Kind.Shadow;
                    look.Add(new(kind, Tint(e), Number(e, "x"), Number(e, "y"), Number(e, "blur"), Number(e, "grow"), 0));
                    break;
                case "edge": look.Add(new(Kind.Shadow, Tint(e), 0, size, 0, 0, 0)); break;
                case "ring": look.Add(new(Kind.Shadow, Tint(e), 0, 0, 0, width, 0)); break;
                case "fill": look.Add(new(Kind.Fill, Filling(e), 0, 0, 0, 0, 0)); break;
                case "light": look.Add(new(Kind.Hollow, Tint(e), 0, size, 0, 0, 0)); break;
                case "lip": look.Add(new(Kind.Hollow, Tint(e), 0, -size, 0, 0, 0)); break;
                case "line":
                    look.Add(new(Kind.Line, Tint(e), 0, 0, 0, inner, width));
                    inner += width;
                    break;
                default: throw new FormatException($"a box has no '{e.Name.LocalName}'");
            }
        }
        return look;
    }

    void Add(Layer layer)
    {
        layers.Add(layer);
        if (layer is { Kind: Kind.Line, Grow: 0, Fill.Color.A: 1 })
            inset = layer.Width / 2;
        isSheer |= layer is { Kind: Kind.Fill, Fill: { Gradient: null, Color.A: < 1 } };
        IsStretchable &= layer.Fill.Gradient is null or { IsUpright: true };
        Softness = MathF.Max(Softness, layer.Blur + MathF.Abs(layer.X));
        if (layer.Kind != Kind.Shadow)
            return;
        if (layer.Blur == 0)
            Foot = MathF.Max(Foot, layer.Y);
        float soft = layer.Blur + layer.Grow;
        Reach = new(
            MathF.Max(Reach.Left, soft - layer.X), MathF.Max(Reach.Top, soft - layer.Y),
            MathF.Max(Reach.Right, soft + layer.X), MathF.Max(Reach.Bottom, soft + layer.Y));
    }

    internal float RadiusOf(float width, float height) => MathF.Min(Radius, MathF.Min(width, height) / 2);

    /// <summary>Paints a box with its upper left corner on the origin.</summary>
    internal void Draw(Painter painter, float width, float height)
    {
        float radius = RadiusOf(width, height);
        foreach (var layer in layers)
            switch (layer.Kind)
            {
                case Kind.Shadow:
                    float grown = radius == 0 ? 0 : radius + layer.Grow;
                    if (isSheer)
                    {
                        painter.Save();
                        painter.ClipRect(0, 0, width, height, radius, true);
                    }
                    painter.SoftRect(layer.X - layer.Grow, layer.Y - layer.Grow, width + 2 * layer.Grow, height + 2 * layer.Grow, grown, layer.Blur,
                        layer.Fill);
                    if (isSheer)
                        painter.Restore();
                    break;
                case Kind.Hollow:
                    painter.Hollow(width, height, radius, layer.X, layer.Y, layer.Grow, layer.Blur, layer.Fill);
                    break;
                case Kind.Fill:
                    painter.Rect(inset, inset, width - 2 * inset, height - 2 * inset, layer.Fill, MathF.Max(0, radius - inset));
                    break;
                default:
                    painter.Frame(layer.Grow, layer.Grow, width - 2 * layer.Grow, height - 2 * layer.Grow, layer.Width, layer.Fill,
                        MathF.Max(0, radius - layer.Grow));
                    break;
            }
    }

    static Fill Filling(XElement e)
    {
        if (e.Attribute("colors") is not { } colors)
            return Tint(e);
        var stops = Gradient.ReadStops(colors.Value);
        return (string)e.Attribute("center") is { } center
            ? Gradient.Radial(new(Part(center, 0), Part(center, 1)), stops)
            : Gradient.Vertical(stops);
    }

    static float Part(string text, int index) => float.Parse(text.Split(' ')[index], CultureInfo.InvariantCulture);

    static Color Tint(XElement e)
        => e.Attribute("color") is { } color ? Color.Parse(color.Value) : throw new FormatException($"'{e.Name.LocalName}' needs a colour");

    static float Number(XElement e, string name) => e.Attribute(name) is { } a ? float.Parse(a.Value, CultureInfo.InvariantCulture) : 0;
}
