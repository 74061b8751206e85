using System.Collections.Concurrent;
using System.Diagnostics;
using System.Security.Cryptography;
using System.Text;
using Engine;

namespace AssetBuilder;

/// <summary>One build: finds out which jobs are due, does them side by side and writes the index.</summary>
/// <param name="code">The folder of the builder's own source.</param>
sealed class Run(string source, string code, string output, IStep[] steps, ICheck[] checks)
{
    /// <summary>The builds of the code that checks: the builder's own, and the game's with the classes that read the tables.</summary>
    static readonly string checkers = $"{typeof(Run).Module.ModuleVersionId} {typeof(StaticDataManager).Module.ModuleVersionId}";

    /// <summary>More than an author changes at a time.</summary>
    const int ManyJobs = 500;

    readonly string content = Path.Combine(output, "content");
    readonly string cache = Path.Combine(output, "cache");
    readonly Faults faults = new();
    Sources assets;
    Ledger ledger;

    internal Faults Go(Action<string> say)
    {
        var watch = Stopwatch.StartNew();
        Directory.CreateDirectory(cache);
        Directory.CreateDirectory(content);
        using var alone = FileLock.Wait(Path.Combine(cache, "lock"));

        assets = new Sources(source, code, cache);
        ledger = new Ledger(Path.Combine(cache, "jobs.tsv"));
        var index = Path.Combine(content, Assets.Index);
        if (File.Exists(index))
            ledger.Read();
        var plan = Plan();
        var due = plan.Where(item => !ledger.Has(item.Job.Name, item.Hash)).ToList();
        assets.Remember();
        if (due.Count == 0 && ledger.Count == plan.Count && ledger.CheckedBy == checkers)
            return faults;

        // Without them each job would name its own file as the culprit.
        if (due.Count > 0 && !Packages.AreHere(faults))
            return faults;
        if (due.Count > ManyJobs)
            say?.Invoke($"Drawing, playing and writing {due.Count} things that the game shows. This takes some minutes …");
        // Without a limit, jobs that take long would get ever more threads, each with its large pictures.
        var oneForEachCore = new ParallelOptions { MaxDegreeOfParallelism = Environment.ProcessorCount };
        Parallel.ForEach(Partitioner.Create(due, EnumerablePartitionerOptions.NoBuffering), oneForEachCore, item => Do(item.Job, item.Hash));
        ledger.Keep(plan.Select(item => item.Job.Name));
        var built = ledger.Entries(plan.Select(item => item.Job.Name));
        if (!faults.Any)
            foreach (var check in checks)
                check.Check(assets, built, faults);
        ledger.CheckedBy = faults.Any ? "" : checkers;
        ledger.Write();
        if (faults.Any)
            return faults;
        built.AddRange(Wraps.Write(content, built));
        ledger.Sweep(content, [Assets.Index, .. Wraps.Names]);
        File.WriteAllLines(index, built.Select(entry => entry.ToString()));
        say?.Invoke($"content: {due.Count} of {plan.Count} jobs in {watch.Elapsed.TotalSeconds:0.0} s");
        return faults;
    }

    /// <summary>All jobs, each with a hash of everything that its outcome depends on.</summary>
    List<(Job Job, string Hash)> Plan()
    {
        var plan = new List<(Job, string)>();
        string packages = Packages.Hash;
        foreach (var step in steps)
        {
            var folder = $"code:{step.GetType().Namespace.Split('.')[^1]}/";
            var code = Hash(packages + string.Concat(assets.Code.Where(file => file.StartsWith(folder, StringComparison.Ordinal)).Select(assets.HashOf)));
            foreach (var job in step.Plan(assets))
                plan.Add((job, HashOf(job, code)));
        }
        return plan;
    }

    string HashOf(Job job, string code)
    {
        var text = new StringBuilder(code).Append('\n').Append(job.Key);
        foreach (var input in job.Inputs)
            text.Append('\n').Append(input).Append('\t').Append(assets.HashOf(input));
        return Hash(text.ToString());
    }

    void Do(Job job, string hash)
    {
        var own = new Faults();
        var made = new Output(assets, content, own);
        try
        {
            SharedJobs.Make(job, Hash(job.Name + hash), made, content);
        }
        catch (Exception fault)
        {
            own.Add(job.Name, $"{fault.GetType().Name}: {fault.Message}");
        }
        if (!own.Any)
            ledger.Set(job.Name, hash, made);
        faults.Add(own);
    }

    static string Hash(string text) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(text)), 0, 12);
}
