using System.Collections.Concurrent;
using System.Diagnostics;
using System.Security.Cryptography;
using System.Text;
using AssetBuilder.Art;
using AssetBuilder.Fonts;
using AssetBuilder.Plain;
using AssetBuilder.Sound;
using Engine;

namespace AssetBuilder;

/// <summary>Turns assets/ into artifacts/content/, doing only what is new. Safe to call from several processes at once.</summary>
public static class Builder
{
    /// <summary>What is made of the assets. The longest work comes first.</summary>
    static readonly IStep[] steps =
    [
        new SoundStep(),
        new ArtStep(),
        new FontStep(),
        new PlainStep(),
    ];

    static readonly ICheck[] checks =
    [
        new NameCheck(),
    ];

    public static string Root { get; } = FindRoot();
    public static string Content { get; } = Path.Combine(Root, "artifacts", "content");
    static string Cache { get; } = Path.Combine(Root, "artifacts", "cache");

    /// <summary>Builds what has changed. The answer names the faults, if any; then the old index stays.</summary>
    public static Faults Build(Action<string> say = null)
    {
        var watch = Stopwatch.StartNew();
        Directory.CreateDirectory(Cache);
        Directory.CreateDirectory(Content);
        using var alone = WaitForTurn();

        var assets = new Sources(Path.Combine(Root, "assets"), Path.Combine(Root, "tools", "AssetBuilder"), Cache);
        var index = Path.Combine(Content, Assets.Index);
        var ledger = new Ledger(Path.Combine(Cache, "jobs.tsv"));
        if (File.Exists(index))
            ledger.Read();

        var plan = new List<(Job Job, string Print)>();
        foreach (var step in steps)
        {
            var code = CodePrint(assets, step.GetType());
            foreach (var job in step.Plan(assets))
                plan.Add((job, Print(assets, job, code)));
        }
        var due = plan.Where(item => !ledger.Has(item.Job.Name, item.Print)).ToList();
        var faults = new Faults();
        if (due.Count == 0 && ledger.Count == plan.Count && ledger.Checked)
            return faults;

        Parallel.ForEach(Partitioner.Create(due, EnumerablePartitionerOptions.NoBuffering), item => Do(item.Job, item.Print, assets, ledger, faults));
        ledger.Keep(plan.Select(item => item.Job.Name));
        var built = ledger.Entries(plan.Select(item => item.Job.Name));
        if (!faults.Any)
            foreach (var check in checks)
                check.Check(assets, built, faults);
        assets.Remember();
        ledger.Checked = !faults.Any;
        ledger.Write();
        if (faults.Any)
            return faults;
        built.AddRange(Wraps.Write(Content, built));
        ledger.Sweep(Content, [Assets.Index, .. Wraps.Names]);
        File.WriteAllLines(index, built.Select(entry => entry.ToString()));
        say?.Invoke($"content: {due.Count} of {plan.Count} jobs in {watch.Elapsed.TotalSeconds:0.0} s");
        return faults;
    }

    static void Do(Job job, string print, Sources assets, Ledger ledger, Faults faults)
    {
        var own = new Faults();
        var output = new Output(assets, Content, own);
        try
        {
            job.Make(output);
        }
        catch (Exception fault)
        {
            own.Add(job.Name, $"{fault.GetType().Name}: {fault.Message}");
        }
        if (!own.Any)
            ledger.Set(job.Name, print, output);
        faults.Add(own);
    }

    static string Print(Sources assets, Job job, string code)
    {
        var text = new StringBuilder(code).Append('\n').Append(job.Key);
        foreach (var input in job.Inputs)
            text.Append('\n').Append(input).Append('\t').Append(assets.HashOf(input));
        return Hash(text.ToString());
    }

    static string CodePrint(Sources assets, Type step)
    {
        var folder = $"code:{step.Namespace.Split('.')[^1]}/";
        return Hash(string.Concat(assets.Code.Where(file => file.StartsWith(folder, StringComparison.Ordinal)).Select(assets.HashOf)));
    }

    static string Hash(string text) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(text)), 0, 12);

    static FileStream WaitForTurn()
    {
        for (int tries = 0; ; tries++)
        {
            try
            {
                return new FileStream(Path.Combine(Cache, "lock"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            }
            catch (IOException) when (tries < 6000)
            {
                Thread.Sleep(50);
            }
        }
    }

    static string FindRoot()
    {
        for (var at = new DirectoryInfo(AppContext.BaseDirectory); at is not null; at = at.Parent)
            if (File.Exists(Path.Combine(at.FullName, "VornelRestaurant.slnx")))
                return at.FullName;
        return Directory.GetCurrentDirectory();
    }
}
