/*
 * Turns the text of a .people file into Person records. Read splits it into lines and
 * comma-separated pieces, and Take applies each piece to the person named last, finding the field
 * by its name through reflection. Faults are noted with their row and the rest is still read. The
 * same file is read both when planning and in its own job.
 */
using System.Reflection;
using Engine;
using SkiaSharp;

namespace AssetBuilder.People;

/// <summary>Reads the descriptions of people: a name with a colon, and after it, also on further lines, "word value" or "word" between commas.</summary>
static class PersonReader
{
    /// <summary>Descriptions whose names begin so are not drawn; others are "like" them.</summary>
    const char Pattern = '_';

    internal static List<Person> Read(string file, string text, Faults faults)
    {
        var all = new List<Person>();
        foreach (var (row, whole) in text.Split('\n').Index())
        {
            string line = whole.Trim();
            // Only a whole line can be a comment, since colours contain '#' too.
            if (line == "" || line.StartsWith('#'))
                continue;
            if (line.Split(':') is [var name, var rest])
            {
                all.Add(new() { Name = name });
                line = rest;
            }
            foreach (var words in line.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
                if ((all.Count == 0 ? "a name comes first" : Take(all, words.Split(' ', StringSplitOptions.RemoveEmptyEntries))) is { } fault)
                    faults.Add(file, row + 1, null, fault);
        }
        // Patterns are dropped only at the end, because "like" has to find them until then.
        return all.FindAll(person => !person.Name.StartsWith(Pattern));
    }

    /// <returns>What is wrong, or null.</returns>
    static string Take(List<Person> all, string[] words)
    {
        // A word alone switches a flag on; alone before a colour field it fails, as "true" is no
        // colour.
        string value = words.Length > 1 ? words[1] : "true";
        if (words[0] == "like")
        {
            if (all.Find(other => other.Name == value) is not { } model)
                return $"nobody above is called '{value}'";
            // Replaces every field but the name, so "like" undoes whatever was said of this person
            // before it.
            all[^1] = model with { Name = all[^1].Name };
            return null;
        }
        if (typeof(Person).GetField(words[0], BindingFlags.Instance | BindingFlags.Public | BindingFlags.IgnoreCase) is not { } field)
            return $"people have no '{words[0]}'";
        bool isTool = field.Name == nameof(Person.Tool);
        // Strings are checked here because any text would fit the field; for other types a failed
        // conversion below reports the fault.
        if (isTool ? !HeldThings.All.ContainsKey(value) : field.FieldType == typeof(string) && !SKColor.TryParse(value, out _))
            return $"'{value}' is no {(isTool ? "thing to hold" : "colour")}";
        try
        {
            field.SetValue(all[^1], Values.Read(value, field.FieldType));
            return null;
        }
        catch (Exception fault) when (fault is FormatException or ArgumentException)
        {
            return $"'{value}' is no {words[0]}";
        }
    }
}
