/*
 * Checks toggles, sliders, scroll bars and buttons by pressing and moving a pointer over boxes
 * placed on one sheet. Handlers write into Heard, and Said() hands back what was written since its
 * last call, so each expected text covers one stretch of a test and the order within it.
 * Frame.Tick and Frame.Run let linked widgets, fades and scaling catch up before values are read.
 * The last test measures garbage instead of behaviour.
 */
namespace Tests;

public class WidgetControlTests : WidgetWorld
{
    static Toggle NewToggle(RectTransform on, ToggleGroup group)
    {
        var toggle = on.GameObject.AddComponent<Toggle>();
        toggle.Group = group;
        return toggle;
    }

    [Fact]
    public void Of_a_group_of_toggles_one_is_on()
    {
        var group = Sheet.GameObject.AddComponent<ToggleGroup>();
        var (a, b) = (NewToggle(Box("A", -100, 0, 80, 80), group), NewToggle(Box("B", 100, 0, 80, 80), group));
        a.Mark = Box("Mark", 0, 0, 20, 20, a.RectTransform).GameObject;
        a.ValueChanged.Add(on => Heard.Add($"A {on}"));
        b.ValueChanged.Add(on => Heard.Add($"B {on}"));
        Tap(-100, 0);
        // The second tap on A must change nothing: while AllowsNone is false, a tap can't turn off
        // the toggle that is on. That is why "A True" is heard once.
        Tap(-100, 0);
        Assert.True(a.Mark.ActiveSelf);
        Tap(100, 0);
        Assert.False(a.Mark.ActiveSelf);
        // A is told that it is off before B is told that it is on, so a listener to both doesn't
        // find two on.
        Assert.Equal("A True A False B True", Said());
        Assert.Same(b, group.On);
        group.AllowsNone = true;
        Tap(100, 0);
        Assert.Null(group.On);
    }

    [Theory]
    [InlineData(SlideDirection.LeftToRight, 50, 0, 0.75f)]
    [InlineData(SlideDirection.RightToLeft, 50, 0, 0.25f)]
    [InlineData(SlideDirection.BottomToTop, 0, 50, 0.75f)]
    [InlineData(SlideDirection.TopToBottom, 0, 50, 0.25f)]
    public void A_slider_comes_to_the_finger(SlideDirection direction, float x, float y, float share)
    {
        var slider = Box("Slider", 0, 0, 200, 200).GameObject.AddComponent<Slider>();
        slider.Direction = direction;
        slider.Fill = Box("Fill", 0, 0, 0, 0, slider.RectTransform);
        slider.Handle = Box("Handle", 0, 0, 20, 20, slider.RectTransform);
        slider.ValueChanged.Add(v => Heard.Add(FormattableString.Invariant($"{v:0.##}")));
        Press(x, y);
        // The track reaches from -100 to 100, so a press at 50 lies (50 + 100) / 200 = 0.75 along
        // it, or 0.25 when counted from the other end.
        Assert.Equal(share, slider.Value, 0.001f);
        Assert.Equal(new Vector2(x, y), new Vector2(slider.Handle.LocalPosition.X, slider.Handle.LocalPosition.Y));
        // Halving the direction gives the axis of Size: 0 and 1 become 0 for x, 2 and 3 become 1
        // for y. This depends on the numeric order of SlideDirection.
        Assert.Equal(200 * share, slider.Fill.Size[(int)direction / 2], 0.1f);
        // The handle was taken at its middle now; a little further out it moves along without a jump.
        Release(x, y);
        Said();
        // Five units off the middle is still on the handle, which reaches 10 units each way, so
        // the value stays and nothing is heard.
        Press(x + 5, y + 5);
        Assert.Equal("", Said());
        Move(x + 500, y + 500);
        Assert.Equal(share > 0.5f ? "1" : "0", Said());

        slider.MaxValue = 5;
        slider.WholeNumbers = true;
        slider.Value = 2.6f;
        Assert.Equal(3, slider.Value);
        slider.Interactable = false;
        // An obeyed tap would give 0.75 * 5, rounded to 4, or 0.25 * 5, rounded to 1. Neither is
        // 3, so an unchanged 3 proves that the tap was ignored.
        Tap(x, y);
        Assert.Equal(3, slider.Value);
    }

    [Fact]
    public void A_scroll_bar_and_its_view_move_each_other()
    {
        var window = Box("List", 0, 0, 400, 500);
        var view = window.GameObject.AddComponent<ScrollView>();
        view.Content = Box("Content", 0, 0, 400, 2000, window);
        var track = Box("Track", 250, 0, 20, 500);
        var bar = track.GameObject.AddComponent<ScrollBar>();
        (bar.Direction, bar.Handle) = (SlideDirection.BottomToTop, Box("Handle", 0, 0, 20, 0, track));
        view.VerticalBar = bar;
        view.VerticalPosition = 1;
        Frame.Tick();
        // The window shows 500 of 2000 units, hence the size 0.25 and a handle of 0.25 * 500 =
        // 125.
        Assert.Equal((0.25f, 1f), (bar.Size, bar.Value));
        Assert.Equal(125, bar.Handle.Height);
        // At value 1 the handle fills the track from 125 to 250, so 240 takes hold of it without a
        // jump.
        Press(250, 240);
        // The handle can travel 500 - 125 = 375 units. Moving from 240 to 52.5 is 187.5, which is
        // half of that.
        Move(250, 52.5f);
        Assert.Equal(0.5f, view.VerticalPosition, 0.001f);
        Release(250, 52.5f);
        bar.Value = 0;
        Frame.Tick();
        Assert.Equal(0, view.VerticalPosition, 0.001f);
    }

    [Fact]
    public void Buttons_show_their_state_and_get_their_own_look_back()
    {
        var button = Box("Button", 0, 0, 100, 100).GameObject.AddComponent<Button>();
        var image = button.GetComponent<Image>();
        var texture = new Texture("t", null);
        var (up, down) = (new Sprite("up", texture, default, default), new Sprite("down", texture, default, default));
        (image.Sprite, button.PressedSprite, button.Transition) = (up, down, Transition.SpriteSwap);
        Press(0, 0);
        Assert.Same(down, image.Sprite);
        Release(0, 0);
        Assert.Same(up, image.Sprite);
        // Takes the mouse off the button, so that hovering has no part in the colours checked
        // next.
        Move(300, 0);

        button.Transition = Transition.ColorTint;
        image.Color = Color.Red;
        Sheet.GameObject.AddComponent<CanvasGroup>().Interactable = false;
        Frame.Run(0.3);
        Assert.Equal(Color.Red * button.DisabledColor, image.Color);
        // Copied while the disabled tint is on the image. The copy must still come back to plain
        // red, so the tint may not be taken for its own colour.
        var copy = EngineObject.Instantiate(button.GameObject, Sheet);
        Sheet.GetComponent<CanvasGroup>().Interactable = true;
        Frame.Run(0.3);
        Assert.Equal(Color.Red, image.Color);
        Assert.Equal(Color.Red, copy.GetComponent<Image>().Color);

        button.Transition = Transition.Scale;
        // The copy lies at the same place and on top, and would catch the press meant for the
        // button.
        copy.SetActive(false);
        Press(0, 0);
        Frame.Run(0.2);
        Assert.Equal(0.92f, button.Transform.LocalScale.X, 0.001f);
        Release(0, 0);
        Frame.Run(0.4);
        Assert.Equal(1, button.Transform.LocalScale.X, 0.0001f);
    }

    [Fact]
    public void A_quiet_frame_with_200_widgets_allocates_nothing()
    {
        for (int i = 0; i < 10; i++)
        {
            var window = Box("List", 0, i * 50 - 250, 600, 50);
            window.GameObject.AddComponent<RectMask>();
            var view = window.GameObject.AddComponent<ScrollView>();
            // Twenty buttons of 45 units fill the 900 units of content, more than the 600 in
            // sight, so each list has something to scroll and to clip.
            view.Content = Box("Content", 0, 0, 900, 50, window);
            view.Content.GameObject.AddComponent<RowLayout>();
            for (int k = 0; k < 20; k++)
                Box("Button", 0, 0, 45, 45, view.Content).GameObject.AddComponent<Button>();
        }
        Move(10, 10);
        // A second to settle first: layout and the hover begun by the move may allocate, and must
        // be over before the measurement.
        Frame.Run(1);
        Assert.Equal(0, Garbage.Of(static () => Frame.Run(2)));
    }
}
