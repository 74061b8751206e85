/*
 * Makes the dog's portraits for all moods, and its round pictures, from a single SVG drawing. Add
 * lays out a sheet with an empty group for the dog, and Around fills it with a newly read drawing
 * that Pose has changed after the table of faces. Pose finds the parts by their data-part
 * attributes, so the names in the drawing, in the table and in Pose have to agree.
 */
using System.Xml.Linq;
using AssetBuilder.Art;

namespace AssetBuilder.People;

/// <summary>The dog's portraits are the mascot's drawing with other parts showing.</summary>
static class DogPortraits
{
    /// <summary>
    /// Inside this class File means this path, and hides System.IO.File.
    /// </summary>
    internal const string File = "art/characters/dog.svg";

    /// <param name="Shown">Its eyes and mouth.</param>
    /// <param name="Tilt">Of the head, in degrees.</param>
    /// <param name="Ears">How far they are lifted.</param>
    /// <param name="Brows">Inner ends up.</param>
    sealed record Face(string Shown, int Tilt, int Ears, int Brows);

    /// <summary>
    /// Has to cover every mood in Portraits.Moods, or the lookup in Around throws.
    /// </summary>
    static readonly Dictionary<FaceMood, Face> faces = new()
    {
        [FaceMood.Smile] = new("eyesOpen mouthOpen", 6, 0, 0),
        [FaceMood.Joy] = new("eyesHappy mouthHappy tongue", -7, 20, 0),
        [FaceMood.Surprised] = new("eyesOpen mouthOpen", -4, 36, 10),
        [FaceMood.Sad] = new("eyesSad mouthSad", 8, -10, 20),
        [FaceMood.Determined] = new("eyesHalf mouthClosed", 0, 10, -30),
    };

    internal static void Add(Sources assets, Easel easel)
    {
        foreach (var mood in Portraits.Moods)
            Portraits.AddPortrait("dog", mood, Around(Pen.Sheet(Portraits.Frame, Place(61, 96, 1.9)), mood), easel);
        Portraits.AddRounds("dog", "#a8d977", art => Around(Pen.Sheet(Portraits.Round, art), FaceMood.Smile), Place(-0.5, 14, 0.55), easel);

        static string Place(double x, double y, double scale) => Pen.At(x, y, "<g id='dog'/>", scale);

        XElement Around(XElement sheet, FaceMood mood)
        {
            // Read anew for each sheet, because Pose removes parts and turns others; a shared
            // drawing would carry one mood over into the next.
            var dog = Drawing.Read(assets, File, new Dictionary<string, string>());
            Pose(dog, faces[mood]);
            // The group comes from Place. Single throws unless the sheet has just one element with
            // this id.
            sheet.Descendants().Single(e => (string)e.Attribute("id") == "dog").Add(dog.Elements());
            return sheet;
        }
    }

    static void Pose(XElement dog, Face face)
    {
        // Listed before the loop, since removing elements while walking through Descendants would
        // upset the walk.
        foreach (var part in dog.Descendants().Where(e => e.Attribute("data-part") is not null).ToList())
        {
            string name = (string)part.Attribute("data-part");
            // Only eyes, mouths and the tongue are chosen by mood; other parts stay in view. Shown
            // is split into words so that whole names are compared.
            bool isChoice = name.StartsWith("eyes", StringComparison.Ordinal) || name.StartsWith("mouth", StringComparison.Ordinal) || name == "tongue";
            if (isChoice && !face.Shown.Split(' ').Contains(name))
                part.Remove();
            // Left and right turn in opposite directions, to mirror each other. For Sad, with ears
            // at -10 and brows at 20, earLeft gets -10, earRight 10, browLeft -20 and browRight
            // 20.
            int turn = name switch
            {
                "head" => face.Tilt,
                "earLeft" => face.Ears,
                "earRight" => -face.Ears,
                "browLeft" => -face.Brows,
                "browRight" => face.Brows,
                _ => 0,
            };
            // Turns the part about the point in its data-pivot. This replaces a transform that the
            // part already has, while an angle of 0 leaves it alone.
            if (turn != 0)
                part.SetAttributeValue("transform", $"rotate({turn} {(string)part.Attribute("data-pivot")})");
        }
    }
}
