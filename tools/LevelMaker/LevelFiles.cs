using System.Text.RegularExpressions;

namespace LevelMaker;

/// <summary>Writes levels as the game reads them, fifty boards to a file.</summary>
static class LevelFiles
{
    const int Coin = (int)EItemID.Coin;
    public const string StageColumns = "stage,level_id,reward,star,word,width,height,wordPool,extraPool,extraStage,gameplay_id,passTime,"
        + "easyTime,hardTime,isHardLevel,session,unlockStep,step,time,score,robot_score";
    /// <summary>Follows "gameplay" in the names of the rules that the package without a town has for the same boards.</summary>
    public const string SubPackage = "_sub";
    const string StageTypes = "int,int,text,int,text,int,int,text,text,text,text,int,int,int,int,int,int,int,int,text,text";
    const string RuleColumns = "gameplay_Id,gameplay_type,word_element,condition,combo_star";
    const string RuleTypes = "int,int,text,text,text";

    /// <summary>Goes up when saved games should notice that their level has changed.</summary>
    const int Version = 1;

    /// <summary>Replaces all files of a line.</summary>
    /// <param name="line">What follows "stage" and "gameplay" in their names; nothing for the main line.</param>
    public static void Write(string folder, IReadOnlyList<Level> levels, string language = "en", string line = "")
    {
        Directory.CreateDirectory(folder);
        string names = $@"^(stage|gameplay({SubPackage})?){line}_\d+_{language}\.csv$";
        foreach (string old in Directory.GetFiles(folder).Where(file => Regex.IsMatch(Path.GetFileName(file), names)))
            File.Delete(old);
        var all = levels.SelectMany(level => level.Stages, (level, stage) => (Level: level, Stage: stage)).ToList();
        foreach (var part in all.GroupBy(row => CsvDataCached.FileNumber(row.Stage.Number)))
        {
            var stages = part.Select(row => Row(row.Level, row.Stage, 1, Rule.Of(row.Level, row.Stage)));
            if (part.Key == 1)
                stages = stages.Prepend($"0,{Version},,{all[^1].Stage.Number},,,,,,,,,,,,,,,,,");
            WritePair(folder, $"{line}_{part.Key}_{language}", $"Levels {part.First().Level.Plan.Level} to {part.Last().Level.Plan.Level}", stages,
                part.SelectMany(row => Rule.Of(row.Level, row.Stage)));
            WriteRules(folder, $"{SubPackage}{line}_{part.Key}_{language}", "The package that has levels only",
                part.SelectMany(row => Rule.OfSubPackage(row.Level, row.Stage)));
        }
    }

    /// <summary>A file of boards and the file of their rules.</summary>
    /// <param name="name">What follows "stage" and "gameplay".</param>
    public static void WritePair(string folder, string name, string title, IEnumerable<string> stages, IEnumerable<Rule> rules)
    {
        File.WriteAllText(Path.Combine(folder, $"stage{name}.csv"), Text([title, StageColumns, StageTypes, .. stages]));
        WriteRules(folder, name, title, rules);
    }

    static void WriteRules(string folder, string name, string title, IEnumerable<Rule> rules)
    {
        var rows = rules.Distinct().OrderBy(rule => rule.Id).Select(rule => $"{rule.Id},{(int)rule.Type},{rule.Elements},{rule.Condition},{rule.ComboStars}");
        File.WriteAllText(Path.Combine(folder, $"gameplay{name}.csv"), Text([$"{title}: combos and twists", RuleColumns, RuleTypes, .. rows]));
    }

    /// <param name="challenge">The cells from "session" on.</param>
    public static string Row(Level level, Stage stage, int stars, IEnumerable<Rule> rules, string challenge = ",,,,,")
    {
        var (plan, board) = (level.Plan, stage.Board);
        int hard = plan.Mood == Mood.Hard ? 1 : 0;
        int coins = plan.Boards > 1 ? 30 : hard == 1 || plan.Twist != Twist.None ? 20 : 10;
        string words = string.Join('|', board.Words.Select(word => $"{word.Column};{word.Row};{(word.IsDown ? 'V' : 'H')};{word.Word.Text}"));
        string bonus = string.Join(';', stage.Bonus.Select(word => word.Text));
        string further = stage == level.Stages[0] ? string.Join(';', level.Stages.Skip(1).Select(other => other.Number)) : "";
        int seconds = level.Stages.Sum(each => Seconds(each.Board));
        string reward = plan.Diamonds > 0 ? $"{(int)EItemID.Money};{plan.Diamonds}" : $"{Coin};{coins}";
        return $"{stage.Number},{plan.Level},{reward},{stars},{stage.Ring},{board.Width},{board.Height},{words},{bonus},{further},"
            + $"{string.Join(';', rules.Select(rule => rule.Id))},{seconds},,,{hard},{challenge}";
    }

    /// <summary>How long a practised player takes.</summary>
    static int Seconds(Board board) => (int)Math.Round(5 + board.Words.Sum(word => 3 + 0.8 * word.Length + 4 * word.Word.Rarity));

    static string Text(IEnumerable<string> lines) => string.Join('\n', lines) + "\n";
}
