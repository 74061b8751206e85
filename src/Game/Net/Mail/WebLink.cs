/// <summary>Links come from letters and tables that others write.</summary>
static class WebLink
{
    /// <summary>Only such an address is handed to the player's own programs.</summary>
    internal static bool IsPage(string link) => Uri.TryCreate(link, UriKind.Absolute, out var address) && address.Scheme is "http" or "https";
}
