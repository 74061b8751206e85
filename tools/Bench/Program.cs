using Bench;

// The player's own place and saved game stay as they are.
DataFolder.Path = Directory.CreateTempSubdirectory("bench").FullName;
Logger.Written += (text, _, kind) =>
{
    if (kind != LogKind.Log)
        Console.WriteLine($"{kind}: {text}");
};
Assets.Open(ContentFolder.Find());
GuideModel.KnowsAll = true;

var report = new Report();
var measures = typeof(IMeasure).Assembly.GetTypes()
    .Where(type => !type.IsAbstract && type.IsAssignableTo(typeof(IMeasure)))
    .OrderBy(type => type.Name)
    .Select(type => (IMeasure)Activator.CreateInstance(type));
foreach (var measure in measures)
{
    if (args.Length > 0 && !args.Any(word => measure.Name.Contains(word, StringComparison.OrdinalIgnoreCase)))
        continue;
    Frame.Reset();
    report.Head(measure.Name);
    measure.Run(report);
}
Directory.Delete(DataFolder.Path, true);
