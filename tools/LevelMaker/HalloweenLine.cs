/*
 * Plans a themed line of single-board levels and writes the finished ones as one pair of files,
 * with no stars and no rules.
 */
namespace LevelMaker;

/// <summary>Thirty plain levels full of ghosts and pumpkins, for players of any level.</summary>
static class HalloweenLine
{
    public const string Name = "_halloween", Theme = "halloween.txt";
    const int Levels = 30;

    /// <summary>
    /// Wheels have 5 letters to level 7, then 6, and 7 on even levels from 14.
    /// </summary>
    public static IEnumerable<LevelPlan> Plan() => Enumerable.Range(1, Levels).Select(level
        => new LevelPlan(level, Mood.Easy, level < 8 ? 5 : level < 13 || level % 2 == 1 ? 6 : 7, 5 + level / 12, 0.95) { IsThemed = true });

    public static void Write(string folder, IReadOnlyList<Level> levels, string language)
        => LevelFiles.WritePair(folder, $"{Name}_{language}", "Halloween", levels.Select(level => LevelFiles.Row(level, level.Stages[0], 0, [])), []);
}
