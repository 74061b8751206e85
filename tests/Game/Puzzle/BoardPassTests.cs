namespace Tests;

/// <summary>Levels played to their end with real strokes. <c>./look 'pass 1 500'</c> plays all of them.</summary>
public sealed class BoardPassTests : PlayerWorld
{
    /// <summary>The first levels, each twist where it arrives, the step from one file to the next, and the last level.</summary>
    [Theory]
    [InlineData(1, 4)]
    [InlineData(10, 12)]
    [InlineData(20, 20)]
    [InlineData(28, 28)]
    [InlineData(40, 40)]
    [InlineData(50, 51)]
    [InlineData(55, 55)]
    [InlineData(70, 71)]
    [InlineData(90, 90)]
    [InlineData(110, 110)]
    [InlineData(155, 155)]
    [InlineData(500, 500)]
    [InlineData(110, 111, "us")]
    public void A_robot_gets_through(int first, int last, string language = null)
    {
        if (language is not null)
            LanguageModel.ChangeLanguage(language);
        var told = new List<string>();
        int won = LevelPass.Play(first, last, (level, faults) => told.AddRange(faults));
        Assert.Empty(told);
        Assert.Equal(last - first + 1, won);
    }
}
