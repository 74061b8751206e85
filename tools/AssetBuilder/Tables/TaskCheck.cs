/*
 * Gathers what the tasks are judged by (screenplays, town maps, items and sprites), hands it to
 * TaskRules and turns each fault it yields into a file, line and column. It stops at once if
 * earlier checks found faults, since the casts and parsing here rely on rows of the right shape.
 */
using AssetBuilder.Stories;
using AssetBuilder.Town;
using Engine;
using Newtonsoft.Json.Linq;

namespace AssetBuilder.Tables;

/// <summary>Makes sure that the tasks can be played from the first to the last, in whatever order the player takes them.</summary>
sealed class TaskCheck : ICheck
{
    public void Check(Sources assets, IReadOnlyList<AssetEntry> built, Faults faults)
    {
        // Rows of the wrong shape have been reported, and can't be read.
        if (faults.Any)
            return;
        var plays = Screenplays.Of(assets);
        // Only stories whose screenplay file is there are kept; TaskRules treats the others as
        // stories that build nothing.
        var stories = plays.Rows.Where(row => row.Table == "StoryList" && plays.Files.ContainsKey((string)row.Row["filePath"]))
            .ToDictionary(row => (int)row.Row["id"], row => JObject.Parse(plays.Files[(string)row.Row["filePath"]]));
        // A map without a plan is left out, so a task that names it is told that there is no such
        // map.
        var maps = Enumerable.Range(1, 9).Where(map => assets.Files.Contains(TownPlan.FileOf(map)))
            .ToDictionary(map => $"TownMap_{map}", map => TownPlan.Read(assets, map).Slots.Select(slot => slot.Id).ToHashSet());
        var known = new TaskRules.Known(maps, stories, [.. Rows("Item").Select(item => (int)item.Row["id"])],
            built.Where(entry => entry.Kind == "sprite").Select(entry => entry.Name).ToHashSet(StringComparer.OrdinalIgnoreCase));
        var rows = Rows("Task");
        // Keeps the order of rows, so a task's index here finds the file and line of its row
        // there.
        var tasks = rows.ConvertAll(task => task.Row.ToObject<ITownTaskVO>());
        foreach (var (task, column, fault) in TaskRules.FaultsOf(tasks, Rows("TaskGiftList").ConvertAll(gift => gift.Row.ToObject<ITaskGiftItem>()), known))
            faults.Add(rows[tasks.IndexOf(task)].File, TableFile.LineOf(rows[tasks.IndexOf(task)].Row), column, fault);

        List<(string File, JObject Row)> Rows(string table) =>
        [
            .. Fragments.Of(assets).Where(files => files.Key == table).SelectMany(files => files)
                .SelectMany(file => Fragments.RowsOf(file, assets.Read(file), faults).Select(row => (file, row))),
        ];
    }
}
