using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Tests;

/// <summary>Watches every static field of the game, so that a feature can't forget to clear one and leak it into the next test.</summary>
static class GameStatics
{
    const BindingFlags Own = BindingFlags.DeclaredOnly | BindingFlags.Public | BindingFlags.NonPublic;
    const int Depth = 3;

    static readonly Assembly game = typeof(Opening).Assembly;
    static readonly Dictionary<FieldInfo, (object Value, string Shape)> known = [];

    /// <summary>Takes the first picture. To be called before any test has touched the game.</summary>
    public static void Remember()
    {
        if (known.Count > 0)
            return;
        // A generic base class has statics of its own for each class that is made from it.
        var types = game.GetTypes().SelectMany(type => new[] { type, type.BaseType }).Distinct()
            .Where(type => type?.Assembly == game && !type.ContainsGenericParameters && !type.FullName.Contains('<')).ToList();
        foreach (var type in types)
            RuntimeHelpers.RunClassConstructor(type.TypeHandle);
        Frame.Reset();
        foreach (var field in types.SelectMany(type => type.GetFields(Own | BindingFlags.Static)))
            if (!field.IsLiteral && !field.IsDefined(typeof(SurvivesResetAttribute)))
                known[field] = (field.GetValue(null), Shape(field.GetValue(null), Depth));
    }

    /// <summary>The fields that a reset has not brought back. Each is named once, to the test that has changed it.</summary>
    public static List<string> LeftOver()
    {
        var left = new List<string>();
        foreach (var (field, before) in known.ToArray())
        {
            object value = field.GetValue(null);
            string shape = Shape(value, Depth);
            // A manager that was made anew may differ from the last one, as in the time of its making.
            bool isRenewed = value is not (ValueType or IEnumerable or Delegate or EngineObject) && value is not null && before.Value is not null
                && !ReferenceEquals(value, before.Value);
            known[field] = (value, shape);
            if (isRenewed || shape == before.Shape)
                continue;
            known.Remove(field);
            left.Add($"{field.DeclaringType}.{field.Name} is not back after a reset ({string.Join(", ", shape.Split('\n').Except(before.Shape.Split('\n')))}). "
                + "Clear it on Frame.Resetting, or mark a cache [SurvivesReset].");
        }
        return left;
    }

    static string Shape(object value, int depth) => value switch
    {
        null => "null",
        EngineObject thing => thing.Exists() ? "alive" : "null",
        string or ValueType => value.ToString(),
        Delegate call => $"{call.GetInvocationList().Length} calls",
        IEnumerable all => $"{(all as ICollection)?.Count ?? all.Cast<object>().Count()} items",
        _ when depth == 0 || value.GetType().Assembly != game => "object",
        _ => string.Join('\n', FieldsOf(value.GetType()).Select(field => $"{field.Name}: {Shape(field.GetValue(value), depth - 1)}")),
    };

    static IEnumerable<FieldInfo> FieldsOf(Type type)
        => type?.Assembly == game ? [.. type.GetFields(Own | BindingFlags.Instance), .. FieldsOf(type.BaseType)] : [];
}
