namespace Tests;

/// <summary>Levels played to their end with real strokes. <c>./look 'pass 1 150'</c> plays all of them.</summary>
public sealed class BoardPassTests : PlayerWorld
{
    /// <summary>The first levels, and one with items, a hidden word, a letter of gold.</summary>
    [Theory]
    [InlineData(1, 4)]
    [InlineData(10, 12)]
    [InlineData(20, 20)]
    [InlineData(30, 30)]
    [InlineData(49, 51)]
    [InlineData(150, 150)]
    public void A_robot_gets_through(int first, int last)
    {
        var told = new List<string>();
        int won = LevelPass.Play(first, last, (level, faults) => told.AddRange(faults));
        Assert.Empty(told);
        Assert.Equal(last - first + 1, won);
    }
}
