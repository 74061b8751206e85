using System.Security.Cryptography;

namespace AssetBuilder;

/// <summary>The files under assets/, and what is in them as a short hash, remembered by size and time so that unchanged files are not read again.</summary>
public sealed class Sources
{
    readonly Dictionary<string, (string Stamp, string Hash)> known = [];
    readonly Dictionary<string, string> stamps = [];
    readonly string memory;
    readonly string codeFolder;
    bool hasLearnt;

    public string Folder { get; }
    /// <summary>For what steps keep between builds on their own account.</summary>
    public string Cache { get; }
    /// <summary>All files, relative to the folder, with forward slashes, in order of name.</summary>
    public IReadOnlyList<string> Files { get; }

    internal Sources(string folder, string code, string cache)
    {
        (Folder, codeFolder, Cache, memory) = (folder, code, cache, Path.Combine(cache, "hashes.tsv"));
        Files = List(folder, "");
        Code = List(code, "code:");
        if (!File.Exists(memory))
            return;
        foreach (var line in File.ReadLines(memory))
            if (line.Split('\t') is [var path, var stamp, var hash])
                known[path] = (stamp, hash);
    }

    /// <summary>The builder's own source files.</summary>
    internal IReadOnlyList<string> Code { get; }

    /// <summary>The files in a folder of the assets and below it that have one of these endings, or all.</summary>
    public IEnumerable<string> In(string folder, params string[] endings)
        => Files.Where(file => file.StartsWith(folder + "/", StringComparison.Ordinal)
            && (endings.Length == 0 || endings.Any(ending => file.EndsWith(ending, StringComparison.OrdinalIgnoreCase))));

    public string PathOf(string file) => Path.Combine(Folder, file);
    public string Read(string file) => File.ReadAllText(PathOf(file));
    public byte[] ReadBytes(string file) => File.ReadAllBytes(PathOf(file));

    internal string HashOf(string file)
    {
        lock (known)
        {
            if (!stamps.TryGetValue(file, out var stamp))
                return "missing";
            if (known.TryGetValue(file, out var old) && old.Stamp == stamp)
                return old.Hash;
            var path = file.StartsWith("code:", StringComparison.Ordinal) ? Path.Combine(codeFolder, file[5..]) : PathOf(file);
            var hash = Convert.ToHexString(SHA256.HashData(File.ReadAllBytes(path)), 0, 12);
            known[file] = (stamp, hash);
            hasLearnt = true;
            return hash;
        }
    }

    /// <summary>Keeps what was learnt for the next build.</summary>
    internal void Remember()
    {
        if (hasLearnt)
            File.WriteAllLines(memory, known.Where(file => stamps.ContainsKey(file.Key)).Select(file => $"{file.Key}\t{file.Value.Stamp}\t{file.Value.Hash}"));
        hasLearnt = false;
    }

    List<string> List(string folder, string prefix)
    {
        var files = new List<string>();
        var info = new DirectoryInfo(folder);
        if (!info.Exists)
            return files;
        Walk(info, prefix);
        files.Sort(StringComparer.Ordinal);
        return files;

        void Walk(DirectoryInfo at, string path)
        {
            foreach (var item in at.EnumerateFileSystemInfos())
            {
                if (item.Name[0] == '.' || item.Name is "node_modules" or "bin" or "obj")
                    continue;
                if (item is DirectoryInfo inner)
                {
                    Walk(inner, path + item.Name + "/");
                    continue;
                }
                var file = path + item.Name;
                files.Add(file);
                stamps[file] = $"{((FileInfo)item).Length}-{item.LastWriteTimeUtc.Ticks}";
            }
        }
    }
}
