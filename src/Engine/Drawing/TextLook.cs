using System.Globalization;
using System.Numerics;
using System.Xml.Linq;

namespace Engine;

/// <summary>
/// How lettering looks. As it is written:
/// <code><![CDATA[<lettering name="headline" font="title" size="42" color="#FFF" spacing="0.5">
///   <rim width="8" color="#7A3A17"/>
///   <shadow y="3" color="#461E088C"/>
/// </lettering>]]></code>
/// </summary>
[State]
public sealed class TextLook
{
    public string Name;
    /// <summary>A family by name.</summary>
    public string Font = "read";
    public int Weight = 800;
    public float Size = 28;
    public Color Color = Color.White;
    /// <summary>Added between letters.</summary>
    public float LetterSpacing;
    /// <summary>1 is what the font wants.</summary>
    public float LineSpacing = 1;
    /// <summary>The width of the rim's line; half of it shows around the letters.</summary>
    public float RimWidth;
    public Color RimColor = Color.Black;
    /// <summary>A hard shadow, to the right and down; none at 0.</summary>
    public Vector2 ShadowOffset;
    public Color ShadowColor = new(0, 0, 0, 0.5f);

    public static TextLook Read(XElement from)
    {
        var look = new TextLook
        {
            Name = (string)from.Attribute("name"),
            Font = (string)from.Attribute("font") ?? "read",
            Weight = (int?)from.Attribute("weight") ?? 800,
            Size = Number(from, "size", 28),
            Color = Tint(from, Color.White),
            LetterSpacing = Number(from, "spacing"),
            LineSpacing = Number(from, "lines", 1),
        };
        if (from.Element("rim") is { } rim)
            (look.RimWidth, look.RimColor) = (Number(rim, "width"), Tint(rim, Color.Black));
        if (from.Element("shadow") is { } shadow)
            (look.ShadowOffset, look.ShadowColor) = (new(Number(shadow, "x"), Number(shadow, "y")), Tint(shadow, Color.Black));
        return look;
    }

    internal TextLook Copy() => (TextLook)MemberwiseClone();

    static float Number(XElement from, string name, float otherwise = 0)
        => from.Attribute(name) is { } a ? float.Parse(a.Value, CultureInfo.InvariantCulture) : otherwise;

    static Color Tint(XElement from, Color otherwise) => from.Attribute("color") is { } a ? Color.Parse(a.Value) : otherwise;
}
