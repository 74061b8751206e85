/*
 * Plans one job that writes each compiled story as a file and each table of Screenplays.Tables
 * with its own rows and those from screenplays. The compilation comes from Screenplays.Of, so the
 * checks see the same rows that are written here.
 */
using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace AssetBuilder.Stories;

/// <summary>Writes the screenplays' timelines, and the tables that they add to together with those tables' own rows.</summary>
sealed class StoryStep : IStep
{
    public IEnumerable<Job> Plan(Sources assets)
    {
        // Catalog's tables are only inputs of the job; those in Screenplays.Tables are written by
        // it as well.
        var tables = Fragments.Of(assets).Where(files => Catalog.Tables.Contains(files.Key) || Screenplays.Tables.ContainsKey(files.Key)).ToList();
        // Ways are worked out by the town's code, and items are the game's classes.
        string code = string.Concat(assets.Code.Where(file => file.StartsWith("code:Town/", StringComparison.Ordinal)).Select(assets.HashOf));
        yield return new("stories", [.. assets.In("stories", ".play"), .. assets.In("town", ".map", ".piece"), .. tables.SelectMany(files => files)], output =>
        {
            var plays = Screenplays.Of(assets);
            // The faults are passed on, and whatever did compile is written all the same.
            output.Faults.Add(plays.Faults);
            foreach (var (name, text) in plays.Files)
                Write(output, "stories", name, text);
            foreach (var (table, folder) in Screenplays.Tables)
            {
                // A table without files of its own gives no rows here and is still written, with
                // the screenplays' rows alone.
                var written = tables.Where(files => files.Key == table).SelectMany(files => files)
                    .SelectMany(file => Fragments.RowsOf(file, assets.Read(file), output.Faults));
                var rows = new JArray(written.Concat(plays.Rows.Where(row => row.Table == table).Select(row => row.Row)));
                Write(output, folder, table, new JObject { ["list"] = rows }.ToString(Formatting.None));
            }
        }, code);
    }

    static void Write(Output output, string folder, string name, string text)
    {
        string path = $"{folder}/{name}.json";
        output.Write(path, Encoding.UTF8.GetBytes(text));
        output.Add(new(name, "text", path));
    }
}
