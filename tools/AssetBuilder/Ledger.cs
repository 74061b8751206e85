/*
 * Remembers in a text file what each job made and from which hash, so that unchanged work can be
 * recognised and leftovers deleted. Read loads the records, Has and Set ask for and replace them,
 * and Write stores them. Keep has to run before Sweep if the files of dropped jobs are to go too.
 */
using Engine;

namespace AssetBuilder;

/// <summary>What each job made, and from what: the memory between builds.</summary>
sealed class Ledger(string file)
{
    readonly Dictionary<string, Done> jobs = [];

    internal int Count => jobs.Count;
    /// <summary>Who found everything together right after the last job; "" when something was wrong.</summary>
    internal string CheckedBy = "";

    internal bool Has(string job, string hash) => jobs.TryGetValue(job, out var done) && done.Hash == hash;

    /// <summary>
    /// Keeps the output's own lists, not copies, so nothing should be added to them afterwards. The
    /// lock is for jobs that end at the same time.
    /// </summary>
    internal void Set(string job, string hash, Output output)
    {
        lock (jobs)
            jobs[job] = new(hash, output.Files, output.Entries);
    }

    /// <summary>Drops the jobs that are no longer planned.</summary>
    internal void Keep(IEnumerable<string> planned)
    {
        var names = planned.ToHashSet();
        foreach (var gone in jobs.Keys.Where(name => !names.Contains(name)).ToList())
            jobs.Remove(gone);
    }

    /// <summary>
    /// Jobs come in planned order and those without a record are left out. Entries are sorted
    /// within a job, as its threads may add them in any order.
    /// </summary>
    internal List<AssetEntry> Entries(IEnumerable<string> planned)
        => [.. planned.Where(jobs.ContainsKey).SelectMany(name => jobs[name].Entries.OrderBy(entry => entry.Name, StringComparer.Ordinal))];

    /// <summary>Deletes what no job has made, but for the lists of everything.</summary>
    internal void Sweep(string content, string[] lists)
    {
        // Paths are compared as exact text, so content must be a full path: with a relative one
        // nothing would match, and all but the lists would be deleted.
        var wanted = jobs.Values.SelectMany(done => done.Files).Select(path => Path.GetFullPath(Path.Combine(content, path))).ToHashSet();
        foreach (var path in Directory.EnumerateFiles(content, "*", SearchOption.AllDirectories))
            if (!wanted.Contains(path) && !lists.Contains(Path.GetFileName(path)))
                File.Delete(path);
    }

    internal void Read()
    {
        if (!File.Exists(file))
            return;
        // The job that F and E lines belong to; they must come after its J line.
        Done done = null;
        foreach (var line in File.ReadLines(file))
        {
            // Skips the letter and the space; a bare "C " gives "".
            var rest = line[2..];
            switch (line[0])
            {
                case 'C':
                    CheckedBy = rest;
                    break;
                case 'J':
                    // A tab parts name from hash, so a job's name may hold neither tab nor line
                    // break.
                    var part = rest.Split('\t');
                    jobs[part[0]] = done = new(part[1], [], []);
                    break;
                case 'F':
                    done.Files.Add(rest);
                    break;
                case 'E':
                    done.Entries.Add(AssetEntry.Parse(rest));
                    break;
            }
        }
    }

    internal void Write()
    {
        using var text = new StreamWriter(file);
        text.Write($"C {CheckedBy}\n");
        foreach (var (name, done) in jobs)
        {
            text.Write($"J {name}\t{done.Hash}\n");
            foreach (var path in done.Files)
                text.Write($"F {path}\n");
            // The entry's text must be what AssetEntry.Parse reads back.
            foreach (var entry in done.Entries)
                text.Write($"E {entry}\n");
        }
    }

    sealed record Done(string Hash, List<string> Files, List<AssetEntry> Entries);
}
