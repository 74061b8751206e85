/// <summary>
/// Whom the dictionary asks: the game's own server, unless <c>dictionary.txt</c> beside the save names another service, with its address in the first
/// line and its key in the second.
/// </summary>
public static class DictionaryService
{
    const string FileName = "dictionary.txt";
    const string Options = "limit=10&includeRelated=false&sourceDictionaries=wiktionary&useCanonical=false&includeTags=false";
    const float TimeoutSeconds = 15;

    /// <returns>Null when there is nobody to ask. Its address may hold the key: never log it.</returns>
    public static WebRequest RequestFor(string word)
    {
        if (Choose() is not var (address, key))
            return null;
        var request = new WebRequest($"{address}/v4/word.json/{Uri.EscapeDataString(word)}/definitions?{Options}&api_key={Uri.EscapeDataString(key)}")
        {
            Timeout = TimeoutSeconds,
        };
        request.SetHeader("Content-Type", "application/json; charset=utf-8");
        return request;
    }

    static (string Address, string Key)? Choose()
    {
        string file = DataFolder.File(FileName);
        if (!File.Exists(file))
            return ServerAddress.IsInReach ? (ServerAddress.Current, "") : null;
        if (File.ReadAllLines(file) is not [var address, var key, ..] || !Uri.TryCreate(address.Trim(), UriKind.Absolute, out var uri)
            || !(uri.Scheme == "https" || uri.Scheme == "http" && uri.IsLoopback))
        {
            Log.W($"[Dictionary] {FileName} must hold an https address and a key, a line for each");
            return null;
        }
        return uri.IsLoopback || Device.Current.HasNetwork ? (address.Trim().TrimEnd('/'), key.Trim()) : null;
    }
}
