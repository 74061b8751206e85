/*
 * Paints one person's limbs, hands, shoes, torso and face as separate parts of one sheet, then
 * writes a view whose rig element names that sheet. Parts reach the easel through Add; those of
 * the head first pass AddOnNeck, which moves them from the middle of the skull to the neck.
 * Painting comes before the XML, because the rig's top is taken from what painting returns.
 */
using System.Text;
using System.Xml.Linq;
using SkiaSharp;
using static AssetBuilder.People.Pen;

namespace AssetBuilder.People;

/// <summary>Draws the parts that a <see cref="PersonRig"/> puts together, and writes the view that holds that rig.</summary>
/// <param name="name">What follows "person_" in the view's name.</param>
/// <param name="scale">Pixels for a unit of the drawing.</param>
sealed class Model(Person p, string name, float scale, Easel easel)
{
    static readonly SKRect limbBox = new(-16, -16, 24, 40), bodyBox = new(-56, -152, 56, -28);
    /// <summary>Around the middle of the skull.</summary>
    static readonly SKRect headBox = new(-96, -112, 88, 112), faceBox = new(-36, -28, 48, 52);

    readonly string sheet = "sheet_" + name;

    internal void Write(Output output)
    {
        AddLimbs(new(p, isFar: false), "near");
        AddLimbs(new(p, isFar: true), "far");
        var near = new Limbs(p, isFar: false);
        foreach (var shape in Enum.GetValues<HandShape>())
            Add($"hand_{shape}", limbBox, near.Hand(shape));
        foreach (var (side, back) in new[] { ("front", false), ("back", true) })
        {
            Add($"foot_{side}", limbBox, near.Shoe(back));
            Add($"body_{side}", bodyBox, Outfits.Torso(p, back));
        }
        foreach (var mood in Enum.GetValues<FaceMood>())
        {
            AddOnNeck($"eyes_{mood}", faceBox, Faces.Eyes(p, mood));
            AddOnNeck($"mouth_{mood}", faceBox, Faces.Mouth(p, mood));
        }
        AddOnNeck("head_back", headBox, Faces.Back(p));
        // Y grows downwards, so the smallest result is the highest point of the three parts. Min
        // also does the painting: each part is added as it walks the array.
        float top = new[] { ("hair", Hairdos.Hanging(p)), ("head_front", Faces.Front(p)), ("over", Faces.Over(p)) }
            .Min(part => AddOnNeck(part.Item1, headBox, part.Item2));

        // The top was measured from the neck, and Skeleton.Neck from the ground; negating both
        // gives a height above the ground.
        var rig = new XElement("PersonRig", new XAttribute("sheet", sheet), new XAttribute("width", Limbs.WidthOf(p)), new XAttribute("height", p.Height),
            new XAttribute("top", MathF.Round(-top - Skeleton.Neck)));
        var figure = new XElement("Figure", new XAttribute("firstFacing", "{facing|135}"));
        var clips = new XElement("Animation", new XAttribute("clip", "{move|idle}"));
        string path = $"views/people/person_{name}.xml";
        output.Write(path, Encoding.UTF8.GetBytes(new XElement("object", figure, rig, clips).ToString()));
        output.Add(new("person_" + name, "view", path));
    }

    void AddLimbs(Limbs limbs, string depth)
    {
        Add($"arm_{depth}", limbBox, limbs.UpperArm());
        Add($"forearm_{depth}", limbBox, limbs.Forearm());
        Add($"thigh_{depth}", limbBox, limbs.Thigh());
        Add($"shin_{depth}", limbBox, limbs.Shin());
    }

    float Add(string part, SKRect box, string art) => easel.AddPart(sheet, $"{sheet}_{part}", box, art, scale);

    float AddOnNeck(string part, SKRect box, string art)
    {
        float size = Skeleton.HeadSize((float)p.Height), middle = -Skeleton.Skull * size;
        // Rounds away from the middle, so that scaling cuts nothing off: at a size of 0.9 the left
        // edge -86.4 becomes -87 and the right edge 79.2 becomes 80.
        var grown = SKRectI.Ceiling(new(box.Left * size, box.Top * size + middle, box.Right * size, box.Bottom * size + middle), outwards: true);
        // Empty art stays empty, as At would wrap even nothing in a group.
        return Add(part, grown, art == "" ? "" : At(0, middle, art, size));
    }
}
