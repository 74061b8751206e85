using System.Globalization;
using System.Xml.Linq;

namespace Engine;

/// <summary>
/// A short, named movement of an object and what lies below it. Clips are shared by all who play them. In a file:
/// <code>
/// &lt;clip name="open" wrap="Once"&gt;
///   &lt;key at="0" scale="0.5" alpha="0"/&gt;                              the object itself
///   &lt;key at="0.3" scale="1" alpha="1" ease="OutBack"/&gt;
///   &lt;node path="Box/Lid"&gt;                                          a node below, by path or by name
///     &lt;key at="0.2" turn="0" Image.FillAmount="0"/&gt;
///     &lt;key at="0.5" turn="-40"/&gt;
///   &lt;/node&gt;
///   &lt;curve path="Box" of="y" keys="0 0; 0.2 60; 0.4 0"/&gt;
///   &lt;use clip="pop-in" path="Star" at="0.1"/&gt;                      another clip's movement, on a node, later
///   &lt;event at="0.3" call="OnOpen" text="lid"/&gt;
/// &lt;/clip&gt;
/// </code>
/// </summary>
public sealed class AnimationClip(string name)
{
    readonly List<ClipEvent> events = [];
    float length;

    public string Name { get; set; } = name;
    public float FrameRate { get; set; } = 60;
    public WrapMode WrapMode { get; set; } = WrapMode.Once;
    public List<ClipTrack> Tracks { get; } = [];
    /// <summary>In the order of their times.</summary>
    public IReadOnlyList<ClipEvent> Events => events;

    /// <summary>Seconds; as long as its last key when nothing else is said.</summary>
    public float Length
    {
        get => length > 0 ? length : length = Tracks.Select(t => t.Length).Append(0.001f).Max();
        set => length = value;
    }

    public ClipTrack Add(string path, string property)
    {
        if (!Slots.IsKnown(property))
            throw new FormatException($"clip {Name}: nothing is called '{property}'");
        length = 0;
        var track = new ClipTrack(path, property);
        Tracks.Add(track);
        return track;
    }

    /// <summary>Everyone who plays the clip will hear it.</summary>
    public void AddEvent(ClipEvent added)
    {
        int index = events.Count;
        while (index > 0 && events[index - 1].Time > added.Time)
            index--;
        events.Insert(index, added);
    }

    /// <summary>A clip as it is written, or the shared one that it names.</summary>
    public static AnimationClip Read(XElement from)
    {
        if ((string)from.Attribute("use") is { } shared)
            return Assets.Load<AnimationClip>(shared);
        var clip = new AnimationClip((string)from.Attribute("name") ?? "");
        clip.ReadKeys(from, "");
        foreach (var part in from.Elements())
            clip.ReadPart(part);
        clip.FrameRate = Number(from, "rate", 60);
        clip.WrapMode = Enum.Parse<WrapMode>((string)from.Attribute("wrap") ?? "Once", true);
        clip.length = Number(from, "length", 0);
        return clip;
    }

    /// <summary>A shared clip from a file of its own.</summary>
    internal static AnimationClip Read(string path, string name)
    {
        var clip = Read(AssetFile.ReadXml(path));
        clip.Name = name;
        return clip;
    }

    /// <summary>What doesn't fit the object that shall play it: nodes that are not there, properties that they don't have.</summary>
    public IEnumerable<string> FaultsOn(GameObject player)
    {
        foreach (var track in Tracks)
        {
            string fault = null;
            try
            {
                if (Pose.Find(player.Transform, track.Path) is not { } node)
                    fault = $"no node '{track.Path}'";
                else if (Slots.Make(node.GameObject, track.Property) is not { } slot)
                    fault = $"'{track.Path}' has no {track.Property}";
                else
                    slot.Check(track);
            }
            catch (Exception wrong) when (wrong is FormatException or ArgumentException or InvalidCastException or OverflowException)
            {
                fault = $"'{track.Path}' {track.Property}: {wrong.Message}";
            }
            if (fault is not null)
                yield return $"clip {Name}: {fault}";
        }
    }

    void ReadPart(XElement part)
    {
        switch (part.Name.LocalName)
        {
            case "key":
                break;
            case "node":
                ReadKeys(part, (string)part.Attribute("path"));
                break;
            case "curve":
                Tracks.Add(new((string)part.Attribute("path")
                    ?? "", (string)part.Attribute("of")) { Curve = AnimationCurve.Parse((string)part.Attribute("keys")) });
                break;
            case "use":
                Use((string)part.Attribute("clip"), (string)part.Attribute("path") ?? "", Number(part, "at", 0));
                break;
            case "event":
                AddEvent(new(Number(part, "at", 0), (string)part.Attribute("call"), (string)part.Attribute("text") ?? ""));
                break;
            default:
                throw new FormatException($"clip {Name}: '{part.Name.LocalName}' is not known");
        }
    }

    void ReadKeys(XElement holder, string path)
    {
        var tracks = new Dictionary<string, ClipTrack>();
        foreach (var key in holder.Elements("key"))
        {
            float at = Number(key, "at", 0);
            var ease = Enum.Parse<Ease>((string)key.Attribute("ease") ?? "Unset", true);
            foreach (var value in key.Attributes())
            {
                string property = value.Name.LocalName;
                if (property is "at" or "ease")
                    continue;
                if (!tracks.TryGetValue(property, out var track))
                    tracks[property] = track = Add(path, property);
                track.Add(at, value.Value, ease);
            }
        }
    }

    void Use(string other, string path, float at)
    {
        if (Assets.Load<AnimationClip>(other) is not { } clip)
            return;
        foreach (var track in clip.Tracks)
            Tracks.Add(track.Moved(path, at));
        foreach (var e in clip.Events)
            AddEvent(e with { Time = e.Time + at });
    }

    static float Number(XElement of, string name, float otherwise)
        => of.Attribute(name) is { } a ? float.Parse(a.Value, CultureInfo.InvariantCulture) : otherwise;
}
