/*
 * Walks the rows of a line in order and remembers enough of the previous ones to tell which stage
 * and level must come next. Check is called once for each file, in rising order, and End once
 * after the last. For each row it tests the place in the line and the pay, then hands the row to
 * BoardCheck, WordCheck and CurveCheck, and each of its rules to RuleCheck. WordCheck and
 * CurveCheck live as long as the line, so they can compare levels across files.
 */
using AssetBuilder;
using Newtonsoft.Json.Linq;

namespace LevelMaker.Checker;

/// <summary>Follows a line of levels from the first to the last: their numbers, boards, words and rules.</summary>
sealed class LineCheck(Faults faults, string language, bool isChallenge)
{
    /// <summary>The number of a file that holds a whole line.</summary>
    public const int OnlyFile = 0;

    readonly WordCheck words = new(language);
    readonly CurveCheck curve = new();
    /// <summary>The boards of the level that is being checked.</summary>
    List<GameCsvData> boards = [];
    /// <summary>
    /// 'us' shares the English alphabet. Another language must be a name in LANGUAGE_ENUM, or
    /// Enum.Parse throws.
    /// </summary>
    readonly IReadOnlyDictionary<string, int> alphabet = CrossTools.LetterSpriteTap[language == "us" ? LANGUAGE_ENUM.en : Enum.Parse<LANGUAGE_ENUM>(language)];
    /// <summary>
    /// The ids of all items in the game's tables, against which rewards and collected items are
    /// held.
    /// </summary>
    readonly HashSet<int> items = [.. Directory.GetFiles(Path.Combine(Builder.Root, "assets", "tables", "Item"))
        .SelectMany(file => JObject.Parse(File.ReadAllText(file))["list"]).Select(row => (int)row["id"])];
    Sheet<GameCsvData> last;
    /// <summary>
    /// The level row checked last; null until the first one is done, as head rows do not count.
    /// </summary>
    GameCsvData before;
    /// <summary>
    /// The stage that the line must end with, and how many boards of the current level are still to
    /// come.
    /// </summary>
    int lastStage, boardsLeft;

    public void Check(int number, Sheet<GameCsvData> stages, Sheet<GamePlayCsvData> rules)
    {
        last = stages;
        if (number == 1 && !stages.Rows.ContainsKey(0))
            faults.Add(stages.File, "row 0 with the version and the last level is missing");
        var named = stages.Rows.Values.SelectMany(row => row.getGameplayIdList()).ToHashSet();
        foreach (var (id, rule) in rules.Rows)
        {
            if (!named.Contains(id))
                rules.Fault(id, nameof(rule.gameplay_Id), "no level has this rule");
            if (rule.gameplay_Id != id)
                rules.Fault(id, nameof(rule.gameplay_Id), $"gameplay_Id is {rule.gameplay_Id}");
            if (rule.GetCollectItems().Exists(item => !items.Contains(item.Type)))
                rules.Fault(id, nameof(rule.word_element), "there is no such item");
        }
        if (isChallenge)
            ChallengeCheck.Check(stages, rules, faults);
        foreach (var (key, row) in stages.Rows)
        {
            void Fault(string column, string text) => stages.Fault(key, column, text);
            if (row.stage != key)
                Fault(nameof(row.stage), $"stage is {row.stage}");
            if (key == 0 && number == 1)
            {
                // In row 0 the star column holds the last stage of the line, which End compares
                // with the last row seen.
                lastStage = row.star;
                continue;
            }
            if (key == 1 && isChallenge)
                continue;
            // A line in a single file has no row 0 to name its end, so its own last row is taken
            // and the test in End holds.
            if (number == OnlyFile)
                lastStage = row.stage;
            // Filled only at a level's first board and kept for its further ones. This has to run
            // before Place, which counts boardsLeft on.
            if (boardsLeft == 0)
                boards = [row, .. row.extraStageList.Select(further => stages.Rows.GetValueOrDefault(further)).OfType<GameCsvData>()];
            // Rules that are not in the sheet drop out here and are reported further down, where
            // each id is looked up again.
            var own = row.getGameplayIdList().Select(id => rules.Rows.GetValueOrDefault(id)).OfType<GamePlayCsvData>().ToList();
            Together(row, own, Fault);
            Place(number, row, Fault);
            Pay(row, Fault);
            var waiting = own.SelectMany(rule => rule.MoveWords.Values.Concat<IEnumerable<LetterConfigData>>(rule.RotateWords.Values))
                .SelectMany(letters => letters).Select(letter => (letter.Column, letter.Row));
            // Only English has a word list to check against; for other languages null turns that
            // test off.
            new BoardCheck(row, waiting, alphabet, words.IsEnglish ? RealWords.All : null, Fault).Check();
            words.Check(row, Fault);
            curve.Check(row, own, Fault);
            foreach (int id in row.getGameplayIdList())
                if (rules.Rows.TryGetValue(id, out var rule))
                    new RuleCheck(row, boards, rule, (column, text) => Rule(id, column, text)).Check();
                else
                    Fault(nameof(row.gameplay_id), $"there is no rule {id} in {rules.File}");
            // Set last, because Place compares the row with the one before it.
            before = row;

            // A rule that all levels share is right; then the level has chosen the wrong one.
            void Rule(int id, string column, string text)
            {
                if (stages.Rows.Values.Count(other => other.getGameplayIdList().Contains(id)) > 1)
                    Fault(nameof(row.gameplay_id), $"rule {id}: {text}");
                else
                    rules.Fault(id, column, $"{text} (level {row.level_id})");
            }
        }
    }

    public void End()
    {
        // Without a single checked file there is nothing to report on, and last is still null.
        if (last is not null && before?.stage != lastStage)
            faults.Add(last.File, $"the last level is {before?.stage}, but row 0 of the first file says {lastStage}");
        if (last is not null)
            foreach (string fault in words.End().Concat(curve.End()))
                faults.Add(last.File, fault);
    }

    /// <summary>The boards of a level lie in one file, as their rules are looked up there, and share the combo.</summary>
    void Together(GameCsvData row, List<GamePlayCsvData> own, Action<string, string> fault)
    {
        if (row.extraStageList.Exists(further => CsvDataCached.FileNumber(further) != CsvDataCached.FileNumber(row.stage)))
            fault(nameof(row.extraStage), "the level goes on in another file");
        if (row.extraStageList.Count > 0 && !own.Exists(rule => rule.LevelList.Count > 0))
            fault(nameof(row.gameplay_id), "no rule joins the level's boards");
        // A combo runs on across the boards, so a combo rule on one of them must be named by them
        // all.
        if (own.Exists(rule => rule.judgeComboPlayType() && !boards.TrueForAll(board => board.getGameplayIdList().Contains(rule.gameplay_Id))))
            fault(nameof(row.gameplay_id), "the level's boards have different combos");
    }

    void Place(int number, GameCsvData row, Action<string, string> fault)
    {
        // Stages rise by one without a gap, also across files. Without a previous row the sum is
        // null and the line's first stage is taken.
        int stage = before?.stage + 1 ?? (isChallenge ? ChallengeLine.FirstStage : 1);
        if (row.stage != stage)
            fault(nameof(row.stage), $"stage {stage} should come here");
        if (number != OnlyFile && CsvDataCached.FileNumber(row.stage) != number)
            fault(nameof(row.stage), $"the game looks for it in file {CsvDataCached.FileNumber(row.stage)}");
        // Further boards of a level keep its level_id: if stage 40 is level 30 and names two extra
        // stages, stages 41 and 42 are level 30 too, and 43 is level 31.
        int level = before is null ? 1 : before.level_id + (boardsLeft > 0 ? 0 : 1);
        if (row.level_id != level)
            fault(nameof(row.level_id), $"the player would see level {row.level_id} after level {level - 1}");
        // A level's first board sets the count and each further one takes one off, so in that
        // example it goes 2, 1, 0. It must follow the level test, which needs the old count.
        boardsLeft = boardsLeft > 0 ? boardsLeft - 1 : row.extraStageList.Count;
    }

    void Pay(GameCsvData row, Action<string, string> fault)
    {
        // No reward is allowed. The number of parts is tested first, so the list is only read for
        // a text with two of them.
        if (row.reward != "" && (row.reward.Split(';').Length != 2 || row.RewardList[0].num < 1))
            fault(nameof(row.reward), $"'{row.reward}' is not item;count");
        if (row.RewardList.Exists(item => !items.Contains(item.id)))
            fault(nameof(row.reward), "there is no such item");
        if (row.passTime < 0)
            fault(nameof(row.passTime), "time runs forward");
        if (row.star < 0)
            fault(nameof(row.star), "stars are given, not taken");
        if (row.isHardLevel is not (0 or 1))
            fault(nameof(row.isHardLevel), $"{row.isHardLevel} is neither 0 nor 1");
    }
}
