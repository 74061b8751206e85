/*
 * Checks typing, editing keys, the clipboard, character filters and the sideways shift of a long
 * text in an input field. The constructor builds one field of 200 by 60 with a stretched label for
 * every test, and writes its changes and ends of editing into Heard. Tests queue keys or text
 * through Input, and the field takes them up when a frame runs, so each check follows a tick.
 */
namespace Tests;

public class WidgetFieldTests : WidgetWorld
{
    readonly InputField field;

    public WidgetFieldTests()
    {
        Content.Ready();
        var box = Box("Field", 0, 0, 200, 60);
        var label = new GameObject("Label", true);
        label.Transform.SetParent(box, false);
        label.RectTransform.Stretch();
        label.AddComponent<Text>().Align = TextAlign.MiddleLeft;
        field = box.GameObject.AddComponent<InputField>();
        field.Label = label.GetComponent<Text>();
        // The label was set after the component had been added. Switching off and on takes the
        // field through enabling again, now with its label in place.
        field.Enabled = false;
        field.Enabled = true;
        field.ValueChanged.Add(text => Heard.Add(text));
        field.EndEdit.Add(text => Heard.Add($"end:{text}"));
    }

    static void Keys(params ReadOnlySpan<Key> keys)
    {
        // The keys are all pressed and released before a frame runs, so the field has to work
        // through them in order and may not lose those already released.
        foreach (var key in keys)
        {
            Input.PressKey(key);
            Input.ReleaseKey(key);
        }
        Frame.Run(0.3);
    }

    [Fact]
    public void It_takes_the_keys_from_a_press_until_enter()
    {
        Input.Type("x");
        Frame.Tick();
        Assert.Equal("", field.Value);

        Tap(0, 0);
        // Enter in the still empty field doesn't end the edit: it stays focused and no "end:" is
        // heard.
        Keys(Key.Enter);
        Assert.True(field.IsFocused && Device.Current.IsWriting);
        Input.Type("Anna");
        Frame.Tick();
        // Two steps left put the caret at An|na. Backspace leaves A|na, then Delete leaves A|a.
        Keys(Key.Left, Key.Left, Key.Backspace, Key.Delete);
        Input.Type("ni😀");
        Frame.Tick();
        // The emoji is two chars in a string, yet one Backspace has to remove it whole.
        Keys(Key.Backspace, Key.Home, Key.Delete, Key.Enter);
        Assert.Equal("Anna Ana Aa Ani😀a Ania nia end:nia", Said());
        Assert.False(field.IsFocused || Device.Current.IsWriting);

        field.Value = "Bea";
        // Setting the same value again is not a change, so "Bea" is heard once.
        field.Value = "Bea";
        Assert.Equal("Bea", Said());
        Assert.Equal("Bea", field.Label.Value);

        field.Focus();
        Input.Type("trix");
        Frame.Tick();
        Input.PressKey(Key.Escape);
        Frame.Tick();
        // The field uses up the Escape that ends its edit, so that whatever else asks for the key
        // in this frame doesn't react to it too.
        Assert.False(Input.KeyDown(Key.Escape));
        Assert.Equal("Beatrix end:Beatrix", Said());
    }

    [Fact]
    public void Marked_text_is_copied_cut_and_replaced()
    {
        field.Value = "one two";
        field.Focus();
        void Command(Key key, bool shift = false)
        {
            // Without shift the second argument is true instead, so a call sends one modifier or
            // the other, not both.
            Input.PressKey(key, !shift, shift);
            Input.ReleaseKey(key);
            Frame.Tick();
            Frame.Tick();
        }
        Command(Key.Left);
        // The caret stands before "two" after the jump by a word, so this marks "two" for the cut.
        Command(Key.End, true);
        Command(Key.X);
        Assert.Equal(("one ", "two"), (field.Value, Device.Current.Clipboard));
        Command(Key.Home, true);
        Command(Key.V);
        // The first paste replaced the marked "one ", the second adds to it: "two", then "twotwo".
        Command(Key.V);
        Assert.Equal("twotwo", field.Value);

        // Pressed before the second letter and dragged to the end.
        float second = field.Label.CharacterRect(1).XMin;
        // Label positions serve as pointer positions because the field is centred on 0,0 and the
        // label fills it. Just inside the second letter's left edge, the caret lands before that
        // letter.
        Press(second + 1, 0);
        Move(95, 0);
        Release(95, 0);
        Input.Type("!");
        Frame.Tick();
        Assert.Equal("t!", field.Value);
    }

    /// <summary>
    /// A limit of 0 means none. In the whole number the first minus stays because it comes at the
    /// front, while the point, the later minus and the letters are dropped: -152.
    /// </summary>
    [Theory]
    [InlineData(FieldContent.Anything, 6, "a-1.5\n.2b", "a-1.5.")]
    [InlineData(FieldContent.WholeNumber, 0, "a-1.5-2b", "-152")]
    [InlineData(FieldContent.DecimalNumber, 0, "a-1.5", "-1.5")]
    [InlineData(FieldContent.LettersAndDigits, 0, "a -é5", "aé5")]
    [InlineData(FieldContent.Drawable, 0, "É \uFFFF😀a", "É a")]
    public void It_takes_what_fits(FieldContent content, int limit, string typed, string kept)
    {
        (field.Content, field.CharacterLimit) = (content, limit);
        field.Focus();
        Input.Type(typed);
        Frame.Tick();
        Assert.Equal(kept, field.Value);
    }

    [Fact]
    public void A_long_text_moves_so_that_the_caret_can_be_seen()
    {
        field.Focus();
        Input.Type("A name that is much longer than its field");
        Frame.Tick();
        var label = field.Label.RectTransform;
        float End() => label.AnchoredPosition.X + field.Label.CharacterRect(field.Value.Length - 1).XMax;
        // The field is 200 wide around 0, so its right edge is at 100, where the last letter must
        // end.
        Assert.Equal(100, End(), 0.1f);
        Keys(Key.Home);
        Assert.Equal(0, label.AnchoredPosition.X, 0.1f);
    }
}
