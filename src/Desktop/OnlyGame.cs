namespace Desktop;

/// <summary>Two games must not write the same saved town. The system lets go of the claim when a game ends, however it ends.</summary>
static class OnlyGame
{
    // How Linux, macOS and Windows say that another program holds a file.
    const int HeldLinux = 11, HeldMac = 35, HeldWindows = unchecked((int)0x80070020);

    /// <returns>Null when the game already runs.</returns>
    public static IDisposable Claim()
    {
        string path = DataFolder.File("running");
        try
        {
            return new FileStream(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (IOException fault) when (fault.HResult is HeldLinux or HeldMac or HeldWindows)
        {
            return null;
        }
    }
}
