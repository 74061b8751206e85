namespace QTK;

/// <summary>What an update does on the disk. A disk that is full or locked is an answer here, never an exception.</summary>
static class UpdateFolder
{
    const string Aside = ".old";

    /// <summary>For any thread. The file is on the disk itself, or not there at all.</summary>
    internal static bool Write(string path, byte[] bytes)
    {
        bool isWritten = Try(() =>
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path));
            using var file = File.Create(path);
            file.Write(bytes);
            file.Flush(true);
        });
        if (!isWritten)
            Delete(path);
        return isWritten;
    }

    internal static void Delete(string path) => Try(() =>
    {
        if (File.Exists(path))
            File.Delete(path);
    });

    internal static bool Holds(string path, FileData file) => File.Exists(path) && MD5.BuildFileMd5(path) == file.Md5;

    /// <summary>Moves files from the work folder into the data folder, in their order: all of them, or none. Renaming needs no room.</summary>
    internal static bool Install(string work, List<string> names)
    {
        var moves = new Stack<(string From, string To)>();
        bool isInstalled = Try(() =>
        {
            foreach (string name in names)
            {
                string fetched = Path.Combine(work, name), place = DataFolder.File(name);
                // An open bundle can be renamed on every system, but not overwritten.
                if (File.Exists(place))
                    Move(place, fetched + Aside);
                Move(fetched, place);
                Log.I("[HotPatchManager] 移动:{0} 结果:{1}", name, File.Exists(place));
            }
        });
        if (isInstalled)
            names.ForEach(name => Delete(Path.Combine(work, name + Aside)));
        else
            foreach (var (from, to) in moves)
                Try(() => File.Move(to, from));
        return isInstalled;

        void Move(string from, string to)
        {
            File.Move(from, to, true);
            moves.Push((from, to));
        }
    }

    static bool Try(Action work)
    {
        try
        {
            work();
            return true;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            MainThread.Post(() => Log.W($"[HotPatchManager] {fault.Message}"));
            return false;
        }
    }
}
