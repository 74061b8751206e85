namespace AssetBuilder;

/// <summary>Lets processes take turns.</summary>
static class FileLock
{
    /// <summary>The turn lasts until the answer is disposed.</summary>
    internal static FileStream Wait(string path)
    {
        for (int tries = 0; ; tries++)
        {
            try
            {
                return new FileStream(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            }
            catch (IOException) when (tries < 12000)
            {
                Thread.Sleep(50);
            }
        }
    }
}
