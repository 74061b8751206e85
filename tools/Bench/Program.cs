/*
 * Runs the chosen measures one after another, each in a child process. Without "--only" the
 * arguments are parts of names, no arguments choose every measure, and the program starts itself
 * again for each choice. With "--only" it sets up a temporary data folder, the content and a
 * report, then runs that one measure here.
 */
using System.Diagnostics;
using Bench;

// The query is not stored as a list, so each pass over it creates the measures anew; their
// constructors should do no work.
var measures = typeof(IMeasure).Assembly.GetTypes()
    .Where(type => !type.IsAbstract && type.IsAssignableTo(typeof(IMeasure)))
    .OrderBy(type => type.Name)
    .Select(type => (IMeasure)Activator.CreateInstance(type));
if (args is not ["--only", var only])
{
    if (args.FirstOrDefault(word => !measures.Any(measure => Fits(measure, word))) is { } unknown)
    {
        Console.Error.WriteLine($"Nothing is measured by the name of '{unknown}'. There are: {string.Join(", ", measures.Select(static measure => measure.Name))}");
        return 2;
    }
    // Each has a process of its own: what one leaves in memory would count against the next.
    int failed = 0;
    foreach (var chosen in measures.Where(measure => args.Length == 0 || args.Any(word => Fits(measure, word))))
    {
        using var alone = Process.Start("dotnet", [typeof(IMeasure).Assembly.Location, "--only", chosen.Name]);
        alone.WaitForExit();
        // A value above its limit is only marked in the print and does not count as a failure
        // here.
        failed += alone.ExitCode == 0 ? 0 : 1;
    }
    return failed;
}

Desktop.PictureMemory.KeepReturnable();
// The player's own place and saved game stay as they are.
DataFolder.Path = Directory.CreateTempSubdirectory("bench").FullName;
Logger.Written += (text, _, kind) =>
{
    if (kind != LogKind.Log)
        Console.WriteLine($"{kind}: {text}");
};
Assets.Open(ContentFolder.Find());
SeenSave.KnowsGuides = true;

var report = new Report();
Frame.Reset();
report.Head(only);
// Compares the whole name, unlike Fits, so a name contained in another cannot pick the wrong
// measure.
measures.First(measure => measure.Name == only).Run(report);
Directory.Delete(DataFolder.Path, true);
return 0;

static bool Fits(IMeasure measure, string word) => measure.Name.Contains(word, StringComparison.OrdinalIgnoreCase);
