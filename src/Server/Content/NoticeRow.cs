namespace Backend;

/// <summary>The news on the notice board, and which versions of the game are welcome.</summary>
sealed class NoticeRow
{
    public string Title = "", Content = "";
    /// <summary>Older games are offered an update.</summary>
    public string NewestVersion = "";
    /// <summary>Older games are refused.</summary>
    public string OldestVersion = "";

    internal bool IsTooOld(string version) => IsOlder(version, OldestVersion);

    internal JObject For(string version) => new() { ["title"] = Title, ["content"] = Content, ["upgrade"] = IsOlder(version, NewestVersion) };

    static bool IsOlder(string version, string than) => Version.TryParse(version, out var own) && Version.TryParse(than, out var other) && own < other;
}
