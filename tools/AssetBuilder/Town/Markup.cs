using System.Globalization;
using System.Text;
using System.Xml.Linq;
using SkiaSharp;

namespace AssetBuilder.Town;

/// <summary>Writes the templates of the town, which the game reads like views written by hand.</summary>
static class Markup
{
    /// <summary>Attributes without a value are left out.</summary>
    internal static XElement Element(string name, params (string Name, object Value)[] attributes)
        => new(name, attributes.Where(attribute => attribute.Value is not null).Select(attribute => new XAttribute(attribute.Name, attribute.Value)));

    /// <param name="cue">"Its name:the shared clip"; a story plays it.</param>
    internal static XElement WaitingClip(string cue) => cue?.Split(':') is [var name, var shared]
        ? Element("Animation", ("playAutomatically", "false")).With(Element("clip", ("name", name), ("use", shared)))
        : null;

    internal static XElement With(this XElement element, params object[] content)
    {
        element.Add(content);
        return element;
    }

    /// <summary>A point of a picture as a place relative to the picture's origin; `foot` gives the depth.</summary>
    internal static string Offset(SKPoint point, float foot = 0) => Numbers(point.X / Ground.Unit, -point.Y / Ground.Unit, -foot / Ground.Unit * Ground.Tilt);

    /// <summary>A point on the ground as a place in the world.</summary>
    internal static string Place(SKPoint point) => Ground.ToWorld(point) is var world ? Numbers(world.X, world.Y, world.Y * Ground.Tilt) : null;

    internal static XElement Polygon(IEnumerable<SKPoint> corners)
        => Element("PolygonArea", ("points", string.Join(", ", corners.Select(corner => Numbers(corner.X / Ground.Unit, -corner.Y / Ground.Unit)))));

    internal static void Save(this XElement template, string name, Output output)
    {
        template.SetAttributeValue("name", name);
        var path = $"views/town/{name}.xml";
        output.Write(path, Encoding.UTF8.GetBytes(template.ToString()));
        output.Add(new(name, "view", path));
    }

    static string Numbers(params float[] numbers) => string.Join(' ', numbers.Select(number => (number + 0).ToString("0.#####", CultureInfo.InvariantCulture)));
}
