/*
 * Gathers the rows of all tables first, from files and from screenplays, and only then checks them
 * cell by cell, because a row may name one in a table that is read later. FaultsOf takes a cell
 * through its column, its type and at last what it refers to, as the column's attributes tell.
 * Each of these steps relies on the one before and ends the check of that cell if it fails.
 */
using System.Reflection;
using AssetBuilder.Stories;
using Engine;
using Newtonsoft.Json.Linq;

namespace AssetBuilder.Tables;

/// <summary>Holds every table against the class that reads it, and looks for what its rows name: other rows, items, texts, pictures.</summary>
sealed class TableCheck : ICheck
{
    const string Items = "Item";
    /// <summary>
    /// A text key is good if either of these tables has it.
    /// </summary>
    static readonly string[] texts = ["Lang_UI_en", "Language_Story_en"];

    /// <summary>Constants that list items, each followed by ';' and a count.</summary>
    static readonly string[] itemConstants = ["InitialItem", "UpdateReward"];

    public void Check(Sources assets, IReadOnlyList<AssetEntry> built, Faults faults)
    {
        var kinds = TableKind.ReadAll();
        var tables = new Dictionary<string, TableFile>();
        foreach (var files in Fragments.Of(assets))
            foreach (var file in files)
                if (kinds.TryGetValue(files.Key, out var kind))
                {
                    // Does nothing if an earlier file began the table, so several files add up to
                    // one.
                    tables.TryAdd(files.Key, new(kind));
                    tables[files.Key].Add(file, assets.Read(file), faults);
                }
                else if (file.StartsWith("tables/", StringComparison.Ordinal))
                    faults.Add(file, "no table of the game is read from this file");
        foreach (var (name, file, row) in Screenplays.Of(assets).Rows)
        {
            // Screenplay rows join the written ones, so references between the two are found. The
            // table must be among the kinds, as it is looked up without a test.
            tables.TryAdd(name, new(kinds[name]));
            tables[name].Add(file, row, faults);
        }
        var pictures = built.Where(entry => entry.Kind == "sprite").Select(entry => entry.Name).ToHashSet(StringComparer.OrdinalIgnoreCase);
        foreach (var table in tables.Values)
            foreach (var (path, row) in table.Rows)
                foreach (var cell in row.Properties())
                    foreach (var fault in FaultsOf(table, cell, tables, pictures))
                        faults.Add(path, TableFile.LineOf(cell), cell.Name, fault);
    }

    static IEnumerable<string> FaultsOf(TableFile table, JProperty cell, Dictionary<string, TableFile> tables, HashSet<string> pictures)
    {
        // Case counts here: a column must be written exactly like a public field of the row's
        // class.
        if (table.Kind.Row.GetField(cell.Name) is not { } column)
            return [$"there is no such column; {table.Kind.Row.Name} has {string.Join(", ", table.Kind.Row.GetFields().Select(field => field.Name))}"];
        // The conversions below, such as that of an id to int, depend on the value having passed
        // this test.
        if (!Fits(cell.Value, column.FieldType))
            return [$"should be {Describe(column.FieldType)}"];
        string text = cell.Value.ToString();
        // A single id is treated as a list of one. Ids of 0 or less name no row and are passed
        // over: of [0, 3] only 3 is looked up, as the key "3".
        if (column.GetCustomAttribute<RowOfAttribute>() is { } other)
            return (cell.Value as JArray ?? [cell.Value]).Select(id => (int)id).Where(id => id > 0 && !Has(tables, other.Table, id.ToString()))
                .Select(id => tables.ContainsKey(other.Table) ? $"{other.Table} has no row {id}" : $"there is no table {other.Table}");
        // An empty text names nothing, so it passes even in a column for pictures, texts or items.
        if (text.Length == 0)
            return [];
        if (column.IsDefined(typeof(PictureAttribute)) && !pictures.Contains(text))
            return [$"there is no picture '{text}'"];
        if (column.IsDefined(typeof(TextKeyAttribute)) && !texts.Any(file => Has(tables, file, text)))
            return [$"there is no text '{text}'"];
        if (column.GetCustomAttribute<ItemsAttribute>() is { } items)
            return FaultsOfItems(text, items.Between, items.BeforeCount, tables);
        // This column holds values of many sorts, so the row's key decides: only the listed
        // constants are read as items, in the form "1001;50|1002;3".
        if (column.Name == nameof(IConfigConstant.android) && itemConstants.Contains((string)cell.Parent[nameof(IConfigConstant.key)]))
            return FaultsOfItems(text, '|', ';', tables);
        return [];
    }

    static IEnumerable<string> FaultsOfItems(string text, char between, char beforeCount, Dictionary<string, TableFile> tables)
    {
        // With '|' and ';', "1001;50|1002" has 1001 looked up and "1002" reported for its lack of
        // a count. A separator at the end leaves an empty part, which is reported too.
        foreach (var part in text.Split(between))
            if (part.Split(beforeCount) is not [var id, var count] || !int.TryParse(count, out _))
                yield return $"'{part}' should be an item and its count, such as 1001{beforeCount}50";
            else if (!Has(tables, Items, id))
                yield return $"there is no item {id}";
    }

    /// <summary>
    /// A table that wasn't read counts as one without the key; FaultsOf tells the two apart for its
    /// message.
    /// </summary>
    static bool Has(Dictionary<string, TableFile> tables, string table, string key) => tables.TryGetValue(table, out var found) && found.Keys.ContainsKey(key);

    /// <summary>
    /// Null means that the type is no list, and Fits and Describe then treat it as a single value.
    /// A generic type counts as a list of its first argument.
    /// </summary>
    static Type ItemOf(Type type) => type.IsGenericType ? type.GetGenericArguments()[0] : type.GetElementType();

    /// <summary>
    /// Goes down through nested lists, and an empty list fits any list type. A whole number may
    /// fill a float column, but 1.0 doesn't fit an int, and null fits nothing.
    /// </summary>
    static bool Fits(JToken value, Type type) => ItemOf(type) is { } element
        ? value is JArray list && list.All(item => Fits(item, element))
        : value.Type switch
        {
            JTokenType.String => type == typeof(string),
            JTokenType.Boolean => type == typeof(bool),
            JTokenType.Integer => type == typeof(int) || type == typeof(long) || type == typeof(float) || type.IsEnum,
            JTokenType.Float => type == typeof(float),
            JTokenType.Object => !type.IsPrimitive && !type.IsEnum && type != typeof(string),
            _ => false,
        };

    /// <summary>
    /// bool and float are primitive types as well, so they have to be asked for before the whole
    /// numbers. An int[] gives "a list in brackets, each a whole number".
    /// </summary>
    static string Describe(Type type) => ItemOf(type) is { } element ? $"a list in brackets, each {Describe(element)}"
        : type == typeof(string) ? "a text in quotes"
        : type == typeof(bool) ? "true or false"
        : type == typeof(float) ? "a number"
        : type.IsEnum ? $"the number of a {type.Name}"
        : type.IsPrimitive ? "a whole number"
        : $"a {type.Name} in braces";
}
