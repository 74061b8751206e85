/*
 * Plans the town's jobs: one for each map's land, closed area, piece and templates, one for each
 * loose sheet, and one for the tables. Reading the maps happens while planning, drawing only when
 * a job runs, so faults are caught in both places and reported to the output of a job. Jobs for
 * single drawings carry their source text as key, while templates and tables take all map and
 * piece files as inputs.
 */
namespace AssetBuilder.Town;

/// <summary>Draws the town from its maps and pieces, a job for each piece. How they are written stands in town/README.md.</summary>
sealed class TownStep : IStep
{
    public IEnumerable<Job> Plan(Sources assets)
    {
        try
        {
            // JobsOf is lazy, so its jobs must be listed inside the try; returned as they are,
            // they would throw outside it.
            return [.. JobsOf(assets, TownMap.ReadAll(assets))];
        }
        catch (TownFault fault)
        {
            return [new("town", [], output => fault.Report(output.Faults), fault.Message)];
        }
    }

    static IEnumerable<Job> JobsOf(Sources assets, List<TownMap> maps)
    {
        var sources = maps.SelectMany(map => map.Pieces.Append(map.Land)).ToDictionary(piece => piece, piece => piece.Source);
        var everything = assets.In("town", ".map", ".piece").ToList();
        foreach (var map in maps)
        {
            yield return Job($"town/{map.Land.Name}", [], sources[map.Land], output => new MapWriter(map, output).WriteLand());
            foreach (var area in map.Plan.Areas.Where(area => !area.IsOpenFromStart))
            {
                // A closed room shows its slots' wrecks, the border and the land's extras, so the
                // text of all of these goes into the key.
                var key = string.Concat(area.Slots.Select(slot => sources[map.PieceOf(slot)])) + area + map.Land.SourceOf("closed", TownMap.BorderLines(area));
                yield return Job($"town/{map.Name}/closed/{area.Id}", [], key, output => new MapWriter(map, output).WriteClosed(area));
            }
            foreach (var piece in map.Pieces)
                yield return Job($"town/{piece.Name}", [], sources[piece], output => new SlotWriter(piece, output).Write());
            yield return Job($"town/{map.Name}", everything, "", output => new MapWriter(map, output).WriteTemplates());
        }
        foreach (string name in (string[])["life", "dining_car", "takeaway"])
        {
            // These pieces stand in no slot, hence the null; only their "sprite" sections are
            // drawn, each under its first plain word.
            var loose = new Piece(assets, new Library(assets), name, null);
            yield return Job($"town/{name}", [], loose.Source,
                output => new SpriteSheet($"town_{name}").WriteNamed(loose.All("sprite").Select(lines => (lines.Plain[0], loose.Draw(lines)[0])), output));
        }
        yield return Job("town/tables", everything, "", output => new TableWriter(output).Write(maps));
    }

    static Job Job(string name, List<string> inputs, string key, Action<Output> make) => new(name, inputs, output =>
    {
        try
        {
            make(output);
        }
        catch (TownFault fault)
        {
            fault.Report(output.Faults);
        }
    }, key);
}
