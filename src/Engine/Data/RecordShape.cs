/*
 * Works out by reflection which fields of a type RecordJson writes and reads, and under which
 * names. Of caches a shape per type; its constructor takes over the base class's fields, then adds
 * the type's own that pass the filter. Writing walks Fields in order, while reading looks up each
 * name through Find.
 */
using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>The fields of a record class that are written, in their order: the base class first, then as declared.</summary>
sealed class RecordShape
{
    static readonly ConcurrentDictionary<Type, RecordShape> known = [];

    readonly Dictionary<string, FieldInfo> byName = [];

    internal readonly List<(string Name, FieldInfo Field)> Fields = [];

    internal static RecordShape Of(Type type) => known.GetOrAdd(type, static t => new RecordShape(t));

    RecordShape(Type type)
    {
        if (type.BaseType is { } above && above != typeof(object) && above != typeof(ValueType))
            Fields.AddRange(Of(above).Fields);
        var visible = IsPlainValue(type) ? BindingFlags.NonPublic | BindingFlags.Public : BindingFlags.Public;
        // Plain values skip the filter, since fields behind read-only properties are init-only and
        // would be dropped.
        foreach (var field in type.GetFields(BindingFlags.Instance | BindingFlags.DeclaredOnly | visible).OrderBy(f => f.MetadataToken))
            if (IsPlainValue(type) || !field.IsInitOnly && !field.IsDefined(typeof(NonSerializedAttribute), false) && IsWritten(field.FieldType))
                Fields.Add((IsPlainValue(type) ? Short(field.Name) : field.Name, field));
        // A derived field that repeats a base name comes later and takes the entry, so reading
        // fills that one.
        foreach (var (name, field) in Fields)
            byName[name] = field;
    }

    internal FieldInfo Find(string name) => byName.GetValueOrDefault(name);

    internal static bool IsSingle(Type type) => type.IsPrimitive || type.IsEnum || type == typeof(string);

    /// <summary>
    /// Lists go one level deep: a list of lists is left out, its element being neither single nor a
    /// record.
    /// </summary>
    static bool IsWritten(Type type)
        => Values.ItemOf(type) is { } element ? IsSingle(element) || IsRecord(element) : IsSingle(type) || IsRecord(type);

    /// <summary>
    /// Plain values come first because the System prefix test would turn System.Numerics types
    /// away.
    /// </summary>
    static bool IsRecord(Type type)
        => IsPlainValue(type)
        || !type.IsAbstract && !type.IsInterface && !typeof(IEnumerable).IsAssignableFrom(type) && !typeof(Delegate).IsAssignableFrom(type)
        && !typeof(EngineObject).IsAssignableFrom(type) && type.Namespace?.StartsWith("System", StringComparison.Ordinal) is not true;

    /// <summary>Vectors, colours and rectangles: written as x, y, r or width, whatever their fields are called inside.</summary>
    internal static bool IsPlainValue(Type type)
        => type.IsValueType && (type.Namespace == "System.Numerics" || type == typeof(Color) || type == typeof(Rect));

    /// <summary>
    /// &lt;Width&gt;k__BackingField splits into "", "Width" and the rest, giving width; X has no
    /// brackets and gives x.
    /// </summary>
    static string Short(string field)
        => field.Split('<', '>') is [_, var property, ..] ? property.ToLowerInvariant() : field.ToLowerInvariant();
}
