/*
 * Writes the town's tables as JSON files and registers each with the output. Write runs once for
 * all maps: their areas share one table, while slots, costumes and way points get a table for each
 * map, with the map's number in its name. The row builders return anonymous objects whose property
 * names become the columns, so renaming a property changes the table. Rows are made lazily, while
 * Save joins them, so a bad number or event name in a look throws before that table is written but
 * after earlier ones are.
 */
using System.Text;
using Newtonsoft.Json;

namespace AssetBuilder.Town;

/// <summary>Makes the tables of the town from its maps and pieces.</summary>
sealed class TableWriter(Output output)
{
    const string BuildEffect = "Effect_slot_build";
    const float FurthestZoom = .8f;
    /// <summary>What opening an area adds to the worth of its costumes.</summary>
    const int AreaProsperity = 10;

    /// <summary>
    /// PriceOf takes the first of these words that a look's line has and ignores the rest, so a
    /// line should name just one.
    /// </summary>
    static readonly Dictionary<string, CosplayConsumeType> prices = new()
    {
        ["coins"] = CosplayConsumeType.CCT_COIN, ["diamonds"] = CosplayConsumeType.CCT_MONEY, ["video"] = CosplayConsumeType.CCT_ADVIDEO,
        ["level"] = CosplayConsumeType.CCT_PROSPEROUSLEVEL, ["stars"] = CosplayConsumeType.CCT_Star, ["tokens"] = CosplayConsumeType.CCT_EXCHANGE,
    };

    internal void Write(List<TownMap> maps)
    {
        Save("TownMap", maps.SelectMany(map => Areas(map.Plan)));
        Save("TownSlotActionList1", new (SlotAtionCmd Command, string Action)[]
        {
            (SlotAtionCmd.Slot_DelayBuild, "scaffold"), (SlotAtionCmd.Slot_BuildAnim, "buildAnim_build"),
            (SlotAtionCmd.Slot_CenterAnim, "buildAnim_center"), (SlotAtionCmd.Slot_OverAnim, "buildAnim_over"),
        }.Select(row => new { id = (int)row.Command, action = row.Action, actionCmd = row.Command }));
        foreach (var map in maps)
        {
            Save($"TownSlotList{map.Plan.Map}", map.Plan.Areas.SelectMany(area => area.Slots.Select(slot => SlotRow(slot, area))));
            Save($"Cosplay{map.Plan.Map}", map.Pieces.Where(CanBeDressed).SelectMany(Costumes));
            Save($"TownMapPoint{map.Plan.Map}", map.Plan.WayPoints.Select(PointRow));
        }
    }

    /// <summary>
    /// The row with areaID 0 is for the map as a whole and alone carries the zoom and camera
    /// limits. Each other row enters at its area's first slot, so an area without slots fails here.
    /// </summary>
    static IEnumerable<object> Areas(TownPlan plan)
    {
        yield return new
        {
            id = plan.Map, areaID = 0, maxCameraScale = FurthestZoom, enterMapPosSlotID = plan.Entry, enterAreaPosSlotID = plan.Entry, defalutUnLock = true,
            cameraMoveRect = FormattableString.Invariant($"0;0;{Ground.Land.Width / Ground.Unit};{Ground.Land.Height / Ground.Unit}"),
        };
        foreach (var area in plan.Areas)
            yield return new
            {
                id = plan.Map, areaID = area.Id, unlockType = area.Unlock, unlockNumber = area.UnlockNumber, aiAreaID = area.Restaurant,
                enterMapPosSlotID = plan.Entry, enterAreaPosSlotID = area.Slots[0].Id, prosperityPlus = AreaProsperity, defalutUnLock = area.IsOpenFromStart,
            };
    }

    static object SlotRow(Slot slot, Area area) => new
    {
        id = slot.Id, name = slot.Name, themePre = slot.Theme, slotType = slot.Type, buildEffect = BuildEffect, overEffect = BuildEffect,
        specialLogic = slot.Handler, clickEffect = slot.IsBackdrop || slot.Type == ITownSlotType.SlotMenu ? 0 : 1, aiAreaID = area.Restaurant,
        cosplayTag = slot.Day > 0 ? 1 : 0,
    };

    /// <summary>What stories put up and take down again is nobody's to choose.</summary>
    static bool CanBeDressed(Piece piece) => piece.Looks.Count > 0 && piece.Slot.Type != ITownSlotType.SpecialHandle_CreateSpecialSlot;

    static IEnumerable<object> Costumes(Piece piece)
    {
        var slot = piece.Slot;
        // SlotWriter paints icons for numbered looks only, so the row with id 0 borrows the icon
        // of the first look.
        yield return new { id = 0, slotID = slot.Id, fileName = SlotWriter.IconOf(slot, piece.Looks[0].Id) };
        foreach (var (id, line) in piece.Looks)
        {
            var (type, price) = PriceOf(id, line, slot.Day);
            // Without a "worth" the reward grows with the day and with the look's number, which
            // counts as 3 at most. On day 2 the base is 14, so looks 1, 2 and 3 give 14, 21 and
            // 28. The base is even, so the halving loses nothing. Looks above 100 are hidden from
            // those who do not own them unless "listed" says otherwise.
            yield return new
            {
                id, des = line.Plain.ElementAtOrDefault(1)?.Trim('"') ?? "", slotID = slot.Id, consumeType = type, consumeNum = price,
                prosperityReward = Whole(line, "worth") ?? (10 + 2 * slot.Day) * (Math.Min(id, 3) + 1) / 2, fileName = SlotWriter.IconOf(slot, id),
                tagType = Whole(line, "new") ?? 0, cookbook = Whole(line, "recipe") ?? 0, isShowNoOwn = Whole(line, "listed") ?? (id > 100 ? 0 : 1),
                exchangeIcon = line["token"]?.Trim('"') ?? "",
            };
        }
    }

    /// <summary>Where a look names no price, the second costs coins and the third diamonds, more with every day of the story.</summary>
    static (CosplayConsumeType, int) PriceOf(int id, Statement line, int day)
    {
        foreach (var (word, type) in prices)
            if (Whole(line, word) is { } price)
                return (type, price);
        // An event's name is matched to the enum without regard to case; an unknown one is a
        // fault, while a missing price counts as 0.
        if (line["event"] is { } name)
            return Enum.TryParse($"CCT_{name}", true, out CosplayConsumeType type) ? (type, Whole(line, "price") ?? 0) : throw line.Fault($"no event '{name}'");
        // On day 0 this gives 150 coins or 8 diamonds, on day 2 it gives 250 or 12. Other looks
        // are free.
        return id switch
        {
            2 => (CosplayConsumeType.CCT_COIN, 150 + 50 * day),
            3 => (CosplayConsumeType.CCT_MONEY, 8 + 2 * day),
            _ => (CosplayConsumeType.CCT_NONE, 0),
        };
    }

    static object PointRow(WayPoint point) => new
    {
        id = point.Id, Point = new { x = point.World.X, y = point.World.Y, z = 0 }, RotationAngle = point.Facing,
        ToPoint = point.Next.Where(next => next.Id > 0).Select(next => next.Id), ActionType = point.Kinds, ActionInfoList = point.Actions,
        SlotId = point.Slot, AggregateId = point.Group,
    };

    /// <summary>
    /// Null means that the line lacks the word, which lets callers put their default behind "??". A
    /// word that is there but is no whole number is a fault, so a typing error never turns into a
    /// default.
    /// </summary>
    static int? Whole(Statement line, string name)
        => line[name] is not { } text ? null : int.TryParse(text, out int number) ? number : throw line.Fault($"'{name}' is a whole number");

    void Save(string table, IEnumerable<object> rows)
    {
        var path = $"tables/{table}.json";
        output.Write(path, Encoding.UTF8.GetBytes($"{{\"list\": [\n{string.Join(",\n", rows.Select(JsonConvert.SerializeObject))}\n]}}"));
        output.Add(new(table, "text", path));
    }
}
