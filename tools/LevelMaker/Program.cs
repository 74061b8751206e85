using System.Diagnostics;
using AssetBuilder;
using LevelMaker;
using LevelMaker.Checker;

if (args is ["words"])
{
    Console.WriteLine(string.Join(' ', new Vocabulary().Words.Where(word => word.OnBoards).Select(word => word.Text)));
    return 0;
}
ulong seed = 7;
if (args.Length > 0 && !ulong.TryParse(args[0], out seed))
{
    Console.Error.WriteLine("Makes all levels anew, from a whole number if one is given. With 'words' it lists what may stand on a board.");
    return 2;
}
var watch = Stopwatch.StartNew();
IReadOnlyList<Level> levels;
try
{
    levels = new Maker(new(), seed).Make(MainLine.Plan());
}
catch (RanDryException dry)
{
    Console.Error.WriteLine($"{dry.Message} No file was changed.");
    return 1;
}
string folder = Path.Combine(Builder.Root, "assets", "levels");
LevelFiles.Write(folder, levels);
foreach (var (plan, stages) in levels)
    foreach (var stage in stages)
        Console.WriteLine($"{plan.Level} {plan.Mood} {plan.Twist}: {stage.Ring}, {stage.Bonus.Count()} bonus words\n{stage.Board}");
Console.WriteLine($"{levels.Count} levels in {watch.Elapsed.TotalSeconds:0.0} s");
var faults = LevelChecker.Check(folder).Lines.ToList();
faults.ForEach(Console.Error.WriteLine);
return faults.Count == 0 ? 0 : 1;
