using System.Collections.Concurrent;

namespace AssetBuilder;

/// <summary>What is wrong in the assets, in the form that editors turn into links.</summary>
public sealed class Faults
{
    readonly ConcurrentQueue<string> lines = new();

    public bool Any => !lines.IsEmpty;
    /// <summary>Each once, however many jobs have read the same file.</summary>
    public IReadOnlyList<string> Lines => [.. lines.Distinct().Order()];

    /// <param name="file">Relative to the assets folder.</param>
    /// <param name="row">From 1; 0 when the whole file is meant.</param>
    /// <param name="column">A number, or a table's column by name.</param>
    public void Add(string file, int row, object column, string text)
        => lines.Enqueue(row == 0 ? $"assets/{file}: {text}" : column is null ? $"assets/{file}:{row}: {text}" : $"assets/{file}:{row}:{column}: {text}");

    public void Add(string file, string text) => Add(file, 0, null, text);

    /// <summary>Something that no asset is to blame for.</summary>
    internal void Add(string text) => lines.Enqueue(text);

    internal void Add(Faults others)
    {
        foreach (var line in others.lines)
            lines.Enqueue(line);
    }
}
