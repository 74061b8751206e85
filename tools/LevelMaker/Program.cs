using System.Diagnostics;
using System.Globalization;
using AssetBuilder;
using LevelMaker;
using LevelMaker.Checker;

// Makes all levels anew: dotnet run --project tools/LevelMaker [seed]
const int Levels = 150;
var watch = Stopwatch.StartNew();
ulong seed = args.Length > 0 ? ulong.Parse(args[0], CultureInfo.InvariantCulture) : 7;
var levels = new Maker(new(), seed).Make(Levels);
string folder = Path.Combine(Builder.Root, "assets", "levels");
LevelFiles.Write(folder, levels);
foreach (var level in levels)
{
    Console.WriteLine($"{level.Plan.Level} {level.Plan.Mood} {level.Plan.Surprise}: {level.Ring}, {level.Bonus.Count()} bonus words");
    Console.WriteLine(level.Board);
}
Console.WriteLine($"{levels.Count} levels in {watch.Elapsed.TotalSeconds:0.0} s");
foreach (var fault in LevelChecker.Check(folder).Lines)
    Console.WriteLine(fault);
