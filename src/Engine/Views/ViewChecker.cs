using System.Reflection;

namespace Engine;

/// <summary>Finds in all views what would only show when somebody opens them: names of things that don't exist, fields that nothing fills.</summary>
public static class ViewChecker
{
    /// <summary>What the game itself expects of its views. A rule gets a template and says what is wrong with it.</summary>
    public static readonly List<Func<GameObject, IEnumerable<string>>> Rules = [];

    public static List<ViewFault> CheckAll()
    {
        var faults = new List<ViewFault>();
        foreach (var name in Views.Names)
            Check(name, faults);
        return [.. faults.Distinct()];
    }

    static void Check(string name, List<ViewFault> faults)
    {
        var reader = Views.Read(name, faults);
        foreach (var (part, from) in reader.Parts)
        {
            foreach (var field in part.GetType().GetFields())
                if (IsLeftEmpty(part, field))
                    faults.Add(ViewFault.At(from, $"no node fills {part.GetType().Name}.{field.Name} ({field.FieldType.Name})"));
            if (part is IPlaysClips player)
                foreach (var text in player.Clips.SelectMany(clip => clip.FaultsOn(part.GameObject)))
                    faults.Add(ViewFault.At(from, text));
        }
        if (reader.Top is not { } top)
            return;
        foreach (var rule in Rules)
            foreach (var text in rule(top))
                faults.Add(ViewFault.At(Views.Source(name), text));
    }

    /// <summary>The engine's own components know what to do without a part.</summary>
    static bool IsLeftEmpty(Component part, FieldInfo field)
        => field.DeclaringType.Assembly != typeof(Component).Assembly
            && ViewLinks.IsReference(field.FieldType)
            && !field.IsStatic && !field.IsInitOnly && !field.IsDefined(typeof(OptionalAttribute)) && !field.IsDefined(typeof(NotCopiedAttribute))
            && field.GetValue(part) is null;
}
