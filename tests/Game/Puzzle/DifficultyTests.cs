/*
 * Simulates a player whose times are a fixed share of each level's passTime until a difficulty is
 * chosen, then plays on with the levels of that difficulty. The first loop leaves the next
 * unplayed level in its counter, and LevelPass starts from there.
 */
using QTK;

namespace Tests;

/// <summary>Who wins slowly gets easier levels, and who wins quickly harder ones. LAST_LEVEL=500 plays them to the end.</summary>
public sealed class DifficultyTests : PlayerWorld
{
    [Theory]
    [InlineData(1.5f, "easy", "en")]
    [InlineData(0.5f, "hard", "en")]
    [InlineData(1.5f, "easy", "us")]
    [InlineData(0.5f, "hard", "us")]
    public void A_players_pace_leads_to_levels_that_can_be_won(float pace, string files, string language)
    {
        LanguageModel.ChangeLanguage(language);
        var rules = GameConst.DynaticStageData;
        int level = rules.Open_Level;
        // Stops after twenty levels at the latest; if no difficulty was chosen by then, the next
        // assertion fails on the empty name.
        for (; Progress.StageDifficulty == "" && level < rules.Open_Level + 20; level++)
        {
            var row = LanguageModel.LoadTargetLevel(level);
            Progress.GotoStageLogic(row.stage, level);
            (Progress.gameDataVO.beginTime, Progress.gameDataVO.passTime) = (Clock.SinceScene, pace * row.passTime);
            DifficultySwitch.CheckDynamicStageData(Progress.gameDataVO);
        }
        Assert.Equal(files, Progress.StageDifficulty);
        // Without the variable six levels are played, from level to level + 5.
        int last = int.TryParse(Environment.GetEnvironmentVariable("LAST_LEVEL"), out int asked) ? asked : level + 5;
        var told = new List<string>();
        Assert.Equal(last - level + 1, LevelPass.Play(level, last, (_, faults) => told.AddRange(faults)));
        Complaints.None(told);
        Assert.Equal($"stage_{files}", Progress.stageFileName);
    }
}
