/*
 * Plays a whole level word by word in a small window and has a PiecewiseView show the screen after
 * each tick, so that no state in between is left out.
 */
namespace Tests;

public sealed class ScreenPictureTests : ScreenWorld
{
    /// <summary>A level in a small window, from its opening to the last word.</summary>
    [Fact]
    public void A_level_that_is_drawn_piece_by_piece_never_shows_anything_old()
    {
        Engine.Screen.Resize(320, 568);
        LevelStage.Play(12);
        using var view = new PiecewiseView();
        Show(view, 300);
        // 320 * 568 / 4 is 45440, a quarter of the window's area, as the limit for a level at
        // rest.
        Assert.InRange(view.Drawn, 0, 320 * 568 / 4);
        foreach (string word in Board.WordList.Keys)
        {
            for (int i = 0; i < word.Length; i++)
            {
                // Swipe would tick on its own, without the view showing those frames.
                if (i == 0)
                    Input.Press(PlaceOf(word[i]));
                else
                    Input.MoveTo(PlaceOf(word[i]));
                Show(view, 3);
            }
            Input.Release(Input.PointerPosition);
            Show(view, 60);
        }
    }

    static void Show(PiecewiseView view, int frames)
    {
        for (int i = 0; i < frames; i++)
        {
            Frame.Tick();
            view.Show();
        }
    }
}
