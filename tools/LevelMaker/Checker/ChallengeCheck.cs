/*
 * Works out from the challenge's score row what a perfect game of each level earns, and holds the
 * level's medals to it; moves, time, page and rivals are checked beside them. Row 1 carries the
 * level count and the scores, so the check stops when it is missing or has the wrong number of
 * scores. LineCheck calls this for each challenge file before it goes through the rows itself.
 */
using AssetBuilder;

namespace LevelMaker.Checker;

/// <summary>The challenge's own columns: its steps are full, and each level's moves and medals can be had.</summary>
static class ChallengeCheck
{
    public static void Check(Sheet<GameCsvData> stages, Sheet<GamePlayCsvData> rules, Faults faults)
    {
        var levels = stages.Rows.Values.Where(row => row.stage != 1).ToList();
        int version = stages.File.Contains("_1_") ? 1 : 2;
        // Version 1 needs five scores and version 2 six, of which the last is for a dish.
        if (!stages.Rows.TryGetValue(1, out var head) || head.GetMedalScoreConfig() is not [var word, _, _, var move, ..] scores || scores.Count != 4 + version)
        {
            faults.Add(stages.File, $"row 1 with the last level and {4 + version} scores is missing");
            return;
        }
        if (head.level_id != levels.Count || levels.Count % ChallengeLine.LevelsOfAStep != 0)
            stages.Fault(1, nameof(head.level_id), $"there are {levels.Count} levels, and a step has {ChallengeLine.LevelsOfAStep}");
        foreach (var row in levels)
        {
            void Fault(string column, string text) => stages.Fault(row.stage, column, text);
            // The n-th word pays n times the word score, and spare moves pay too: 6 words at 10
            // and 11 moves at 10 give 210 + 50 = 260.
            int words = row.wordPoolList.Count, flawless = word * words * (words + 1) / 2 + move * (row.step - words);
            // The first dish is always caught, unless it jumps.
            if (row.getGameplayIdList().Exists(id => rules.Rows.GetValueOrDefault(id)?.gameplay_type == (int)GamePlayType.GPT_CHALLENGE_COOKBOOK))
                flawless += scores.ElementAtOrDefault(5);
            var medals = row.GetMedalScoreConfig();
            if (row.session != version)
                Fault(nameof(row.session), $"the map shows only session {version}");
            // Levels 1 to 10 belong to page 1, level 11 starts page 2.
            if (row.unlockStep != (row.level_id - 1) / ChallengeLine.LevelsOfAStep + 1)
                Fault(nameof(row.unlockStep), "the level lies on another page");
            if (row.step < words)
                Fault(nameof(row.step), $"{words} words take more moves");
            if (row.time < row.passTime)
                Fault(nameof(row.time), "a practised player takes longer");
            // The count is compared first, so that Rises and the last medal have scores to look
            // at.
            if (medals.Count != 3 + row.isHardLevel || !Rises(medals) || medals[^1] > flawless)
                Fault(nameof(row.score), $"{3 + row.isHardLevel} rising scores up to {flawless} belong here");
            if (row.GetRobotScoreSection() is not { Count: 3 } rivals || !Rises(rivals))
                Fault(nameof(row.robot_score), "three rising scores belong here");
        }
    }

    static bool Rises(List<int> scores) => scores[0] > 0 && scores.Zip(scores.Skip(1)).All(pair => pair.First < pair.Second);
}
