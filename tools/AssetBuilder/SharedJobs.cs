using System.Diagnostics;
using Engine;

namespace AssetBuilder;

/// <summary>
/// Lets several checkouts on one machine draw each thing once. It is used where the folder ~/.cache/VornelRestaurant/jobs exists, and that may be
/// emptied at any time between builds.
/// </summary>
static class SharedJobs
{
    static readonly string folder = Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.UserProfile), ".cache", "VornelRestaurant", "jobs");
    static readonly TimeSpan worthKeeping = TimeSpan.FromSeconds(0.3);

    /// <param name="key">Stands for the job and everything that its outcome depends on.</param>
    internal static void Make(Job job, string key, Output output, string content)
    {
        if (!Directory.Exists(folder) || Environment.GetEnvironmentVariable("CI") is not null)
        {
            job.Make(output);
            return;
        }
        string kept = Path.Combine(folder, key), files = Path.Combine(kept, "files.txt"), entries = Path.Combine(kept, "entries.txt");
        using var alone = FileLock.Wait(kept + ".lock");
        if (File.Exists(entries))
        {
            foreach (var (index, path) in File.ReadLines(files).Index())
                output.Write(path, File.ReadAllBytes(Path.Combine(kept, index.ToString())));
            output.Entries.AddRange(File.ReadLines(entries).Select(AssetEntry.Parse));
            return;
        }
        var watch = Stopwatch.StartNew();
        job.Make(output);
        if (output.Faults.Any || watch.Elapsed < worthKeeping)
            return;
        Directory.CreateDirectory(kept);
        foreach (var (index, path) in output.Files.Index())
            File.Copy(Path.Combine(content, path), Path.Combine(kept, index.ToString()), true);
        File.WriteAllLines(files, output.Files);
        // Written last and whole: it says that the rest is there.
        File.WriteAllLines(entries + ".new", output.Entries.Select(entry => entry.ToString()));
        File.Move(entries + ".new", entries);
    }
}
