/*
 * Presses buttons with simulated fingers and checks their size, material, state and what they
 * tell. The constructor builds a page with one AniButton and lets its click and two global events
 * write into Story, so one string shows both what was told and in which order. Tests then
 * alternate input with Frame.Run, because the animations need time to pass before Scale and Looks
 * can be read. The last test makes two other kinds of button through Put.
 */
using QTK;

namespace Tests;

public sealed class ButtonTests : ViewWorld
{
    readonly AniButton button;

    public ButtonTests() : base(("Buttons", """
        <node size="600 600">
          <button name="Bell" class="ButtonSound" soundName="sound_button_click" style="button-green" place="200 200 200 200" text="Ring"><image name="Icon" sprite="coin" place="0 0 50 50"/></button>
        </node>
        """))
    {
        var page = Views.Create("Buttons", Manager.normal.Transform);
        button = page.Transform.Find("Bell").GetComponent<AniButton>();
        button.Click.Add(() => Story.Add("rings"));
        EventManager.Instance.AddEventListener(EventManager.EVENT_CLICK_BUTTON, (_, name) => Story.Add($"click {name}"));
        EventManager.Instance.AddEventListener(EventManager.EVENT_BTN_TOUCH_BEGIN, (_, _) => Story.Add("touch"));
        Frame.Tick();
    }

    /// <summary>
    /// Rounded to three digits so that an animated value can be compared exactly with 0.9f.
    /// </summary>
    float Scale => MathF.Round(button.Transform.LocalScale.X, 3);
    /// <summary>
    /// One word for each graphic found, starting with the button's own Box; a graphic with the
    /// default material reads as plain.
    /// </summary>
    string Looks => string.Join(' ',
        button.GameObject.GetComponentsInChildren<Graphic>().Select(g => g.Material == Material.Default ? "plain" : g.Material.Name));

    [Fact]
    public void It_gives_way_darkens_and_tells_once()
    {
        Input.Press(new(320, 568));
        Frame.Run(0.25);
        Assert.Equal((0.9f, "BtnHightLIght plain BtnHightLIght"), (Scale, Looks));
        Input.Release(new(320, 568));
        Frame.Run(0.25);
        Assert.Equal((1, "plain plain plain"), (Scale, Looks));
        Assert.Equal("touch, click Bell, rings", Told());
        Assert.NotNull(GameObject.Find("sound_button_click"));

        for (int i = 0; i < 3; i++)
            Tap(320, 568);
        Frame.Run(0.5);
        // Told emptied the story above, so three taps give 3 rings and not 4. The scale must be
        // back at 1 even though the taps' animations may overlap.
        Assert.Equal((1, 3), (Scale, Story.Count(line => line == "rings")));
        Story.Clear();

        button.Interactable = false;
        Tap(320, 568);
        // A disabled button still reports the touch, but it neither clicks, rings, shrinks nor
        // darkens.
        Assert.Equal("touch", Told());
        Assert.Equal((1, "plain plain plain"), (Scale, Looks));
    }

    [Fact]
    public void It_comes_back_as_it_was_when_it_goes_away_under_the_finger()
    {
        // A material of its own tells a true return from a mere reset, which would read plain.
        // With a light number of 1 only the first graphic darkens, where the first test saw two.
        button.GetComponent<Box>().Material = new Material("Own", "");
        button.SetLightNum(1);
        Input.Press(new(320, 568));
        Frame.Run(0.1);
        Assert.Equal("BtnHightLIght plain plain", Looks);
        button.GameObject.SetActive(false);
        Input.Release(new(320, 568));
        Frame.Run(0.3);
        button.GameObject.SetActive(true);
        Frame.Run(0.3);
        Assert.Equal((1, "Own plain plain", SelectionState.Highlighted), (Scale, Looks, button.CurrentSelectionState));
    }

    [Fact]
    public void It_rises_when_the_finger_leaves_it()
    {
        Input.Press(new(320, 568));
        Frame.Run(0.25);
        Input.MoveTo(new(320, 300));
        Frame.Run(0.25);
        Assert.Equal((1, "plain plain plain", SelectionState.Normal), (Scale, Looks, button.CurrentSelectionState));
        // The finger never lifted, so coming back presses the button again, yet the whole trip
        // counts as one touch and one click.
        Input.MoveTo(new(320, 568));
        Frame.Run(0.25);
        Assert.Equal(("BtnHightLIght plain BtnHightLIght", SelectionState.Pressed), (Looks, button.CurrentSelectionState));
        Input.Release(new(320, 568));
        Frame.Run(0.25);
        Assert.Equal((1, "plain plain plain", "touch, click Bell, rings"), (Scale, Looks, Told()));
    }

    [Fact]
    public void A_finger_that_holds_the_world_comes_first()
    {
        // The first finger goes down beside the button and stays. The second one's press is
        // reported as a touch but must not become a click.
        Input.Press(new(20, 20));
        Frame.Tick();
        Input.Press(new(320, 568), 1);
        Input.Release(new(320, 568), 1);
        Frame.Run(0.1);
        Assert.Equal("touch", Told());
    }

    [Fact]
    public void It_breathes_to_be_noticed_until_it_is_pressed()
    {
        button.PlayIdleAnim = true;
        Frame.Run(1.5);
        Assert.Equal(1.1f, Scale);
        Input.Press(new(320, 568));
        Frame.Run(0.3);
        Assert.Equal((0.9f, false), (Scale, button.isIdlePlaying));
        Input.Release(new(320, 568));
        // Allows 0.2 seconds to rise and 1.5 to breathe in. The range leaves room for a frame's
        // shift, and 3 seconds later the breath is at its top again.
        Frame.Run(0.2 + 1.5);
        Assert.InRange(Scale, 1.09f, 1.1f);
        Frame.Run(3);
        Assert.InRange(Scale, 1.09f, 1.1f);
    }

    [Fact]
    public void Others_hop_or_bounce_when_they_are_let_go()
    {
        var (jump, bounce) = (Put<ButtonJump>(0), Put<AnimationButton>(150));
        float top = jump.Transform.LocalPosition.Y;
        jump.GameObject.AddComponent<ButtonSound>().SoundName = "sound_UI_on";
        Frame.Tick();
        Assert.Equal("sound_UI_on", jump.SoundEffect);
        PointerDispatch.Up(jump.GameObject, new());
        PointerDispatch.Up(bounce.GameObject, new());
        // Both run from the same release: at 0.1 seconds the bounce is at 1.2, at 0.15 the jump is
        // 18 above its start, and at 0.85 both are back exactly.
        Frame.Run(0.1);
        Assert.Equal(1.2f, bounce.Transform.LocalScale.X, 2);
        Frame.Run(0.05);
        Assert.Equal(top + 18, jump.Transform.LocalPosition.Y, 2);
        Frame.Run(0.7);
        Assert.Equal((top, 1), (jump.Transform.LocalPosition.Y, bounce.Transform.LocalScale.X));
    }

    T Put<T>(float x) where T : Component, new()
    {
        var made = new GameObject(typeof(T).Name, true);
        made.Transform.SetParent(Manager.normal.Transform, false);
        made.RectTransform.AnchoredPosition = new(x, 300);
        // Added last, so the component finds its object already parented and placed when it comes
        // to life.
        return made.AddComponent<T>();
    }
}
