/// <summary>Where the game's server is: inside the game, unless the player has named another.</summary>
public static class ServerAddress
{
    const string Variable = "VORNEL_SERVER", FileName = "server.txt";

    static bool isFar;

    static ServerAddress() => Frame.Resetting += static () => (Current, isFar) = (WebRequest.InsideAddress, false);

    public static string Current { get; private set; } = WebRequest.InsideAddress;
    public static bool IsInside => Current == WebRequest.InsideAddress;

    /// <summary>Only a server on another computer needs a network.</summary>
    public static bool IsInReach => IsInside ? WebRequest.Inside is not null : !isFar || Device.Current.HasNetwork;

    /// <summary>The address that the player has set, in the environment or in a file beside the save; empty when there is none.</summary>
    public static string ReadSetting()
        => (Environment.GetEnvironmentVariable(Variable) ?? (File.Exists(DataFolder.File(FileName)) ? File.ReadAllText(DataFolder.File(FileName)) : "")).Trim();

    /// <returns>False for an address over which a pass phrase would travel unprotected.</returns>
    public static bool Use(string address)
    {
        if (!WebRequest.IsProtected(address))
            return false;
        var uri = new Uri(address);
        (Current, isFar) = (uri.GetLeftPart(UriPartial.Path).TrimEnd('/'), !uri.IsLoopback);
        return true;
    }
}
