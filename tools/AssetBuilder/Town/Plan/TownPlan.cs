using System.Numerics;

namespace AssetBuilder.Town;

/// <summary>What a map file says: areas, slots, places and the ways between them.</summary>
public sealed class TownPlan
{
    internal int Map;
    /// <summary>The piece that draws its ground.</summary>
    internal string Land;
    /// <summary>The slot that the camera looks at on arrival.</summary>
    internal int Entry;
    internal readonly List<Area> Areas = [];
    internal readonly Dictionary<string, WayPoint> Places = [];

    internal IEnumerable<Slot> Slots => Areas.SelectMany(area => area.Slots);
    internal IEnumerable<WayPoint> WayPoints => Places.Values.Where(point => point.Id > 0);

    public IEnumerable<string> SpotNames => Places.Keys;

    /// <summary>The file of a map, as jobs name their inputs.</summary>
    public static string FileOf(int map) => $"town/map{map}.map";

    public static TownPlan Read(Sources assets, int map) => new MapReader(assets).Read(Statement.Read(FileOf(map), assets.Read(FileOf(map))));

    public bool Has(string spot) => Places.ContainsKey(spot);

    /// <summary>Where a named place lies in the world, and which way somebody looks there; 0 when any way will do.</summary>
    public (Vector2 World, float Facing) Spot(string name) => (Find(name).World, Find(name).Facing);

    /// <summary>The id of the slot that shows this piece; 0 when the map has none.</summary>
    public int SlotId(string piece) => Slots.FirstOrDefault(slot => slot.Piece == piece)?.Id ?? 0;

    /// <summary>The shortest walk in the world from one place to another, with both ends.</summary>
    public List<Vector2> Route(string from, string to)
    {
        var (start, end) = (Find(from), Find(to));
        var before = new Dictionary<WayPoint, WayPoint>();
        var open = new PriorityQueue<(WayPoint Point, WayPoint From), float>([((start, null), 0)]);
        while (!before.ContainsKey(end) && open.TryDequeue(out var step, out float length))
            if (before.TryAdd(step.Point, step.From))
                foreach (var next in step.Point.Next)
                    open.Enqueue((next, step.Point), length + Vector2.Distance(step.Point.Place, next.Place));
        if (!before.ContainsKey(end))
            throw new InvalidDataException($"no way leads from '{from}' to '{to}' on map {Map}");
        var route = new List<Vector2>();
        for (var point = end; point is not null; point = before[point])
            route.Insert(0, point.World);
        // A step between two spots beside one way point doesn't go round by that point.
        if (route.Count == 3 && start.Id == 0 && end.Id == 0)
            route.RemoveAt(1);
        return route;
    }

    WayPoint Find(string name) => Places.GetValueOrDefault(name) ?? throw new InvalidDataException($"map {Map} has no spot '{name}'");
}
