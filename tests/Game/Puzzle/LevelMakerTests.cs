/*
 * Checks the planned road of levels and the maker that turns plans into boards. The road is
 * planned once and shared by the tests of moods, twists and seeds. A maker gets a vocabulary and a
 * seed and draws boards for a few of the plans. The other tests look into the word lists.
 */
using LevelMaker;

namespace Tests;

public sealed class LevelMakerTests
{
    static readonly IReadOnlyList<LevelPlan> road = MainLine.Plan();

    [Fact]
    public void The_road_breathes_and_rises()
    {
        var hard = road.Where(plan => plan.Mood == Mood.Hard).Select(plan => plan.Level).ToList();
        Assert.All(hard.Zip(hard.Skip(1)), pair => Assert.InRange(pair.Second - pair.First, 4, 5));
        // The list counts from 0 and the levels from 1, so road[level] is the plan after the hard
        // one: road[7] is level 8.
        Assert.All(hard, level => Assert.Equal(Mood.Kind, road[level].Mood));
        Assert.Equal(8, road[^1].Letters);
    }

    [Fact]
    public void Until_level_200_something_new_arrives_in_a_kind_level()
    {
        // DistinctBy keeps the first plan of each pair, so a known twist on another number of
        // boards counts as news too.
        var news = road.Where(plan => plan.Twist != Twist.None).DistinctBy(plan => (plan.Twist, plan.Boards)).ToList();
        Assert.Equal([10, 20, 28, 40, 55, 70, 90, 110, 125, 140, 155, 170, 185, 200], news.Select(plan => plan.Level));
        Assert.All(news, plan => Assert.Equal(Mood.Kind, plan.Mood));
    }

    [Fact]
    public void The_same_seed_makes_the_same_levels()
    {
        // Both runs share the words but get a maker of their own, so only the seed may decide what
        // is printed.
        var words = new Vocabulary();
        string first = Print(7);
        Assert.Equal(first, Print(7));
        Assert.NotEqual(first, Print(8));

        string Print(ulong seed)
            => string.Join('\n', new Maker(words, seed).Make(road.Skip(10).Take(2)).Select(level => level.Stages[0].Ring + "\n" + level.Stages[0].Board));
    }

    [Fact]
    public void A_maker_without_words_says_so()
    {
        var maker = new Maker(new("us"), 1);
        Assert.StartsWith("The words ran out at level 3", Assert.Throws<RanDryException>(() => maker.Make([new(3, Mood.Hard, 3, 9, 1)])).Message);
    }

    /// <summary>"Comp" is a bonus word, but no reason to keep "comply" off the boards.</summary>
    [Fact]
    public void An_added_word_changes_no_board()
        => Assert.Contains(new Vocabulary().Words, word => word is { Text: "comply", OnBoards: true });

    [Theory]
    [InlineData("farther cunning pansy knob squawk sextant color colour", true)]
    [InlineData("cafe saute eclair fete gaol nth nude", true)]
    [InlineData("atoc slae yrapt farts terf welsh", false)]
    public void Real_and_harmless_words_count(string words, bool count)
        => Assert.All(words.Split(' '), word => Assert.Equal(count, RealWords.All.Contains(word)));
}
