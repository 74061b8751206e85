using System.Globalization;
using Newtonsoft.Json.Linq;
using QTK;

/// <summary>Reads the parts of a story's file and makes the classes that they name. A file can name groups, tracks and items, and nothing else.</summary>
public static class StoryClasses
{
    static readonly Dictionary<string, Type> known = typeof(StoryClasses).Assembly.GetTypes()
        .Where(type => !type.IsAbstract && (type.IsAssignableTo(typeof(TrackGroup)) || type.IsAssignableTo(typeof(TimelineTrack))
            || type.IsAssignableTo(typeof(TimelineItem))))
        .ToDictionary(type => type.FullName);

    /// <summary>Null and an error in the log when there is no such class of that kind.</summary>
    public static T Create<T>(string className) where T : class
    {
        if (TryCreate<T>(className) is { } made)
            return made;
        bool isClass = className.IsNotNullAndEmpty() && typeof(StoryClasses).Assembly.GetType(className) is not null;
        Log.E((isClass ? "CmdFactory Not Find Command:" : "CmdFactory Not Find Class:") + className);
        return null;
    }

    public static T TryCreate<T>(string className) where T : class
        => className is not null && known.TryGetValue(className, out var type) && type.IsAssignableTo(typeof(T)) ? (T)Activator.CreateInstance(type) : null;

    /// <summary>The groups of a story, the tracks of a group or the items of a track.</summary>
    public static IEnumerable<JObject> ListOf(JObject data) => (data?["list"] as JArray ?? []).OfType<JObject>();

    public static string TypeOf(JObject data) => data["Type"]?.ToString();

    /// <summary>A number, also one written as a text; 0 for anything else.</summary>
    public static float NumberOf(JToken value)
        => float.TryParse((value as JValue)?.ToString(CultureInfo.InvariantCulture), CultureInfo.InvariantCulture, out float number) && float.IsFinite(number)
            ? number
            : 0;
}
