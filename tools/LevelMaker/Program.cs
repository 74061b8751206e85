/*
 * Makes the main, easy, hard, Halloween and challenge levels in both spellings, writes them, then
 * checks the folder. Each line comes from Make and appends its writing to one delegate, which runs
 * after the last line is made, so running dry changes no file. The exit code is 1 for that or for
 * faults found, and 2 for an unreadable seed.
 */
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
string folder = Path.Combine(Builder.Root, "assets", "levels");
// Nothing is written before all is made.
Action write = null;
IReadOnlyList<Level> british = null;
try
{
    foreach (string language in new[] { "en", "us" })
    {
        var vocabulary = new Vocabulary(language);
        var main = Make($"main line, {language}", () => new(vocabulary, seed), MainLine.Plan(), british?.Take(MainLine.LastGuided));
        // Set in the "en" pass only, so "en" must come first: the "us" main line then gets its
        // guided levels as twins.
        british ??= main;
        write += () => LevelFiles.Write(folder, main, language);
        foreach (var (lean, line) in new[] { (-1, "_easy"), (1, "_hard") })
        {
            // Lean -1 gives seed + 1 and lean 1 gives seed + 3, so neither repeats the main line's
            // seed.
            var levels = Make($"{line}, {language}", () => new(vocabulary, seed + (ulong)(2 + lean)), MainLine.Plan(lean: lean),
                main.Take(MainLine.LastGuided), main);
            write += () => LevelFiles.Write(folder, levels, language, line);
        }
        var spooky = new Vocabulary(language, HalloweenLine.Theme);
        var halloween = Make($"Halloween, {language}", () => new(spooky, seed), HalloweenLine.Plan());
        write += () => HalloweenLine.Write(folder, halloween, language);
        foreach (var (i, line) in ChallengeLine.Of(language).Index())
        {
            // Version 2 at index 1 adds 21; ten or more lines could share seeds.
            var levels = Make($"{line.Name}, {language}", () => new(vocabulary, seed + (ulong)(line.Version * 10 + i), ChallengeLine.FirstStage),
                line.Plan());
            write += () => line.Write(folder, levels, language);
        }
    }
}
catch (RanDryException dry)
{
    Console.Error.WriteLine($"{dry.Message} No file was changed.");
    return 1;
}
write();
Console.WriteLine($"Made in {watch.Elapsed.TotalSeconds:0.0} s");
var faults = LevelChecker.Check(folder).Lines.ToList();
faults.ForEach(Console.Error.WriteLine);
// By now the files are written, so faults change the exit code but undo nothing.
return faults.Count == 0 ? 0 : 1;

static IReadOnlyList<Level> Make(string name, Func<Maker> maker, IEnumerable<LevelPlan> line, IEnumerable<Level> twins = null,
    IReadOnlyList<Level> beside = null)
{
    // The factory runs twice, so mending starts with a new Maker from the same seed.
    var levels = maker().Mend(maker().Make(line, twins, beside), beside);
    foreach (var (plan, stages) in levels)
        foreach (var stage in stages)
            Console.WriteLine($"{name}: {plan.Level} {plan.Mood} {plan.Twist}: {stage.Ring}, {stage.Bonus.Count()} bonus words\n{stage.Board}");
    return levels;
}
