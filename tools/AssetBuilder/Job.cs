namespace AssetBuilder;

/// <summary>A piece of work that is done again only when what it reads has changed. Jobs run side by side.</summary>
/// <param name="Name">Its own for ever, such as the name of its main file.</param>
/// <param name="Inputs">Files it reads, relative to the assets folder.</param>
/// <param name="Make">Does the work.</param>
/// <param name="Key">Anything else that its outcome depends on.</param>
public sealed record Job(string Name, IEnumerable<string> Inputs, Action<Output> Make, string Key = "");
