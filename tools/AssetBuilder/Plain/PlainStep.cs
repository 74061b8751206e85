/*
 * Plans the jobs for files that need no drawing. Groups of fragments with a file in a subfolder
 * are merged into one JSON file, and the other files of the listed folders are copied byte for
 * byte. Either way the job also adds an index entry under the file's or group's name. Tables that
 * screenplays add to are kept out of both paths.
 */
using System.Text;
using AssetBuilder.Stories;
using Engine;

namespace AssetBuilder.Plain;

/// <summary>Files that the game reads as they were written: templates, tables, levels, stories, guides, texts.</summary>
sealed class PlainStep : IStep
{
    static readonly (string Folder, string Kind)[] kinds =
    [
        ("views", "view"),
        ("clips", "clip"),
        ("materials", "material"),
        ("tables", "text"),
        ("levels", "text"),
        ("stories", "text"),
        ("guides", "text"),
        ("texts", "text"),
    ];

    public IEnumerable<Job> Plan(Sources assets)
    {
        // A second slash means a subfolder: "texts/a.json" has one slash, "texts/b/a.json" two.
        // One such file is enough for its whole group to be merged.
        var merged = Fragments.Of(assets).Where(files => files.Any(file => file.Count(c => c == '/') > 1)).ToList();
        foreach (var files in merged)
        {
            if (Screenplays.Tables.ContainsKey(files.Key))
                continue;
            string path = $"{files.First().Split('/')[0]}/{files.Key}.json";
            yield return new(path, files, output =>
            {
                output.Write(path, Encoding.UTF8.GetBytes(Fragments.Merge(files, output)));
                output.Add(new(files.Key, "text", path));
            });
        }
        // Files of the groups above are taken out here, even where the group itself was skipped,
        // so no fragment is also copied singly.
        foreach (var (folder, kind) in kinds)
            foreach (var file in assets.In(folder).Except(merged.SelectMany(files => files)).Where(IsPlain))
                yield return new(file, [file], output =>
                {
                    output.Write(file, output.Assets.ReadBytes(file));
                    string name = Path.GetFileNameWithoutExtension(file);
                    // The prefix keeps a style apart from a view with the same file name.
                    output.Add(new(file.StartsWith("views/styles/", StringComparison.Ordinal) ? "styles." + name : name, kind, file));
                });
    }

    /// <summary>Screenplays, and the tables that they add to, are the stories' step's.</summary>
    static bool IsPlain(string file)
        => Path.GetExtension(file) is not (".md" or ".play") && !Screenplays.Tables.ContainsKey(Path.GetFileNameWithoutExtension(file));
}
