/*
 * Adds typed lookups to Statement for the photos' lines: bare words are sought in Plain, named
 * values through the indexer, and a named value that is absent gives the caller's usual one.
 */
using System.Numerics;
using AssetBuilder.Art;
using AssetBuilder.Town;

namespace AssetBuilder.Photos;

/// <summary>Reads the arguments of a photo's own words, which are plain names and numbers, never sums.</summary>
static class Arguments
{
    internal static string Subject(this Statement line) => line.Plain.FirstOrDefault() ?? throw line.Fault($"'{line.Word}' needs a name");

    internal static bool Says(this Statement line, string word) => line.Plain.Contains(word);

    internal static float Number(this Statement line, string name, float usual = 0) => line[name] is { } text ? Drawing.Numbers(text)[0] : usual;

    /// <summary>
    /// Brackets around the pair are cut off before its numbers are read. Vector2 throws an
    /// ArgumentException if fewer than two are left, and takes the first two if there are more.
    /// </summary>
    internal static Vector2 Pair(this Statement line, string name, Vector2 usual)
        => line[name] is { } text ? new(Drawing.Numbers(text.Trim('[', ']'))) : usual;

    internal static T Choice<T>(this Statement line, string name, T usual) where T : struct, Enum
        => line[name] is { } text ? Enum.Parse<T>(text, ignoreCase: true) : usual;
}
