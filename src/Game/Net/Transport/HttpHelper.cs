/// <summary>
/// Builds a query string from escaped pairs, and finds a value by its key in an address or a
/// response header.
/// </summary>
public static class HttpHelper
{
    public static string joinParams(IEnumerable<KeyValuePair<string, string>> Query)
        => string.Join('&', Query.Select(static pair => $"{Uri.EscapeDataString(pair.Key)}={Uri.EscapeDataString(pair.Value)}"));

    /// <summary>What follows the last "key=" in an address; null when there is none.</summary>
    public static string GetUrlValue(string url, string key)
    {
        // Searches from the end and steps back past matches without a value: in "id=7&id=" the key
        // id gives 7.
        for (int end = url?.Length ?? 0; end > 0 && url.AsSpan(0, end).LastIndexOf(key + "=", StringComparison.OrdinalIgnoreCase) is >= 0 and var at; end = at)
            if (string.Concat(url[(at + key.Length + 1)..].TakeWhile(static c => char.IsAsciiLetterOrDigit(c) || c is '+' or '=')) is { Length: > 0 } value)
                return value;
        return null;
    }

    public static string GetResponseHeaderValue(string responseHeader, string key) => GetUrlValue(responseHeader, key);
}
