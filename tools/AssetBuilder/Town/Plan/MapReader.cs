/*
 * Builds a TownPlan from the statements of a map file. Read takes the lines in order and adds
 * areas, slots, points and spots at once; tables, ways and the links of spots name other places,
 * so they wait in a list of actions that runs after the last line. Points, spots and slots share
 * one set of names, and plan and counter belong to the instance, so each map needs a new reader.
 * The 'map' line has to come before the areas, whose restaurant ids and slot names contain its
 * number.
 */
using System.Globalization;
using System.Numerics;
using SkiaSharp;

namespace AssetBuilder.Town;

/// <summary>Reads a map file.</summary>
sealed class MapReader(Sources assets)
{
    /// <summary>
    /// Ground units from a table's middle: chairs and dishes lie along its line of chairs, the
    /// waiter's side lies across it.
    /// </summary>
    const float ChairDistance = 56, AisleDistance = 62, DishDistance = 17;
    /// <summary>In the middle, home's counters would hide the kitchen's lock on the first days.</summary>
    const int LockBefore = 70;

    static readonly Dictionary<string, int> kinds = new()
    {
        ["born"] = 1, ["enter"] = 2, ["exit"] = 3, ["desk"] = 4, ["seat"] = 5, ["serve"] = 7, ["staff"] = 8, ["bar"] = 9, ["stove"] = 10, ["pass"] = 11,
        ["walk"] = 12, ["take"] = 13, ["dish"] = 14, ["hello"] = 16, ["clean"] = 17, ["event"] = 18, ["phone"] = 19, ["sweep"] = 20, ["mix"] = 21,
        ["yawn"] = 22, ["research"] = 23, ["cook"] = 24,
    };

    static readonly Dictionary<string, Vector2> facings = new()
    {
        ["+u"] = new(1, 0), ["+v"] = new(0, 1), ["-u"] = new(-1, 0), ["-v"] = new(0, -1), ["front"] = new(1, 1),
    };

    readonly TownPlan plan = new();
    /// <summary>What names places that may be written further down.</summary>
    readonly List<Action> later = [];
    /// <summary>
    /// The last id given. Counting starts at 1, because 0 marks a spot that is no way point.
    /// </summary>
    int points;

    internal TownPlan Read(List<Statement> lines)
    {
        foreach (var line in lines)
            if (line.Word == "map")
                (plan.Map, plan.Land, plan.Entry) = (Whole(line, Word(line, 0)), line["land"], Whole(line, line["enter"]));
            else if (line.Word == "area")
                ReadArea(line);
            else
                throw line.Fault("a map file holds 'map' and 'area'");
        // Runs in the order of the file: a way that names a table's seat or step must stand below
        // that table, whose points are made only here. An action must not add another, since
        // ForEach throws when its list changes.
        later.ForEach(finish => finish());
        return plan;
    }

    void ReadArea(Statement line)
    {
        var floor = SKRect.Create(Number(line, Word(line, 2)), Number(line, Word(line, 3)), Number(line, Word(line, 4)), Number(line, Word(line, 5)));
        var unlock = line["day"] is not null ? AreaUnLockType.TaskDay : line["level"] is not null ? AreaUnLockType.ProsperityLevel : AreaUnLockType.None;
        int lockBefore = line["lock"] is { } before ? Whole(line, before) : LockBefore;
        int id = Whole(line, Word(line, 0));
        // Area 3 of map 2 gets restaurant 203. Without a day or level the number is 0; with both,
        // the day wins.
        var area = new Area(id, Word(line, 1), plan.Map * 100 + id, floor, unlock, Whole(line, line["day"] ?? line["level"]), lockBefore);
        // Added before its lines are read, because plan.Slots goes through the areas and the check
        // for duplicates must see this area's slots too.
        plan.Areas.Add(area);
        foreach (var inner in line.Body)
            switch (inner.Word)
            {
                case "slot": ReadSlot(inner, area); break;
                case "point": ReadPoint(inner, area); break;
                case "spot": ReadSpot(inner, area, Word(inner, 0), Place(inner, 1)); break;
                case "way": later.Add(() => ReadWay(inner)); break;
                default: throw inner.Fault("an area holds 'slot', 'point', 'spot' and 'way'");
            }
    }

    void ReadSlot(Statement line, Area area)
    {
        if (!Enum.TryParse(line["type"] ?? "None", out ITownSlotType type))
            throw line.Fault($"there is no slot type '{line["type"]}'; there are {string.Join(", ", Enum.GetNames<ITownSlotType>())}");
        var piece = Word(line, 1);
        var slot = new Slot(Whole(line, Word(line, 0)), $"{plan.Map}_{area.Id}_slot_{piece}", piece, Place(line, 2), type, Whole(line, line["handler"]),
            Whole(line, line["day"]));
        if (plan.Slots.Any(other => other.Id == slot.Id || other.Piece == piece))
            throw line.Fault($"a second slot {slot.Id} or '{piece}'");
        // Only a slot with a day must have its file; for the others a missing file reads as an
        // empty piece.
        if (slot.Day > 0 && !assets.Files.Contains(Piece.FileOf(piece)))
            throw line.Fault($"there is no assets/{Piece.FileOf(piece)} to draw it");
        area.Slots.Add(slot);
        // A room's slot lies in its far corner, but whoever names it means its middle.
        ReadSpot(line, area, piece, slot.IsBackdrop ? slot.Place + Piece.MiddleOf(Piece.Read(assets, piece)) : slot.Place);
        foreach (var inner in line.Body)
            ReadTable(inner.Word == "table" ? inner : throw inner.Fault("a slot holds only 'table'"), slot, area);
    }

    /// <summary>Each chair gets its seat, the step beside it from which it is served, and the place of its dish.</summary>
    void ReadTable(Statement line, Slot slot, Area area)
    {
        var (name, offset, along) = (Word(line, 0), Place(line, 1), Word(line, 3) == "v" ? Vector2.UnitY : Vector2.UnitX);
        slot.Tables.Add((offset, along));
        later.Add(() =>
        {
            var (middle, aisle) = (slot.Place + offset, Find(line, line["from"]));
            var across = Vector2.One - along;
            // Turns across towards the aisle point, which must therefore not lie level with the
            // table: a dot product of 0 would put the step onto the chair.
            across *= MathF.Sign(Vector2.Dot(aisle.Place - middle, across));
            var waiter = middle + across * AisleDistance;
            foreach (var (letter, side) in new[] { ("a", -1), ("b", 1) })
            {
                // With the middle at (100, 100), chairs along u and the aisle towards +v, chair a
                // is at (44, 100), its step at (44, 162), its serving place at (83, 162) and its
                // dish at (83, 100).
                var chair = middle + along * side * ChairDistance;
                var seat = Point(line, $"{name}_{letter}", chair, area, ["seat"], -along * side);
                var step = Point(line, $"{name}_{letter}_step", chair + across * AisleDistance, area, [], default);
                var serve = Point(line, $"{name}_{letter}_serve", waiter + along * side * DishDistance, area, ["serve"], -across);
                var dish = Point(line, $"{name}_{letter}_dish", middle + along * side * DishDistance, area, ["dish"], default);
                (seat.Slot, seat.Group, serve.Group, dish.Group) = (slot.Id, seat.Id, seat.Id, seat.Id);
                ReadActions(line, seat);
                // A guest walks from aisle to step to seat, a waiter straight from the aisle to
                // the serving place; the dish is joined to nothing.
                seat.Join(step);
                step.Join(aisle);
                serve.Join(aisle);
            }
        });
    }

    /// <summary>
    /// Name and place are read first and fault when words are missing, so the slice from the fourth
    /// word on can't fail; it may be empty.
    /// </summary>
    void ReadPoint(Statement line, Area area) => ReadActions(line, Point(line, Word(line, 0), Place(line, 1), area, line.Plain[3..], FacingOf(line)));

    static void ReadActions(Statement line, WayPoint point)
    {
        // "does=5:7:1.5,6" gives action 5 with dialog 7 and time 1.5, then action 6 with 0 for
        // both.
        foreach (var action in line["does"]?.Split(',').Select(action => action.Split(':')) ?? [])
            point.Actions.Add(new()
            {
                ActionId = Whole(line, action[0]), DiglogId = Whole(line, action.ElementAtOrDefault(1)), PlayTime = Number(line, action.ElementAtOrDefault(2)),
            });
    }

    WayPoint Point(Statement line, string name, Vector2 place, Area area, List<string> uses, Vector2 facing)
    {
        var point = Add(line, name, place, area, facing);
        point.Id = ++points;
        point.Kinds.AddRange(uses.Select(use => kinds.TryGetValue(use, out int kind) ? kind : throw line.Fault($"no point is for '{use}'")));
        // Guests pass a point without any kind, but never stroll to it.
        if (uses.Count > 0)
            point.Kinds.AddRange(line["for"]?.Split(',').Select(id => Whole(line, id)) ?? [area.Restaurant]);
        return point;
    }

    void ReadSpot(Statement line, Area area, string name, Vector2 place)
    {
        var spot = Add(line, name, place, area, FacingOf(line));
        later.Add(() =>
        {
            // Leaves out seats, serving places and dishes, but not the steps of tables further up
            // in the file, which have neither slot nor group.
            var near = plan.WayPoints.Where(point => point.Area == area.Id && point.Slot == 0 && point.Group == 0);
            var via = line["via"] is { } given ? Find(line, given) : near.MinBy(point => Vector2.Distance(point.Place, place));
            // MinBy gives null for an area without such points, which ends in this fault.
            spot.Join(via ?? throw line.Fault("its area has no point to reach it from"));
        });
    }

    void ReadWay(Statement line)
    {
        // "way a b c" joins a with b and b with c, each in both directions.
        for (int i = 1; i < line.Plain.Count; i++)
            Find(line, line.Plain[i - 1]).Join(Find(line, line.Plain[i]));
    }

    WayPoint Add(Statement line, string name, Vector2 place, Area area, Vector2 facing)
    {
        var seen = Ground.ToScreen(facing);
        // Degrees on the screen: (0, -1) gives 0, (1, 0) 90, (0, 1) 180 and (-1, 0) 270. Adding
        // 360 before the remainder keeps the result from being negative.
        float angle = facing == default ? 0 : MathF.Round(float.RadiansToDegrees(MathF.Atan2(seen.X, -seen.Y)) + 360) % 360;
        var point = new WayPoint(name, place, area.Id) { Facing = angle };
        return plan.Places.TryAdd(name, point) ? point : throw line.Fault($"a second place '{name}'");
    }

    /// <summary>
    /// A dictionary throws on a null key, so an attribute left out, such as a table's 'from', is
    /// replaced first and the fault can name the line.
    /// </summary>
    WayPoint Find(Statement line, string name) => plan.Places.GetValueOrDefault(name ?? "") ?? throw line.Fault($"there is no place '{name}'");

    static Vector2 FacingOf(Statement line)
        => line["face"] is not { } face ? default : facings.TryGetValue(face, out var way) ? way : throw line.Fault("one faces +u, +v, -u, -v or front");

    static string Word(Statement line, int index) => index < line.Plain.Count ? line.Plain[index] : throw line.Fault($"'{line.Word}' needs more words");

    static Vector2 Place(Statement line, int index) => new(Number(line, Word(line, index)), Number(line, Word(line, index + 1)));

    /// <summary>
    /// Cuts off decimals, so "2.7" gives 2. The way through a float keeps whole numbers exact only
    /// up to 16777216, which limits ids.
    /// </summary>
    static int Whole(Statement line, string text) => (int)Number(line, text);

    /// <summary>
    /// Null counts as 0, which is what lets callers pass optional attributes unchecked; text that
    /// doesn't parse is a fault.
    /// </summary>
    static float Number(Statement line, string text)
        => float.TryParse(text ?? "0", CultureInfo.InvariantCulture, out float number) ? number : throw line.Fault($"'{text}' is no number");
}
