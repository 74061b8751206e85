namespace Tests;

/// <summary>Levels played to their end with real strokes, by a robot that looks whether it can see the board.</summary>
public sealed class BoardPassTests : PlayerWorld
{
    /// <summary>In one go: a level's boards are made of those before it.</summary>
    [Theory]
    [InlineData(1, int.MaxValue)]
    [InlineData(110, 111, "us")]
    public void A_robot_gets_through(int first, int last, string language = null)
    {
        if (language is not null)
            LanguageModel.ChangeLanguage(language);
        last = Math.Min(last, GameDataModel.GetMaxLevelID(GameConst.GAME_LANGUAGE));
        var told = new List<string>();
        int won = LevelPass.Play(first, last, (level, faults) => told.AddRange(faults));
        Complaints.None(told);
        Assert.Equal(last - first + 1, won);
    }
}
