/*
 * Watches the end of a level tick by tick, while the window rises and the counter sinks. One test
 * solves whole levels on several screen sizes and looks for cells in the gap between the two. The
 * other sends a bonus word off just before the end and checks that its letters shrink away. Edges
 * gives the heights that IsInTheOpen compares.
 */
using QTK;

namespace Tests;

/// <summary>The moment when the window rises and the counter sinks: between them only the land is seen.</summary>
public sealed class ScreenExitTests : ScreenWorld
{
    static Transform Sill => Screen.WindowImage.Transform;
    static Transform Counter => Screen.Transform.Find("NormalDesk");

    [Theory]
    [InlineData(3, 640, 1136)]
    [InlineData(150, 640, 1136)]
    [InlineData(150, 640, 1490)]
    public void The_last_letters_are_gone_before_the_window_opens(int level, int width, int height)
    {
        // The size has to be set before the level lays itself out.
        Engine.Screen.Resize(width, height);
        Play(level);
        // The cells are kept in a list because they are checked while the level is already being
        // taken down.
        var cells = GuideManager.Instance.mGameViewLogic.nowPlane.GridObject.FindAll(cell => cell is not null);
        foreach (string word in Board.WordList.Keys)
            Swipe(word);
        for (int tick = 0; Screen is { } screen && tick < 600; tick++)
        {
            Frame.Tick();
            // The tick itself may have closed the screen, and then there are no edges left to
            // measure.
            if (screen.isExitUI && Screen is not null)
                Assert.DoesNotContain(cells, IsInTheOpen);
        }
        Assert.Null(Screen);
    }

    /// <summary>A bonus word just before the last one takes longer to its book than the level lasts.</summary>
    [Fact]
    public void Letters_on_their_way_to_the_book_leave_with_the_screen()
    {
        BoardWorld.Write(2, "plates", 6, 1, "0;0;H;plates", "pastel");
        Play(2);
        Swipe("pastel");
        Swipe("plates");
        while (!Screen.isExitUI)
            Frame.Tick();
        var flying = Screen.GameObject.GetComponentsInChildren<ParticlePlayHelper>().Select(effect => effect.Transform)
            .Where(effect => effect.Parent == Screen.Transform).ToList();
        // Without this, the check of all letters would also pass on an empty list.
        Assert.NotEmpty(flying);
        Frame.Run(0.3);
        Assert.All(flying, letter => Assert.Equal(0, letter.LocalScale.X));
    }

    static bool IsInTheOpen(GeneralLetter cell)
    {
        var (low, high) = Edges(cell.Transform);
        // The gap reaches from the counter's top to the sill's bottom. For a cell from 10 to 20, a
        // counter top of 5 and a sill at 12, min(20, 12) - max(10, 5) = 2 is in sight. The 0.01
        // forgives rounding.
        return MathF.Min(high, Edges(Sill).Low) - MathF.Max(low, Edges(Counter).High) > 0.01f;
    }

    static (float Low, float High) Edges(Transform thing)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        ((RectTransform)thing).GetWorldCorners(corners);
        // Corner 0 is the lower left and corner 1 the upper left, so their Y values are the two
        // edges.
        return (corners[0].Y, corners[1].Y);
    }
}
