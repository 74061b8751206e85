/*
 * Checks which object a press, click, drag or hover reaches, in the interface and in the world
 * behind it. Listener puts a box with a recording component on the sheet, or into a given parent,
 * and its events go to Heard as "name.event"; Said() returns those since its last call. The order
 * of the words is part of each check. Where something new has come under the finger between taps,
 * TapLater waits first, because a quick second press gives it no click.
 */
namespace Tests;

public class WidgetPointerTests : WidgetWorld
{
    /// <summary>So late that it is no double click.</summary>
    static void TapLater()
    {
        Frame.Run(0.5);
        Tap(0, 0);
    }

    [Fact]
    public void The_second_press_of_a_double_click_spares_what_has_come_since()
    {
        Listener<Presses>("Open", 0, 0, 100, 100);
        Tap(0, 0);
        Tap(3, 3);
        Assert.Equal("Open.down Open.up Open.click Open.down Open.up Open.click", Said());
        Listener<Presses>("Answer", 0, 0, 100, 100);
        // Answer now covers Open, but this press follows the last one so quickly that it was
        // probably meant for Open. Answer gets no click from it.
        Tap(0, 0);
        Assert.DoesNotContain("click", Said());
        // The press after that counts as meant for Answer.
        Tap(0, 0);
        Assert.Contains("Answer.click", Said());
    }

    [Fact]
    public void A_press_reaches_only_what_is_drawn_on_top()
    {
        Listener<Presses>("Back", 0, 0, 300, 300);
        var front = Listener<Presses>("Front", 0, 0, 100, 100);
        TapLater();
        Assert.Equal("Front.down Front.up Front.click", Said());
        // Front ends at 50 and Back at 150, so 100 hits Back alone.
        Tap(100, 0);
        Assert.Equal("Back.down Back.up Back.click", Said());

        // The first sibling is drawn first, which puts Front below Back.
        front.SetAsFirstSibling();
        TapLater();
        Assert.Equal("Back.down Back.up Back.click", Said());

        // Front is still the first sibling. Its own sorting order now lifts it above Back, and the
        // press must follow what is drawn, not the order of children.
        var lifted = front.GameObject.AddComponent<Canvas>();
        (lifted.OverrideSorting, lifted.SortingOrder) = (true, 5);
        TapLater();
        Assert.Equal("Front.down Front.up Front.click", Said());

        EngineObject.DestroyNow(lifted);
        front.GameObject.AddComponent<SortingGroup>().SortingOrder = 2;
        TapLater();
        Assert.Equal("Front.down Front.up Front.click", Said());

        var guide = new GameObject("GuideCamera").AddComponent<Camera>();
        (guide.Depth, guide.Transform.Position) = (2, new(0, 0, -20));
        Listener<Presses>("Guide", 0, 0, 50, 50, NewSheet("GuideCanvas", guide));
        TapLater();
        Assert.Equal("Guide.down Guide.up Guide.click", Said());
        // A camera that is switched off draws nothing, so its sheet may not catch presses either.
        guide.Enabled = false;
        TapLater();
        Assert.Equal("Front.down Front.up Front.click", Said());
    }

    sealed class OnlyLeft : Component, ITouchFilter
    {
        /// <summary>
        /// The point is in the object's own space, so with a centred pivot this takes the left
        /// half.
        /// </summary>
        public bool Accepts(Vector2 local) => local.X < 0;
    }

    [Fact]
    public void Masks_groups_and_filters_let_touches_through()
    {
        Listener<Presses>("Back", 0, 0, 600, 600);
        var window = Box("Window", 0, 0, 100, 100);
        // The window itself must not catch presses, or those that Front lets through would end
        // there and not at Back.
        window.GetComponent<Image>().RaycastTarget = false;
        window.GameObject.AddComponent<RectMask>();
        var front = Listener<Presses>("Front", 0, 0, 300, 300, window);
        void Expect(float x, string who)
        {
            Tap(x, 0);
            // Compares just the beginning, which is who got the press. Whether a click follows
            // doesn't matter here.
            Assert.StartsWith(who, Said());
        }
        // Front would reach to 150, but the mask cuts it off at the window's edge, 50.
        Expect(100, "Back");
        Expect(20, "Front");
        front.GameObject.AddComponent<OnlyLeft>();
        Expect(20, "Back");
        Expect(-20, "Front");
        var group = window.GameObject.AddComponent<CanvasGroup>();
        group.BlocksRaycasts = false;
        Expect(-20, "Back");
        // A disabled group no longer counts, so this time the image has to be what lets the touch
        // through.
        group.Enabled = false;
        front.GetComponent<Image>().RaycastTarget = false;
        Expect(-20, "Back");
    }

    [Fact]
    public void A_click_needs_a_release_on_the_same_object_without_a_drag()
    {
        var list = Listener<Drags>("List", 0, 0, 400, 400);
        Listener<Presses>("Cell", 0, 0, 100, 100, list);
        Listener<Presses>("Alone", 0, 300, 100, 100);

        Press(0, 0);
        // Five units are a slip of the hand and not yet a drag, so the click survives.
        Move(0, 5);
        Release(0, 5);
        Assert.Equal("Cell.down Cell.up Cell.click", Said());

        Press(0, 0);
        Move(0, 20);
        // Coming back doesn't bring the click back: once the list has begun its drag, the cell has
        // had its "up" and is out of it.
        Move(0, 0);
        Release(0, 0);
        Assert.Equal("Cell.down Cell.up List.begin List.drag List.drag List.drop List.end", Said());

        Press(0, 300);
        Move(200, 300);
        Release(200, 300);
        // No parent of Alone takes drags, so here the place of release decides: 200 is outside its
        // 50 units, no click.
        Assert.Equal("Alone.down Alone.up", Said());
        Press(0, 300);
        Move(200, 300);
        // Released at 10, inside again, it is a click in spite of the long way.
        Release(10, 300);
        Assert.Equal("Alone.down Alone.up Alone.click", Said());
    }

    [Fact]
    public void Clicks_climb_and_every_component_of_the_object_hears_them()
    {
        var panel = Listener<Presses>("Panel", 0, 0, 400, 400);
        panel.GameObject.AddComponent<Presses>().Heard = Heard;
        // The label listens to nothing, so the press on it climbs to the panel.
        Box("Label", 0, 0, 50, 50, panel);
        Tap(0, 0);
        Assert.Equal("Panel.down Panel.down Panel.up Panel.up Panel.click Panel.click", Said());
        Assert.True(PointerDispatch.Click(panel.GameObject, new PointerEvent()));
        // A click sent directly does not climb: the label has no listener of its own, so the
        // answer is false.
        Assert.False(PointerDispatch.Click(panel.GetChild(0).GameObject, new PointerEvent()));
    }

    [Fact]
    public void A_trigger_leaves_drags_to_the_list_around_it()
    {
        var trigger = Box("Picture", 0, 0, 100, 100).GameObject.AddComponent<EventTrigger>();
        trigger.BeginDrag.Add(_ => Heard.Add("begin"));
        trigger.Click.Add(_ => Heard.Add("click"));
        void Drag()
        {
            Press(0, 0);
            Move(0, 20);
            Release(0, 20);
        }
        Tap(0, 0);
        Drag();
        // On its own the trigger hears the drag, and still gets its click on release.
        Assert.Equal("click begin click", Said());
        trigger.Transform.SetParent(Listener<Drags>("List", 0, 0, 400, 400));
        Drag();
        // Inside a list the drag belongs to the list, and the trigger gets neither "begin" nor
        // "click". Otherwise pictures with triggers would block scrolling.
        Assert.Equal("List.begin List.drag List.drop List.end", Said());
    }

    [Fact]
    public void The_mouse_hovers_and_parents_know()
    {
        var outer = Listener<Visits>("Outer", 0, 0, 200, 200);
        Listener<Visits>("Inner", 0, 0, 100, 100, outer);
        Move(0, 0);
        // At 80 the mouse has left Inner, which ends at 50, but not Outer, which ends at 100.
        // Outer hears nothing, as it was entered along with its child and not left.
        Move(80, 0);
        Move(300, 0);
        Assert.Equal("Inner.enter Outer.enter Inner.exit Outer.exit", Said());
    }

    [Fact]
    public void Each_finger_is_known_to_be_over_the_interface_until_after_its_release()
    {
        Box("Button", 0, 0, 100, 100);
        Input.Press(Middle, 1);
        Press(0, 300, 2);
        Assert.True(Pointers.IsOverInterface(1));
        Assert.False(Pointers.IsOverInterface(2));
        Release(0, 0, 1);
        // Still true right after the release, so that code reacting to the lifted finger can tell
        // that it came from the interface. The next tick forgets it.
        Assert.True(Pointers.IsOverInterface(1));
        Frame.Tick();
        Assert.False(Pointers.IsOverInterface(1));
    }

    [Fact]
    public void Switched_off_the_interface_ends_presses_without_clicks()
    {
        Listener<Presses>("Button", 0, 0, 100, 100);
        Press(0, 0);
        Pointers.Enabled = false;
        // The button must hear its "up", or it would stay pressed for good, but no click may come
        // of it. The tap that follows is not heard at all.
        Release(0, 0);
        Tap(0, 0);
        Assert.Equal("Button.down Button.up", Said());
        Pointers.Enabled = true;
        Tap(0, 0);
        Assert.Equal("Button.down Button.up Button.click", Said());
    }

    sealed class Shrinks : Component, IPointerDown, IPointerUp
    {
        public void OnPointerDown(PointerEvent e) => Transform.LocalScale = new(0.9f);
        public void OnPointerUp(PointerEvent e) => Transform.LocalScale = Vector3.One;
    }

    [Fact]
    public void A_button_that_shrinks_under_the_finger_is_still_clicked()
    {
        Listener<Presses>("Button", 0, 0, 100, 100).GameObject.AddComponent<Shrinks>();
        // At 0.9 of its size the button ends at 45, so the finger at 48 is off it by the time of
        // release. The click has to allow for that.
        Press(48, 0);
        Frame.Run(0.2);
        Release(48, 0);
        Assert.Equal("Button.down Button.up Button.click", Said());
    }

    [Fact]
    public void Things_of_the_world_hear_what_the_interface_lets_through()
    {
        var guest = new GameObject("Guest");
        guest.AddComponent<Solid>().Size = new(2, 2, 0.01f);
        guest.AddComponent<Presses>().Heard = Heard;
        var house = new GameObject("House");
        // One unit behind the guest, and larger, so that it shows around it.
        house.Transform.Position = new(0, 0, 1);
        house.AddComponent<BoxArea>().Size = new(4, 4);
        house.AddComponent<Presses>().Heard = Heard;
        Box("Button", 0, 0, 50, 50);
        Tap(0, 0);
        // The button has no listener, yet it keeps the press from the guest behind it.
        Assert.Equal("", Said());
        Tap(60, 0);
        Assert.Equal("Guest.down Guest.up Guest.click", Said());
        Assert.False(Pointers.IsOverInterface());
        Tap(150, 0);
        Assert.Equal("House.down House.up House.click", Said());

        Press(60, 0);
        // Unlike in the interface, coming back doesn't help here: a thing of the world gets no
        // click once the finger has moved this far.
        Move(90, 0);
        Release(60, 0);
        Assert.Equal("Guest.down Guest.up", Said());
    }

    [Fact]
    public void Where_only_one_finger_counts_those_that_lie_there_can_still_be_lifted()
    {
        Input.Press(Middle);
        Input.Press(Middle, 1);
        Frame.Tick();
        // Switched while two fingers are down. The second must still be let go, or it would be
        // counted as touching forever.
        Input.IsMultiTouch = false;
        Input.Release(Middle);
        Input.Release(Middle, 1);
        Frame.Run(0.1);
        Assert.Equal(0, Input.TouchCount);
    }

    [Fact]
    public void A_button_is_selected_before_its_click_and_enter_presses_it_again()
    {
        var button = Box("Button", 0, 0, 100, 100).GameObject.AddComponent<Button>();
        GameObject selected = null;
        int clicks = 0;
        // Notes what is selected at the moment of the click, which shows that selecting comes
        // first.
        button.Click.Add(() => (selected, clicks) = (Pointers.Selected, clicks + 1));
        Tap(0, 0);
        Assert.Same(button.GameObject, selected);
        Input.PressKey(Key.Enter);
        Frame.Tick();
        Input.ReleaseKey(Key.Enter);
        Assert.Equal(2, clicks);

        Box("Mask", 0, 0, 600, 600);
        // The button is still selected but covered now, and Enter may not press what a finger
        // couldn't reach.
        Input.PressKey(Key.Enter);
        Frame.Tick();
        Assert.Equal(2, clicks);

        button.Interactable = false;
        // Back on top of the mask, so that being switched off is the reason why the tap fails.
        button.Transform.SetAsLastSibling();
        Tap(0, 0);
        Assert.Equal(2, clicks);

        // What has faded out doesn't answer, though it still covers what lies below.
        button.Interactable = true;
        var group = Sheet.GameObject.AddComponent<CanvasGroup>();
        group.Alpha = 0;
        Tap(0, 0);
        Assert.Equal(2, clicks);
        group.Alpha = 1;
        Tap(0, 0);
        Assert.Equal(3, clicks);
    }
}
