/// <summary>Names in the level files, and marks of the level editor.</summary>
public static class ConstLevelConfig
{
    public const string StageFilePath = "Assets/VornelRestaurant/Res/Config/ConfigStageFolder/";
    /// <summary>
    /// Must end in a slash: the clean-up of rules in CsvDataCached puts the file name straight
    /// behind it.
    /// </summary>
    public const string GamePlayFilePath = "Assets/VornelRestaurant/Res/Config/ConfigStageFolder/";
    public const string Stage_GamePlay_ID = "gameplay_id";
    public const string WordPool = "wordPool";
    public const string Word_element = "word_element";
    /// <summary>
    /// Differs from Stage_GamePlay_ID only by its capital I, so a case-sensitive lookup with one
    /// misses a column named by the other.
    /// </summary>
    public const string GamePlay_ID = "gameplay_Id";
    public const string Gameplay_type = "gameplay_type";
    public const string SubType = "subtype";
    public const string Condition = "condition";
    public const string Arrow_Up = "↑";
    public const string Arrow_Down = "↓";
    public const string Arrow_Left = "←";
    public const string Arrow_Right = "→";
}
