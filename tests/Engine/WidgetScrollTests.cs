/*
 * Checks how a scroll view of 400 by 500 moves 2000 units of content by code, finger, glide,
 * spring and wheel. The constructor hangs the content from the window's top left corner, so Y is 0
 * at the top and 1500 at the bottom, while VerticalPosition runs the other way, from 1 to 0. Drag
 * tests make a first short move to get the drag going and measure from there. Counting starts anew
 * after the first frame, so moves holds what a test itself causes.
 */
namespace Tests;

public class WidgetScrollTests : WidgetWorld
{
    readonly ScrollView view;
    readonly RectTransform content;
    int moves;

    public WidgetScrollTests()
    {
        var window = Box("List", 0, 0, 400, 500);
        window.GameObject.AddComponent<RectMask>();
        content = Box("Content", 0, 0, 400, 2000, window);
        (content.AnchorMin, content.AnchorMax, content.Pivot) = (new(0, 1), new(0, 1), new(0, 1));
        view = window.GameObject.AddComponent<ScrollView>();
        view.Content = content;
        view.ValueChanged.Add(_ => moves++);
        Frame.Tick();
        // Drops what setting up may have reported.
        moves = 0;
    }

    float Y => content.AnchoredPosition.Y;

    [Fact]
    public void Its_position_can_be_set_right_after_its_size()
    {
        content.SizeDelta = new(400, 1500);
        view.VerticalPosition = 0.25f;
        // 1500 - 500 leaves 1000 to scroll, and 0.25 from the bottom is 0.75 * 1000 = 750 from the
        // top.
        Assert.Equal(750, Y);
        Assert.Equal(0.25f, view.VerticalPosition);
        view.VerticalPosition = float.NaN;
        // NaN is ignored; let through, it would spoil the position and all that is reckoned from
        // it.
        Assert.Equal(750, Y);
        view.VerticalPosition = -0.1f;
        Assert.Equal(1100, Y, 0.01f);
        Frame.Tick();
        // Several positions were set since the last frame, but listeners are told once, in the
        // tick.
        Assert.Equal(1, moves);
        Frame.Run(1);
        // Set by code, the position may go 100 past the end, and then it springs back to 1000.
        Assert.Equal(1000, Y, 0.01f);

        content.SizeDelta = new(400, 500);
        view.VerticalPosition = 1;
        Assert.Equal(0, Y, 0.01f);
        // With content as high as the window there is no way to divide by, and the position still
        // has to be a usable number.
        Assert.Equal(1, view.VerticalPosition);
    }

    [Fact]
    public void It_follows_the_finger_glides_on_and_stops_under_a_press()
    {
        var button = Box("Cell", 0, 0, 400, 2000, content).GameObject.AddComponent<Button>();
        int clicks = 0;
        button.Click.Add(() => clicks++);
        Press(0, 0);
        Move(0, 20);
        float start = Y;
        Move(0, 60);
        // Once the drag has begun, the content follows the finger one to one: 60 - 20 = 40.
        Assert.Equal(start + 40, Y, 0.01f);
        Move(0, 100);
        Release(0, 140);
        float left = Y;
        Frame.Run(0.25);
        Assert.True(Y > left + 300, $"glided {Y - left}");
        Assert.True(moves > 10);

        // This press catches the gliding list, so it stops it and is not a click on the button
        // below. The next tap is one.
        Press(0, 0);
        left = Y;
        Frame.Run(0.2);
        Release(0, 0);
        Assert.Equal(left, Y);
        Assert.Equal(0, clicks);
        Tap(0, 0);
        Assert.Equal(1, clicks);

        Press(0, 0);
        Move(0, 60);
        // Held still before letting go, the finger has lost its speed, and nothing glides.
        Frame.Run(0.1);
        left = Y;
        Release(0, 60);
        Frame.Run(0.5);
        Assert.Equal(left, Y);
    }

    /// <summary>Hands slip while they press, and in a small window as far as in a large one.</summary>
    /// <param name="length">Of the content: 500 units are all in sight, and have nowhere to go.</param>
    /// <param name="slip">In pixels.</param>
    [Theory]
    [InlineData(2000, 640, 14, 1), InlineData(2000, 640, 20, 0)]
    [InlineData(2000, 320, 11, 1), InlineData(2000, 320, 14, 0)]
    [InlineData(500, 640, 21, 1), InlineData(500, 640, 25, 0)]
    public void A_press_on_its_button_may_slip(float length, int width, float slip, int answers)
    {
        int clicks = 0;
        content.SizeDelta = new(400, length);
        Box("Cell", 0, 0, 400, length, content).GameObject.AddComponent<Button>().Click.Add(() => clicks++);
        // Multiplied before it is divided: 320 * 1136 / 640 = 568, while 320 / 640 would be 0 in
        // whole numbers.
        Screen.Resize(width, width * 1136 / 640);
        Frame.Tick();
        // Goes to Input directly because the slip is in pixels of the screen, not in units of the
        // sheet.
        Input.Press(Screen.Size / 2);
        // Quick fingers slip in the tick that tells of the press.
        Input.MoveTo(Screen.Size / 2 + new Vector2(0, slip * 0.6f));
        Frame.Tick();
        Input.MoveTo(Screen.Size / 2 + new Vector2(0, slip));
        Frame.Tick();
        Input.Release(Screen.Size / 2 + new Vector2(0, slip));
        Frame.Tick();
        Assert.Equal(answers, clicks);
    }

    [Theory, InlineData(false, 100), InlineData(true, 0)]
    public void It_follows_a_finger_on_a_bar_that_only_shows_something(bool canBeMoved, float moved)
    {
        // A slider that can be moved takes the drag for itself. One that can't leaves it to the
        // list, which then moves by 120 - 20 = 100.
        Box("Bar", 0, 0, 400, 2000, content).GameObject.AddComponent<Slider>().Interactable = canBeMoved;
        Press(0, 0);
        Move(0, 20);
        float start = Y;
        Move(0, 120);
        Assert.Equal(moved, Y - start, 0.01f);
        Release(0, 120);
    }

    [Fact]
    public void Its_ends_give_way_and_come_back()
    {
        Press(0, 0);
        Move(0, -20);
        Move(0, -220);
        // Pulled 200 units beyond the top, the content follows only in part.
        Assert.InRange(Y, -150, -60);
        float held = Y;
        Release(0, -220);
        Frame.Run(0.05);
        // Caught on its way back, it doesn't jump.
        Press(0, 0);
        float caught = Y;
        // Still outside, but no farther than when it was let go: the press holds it on its way
        // back.
        Assert.InRange(caught, held, -1);
        Move(0, 15.1f);
        Assert.InRange(Y, caught, caught + 16);
        Release(0, 15.1f);
        Frame.Run(1);
        Assert.Equal(0, Y, 0.01f);

        view.Limit = ScrollLimit.Clamped;
        Press(0, 0);
        Move(0, -220);
        Assert.Equal(0, Y, 0.01f);
    }

    [Fact]
    public void It_ignores_drags_while_disabled_and_takes_them_up_again()
    {
        Press(0, 0);
        Move(0, 50);
        float start = Y;
        view.Enabled = false;
        Move(0, 100);
        Assert.Equal(start, Y);
        view.Enabled = true;
        Move(0, 110);
        // On again, the view makes up for what it missed: 110 - 50 = 60, counted from where the
        // drag stood before.
        Assert.Equal(start + 60, Y, 0.01f);
        view.Enabled = false;
        // Let go while the view was off. It must not believe in a finger that is gone when it
        // comes on again.
        Release(0, 110);
        view.Enabled = true;
        Frame.Tick();
        Assert.False(view.IsDragging);
    }

    [Fact]
    public void The_wheel_moves_it_softly_as_far_as_it_goes()
    {
        // The wheel turns what is under the mouse, so the mouse has to be over the list first.
        Move(0, 0);
        Input.Turn(new(0, -1));
        Frame.Tick();
        // One tick covers part of a step; the rest follows softly within the next 0.6 seconds.
        Assert.InRange(Y, 1, view.WheelStep - 1);
        Frame.Run(0.6);
        Assert.Equal(view.WheelStep, Y, 0.2f);
        // Five steps up from one step down is more than there is, so it ends at the top.
        Input.Turn(new(0, 5));
        Frame.Run(1);
        Assert.Equal(0, Y, 0.2f);
    }
}
