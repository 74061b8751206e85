using System.Globalization;

namespace LevelMaker;

/// <summary>Writes levels as the game reads them, fifty to a file.</summary>
static class LevelFiles
{
    public const int PerFile = 50;
    const int Coin = (int)EItemID.Coin;
    const string StageColumns =
        "stage,level_id,reward,star,word,width,height,wordPool,extraPool,extraStage,gameplay_id,passTime,easyTime,hardTime,isHardLevel,session,unlockStep,step,time,score,robot_score";
    const string StageTypes = "int,int,text,int,text,int,int,text,text,text,text,int,int,int,int,int,int,int,int,text,text";
    const string RuleColumns = "gameplay_Id,gameplay_type,word_element,condition,combo_star";
    const string RuleTypes = "int,int,text,text,text";

    /// <summary>Goes up when saved games should notice that their level has changed.</summary>
    const int Version = 1;

    public static void Write(string folder, IReadOnlyList<Level> levels)
    {
        Directory.CreateDirectory(folder);
        foreach (var part in levels.Chunk(PerFile))
        {
            int first = part[0].Plan.Level, number = (first + PerFile - 1) / PerFile;
            string title = $"Levels {first} to {part[^1].Plan.Level}";
            var stages = part.Select(Stage);
            if (number == 1)
                stages = stages.Prepend($"0,{Version},,{levels.Count},,,,,,,,,,,,,,,,,");
            var combos = part.Select(Rule.ComboOf).ToHashSet();
            var rules = Rule.Shared().Where(rule => combos.Contains(rule.Id)).Concat(part.Select(Rule.OwnOf).Where(rule => rule is not null))
                .Select(rule => $"{rule.Id},{(int)rule.Type},{rule.Elements},{rule.Condition},");
            File.WriteAllText(Path.Combine(folder, $"stage_{number}_en.csv"), Text([title, StageColumns, StageTypes, .. stages]));
            File.WriteAllText(Path.Combine(folder, $"gameplay_{number}_en.csv"), Text([$"{title}: combos and surprises", RuleColumns, RuleTypes, .. rules]));
        }
    }

    static string Stage(Level level)
    {
        var (plan, board) = (level.Plan, level.Board);
        bool isHard = plan.Mood == Mood.Hard;
        int coins = plan.Surprise != Surprise.None ? 30 : isHard ? 20 : 10;
        int stars = plan.Surprise != Surprise.None ? 3 : isHard ? 2 : 1;
        string words = string.Join('|', board.Words.Select(word => $"{word.Column};{word.Row};{(word.IsDown ? 'V' : 'H')};{word.Word.Text}"));
        string bonus = string.Join(';', level.Bonus.Select(word => word.Text));
        string rules = string.Join(';', new[] { Rule.ComboOf(level), Rule.OwnOf(level)?.Id ?? 0 }.Where(id => id > 0));
        return string.Create(CultureInfo.InvariantCulture,
            $"{plan.Level},{plan.Level},{Coin};{coins},{stars},{level.Ring},{board.Width},{board.Height},{words},{bonus},,{rules},{Seconds(board)},,,{(isHard ? 1 : 0)},,,,,,");
    }

    /// <summary>How long a practised player takes.</summary>
    static int Seconds(Board board) => (int)Math.Round(5 + board.Words.Sum(word => 3 + 0.8 * word.Length + 4 * word.Word.Rarity));

    static string Text(IEnumerable<string> lines) => string.Join('\n', lines) + "\n";
}
