using LevelMaker;

namespace Tests;

public sealed class LevelMakerTests
{
    [Fact]
    public void The_road_breathes()
    {
        var road = LevelPlan.Road(150);
        var hard = road.Where(plan => plan.Mood == Mood.Hard).Select(plan => plan.Level).ToList();
        Assert.All(hard.Zip(hard.Skip(1)), pair => Assert.InRange(pair.Second - pair.First, 4, 5));
        Assert.All(hard, level => Assert.Equal((Mood.Kind, Surprise.None), (road[level].Mood, road[level - 1].Surprise)));
        Assert.Equal([10, 20, 30], road.Where(plan => plan.Surprise != Surprise.None).Take(3).Select(plan => plan.Level));
        Assert.Equal((3, 3), (road[0].Letters, road[0].Words));
    }

    [Fact]
    public void The_same_seed_makes_the_same_levels()
    {
        var words = new Vocabulary();
        string first = Print(7);
        Assert.Equal(first, Print(7));
        Assert.NotEqual(first, Print(8));

        string Print(ulong seed) => string.Join('\n', new Maker(words, seed).Make(2).Select(level => level.Ring + "\n" + level.Board));
    }
}
