/*
 * Sorts level files by name into lines, one for each set and language, and sends each line through
 * a LineCheck. The overload for a folder reads the files and passes them on as texts. A line whose
 * first file also has rules under the sub-package name is walked a second time with those. The
 * findings of all lines gather in one Faults, which is returned.
 */
using System.Text.RegularExpressions;
using AssetBuilder;

namespace LevelMaker.Checker;

/// <summary>Holds level files to everything that the game relies on. Each fault says file, line and column.</summary>
public static partial class LevelChecker
{
    /// <summary>Checks all files of a folder.</summary>
    public static Faults Check(string folder)
        => Check(Directory.EnumerateFiles(folder, "*.csv").ToDictionary(Path.GetFileNameWithoutExtension, File.ReadAllText));

    /// <param name="texts">Files by name, such as "stage_1_en".</param>
    public static Faults Check(IReadOnlyDictionary<string, string> texts)
    {
        CrossTools.InitLetterNumberTap();
        var faults = new Faults();
        foreach (var set in texts.Keys.Select(name => StageName().Match(name)).Where(match => match.Success)
            .GroupBy(match => (Set: match.Groups["set"].Value, Language: match.Groups["language"].Value)))
        {
            CheckLine("gameplay");
            if (texts.ContainsKey(set.First().Value.Replace("stage", "gameplay" + LevelFiles.SubPackage)))
                CheckLine("gameplay" + LevelFiles.SubPackage);

            void CheckLine(string rulesName)
            {
                // Each pass needs a new one, as it remembers the previous row and the boards still
                // to come.
                var line = new LineCheck(faults, set.Key.Language, set.Key.Set.StartsWith("_challenge", StringComparison.Ordinal));
                // Sorted as numbers, since as text file 10 would come before file 2 and break the
                // run of stages.
                foreach (var match in set.OrderBy(Number))
                {
                    string rules = match.Value.Replace("stage", rulesName);
                    var stages = new Sheet<GameCsvData>($"levels/{match.Value}.csv", texts[match.Value], faults);
                    if (texts.TryGetValue(rules, out string text))
                        line.Check(Number(match), stages, new($"levels/{rules}.csv", text, faults));
                    else
                        faults.Add(stages.File, $"there is no {rules}");
                }
                line.End();
            }
        }
        return faults;
    }

    static int Number(Match name) => name.Groups["number"].Success ? int.Parse(name.Groups["number"].Value) : LineCheck.OnlyFile;

    /// <summary>
    /// 'stage_1_en' gives an empty set and number 1; 'stage_challenge_hard_2_en' gives the set
    /// '_challenge_hard_2' and no number, so it counts as a whole line in one file.
    /// </summary>
    [GeneratedRegex("^stage((?<set>(_easy|_hard)?)_(?<number>[0-9]+)|(?<set>_halloween|_challenge(_easy|_hard)?_[12]))_(?<language>[a-z]+)$")]
    private static partial Regex StageName();
}
