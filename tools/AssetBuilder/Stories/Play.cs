using System.Numerics;
using AssetBuilder.Town;
using Newtonsoft.Json.Linq;

namespace AssetBuilder.Stories;

/// <summary>One story while its cues are read: its clock, its cast and all that it has become so far.</summary>
sealed class Play
{
    const int LongestLine = 90;

    internal readonly int Id;
    internal readonly string Name;
    internal readonly Cue Head;
    internal readonly Screenplays All;
    internal readonly Timeline Timeline = new();
    internal readonly Dictionary<string, Role> Roles = [];
    /// <summary>Those who have left the town in this story.</summary>
    internal readonly HashSet<string> Gone = [];
    internal readonly Conversation Talk;
    internal readonly Cameraman Camera;
    internal readonly List<int> SlotActions = [];
    internal readonly int MapNumber;
    internal readonly TownPlan Map;
    /// <summary>When all that has begun so far is over.</summary>
    internal float Now;
    /// <summary>When a curtain that has closed is open again.</summary>
    internal float OpenAt;

    readonly int task;
    float beat;
    int texts;

    /// <param name="head">"story 12 sign map 2 task 7", with its first word passed.</param>
    internal Play(Cue head, Screenplays all)
    {
        (Head, All, Id, Name) = (head, all, (int)head.Number("the story's id"), "story_" + head.Word("the story's name"));
        MapNumber = head.Take("map") ? (int)head.Number("the map") : 1;
        task = head.Take("task") ? (int)head.Number("the task") : all.Catalog.TaskOf(Id);
        head.End();
        Map = all.Catalog.Map(head, MapNumber);
        (Talk, Camera) = (new(this), new(this));
    }

    internal Catalog Catalog => All.Catalog;
    /// <summary>Seconds from the start of the cues that run together to the end of the longest.</summary>
    internal float BeatLength => Now - beat;

    internal int Task(Cue cue) => task > 0 ? task : throw cue.Fault($"no task plays story {Id}: say which in its first line, 'task 7'");

    /// <summary>When something happens that takes no time, behind a curtain too.</summary>
    internal float Instant(Cue cue) => cue.IsTogether ? beat : Now;

    /// <summary>Makes room for something that the player should see.</summary>
    /// <returns>When it begins.</returns>
    internal float Begin(Cue cue, float seconds)
    {
        if (!cue.IsTogether)
        {
            Camera.FindCast();
            beat = MathF.Max(Now, OpenAt);
        }
        Now = MathF.Max(Now, beat + seconds);
        return beat;
    }

    /// <summary>The same for something that the portraits would hide.</summary>
    internal float BeginInSight(Cue cue, float seconds)
    {
        if (!cue.IsTogether)
            Talk.Close();
        return Begin(cue, seconds);
    }

    /// <summary>The key of a cue's text: a new one, or the one that it names with "@".</summary>
    internal string TextOf(Cue cue)
    {
        if (string.IsNullOrEmpty(cue.Text))
            throw cue.Fault("a colon and a text are missing");
        if (cue.Text is ['@', .. var named])
            return Catalog.HasText(named) ? named : throw cue.Fault($"there is no story text '{named}'");
        if (cue.Text.Length > LongestLine)
            throw cue.Fault($"a line has at most {LongestLine} characters; this one has {cue.Text.Length}");
        if (cue.Text.Replace("{USER}", "").Replace("{DOG}", "").AsSpan().ContainsAny("{}"))
            throw cue.Fault("only {USER} and {DOG} stand in braces");
        string key = $"S{Id}_{++texts}";
        All.AddRow("Language_Story_en", cue, new { key, value = cue.Text });
        return key;
    }

    internal Role RoleOf(Cue cue, string name) => Roles.TryGetValue(name, out var known) ? known : Roles[name] = new(Catalog.Person(cue, name));

    internal Role InScene(Cue cue, Role role)
        => role.Spot is not null ? role : throw cue.Fault($"{role.Name} is not in the scene: begin with '{role.Name} at …' or '{role.Name} enters at …'");

    /// <summary>A spot, or the one where somebody stands.</summary>
    internal string SpotOf(Cue cue, string name)
        => Map.Has(name) ? name
            : Catalog.Find(name) is not null ? InScene(cue, RoleOf(cue, name)).Spot
            : throw cue.Missing($"a spot of map {MapNumber}", name, Map.SpotNames);

    internal Vector2 PlaceOf(Cue cue, string name) => SpotOf(cue, name) == name ? Map.Spot(name).World : Roles[name].Place;

    internal JObject Finish()
    {
        Talk.Close();
        Camera.Settle();
        float end = MathF.Max(Now, OpenAt) + 0.3f;
        foreach (var voice in Roles.Values.Where(role => role.IsVoice))
            Timeline.Add(typeof(QZUnloadCharacterEvent), end - 0.1f, null, voice.Id);
        Timeline.Add(typeof(QZEndStoryEvent), end, null);
        var story = Timeline.ToJson(end + 1, MapNumber);
        // For the preview, which plays it without its task.
        if (task > 0)
            story["task"] = task;
        return story;
    }
}
