using SkiaSharp;

namespace AssetBuilder.People;

/// <summary>Makes everybody in people/: the figures for the town, portraits and heads, the things that they hold, and the clips that they share.</summary>
sealed class PeopleStep : IStep
{
    /// <summary>Pixels for a unit of the drawing: enough for the town's closest view, and for a figure that fills a screen.</summary>
    const float TownScale = 1.5f, LargeScale = 3;

    static readonly SKRect heldBox = new(-40, -72, 72, 88);

    public IEnumerable<Job> Plan(Sources assets)
    {
        // The atlases are written by the art's code.
        string painter = string.Concat(assets.Code.Where(file => file.StartsWith("code:Art/", StringComparison.Ordinal)).Select(assets.HashOf));
        foreach (var file in assets.In("people", ".people"))
        {
            yield return new(file, [file], output => PersonReader.Read(file, output.Assets.Read(file), output.Faults));
            foreach (var person in PersonReader.Read(file, assets.Read(file), new()))
                yield return Painting(person.Name, [], painter + person, (easel, output) => Draw(person, easel, output));
        }
        foreach (var file in assets.In("people", ".moves"))
            yield return new(file, [file], output => Moves.Write(file, output));
        if (!assets.Files.Contains(DogPortraits.File))
            yield break;
        yield return Painting("dog", [DogPortraits.File], painter, (easel, output) => DogPortraits.Add(output.Assets, easel));
        yield return Painting("held", [], painter, (easel, _) =>
        {
            foreach (var (name, art) in HeldThings.All)
                easel.AddPart("held", "held_" + name, heldBox, art, 2);
        });
    }

    static Job Painting(string name, string[] inputs, string key, Action<Easel, Output> paint) => new("people/" + name, inputs, output =>
    {
        var easel = new Easel(name, output);
        paint(easel, output);
        easel.Finish();
    }, key);

    static void Draw(Person person, Easel easel, Output output)
    {
        new Model(person, person.Name, TownScale, easel).Write(output);
        if (person.Large)
            new Model(person, person.Name + "_large", LargeScale, easel).Write(output);
        Portraits.Add(person, easel);
    }
}
