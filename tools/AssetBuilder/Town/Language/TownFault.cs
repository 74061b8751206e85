namespace AssetBuilder.Town;

/// <summary>A slip in a map or a piece, with the place where it stands.</summary>
public sealed class TownFault(string file, int line, string text) : Exception($"assets/{file}:{line}: {text}")
{
    internal void Report(Faults faults) => faults.Add(file, line, null, text);
}
