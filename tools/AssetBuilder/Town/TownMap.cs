/*
 * Joins a map's plan to its drawable pieces, one for each slot and one for the land, which has no
 * slot. ReadAll builds the maps with one shared library; writers and previews then fetch pieces by
 * slot.
 */
using SkiaSharp;

namespace AssetBuilder.Town;

/// <summary>A map's plan together with the pieces that stand on it.</summary>
sealed class TownMap
{
    readonly Dictionary<int, Piece> pieces;

    TownMap(Sources assets, Library library, TownPlan plan)
    {
        Plan = plan;
        Land = new(assets, library, plan.Land, null);
        // Slot ids must be unique within a map, or this throws.
        pieces = plan.Slots.ToDictionary(slot => slot.Id, slot => new Piece(assets, library, slot.Piece, slot));
    }

    internal TownPlan Plan { get; }
    internal Piece Land { get; }
    internal string Name => $"TownMap_{Plan.Map}";
    internal IEnumerable<Piece> Pieces => pieces.Values;

    internal static List<TownMap> ReadAll(Sources assets)
    {
        var library = new Library(assets);
        // Maps are numbered from 1 up to the count of .map files, so their numbers must have no
        // gap.
        return [.. Enumerable.Range(1, assets.In("town", ".map").Count()).Select(map => new TownMap(assets, library, TownPlan.Read(assets, map)))];
    }

    internal Piece PieceOf(Slot slot) => pieces[slot.Id];

    internal List<Part> DrawLand(string section) => [.. Land.All(section).SelectMany(lines => Land.Draw(lines))];

    /// <summary>A room that is not open yet: its wrecks at dusk, inside a dashed border.</summary>
    internal Part DrawClosed(Area area)
    {
        var room = new Collage();
        foreach (var slot in area.Slots)
            room.Add(PieceOf(slot).DrawWreck(), Ground.ToScreen(slot.Place));
        foreach (var extra in Land.All("closed").Where(lines => lines.Plain.Contains(area.Id.ToString())))
            room.Add(Land.Draw(extra));
        return room.Dimmed(new Collage().Add(Land.Draw(BorderLines(area)), MiddleOf(area)));
    }

    /// <summary>
    /// TownStep puts this same statement into the key of the closed room's job, so key and drawing
    /// agree on the border's size.
    /// </summary>
    internal static Statement BorderLines(Area area) => Statement.Read("town/kit", $"border: closed_room {area.Floor.Width} {area.Floor.Height}")[0];

    internal static SKPoint MiddleOf(Area area) => Ground.ToScreen(area.Floor.MidX, area.Floor.MidY);
}
