/*
 * Puts one item of any timeline class into the story: the first word names the class, "for" may
 * give its seconds, and the cue's text holds its fields as JSON. Class, field names and text key
 * are checked before BeginInSight moves the story's clock.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace AssetBuilder.Stories;

/// <summary>Any item of a timeline by its class, for what has no cue of its own: "raw QZSetStoryBackBlock for 1: {"isResident": false}".</summary>
static class RawItem
{
    internal static void Add(Play play, Cue cue, int chaId)
    {
        string name = cue.Word("the item's class");
        var kind = StoryClasses.TryCreate<TimelineItem>(name)?.GetType() ?? throw cue.Fault($"a timeline has no item '{name}'");
        if (chaId == 0 && (kind.IsAssignableTo(typeof(CinemaActorEvent)) || kind.IsAssignableTo(typeof(CinemaActorAction))))
            throw cue.Fault($"{name} is somebody's item: begin the line with a name");
        var fields = Fields(cue);
        // GetField finds public fields only and heeds case, so a field must be written just as the
        // class spells it.
        if (fields.Properties().FirstOrDefault(field => kind.GetField(field.Name) is null) is { } unknown)
            throw cue.Missing($"a field of {name}", unknown.Name, kind.GetFields().Select(field => field.Name));
        if ((string)fields["dialogId"] is { } key && !play.Catalog.HasText(key))
            throw cue.Fault($"there is no story text '{key}'");
        float seconds = cue.Seconds(0.1f);
        play.Timeline.Add(kind, play.BeginInSight(cue, seconds), fields, chaId, seconds);
    }

    static JObject Fields(Cue cue)
    {
        try
        {
            return JObject.Parse(cue.Text ?? "{}");
        }
        catch (JsonReaderException fault)
        {
            // Screenplays catches a PlayFault but no JSON exception, so the parser's message is
            // passed on as a fault with the cue's line.
            throw cue.Fault(fault.Message);
        }
    }
}
