using System.Numerics;
using Newtonsoft.Json.Linq;

namespace AssetBuilder.Stories;

/// <summary>A story's file while it is written: items sorted into the groups and tracks that drive them.</summary>
sealed class Timeline
{
    readonly OrderedDictionary<int, JObject> parts = [];
    readonly JObject director = Node(nameof(QZDirectorGroup)), camera = Node(nameof(CameraMoveGroup));

    internal static JObject Point(Vector2 at) => new() { ["x"] = Round(at.X), ["y"] = Round(at.Y), ["z"] = 0 };
    internal static double Round(float number) => Math.Round(number, 3);

    /// <param name="fields">Any object whose properties are named like the item's fields.</param>
    /// <param name="chaId">Whose item it is; 0 for the story's own.</param>
    /// <param name="seconds">How long an action lasts.</param>
    internal JObject Add(Type kind, float at, object fields, int chaId = 0, float seconds = 0)
    {
        var item = new JObject { ["Type"] = kind.Name, ["fireTime"] = Round(at) };
        if (kind.IsAssignableTo(typeof(TimelineAction)))
            item["duration"] = Round(seconds);
        if (kind.GetField("endTime") is not null)
            item["endTime"] = Round(at + seconds);
        if (fields is not null)
            item.Merge(fields as JObject ?? JObject.FromObject(fields));
        var (group, track) = kind.IsAssignableTo(typeof(CinemaClipCurve)) ? (camera, nameof(CurveTrack))
            : chaId == 0 ? (director, nameof(QZGlobalItemTrack))
            : (PartOf(chaId), kind.IsAssignableTo(typeof(CinemaGlobalEvent)) ? nameof(QZGlobalItemTrack) : nameof(QZTransformTrack));
        var tracks = (JArray)group["list"];
        if (tracks.FirstOrDefault(known => (string)known["Type"] == track) is not { } holder)
            tracks.Add(holder = Node(track));
        ((JArray)holder["list"]).Add(item);
        return item;
    }

    /// <summary>People and camera come first: in the step in which a line or a picture is due, they are in place.</summary>
    internal JObject ToJson(float seconds, int map)
        => new() { ["duration"] = Round(seconds), ["mapName"] = $"TownMap_{map}", ["list"] = new JArray(parts.Values.Append(camera).Append(director)) };

    JObject PartOf(int chaId)
    {
        if (!parts.TryGetValue(chaId, out var part))
            (parts[chaId] = part = Node(nameof(QZCharacterTrackGroup)))["ChaId"] = chaId;
        return part;
    }

    static JObject Node(string type) => new() { ["Type"] = type, ["list"] = new JArray() };
}
