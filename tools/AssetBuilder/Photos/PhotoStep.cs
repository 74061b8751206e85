/*
 * Plans one job for each .photo file and paints it into an atlas that has the file's name after
 * "photo_". A job is redone when its hash changes, so Plan must list every file that a photo draws
 * from. Run hashes only the code in the step's own folder, which is why the code of the borrowed
 * painters goes into the job's key.
 */
using AssetBuilder.Art;
using AssetBuilder.People;
using AssetBuilder.Town;

namespace AssetBuilder.Photos;

/// <summary>Takes the album's photos, each in an atlas of its own. How they are written stands in photos/README.md.</summary>
sealed class PhotoStep : IStep
{
    static readonly string[] borrowedCode = ["code:Art/", "code:People/", "code:Town/"];

    public IEnumerable<Job> Plan(Sources assets)
    {
        string painters = string.Concat(assets.Code.Where(file => borrowedCode.Any(folder => file.StartsWith(folder, StringComparison.Ordinal)))
            .Select(assets.HashOf));
        // Events' pieces are in no photo, so dressing one redraws none.
        var town = assets.In("town", ".map", ".piece").Where(file => !file.StartsWith("town/pieces/event_", StringComparison.Ordinal));
        List<string> shared = [Photo.Props, DogPortraits.File, .. town, .. assets.In("people", ".people"), .. assets.In("photos", ".people")];
        foreach (var file in assets.In("photos", ".photo"))
        {
            string text = assets.Read(file);
            // A piece counts as shown if its name stands anywhere in the photo's text. A chance
            // match costs only a needless redraw, but a missed piece would leave an old picture in
            // place.
            var shown = assets.In("art/pieces").Where(piece => text.Contains(Path.GetFileNameWithoutExtension(piece), StringComparison.Ordinal));
            yield return new(file, [file, .. shared, .. shown], output => Take(file, output), painters);
        }
    }

    static void Take(string file, Output output)
    {
        string name = "photo_" + Path.GetFileNameWithoutExtension(file);
        try
        {
            using var pixels = new Photo(output.Assets, output.Faults, name).Paint(Statement.Read(file, output.Assets.Read(file)));
            Atlas.Write(name, [new(name, pixels, new(0, 0, pixels.Width, pixels.Height), Photo.Scale)], output);
        }
        catch (TownFault fault)
        {
            // Run enters a job in its ledger only if it had no faults, so this photo stays due
            // until it can be painted.
            fault.Report(output.Faults);
        }
    }
}
