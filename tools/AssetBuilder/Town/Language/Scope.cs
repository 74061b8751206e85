namespace AssetBuilder.Town;

/// <summary>The names that a line can use: those of its own thing, then those of the whole picture.</summary>
sealed class Scope(Interpreter interpreter, Scope outer)
{
    readonly Dictionary<string, object> values = [];

    internal Interpreter Interpreter => interpreter;
    /// <summary>Draws the lines that the caller wrote below this thing.</summary>
    internal Action Inside;

    internal object this[string name]
    {
        get => values.TryGetValue(name, out var value) ? value : outer is null ? throw new FormatException($"nothing is called '{name}'") : outer[name];
        set => values[name] = value;
    }
}
