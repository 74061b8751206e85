namespace Desktop;

/// <summary>Two games must not write the same saved town. The system lets go of the claim when a game ends, however it ends.</summary>
static class OnlyGame
{
    /// <returns>Nothing when the game already runs.</returns>
    public static IDisposable Claim()
    {
        try
        {
            return new FileStream(DataFolder.File("running"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (IOException)
        {
            return null;
        }
    }
}
