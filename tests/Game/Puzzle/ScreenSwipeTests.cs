/*
 * Draws on the letter wheel with pointer input and follows a stroke through its stages: the
 * letters chosen so far, the ADDWORDTOGAME event when the finger lifts, and the words filled in on
 * the board. The constructor writes a small board and starts it, so the wheel holds the letters of
 * "steal". Tests about geometry put other letters on the wheel with CreateAllLetter and wait for
 * them to reach their places. BAN_OPERTION holds the wheel with true and frees it with false;
 * several tests depend on whether a stroke began before or during such a hold.
 */
using QTK;
using Level = CustomEvent.EventTypeVal;

namespace Tests;

/// <summary>A finger on the wheel.</summary>
public sealed class ScreenSwipeTests : ScreenWorld
{
    public ScreenSwipeTests()
    {
        // steal / e a / a s / least
        BoardWorld.WriteSteal();
        // The board must be written before this starts the level that uses it.
        Play(2);
    }

    [Fact]
    public void Letters_light_up_in_the_tick_that_reaches_them_and_the_last_one_can_be_taken_back()
    {
        Press('s');
        Move('e');
        Move('a');
        Assert.Equal("sea", Chosen);
        Assert.Equal("SEA", Answers.PreviewText.Value);
        Assert.True(Screen.LetterObjects.TrueForAll(letter => letter.IsOn == "sea".Contains(letter.Name)));
        // Going back to the letter before the last takes the last one off: "sea" becomes "se".
        Move('e');
        Assert.Equal("se", Chosen);
        Move('a');
        // The letter before the last is e, so s takes nothing back, and as it is already in the
        // word it isn't added twice.
        Move('s');
        Assert.Equal("sea", Chosen);
        // The notes follow the place in the word. The a was taken back and chosen again, and still
        // has the third note, not a fourth.
        string[] notes = [.. "sea".Select(c => Part<WheelStroke>().letterAudioTab[Screen.LetterObjects.Find(l => l.Name == c.ToString())])];
        Assert.Equal(["sound_slide_word_1", "sound_slide_word_2", "sound_slide_word_3"], notes);
    }

    [Fact]
    public void A_stroke_of_a_single_tick_misses_no_letter()
    {
        // The whole stroke is queued before the first tick, so one tick has to work through press,
        // moves and release in their order.
        Input.Press(PlaceOf('s'));
        foreach (char letter in "teal")
            Input.MoveTo(PlaceOf(letter));
        Input.Release(PlaceOf('l'));
        Listen(Level.ADDWORDTOGAME);
        Frame.Tick();
        // After the tick with the release the word can still be read; event and board are looked
        // at one tick later.
        Assert.Equal("steal", Chosen);
        Frame.Tick();
        Assert.Equal(["ADDWORDTOGAME"], Heard);
        Assert.Equal(["steal"], Board.GetFillWords());
    }

    /// <summary>Between two frames a finger can pass a letter without stopping there: all that lies on the straight way counts.</summary>
    [Fact]
    public void What_lies_between_two_points_counts()
    {
        var (first, next) = (PlaceOf('s'), PlaceOf('t'));
        // Half the way from s to t again, past t: neither end of the stroke lies on the letter,
        // only the line between them does.
        var beyond = next + (next - first) * 0.5f;
        Input.Press(first);
        Frame.Tick();
        Input.MoveTo(beyond);
        Frame.Tick();
        Assert.Contains('t', Chosen);
        Release();
        // Straight up or across is a stroke like any other.
        var at = PlaceOf('s');
        // Both points have the same X, so the line has no width at all, a case that a slope could
        // not describe.
        Input.Press(at + new Vector2(0, 90));
        Frame.Tick();
        Input.MoveTo(at);
        Frame.Tick();
        Assert.Equal("s", Chosen);
    }

    /// <summary>Nobody meets a letter exactly in its middle.</summary>
    [Theory]
    [InlineData("abcdefg")]
    [InlineData("abcdefgh")]
    public void A_straight_stroke_between_two_letters_leaves_out_the_one_that_it_passes(string letters)
    {
        Wheel.CreateAllLetter([.. letters]);
        Frame.Run(1);
        // Points outwards, from f to b. With eight letters on a radius of 130 the way from a to c
        // passes about 38 from b; three percent of the 260 between b and f bring it some 8 nearer,
        // and b must still stay out.
        var aside = (PlaceOf('b') - PlaceOf('f')) * 0.03f;
        Input.Press(PlaceOf('a') + aside);
        Frame.Tick();
        Input.MoveTo(PlaceOf('c') + aside);
        Frame.Tick();
        Assert.Equal("ac", Chosen);
    }

    /// <summary>Hands cut corners. A straight way past the same place means nothing.</summary>
    [Fact]
    public void A_letter_that_is_only_grazed_counts_where_the_finger_turns_or_lifts()
    {
        Wheel.CreateAllLetter([.. "abcdefgh"]);
        Frame.Run(1);
        Press('a');
        // Stops short of b by 12 percent of the way across, about 31 of 260, too far off to count
        // at once.
        Input.MoveTo(PlaceOf('b') + (PlaceOf('f') - PlaceOf('b')) * 0.12f);
        Frame.Tick();
        Assert.Equal("a", Chosen);
        // This move leaves in a new direction, and the turn settles that b was meant. The e is now
        // only grazed in its turn.
        Input.MoveTo(PlaceOf('e') + (PlaceOf('a') - PlaceOf('e')) * 0.12f);
        Frame.Tick();
        Assert.Equal("ab", Chosen);
        Listen(Level.ADDWORDTOGAME);
        Release();
        // The lift adds e. Without it the word would be "ab", and strokes of two letters send
        // nothing.
        Assert.Single(Heard);
    }

    [Fact]
    public void Whoever_goes_round_inside_the_letters_gets_them_all()
    {
        Wheel.CreateAllLetter([.. "abcdefgh"]);
        Frame.Run(1);
        // 0.4 of the way across is 80 percent of the radius, so the circle runs inside the ring
        // and touches no letter's middle.
        var (middle, first) = (PlaceOf(Wheel.LetterPanelBg), (PlaceOf('a') - PlaceOf('e')) * 0.4f);
        Input.Press(middle + first);
        for (int degrees = 0; degrees <= 135; degrees += 5)
        {
            // Letters stand clockwise, hence the negative angle. Eight of them are 45 degrees
            // apart, so 135 degrees lead from a to d.
            Input.MoveTo(middle + Vector2.Transform(first, Matrix3x2.CreateRotation(-float.DegreesToRadians(degrees))));
            Frame.Tick();
        }
        Input.MoveTo(PlaceOf('d'));
        Frame.Tick();
        Assert.Equal("abcd", Chosen);
    }

    /// <summary>While they are shuffled, letters pass over each other.</summary>
    [Fact]
    public void Of_two_letters_in_one_place_one_counts()
    {
        Screen.LetterObjects[1].m_Obj.Transform.LocalPosition = Screen.LetterObjects[0].m_Obj.Transform.LocalPosition;
        Press(Screen.LetterObjects[0].Name[0]);
        // Small steps on the spot must neither add the second letter nor take back the first.
        for (int i = 1; i < 4; i++)
        {
            Input.MoveTo(Input.PointerPosition + Vector2.One);
            Frame.Tick();
        }
        Assert.Equal(Screen.LetterObjects[0].Name, Chosen);
    }

    [Fact]
    public void Short_words_and_strokes_under_a_dialog_send_nothing()
    {
        Listen(Level.ADDWORDTOGAME);
        Swipe("st");
        Press('s');
        // The ban is sent twice and is lifted twice below, with a wait after each, so that a word
        // let through by either one would be heard.
        EventManager.Instance.DispatchEvent(Level.BAN_OPERTION, true);
        EventManager.Instance.DispatchEvent(Level.BAN_OPERTION, true);
        Move('t');
        Move('e');
        // This stroke was under way when the ban came and is dropped for good, unlike one that
        // begins during a ban.
        Release();
        EventManager.Instance.DispatchEvent(Level.BAN_OPERTION, false);
        Frame.Run(1);
        EventManager.Instance.DispatchEvent(Level.BAN_OPERTION, false);
        Frame.Run(1);
        Assert.Equal(("", 0), (Chosen, Heard.Count));
        Swipe("steal");
        Assert.Equal(["ADDWORDTOGAME"], Heard);
        // Not every dialog says that it is there, and the shop is a screen of its own.
        QuitGameAlertViewLogic.Ask();
        Frame.Run(1);
        Swipe("least");
        GameObject.FindComponent<QuitGameAlertViewLogic>().CloseView(false);
        ViewManager.Instance.ShowView<ShopViewLogic>(null, ViewManager.ViewLayer.NORMAL, false);
        Frame.Run(1);
        Swipe("least");
        GameObject.FindComponent<ShopViewLogic>().CloseView(false);
        Frame.Run(1);
        // Still only "steal": neither "least" was sent, nor was one kept until its dialog had
        // closed.
        Assert.Single(Heard);
    }

    /// <summary>Who draws word after word hasn't seen yet what opens.</summary>
    [Fact]
    public void A_word_that_follows_at_once_waits_until_what_opened_is_gone()
    {
        Swipe("steal");
        ViewManager.Instance.ShowView<ShopViewLogic>(null, ViewManager.ViewLayer.NORMAL, false);
        Frame.Run(0.2);
        // Only 0.2 seconds after the shop was opened, the stroke is kept for later. One drawn a
        // full second after the opening is dropped, as the test before shows.
        Swipe("least");
        Frame.Run(2);
        Assert.Equal(["steal"], Board.GetFillWords());
        GameObject.FindComponent<ShopViewLogic>().CloseView(false);
        Frame.Run(1);
        Assert.Equal(["steal", "least"], Board.GetFillWords());
    }

    /// <summary>The preview keeps a wrong word while it shakes, and goes on to the next one.</summary>
    [Fact]
    public void A_wrong_word_shakes_its_head()
    {
        Swipe("lat");
        Assert.True(Answers.IsErrorAnimation);
        Assert.Equal((true, "LAT"), (Answers.Preview.GameObject.ActiveSelf, Answers.PreviewText.Value));
        // Begins while the wrong word still shakes. LAT stays for now, and the preview has to
        // change to S by itself afterwards.
        Press('s');
        Frame.Run(0.5);
        Assert.Equal((true, "S"), (Answers.Preview.GameObject.ActiveSelf, Answers.PreviewText.Value));
        Release();
        // A single letter is no word to answer, so the preview goes at once.
        Assert.False(Answers.Preview.GameObject.ActiveSelf);
    }

    /// <summary>The letters of a level have hardly risen, or a combo has just broken.</summary>
    [Fact]
    public void Who_begins_too_early_has_drawn_all_letters_as_soon_as_the_wheel_is_free()
    {
        EventManager.Instance.DispatchEvent(Level.BAN_OPERTION, true);
        Press('s');
        Move('t');
        Move('e');
        // Under the ban nothing is chosen visibly, but the way of the finger is remembered.
        Assert.Equal("", Chosen);
        EventManager.Instance.DispatchEvent(Level.BAN_OPERTION, false);
        // The first tick after the ban catches up on s, t and e and adds the a, which makes
        // "stea".
        Move('a');
        Assert.Equal("stea", Chosen);
        Move('l');
        Assert.Equal("steal", Chosen);
        Release();
        Assert.Equal(["steal"], Board.GetFillWords());
    }

    /// <summary>Each is seen to be answered, also a wrong one; and who goes on drawing meanwhile loses nothing either.</summary>
    [Fact]
    public void Words_that_were_finished_too_early_are_answered_in_their_order()
    {
        EventManager.Instance.DispatchEvent(Level.BAN_OPERTION, true);
        Swipe("lat");
        Swipe("st");
        Swipe("least");
        Swipe("steal");
        Frame.Run(0.5);
        // Four strokes are finished, yet none is counted or filled in as long as the ban lasts.
        Assert.Equal((0, 0), (Record.flipWordTimes, Board.GetFillWords().Count));
        EventManager.Instance.DispatchEvent(Level.BAN_OPERTION, false);
        Frame.Tick();
        // The wrong word comes first and is shown as such; "st" is too short to be answered.
        Assert.Equal((1, true, "LAT"), (Record.flipWordTimes, Answers.IsErrorAnimation, Answers.PreviewText.Value));
        // This stroke begins while two words still wait, and must survive their being answered.
        Press('s');
        Frame.Run(0.3);
        Assert.Equal(["least"], Board.GetFillWords());
        // The words come one at a time: "least" within the first 0.3 seconds, "steal" within the
        // next.
        Frame.Run(0.3);
        Assert.Equal(["least", "steal"], Board.GetFillWords());
        Move('e');
        Assert.Equal("se", Chosen);
    }

    [Fact]
    public void A_stroke_that_another_window_ends_is_no_word()
    {
        Press('s');
        Move('t');
        Move('e');
        Input.Cancel();
        Frame.Tick();
        // Three letters would have been enough for an answer, so the zero shows that a cancelled
        // stroke isn't taken for a lifted one.
        Assert.Equal((0, "", false), (Record.flipWordTimes, Chosen, Answers.Preview.GameObject.ActiveSelf));
    }

    [Theory]
    [InlineData(640, 1136)]
    [InlineData(500, 1150)]
    public void Letters_land_one_after_another_on_their_cells(int width, int height)
    {
        // The two sizes differ in their proportions, and the letters have to find their cells in
        // both.
        Engine.Screen.Resize(width, height);
        Frame.Tick();
        Swipe("steal");
        var cells = GuideManager.Instance.mGameViewLogic.nowPlane.FindWordLetters("steal");
        var landed = new List<int>();
        for (int tick = 0; tick < 60; tick++)
        {
            Frame.Tick();
            // Looks only at the next cell in the order of the word, so each tick notes one landing
            // at most.
            if (landed.Count < 5 && cells[landed.Count].letterImg.GameObject.ActiveSelf)
                landed.Add(tick);
        }
        Assert.Equal(5, landed.Count);
        Assert.Equal(landed.Order().Distinct(), landed);
        Assert.Equal(10, Answers.m_flyLetterCache.Count);
        // The last five flying letters belong to the cells in the order of the word, and each has
        // to end within 0.02 of its cell.
        Assert.All(cells.Zip(Answers.m_flyLetterCache.TakeLast(5)),
            pair => Assert.InRange(Vector3.Distance(pair.First.Transform.Position, pair.Second.Transform.Position), 0, 0.02f));
    }

    /// <summary>
    /// The first letter stands at the top and the others follow clockwise. With three of them the
    /// second is at 90 - 120 = -30 degrees: 117 * cos is 101.3 and 117 * sin is -58.5. Seven
    /// letters have a step of 51, without the fraction of 360 / 7.
    /// </summary>
    [Theory]
    [InlineData(3, 120, 117, 1.32f, "0 117; 101.3 -58.5; -101.3 -58.5")]
    [InlineData(7, 51, 130, 1.05f, "0 130")]
    [InlineData(8, 45, 130, 1, "0 130; 91.9 91.9")]
    public void Letters_stand_on_a_ring(int count, float step, float radius, float scale, string places)
    {
        Wheel.CreateAllLetter([.. "abcdefgh".Take(count)]);
        Assert.Equal(step, Wheel.m_angle);
        Assert.Equal(radius, Screen.LetterObjects[0].m_Radius, 0.01f);
        Frame.Run(1);
        Assert.Equal(scale, Screen.LetterObjects[0].m_Obj.Transform.LocalScale.X, 0.001f);
        // Adding 0f turns a rounded negative zero into a plain one, which would otherwise be
        // written as "-0". StartsWith lets a case name only its first places.
        Assert.StartsWith(places, string.Join("; ", Screen.LetterObjects.Select(l => l.m_Obj.Transform.LocalPosition)
            .Select(p => FormattableString.Invariant($"{MathF.Round(p.X, 1) + 0f:0.#} {MathF.Round(p.Y, 1) + 0f:0.#}"))));
    }

    [Fact]
    public void Shuffled_letters_trade_places_and_the_word_stays_the_same()
    {
        var before = Screen.LetterObjects.Select(l => l.m_Obj.Transform.LocalPosition).ToList();
        Tap(Wheel.Shuaxin);
        // Whoever draws meanwhile has the line on the letter all the same.
        var (first, line) = (Screen.LetterObjects[0].m_Obj.RectTransform, Screen.LetterObjects[0].LineImage.RectTransform);
        Press(first.Name[0]);
        Frame.Run(1);
        // The line lies halfway between its letter and the pointer, so after a second of shuffling
        // it must have followed the letter to its new place.
        var middle = (first.AnchoredPosition + Part<WheelStroke>().MouseImage.AnchoredPosition) / 2;
        Assert.Equal(0, Vector2.Distance(middle, line.AnchoredPosition), 0.001f);
        Release();
        // Four of the five letters move and one stays where it was.
        Assert.Equal(4, Screen.LetterObjects.Where((l, i) => l.m_Obj.Transform.LocalPosition != before[i]).Count());
        // No place is lost or taken twice: as a set, the new places are the old ones.
        Assert.Equal(before.ToHashSet(), Screen.LetterObjects.Select(l => Wheel.LettersPosList[l]).ToHashSet());
        Swipe("steal");
        Assert.Equal(["steal"], Board.GetFillWords());
    }

    [Fact]
    public void No_shuffle_lays_out_a_refused_word()
    {
        Assert.True(RefusedWords.AreReadIn("parc"));
        Assert.False(RefusedWords.AreReadIn("carp"));
        Wheel.CreateAllLetter([.. "carp"]);
        var orders = new HashSet<string>();
        for (int i = 0; i < 60; i++)
        {
            Wheel.DoRefreshEffect();
            // Sorting by angle reads the ring counterclockwise, starting at the left, whatever
            // order the dictionary has.
            var ring = Wheel.LettersPosList.OrderBy(place => MathF.Atan2(place.Value.Y, place.Value.X));
            string order = string.Concat(ring.Select(place => place.Key.Name));
            Assert.False(RefusedWords.AreReadIn(order), order);
            orders.Add(order);
        }
        // A shuffle that left the letters alone would pass the check above as well, so more than
        // one order has to turn up.
        Assert.True(orders.Count > 1);
    }
}
