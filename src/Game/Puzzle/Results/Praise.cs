/// <summary>What the results shout: it says how well the level was played. Each way of playing has a few words, which take turns.</summary>
public static class Praise
{
    public const string Usual = "UI_Succeed";
    /// <summary>Words in a row.</summary>
    const int LongRow = 9;

    static readonly string[] hard = ["Praise_Hard1", "Praise_Hard2"], longRow = ["Praise_Row1", "Praise_Row2"], faultless = ["Praise_Clean1", "Praise_Clean2"],
        usual = [Usual, "Praise_Usual2", "Praise_Usual3"];

    public static string Of(StageLogicData level)
    {
        if (level.m_mainStage is not { } stage)
            return Usual;
        var words = stage.isHardLevel == 1 ? hard : level.Record.biggestCombo >= LongRow ? longRow : level.Record.wrongWordTimes == 0 ? faultless : usual;
        return words[stage.level_id % words.Length];
    }
}
