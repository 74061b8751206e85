using System.Text;

namespace QTK;

/// <summary>What an update does on the disk. A disk that is full or locked is an answer here, never an exception.</summary>
static class UpdateFolder
{
    const string Aside = ".old";
    /// <summary>Beside the files that are taking their places, and lists them.</summary>
    const string Plan = "installing.txt";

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
        string plan = Path.Combine(work, Plan);
        if (!Write(plan, Encoding.UTF8.GetBytes(string.Join('\n', names))))
            return false;
        bool isInstalled = MoveAll(work, names);
        Forget(work, isInstalled ? names : []);
        return isInstalled;
    }

    /// <summary>The game was killed while files took their places: the rest of them follow before any is read.</summary>
    internal static void FinishInstall(string work)
    {
        string plan = Path.Combine(work, Plan);
        if (!File.Exists(plan))
            return;
        List<string> names = [];
        if (Try(() => names = [.. File.ReadAllLines(plan)]) && MoveAll(work, names.FindAll(name => File.Exists(Path.Combine(work, name)))))
            Forget(work, names);
    }

    static void Forget(string work, List<string> names)
    {
        names.ForEach(name => Delete(Path.Combine(work, name + Aside)));
        Delete(Path.Combine(work, Plan));
    }

    static bool MoveAll(string work, List<string> names)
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
                Log.I("[HotPatchManager] 移动:{0} 结果:{1} (moved, and whether it is there)", name, File.Exists(place));
            }
        });
        if (!isInstalled)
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
