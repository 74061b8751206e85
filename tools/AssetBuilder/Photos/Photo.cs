/*
 * Paints a photo's statements in order onto one canvas, so that later lines cover earlier ones.
 * Paint sets the shared canvas and opens a layer that carries the fading, so Draw and all that it
 * calls must run inside it. Draw picks a method by the line's word, and a word that is not its own
 * goes to the town's kit. People, the dog and art become XML sheets that Print has the sketchbook
 * paint, while the town and the kit's things reach the canvas through a Collage.
 */
using System.Xml.Linq;
using AssetBuilder.Art;
using AssetBuilder.People;
using AssetBuilder.Town;
using SkiaSharp;
using Pen = AssetBuilder.People.Pen;

namespace AssetBuilder.Photos;

/// <summary>Paints one photo, line over line: a view of the town, people, the dog, drawings, and whatever the town's kit can draw.</summary>
sealed class Photo(Sources assets, Faults faults, string name)
{
    internal const string Props = "photos/props.piece";
    internal const float Scale = 2;

    static readonly SKRect frame = SKRect.Create(480, 360);
    static readonly Dictionary<string, string> noValues = [];
    /// <summary>
    /// Parts whose names begin with one of these are alternatives: Dog leaves in the drawing just
    /// those that the line names.
    /// </summary>
    static readonly string[] dogChoices = ["eyes", "mouth", "tongue"];
    /// <summary>The colour matrix of a print that has gone quite brown.</summary>
    static readonly float[] sepia = [.3f, .52f, .1f, 0, .17f, .26f, .47f, .09f, 0, .11f, .2f, .38f, .08f, 0, .07f, 0, 0, 0, 1, 0];

    readonly Library library = new(assets);
    readonly List<Statement> props = Statement.Read(Props, assets.Read(Props));
    /// <summary>
    /// DrawPerson takes the first match, so where two share a name, the one from the people folder
    /// wins over the one from photos.
    /// </summary>
    readonly List<Person> people =
        [.. assets.In("people", ".people").Concat(assets.In("photos", ".people")).SelectMany(file => PersonReader.Read(file, assets.Read(file), faults))];
    readonly Sketchbook book = new(Path.Combine(assets.Cache, "photos", name), assets.HashOf("code:Art/Brush.cs"));
    SKCanvas canvas;

    internal SKBitmap Paint(List<Statement> lines) => Collage.Paint(frame, Scale, blank =>
    {
        canvas = blank;
        // The filter works when the layer is merged at Restore, so a 'faded' line ages the whole
        // photo wherever it stands. Only the first such line counts. Without one the age is 0, and
        // the matrix leaves colours as they are.
        using var age = new SKPaint { ColorFilter = Fading(lines.Find(line => line.Word == "faded") is { } faded ? Piece.Numbers(faded, 1)[0] : 0) };
        canvas.SaveLayer(age);
        lines.ForEach(Draw);
        canvas.Restore();
        // Only these words print through the sketchbook, which is tidied once all lines are
        // painted.
        if (lines.Exists(line => line.Word is "person" or "dog" or "art"))
            book.Tidy();
    });

    void Draw(Statement line)
    {
        try
        {
            switch (line.Word)
            {
                case "faded": return;
                case "town": DrawTown(line); return;
                case "person": DrawPerson(line); return;
                // The dog needs no name, so its x is argument 0. For art the name comes first and
                // x is argument 1.
                case "dog": DrawArt(line, 0, Dog(line)); return;
                case "art": DrawArt(line, 1, Drawing.Read(assets, $"art/pieces/{line.Subject()}.svg", noValues)); return;
                default: DrawWithKit(line); return;
            }
        }
        catch (Exception fault) when (fault is FormatException or ArgumentException or IOException)
        {
            // Bad numbers, unknown enum words and unreadable files thus name the line that caused
            // them. An unknown mood, for example, is an ArgumentException from Enum.Parse.
            throw line.Fault($"{line.Word}: {fault.Message}");
        }
    }

    void DrawTown(Statement line)
    {
        // The four numbers are the map, the x and y of the ground point to look at, and the zoom.
        var numbers = Piece.Numbers(line, 4);
        var map = TownMap.ReadAll(assets).Find(map => map.Plan.Map == (int)numbers[0]) ?? throw line.Fault("there is no such map");
        var town = new Collage().Add(map.DrawLand("standing"));
        // Words on the line name the pieces to leave out. Pieces whose slot has no day above 0, or
        // that have no look with the id 1, are missing too.
        foreach (var piece in map.Pieces.Where(piece => piece.Slot.Day > 0 && !line.Says(piece.Name)))
            if (piece.Looks.Find(look => look.Id == 1).Lines is { } look)
                town.Add(piece.Draw(look), Ground.ToScreen(piece.Slot.Place));

        var middle = Ground.ToScreen(numbers[1], numbers[2]);
        float blur = line.Number("blur", 1.2f);
        using var focus = new SKPaint { ImageFilter = SKImageFilter.CreateBlur(blur, blur) };
        // Saved before the zoom, so the blur is measured in the photo's units however near the
        // view is. The matching Restore also undoes the three transforms below.
        canvas.SaveLayer(focus);
        // These work on a point from the last to the first: the chosen place moves to 0, is
        // enlarged there, and lands in the middle of the frame at 240, 180.
        canvas.Translate(frame.MidX, frame.MidY);
        canvas.Scale(numbers[3]);
        canvas.Translate(-middle.X, -middle.Y);
        new Collage().Add(map.DrawLand("ground")).Draw(canvas);
        town.Draw(canvas);
        canvas.Restore();
    }

    void DrawPerson(Statement line)
    {
        var sitter = new Sitter(people.Find(person => person.Name == line.Subject()) ?? throw line.Fault($"nobody is called '{line.Subject()}'"), line);
        Print(Pen.Sheet(frame, Placed(line, 1, sitter.Body())));
        // Lines nested under the person are painted between body and arms, so a table there covers
        // the lap while the arms lie on top. They go through Draw and may be of any kind, even
        // another person.
        line.Body.ForEach(Draw);
        Print(Pen.Sheet(frame, Placed(line, 1, sitter.Arms())));
    }

    /// <param name="first">Which of the line's arguments is x.</param>
    void DrawArt(Statement line, int first, XElement drawing)
    {
        var box = Drawing.Numbers((string)drawing.Attribute("viewBox"));
        // Shifts the middle of the viewBox to 0, so that the line's x and y say where the
        // drawing's centre goes. A viewBox of 0 0 100 60 is moved by -50, -30.
        var sheet = Pen.Sheet(frame, Placed(line, first, Pen.At(-box[0] - box[2] / 2, -box[1] - box[3] / 2, "")));
        // The shift was wrapped around no art, so its group is the sheet's last element. The
        // drawing's children go in there and take on the place, size and turn.
        sheet.Descendants().Last().Add(drawing.Elements());
        Print(sheet);
    }

    void DrawWithKit(Statement line)
    {
        // The photos' own props are searched first, so a prop hides a thing of the same name in
        // the town's library.
        var kit = new Interpreter(name + line.Source, word => props.Find(thing => thing.Subject() == word) ?? library.Find(word));
        (kit.Everywhere["worn"], kit.Everywhere["style"]) = (0f, "rustic");
        // The palette's lines run before the photo's line, which can then use what they set.
        kit.Run(library.Palette.Append(line), kit.Everywhere);
        new Collage().Add(kit.Pen.Parts.Where(part => !part.IsEmpty)).Draw(canvas);
    }

    XElement Dog(Statement line)
    {
        var dog = Drawing.Read(assets, DogPortraits.File, noValues);
        // The list is made first because removing elements during a live walk over the tree would
        // upset the walk.
        foreach (var element in dog.Descendants().ToList())
        {
            if ((string)element.Attribute("data-part") is not { } part)
                continue;
            // A choice that the line doesn't name goes. Any part that stays can be turned by an
            // argument of its own name: 20 gives a rotation by 20 about the part's data-pivot.
            if (dogChoices.Any(kind => part.StartsWith(kind, StringComparison.Ordinal)) && !line.Says(part))
                element.Remove();
            else if (line[part] is { } turn)
                element.SetAttributeValue("transform", $"rotate({turn} {(string)element.Attribute("data-pivot")})");
        }
        return dog;
    }

    void Print(XElement sheet)
    {
        sheet.SetAttributeValue("data-smooth", "");
        using var pixels = book.Paint(sheet, Scale);
        using var image = SKImage.FromBitmap(pixels);
        canvas.DrawImage(image, frame, SKSamplingOptions.Default);
    }

    static string Placed(Statement line, int first, string art)
    {
        // Three numbers from the given argument on: x, y and size. 'flipped' mirrors the art
        // through a width of -1.
        var at = Piece.Numbers(line, 3, first);
        return Pen.At(at[0], at[1], art, at[2], line.Number("turn"), line.Says("flipped") ? -1 : 1);
    }

    /// <summary>The unchanged colours are the matrix's diagonal, which is every sixth number.</summary>
    static SKColorFilter Fading(float age)
        => SKColorFilter.CreateColorMatrix(sepia.Select((brown, i) => float.Lerp(i % 6 == 0 ? 1 : 0, brown, age)).ToArray());
}
