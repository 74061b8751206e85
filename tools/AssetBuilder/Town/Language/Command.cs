/*
 * Binds words of the piece language to C# methods by reflection. AllOf builds the table of words
 * once for each set of owners, and Call then fills a method's parameters from a line's arguments,
 * with Convert fitting each value to its type. Arguments that are missing, left over or of the
 * wrong kind end in a FormatException that lists what the method takes.
 */
using System.Reflection;
using System.Text.Json;
using SkiaSharp;

namespace AssetBuilder.Town;

/// <summary>A public method of the kit as a word of the piece language: RoundPaint is round_paint, and an Action takes the lines below.</summary>
sealed class Command(MethodInfo method)
{
    readonly ParameterInfo[] parameters = method.GetParameters();

    internal Type Owner => method.DeclaringType;

    /// <summary>
    /// Two methods that come to the same word, such as overloads, make ToDictionary throw, so
    /// public names must be unique across the owners given together.
    /// </summary>
    internal static Dictionary<string, Command> AllOf(params Type[] owners)
        => owners.SelectMany(owner => owner.GetMethods(BindingFlags.Public | BindingFlags.Instance | BindingFlags.Static | BindingFlags.DeclaredOnly))
            .ToDictionary(method => JsonNamingPolicy.SnakeCaseLower.ConvertName(method.Name), method => new Command(method));

    /// <summary>
    /// Named arguments are removed from the caller's dictionary as they are used, so whatever
    /// remains is an unknown name. They take no place among the plain ones: with w=10 given, the
    /// first plain value goes to d.
    /// </summary>
    internal object Call(object owner, List<object> plain, Dictionary<string, object> named = null, Action body = null)
    {
        var values = new object[parameters.Length];
        int next = 0;
        foreach (var parameter in parameters)
        {
            var type = parameter.ParameterType;
            // The body is cleared once handed over, so a body that is still there afterwards had
            // no parameter to go to.
            if (type == typeof(Action))
                (values[parameter.Position], body) = (body ?? (static () => { }), null);
            else if (type == typeof(object[]))
                (values[parameter.Position], next) = (plain.Skip(next).ToArray(), plain.Count);
            else if (named is not null && named.Remove(parameter.Name, out var given))
                values[parameter.Position] = Convert(given, type);
            else if (next < plain.Count)
                values[parameter.Position] = Convert(plain[next++], type);
            else
                values[parameter.Position] = parameter.HasDefaultValue ? parameter.DefaultValue : throw Misuse($"'{parameter.Name}' is missing");
        }
        if (next < plain.Count || named?.Count > 0 || body is not null)
            throw Misuse(body is not null ? "nothing can stand below this" : named?.Count > 0 ? $"there is no '{named.Keys.First()}'" : "too many arguments");
        // Without DoNotWrapExceptions a fault inside the method would arrive as a
        // TargetInvocationException and slip past the filter in Interpreter.Run.
        var answer = method.Invoke(owner, BindingFlags.DoNotWrapExceptions, null, values, null);
        return answer is bool isSo ? isSo ? 1f : 0f : answer;
    }

    /// <summary>
    /// The order counts: a bool takes any value, even none, before the null case is reached.
    /// Fractions are cut off for an int, 3.9 becoming 3, and colours are cast to Ink here because
    /// reflection applies no such conversion.
    /// </summary>
    object Convert(object value, Type type) => value switch
    {
        _ when type == typeof(bool) => Expression.IsTrue(value),
        null when !type.IsValueType || Nullable.GetUnderlyingType(type) is not null => null,
        float number when type == typeof(int) => (int)number,
        SKColor colour when type == typeof(Ink) => (Ink)colour,
        _ when (Nullable.GetUnderlyingType(type) ?? type).IsInstanceOfType(value) => value,
        _ => throw Misuse($"'{value ?? "none"}' doesn't fit"),
    };

    FormatException Misuse(string text)
        => new($"{text}; it takes {string.Join(' ', parameters.Where(p => p.ParameterType != typeof(Action)).Select(p => p.Name))}");
}
