using System.Globalization;
using System.Numerics;
using SkiaSharp;

namespace AssetBuilder.Town;

/// <summary>A file of town/pieces: the looks of one slot, or the land of one map.</summary>
sealed class Piece
{
    static readonly string[] sections =
        ["size", "middle", "icon", "let", "thing", "wreck", "moving", "look", "scaffold", "ground", "standing", "closed", "season", "haunt", "life", "sprite"];
    static readonly string[] styles = ["wreck", "rustic", "seaside", "garden"];

    readonly Library library;
    readonly List<Statement> lines;
    readonly Dictionary<string, Statement> things = [];

    /// <param name="slot">Null for a map's land.</param>
    internal Piece(Sources assets, Library library, string name, Slot slot)
    {
        (this.library, Name, Slot) = (library, name, slot);
        lines = Read(assets, name);
        if (lines.Find(line => !sections.Contains(line.Word)) is { } stray)
            throw stray.Fault($"'{stray.Word}' belongs below one of: {string.Join(", ", sections)}");
        foreach (var thing in All("thing"))
            things[thing.Plain.FirstOrDefault() ?? throw thing.Fault("a thing needs a name")] = thing;
        Looks = [.. All("look").Select(line => (Id: (int)Numbers(line, 1)[0], Lines: line))];
        Size = All("size").Select(line => new Vector3(Numbers(line, 3))).FirstOrDefault(new Vector3(80, 80, 60));
        Middle = MiddleOf(lines);
    }

    internal static string FileOf(string name) => $"town/pieces/{name}.piece";

    /// <summary>An event's slot has no file until somebody dresses it.</summary>
    internal static List<Statement> Read(Sources assets, string name)
        => FileOf(name) is var file && assets.Files.Contains(file) ? Statement.Read(file, assets.Read(file)) : [];

    internal static Vector2 MiddleOf(List<Statement> lines)
        => lines.Where(line => line.Word == "middle").Select(line => new Vector2(Numbers(line, 2))).FirstOrDefault();

    internal string Name { get; }
    internal Slot Slot { get; }
    internal List<(int Id, Statement Lines)> Looks { get; }
    /// <summary>Width along u, depth along v and height of what its scaffold hides.</summary>
    internal Vector3 Size { get; }
    /// <summary>Where on the ground its scaffold stands, its bubble floats and the camera looks.</summary>
    internal Vector2 Middle { get; }

    /// <summary>Changes whenever a picture of it could.</summary>
    internal string Source => $"{Slot}{string.Concat(Slot?.Tables ?? [])}{library.SourceWith(Slot is null ? lines : [.. lines, ScaffoldLines()])}";

    /// <summary>The square that its icons show; null for all of it.</summary>
    internal SKRect? IconCrop => All("icon").FirstOrDefault() is { } line && Numbers(line, 4) is var n && Ground.ToScreen(n[0], n[1], n[2]) is var at
        ? SKRect.Create(at.X - n[3] / 2, at.Y - n[3] / 2, n[3], n[3])
        : null;

    /// <summary>The same for some of its sections only, and one more line.</summary>
    internal string SourceOf(string section, Statement more) => library.SourceWith([.. All(section), .. All("let"), .. All("thing"), more]);

    internal IEnumerable<Statement> All(string section) => lines.Where(line => line.Word == section);

    /// <param name="isShut">For the front door, which has both states.</param>
    internal List<Part> Draw(Statement section, bool isShut = false)
    {
        var seed = $"{Name} {section.Word} {section.Plain.FirstOrDefault()}";
        var interpreter = new Interpreter(seed, word => things.GetValueOrDefault(word) ?? library.Find(word));
        var (pen, all) = (interpreter.Pen, interpreter.Everywhere);
        bool isWorn = section.Word is "wreck" or "moving";
        all["worn"] = isWorn ? 1f : 0f;
        all["shut"] = isShut ? 1f : 0f;
        all["style"] = isWorn ? styles[0] : section.Word == "look" ? styles.ElementAtOrDefault((int)Numbers(section, 1)[0]) ?? styles[1] : styles[1];
        all["tables"] = Slot?.Tables.ConvertAll(table => (object)new List<object> { table.Offset.X, table.Offset.Y, table.Along.X, table.Along.Y });
        interpreter.Run(library.Palette.Concat(All("let")), all);
        pen.Tinted(colour => isWorn ? Tones.Aged(colour) : colour, () => interpreter.Run(section.Body, new(interpreter, all)));
        return pen.Parts.FindAll(part => !part.IsEmpty);
    }

    internal List<Part> DrawWreck() => [.. All("wreck").SelectMany(section => Draw(section))];

    /// <summary>Only what is put up for the work: floors and walls stay as they were, from the wreck.</summary>
    internal List<Part> DrawScaffold() => Draw(ScaffoldLines());

    Statement ScaffoldLines() => All("scaffold").FirstOrDefault() ?? Statement.Read(FileOf(Name),
        FormattableString.Invariant($"scaffold: put {Middle.X} {Middle.Y}: scaffolding {Size.X} {Size.Y} {Size.Z}"))[0];

    internal static float[] Numbers(Statement line, int count, int first = 0)
    {
        var numbers = new float[count];
        for (int i = 0; i < count; i++)
            if (!float.TryParse(line.Plain.ElementAtOrDefault(first + i), CultureInfo.InvariantCulture, out numbers[i]))
                throw line.Fault($"'{line.Word}' needs {count} plain number(s)");
        return numbers;
    }
}
