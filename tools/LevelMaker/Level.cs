namespace LevelMaker;

/// <summary>A level that is ready to be written down.</summary>
sealed record Level(LevelPlan Plan, IReadOnlyList<Stage> Stages);
