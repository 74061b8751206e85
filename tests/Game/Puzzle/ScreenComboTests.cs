/*
 * Follows a row of right words through the combo bar, the gift, the button that wins a lost combo
 * back, the lights and the dog. The constructor writes a board with \"steal\", \"seal\", \"last\"
 * and \"least\", gives 500 coins and opens the level. Find swipes and lets the effects end, while
 * a bare Swipe leaves them running for what comes next. States are read from the parts of the
 * screen, from Board for the running level and from Record for what is saved.
 */
using QTK;
using Level = CustomEvent.EventTypeVal;

namespace Tests;

/// <summary>Right words in a row, on the bar and in the dog's mood.</summary>
public sealed class ScreenComboTests : ScreenWorld
{
    static ComboViewLogic Bar => Part<ComboDisplay>().ComboView;
    static StateType Dog => Part<MascotMoods>().m_dogStateMachine.GetCurStateType();

    public ScreenComboTests()
    {
        BoardWorld.WriteSteal();
        Give(EItemID.Coin, 500);
        // Without a combo item in stock, winning a combo back has to be paid in coins.
        Give(EItemID.Combo, 0);
        Play(2);
    }

    [Fact]
    public void A_full_bar_opens_the_gift_and_its_coins_are_paid_once()
    {
        Assert.Equal((0f, "0/2"), (Bar.ComboBar.FillAmount, Bar.ComboBarLab.Value));
        // The first word starts the row but leaves the bar empty. The bar is always one behind the
        // number of words here: two words show 1/2, three show 2/2.
        Find("steal");
        Assert.False(Part<ComboDisplay>().ComboTip.GameObject.ActiveSelf);
        Find("seal");
        Assert.Equal((0.5f, "1/2", "COMBO x 1"), (Bar.ComboBar.FillAmount, Bar.ComboBarLab.Value, Bar.ComboInfoLab.Value));
        Find("last");
        Assert.Equal((1f, "2/2", true), (Bar.ComboBar.FillAmount, Bar.ComboBarLab.Value, Record.openWordBox));
        Frame.Run(3);
        // One more word after the gift has opened must not pay its 15 coins again.
        Swipe("least");
        Frame.Run(2);
        Assert.Equal(515, Count(EItemID.Coin));
    }

    /// <summary>Between the word that earns the gift and its opening there is time for a mistake.</summary>
    [Fact]
    public void A_wrong_word_takes_no_gift_back()
    {
        Find("steal");
        Find("seal");
        Swipe("last");
        // Comes straight after the swipe that fills the bar, before the gift has had time to open.
        Swipe("lat");
        Frame.Run(6);
        Swipe("least");
        Frame.Run(2);
        Assert.Equal(515, Count(EItemID.Coin));
    }

    /// <summary>
    /// The pauses let the next word come early in the effects of the last one, later in them, or
    /// near their end.
    /// </summary>
    [Theory]
    [InlineData(0.05)]
    [InlineData(1.2)]
    [InlineData(2.5)]
    public void The_level_ends_when_its_gift_is_gone(double pause)
    {
        Screen.GoldIcon = Screen.TopUI.Transform;
        Listen(Level.PlayUIExitAnim);
        foreach (string word in (string[])["steal", "seal", "last", "least"])
        {
            Swipe(word);
            Frame.Run(pause);
        }
        int ticks = 0;
        // If the exit never starts, the loop stops at 600 ticks and the range check below fails.
        for (; Heard.Count == 0 && ticks < 600; ticks++)
        {
            Frame.Tick();
            // The record is that of the next level, whose gift is still closed.
            Assert.Equal((3, false, 0), (Record.stage, Record.openWordBox, Record.everyGamePlayFinishTime.Count));
        }
        Assert.InRange(ticks, 0, 330);
        // No coin effect may still be under way when the screen starts to leave, and the 15 coins
        // must have arrived.
        Assert.DoesNotContain(Screen.GameObject.GetComponentsInChildren<ParticlePlayHelper>(), effect => effect.FxName.Contains("jinbi"));
        Assert.Equal(515, Count(EItemID.Coin));
    }

    [Fact]
    public void A_broken_combo_can_be_won_back_the_first_time_for_nothing()
    {
        Find("steal");
        Find("seal");
        Swipe("lat");
        Assert.Equal((StateType.SadState, true), (Dog, Screen.DisableDraw));
        Frame.Run(2);
        // The bar is empty, while its grey ghost keeps the lost 1/2 to show what can be won back.
        Assert.Equal((0f, true, 0.5f, "USE PROP "),
            (Bar.ComboBar.FillAmount, Bar.ComboBarGray.GameObject.ActiveSelf, Bar.ComboBarGray.FillAmount, Bar.ComboInfoLab.Value));
        Assert.Equal((GameButtonStatus.GBS_NONE, false), (Recovery.ComboBtn.status, Screen.DisableDraw));
        Tap(Recovery.ComboBtn);
        Assert.Equal(StateType.SadOverState, Dog);
        Frame.Run(2);
        // Both words of the row count again, and the first time has cost nothing.
        Assert.Equal((2, 0.5f, false, 500), (Board.m_comboCount, Bar.ComboBar.FillAmount, Bar.ComboBarGray.GameObject.ActiveSelf, Count(EItemID.Coin)));
        Swipe("lat");
        Frame.Run(2);
        Tap(Recovery.ComboBtn);
        // The second time costs 10 coins: 500 becomes 490.
        Assert.Equal((2, 490), (Board.m_comboCount, Count(EItemID.Coin)));
    }

    [Fact]
    public void A_lost_combo_is_for_sale_only_while_it_can_still_fill_the_bar()
    {
        // The constructor has already opened the level with the shorter bar, so it is restarted
        // before the board is written anew.
        Restart();
        BoardWorld.WriteSteal("3");
        Play(2);
        Find("steal");
        Find("seal");
        Swipe("lat");
        Frame.Run(2);
        Assert.True(Recovery.ComboBtn.GameObject.ActiveSelf);
        // A bar of 3 needs four words in a row. With two words left, the lost two could still
        // become four; once \"last\" is found only one is left, which makes three, so the offer
        // goes away.
        Find("last");
        Assert.Equal((false, false, false),
            (Recovery.ComboBtn.GameObject.ActiveSelf, Bar.ComboBarGray.GameObject.ActiveSelf, Bar.ComboInfoLayer.GameObject.ActiveSelf));
    }

    [Fact]
    public void A_slip_right_after_the_full_combo_leaves_no_number_below_one()
    {
        foreach (string word in (string[])["steal", "seal", "last"])
            Find(word);
        Swipe("lat");
        Frame.Run(2);
        // Called directly with 0, as a late effect would after the slip; the label has to stay
        // hidden.
        Part<ComboDisplay>().ComboTipSMoveEffect(0);
        Assert.False(Bar.ComboInfoLayer.GameObject.ActiveSelf);
    }

    [Fact]
    public void The_next_words_letters_sound_along_with_a_combos_chime()
    {
        Find("steal");
        Swipe("seal");
        // Starts the next word only once the chime is heard, so that the two overlap.
        GameWorld.WaitFor(static () => IsHeard("sound_combo_1"));
        foreach (var (i, letter) in "last".Index())
        {
            // The first letter begins the stroke and the others are reached by moving. With 0.05
            // between them, all four fall within the chime.
            if (i == 0)
                Press(letter);
            else
                Move(letter);
            Assert.Equal((true, true), (IsHeard("sound_combo_1"), IsHeard($"sound_slide_word_{i + 1}")));
            Frame.Run(0.05);
        }

        static bool IsHeard(string sound) => GameObject.Find(sound)?.GetComponent<AudioSource>().IsPlaying is true;
    }

    /// <summary>Left in the middle and taken up again: bar, grey ghost and gift as they were.</summary>
    [Fact]
    public void The_bar_comes_back_as_it_was_left()
    {
        Play(12);
        var words = GuideManager.Instance.mGameViewLogic.nowPlane.GetUnDoneWordList();
        Find(words[0]);
        Find(words[1]);
        // Two words and then a slip leave the ghost at 1/2, which has to survive the restart.
        Swipe(NoWord());
        Frame.Run(2);
        Restart();
        // Without a number the player returns to the level that was reached, here the one left in
        // the middle.
        Play();
        Frame.Run(1);
        Assert.Equal((0f, true, 0.5f, true),
            (Bar.ComboBar.FillAmount, Bar.ComboBarGray.GameObject.ActiveSelf, Bar.ComboBarGray.FillAmount, Recovery.ComboBtn.GameObject.ActiveSelf));
        Assert.True(Bar.ComboBox.ActiveSelf);
    }

    /// <summary>
    /// The number shown is one less than the words in the row: 3 words show 2, and 13 show 12 in
    /// two slots.
    /// </summary>
    [Theory]
    [InlineData(3, "effect_combo_quanping_1", "2")]
    [InlineData(5, "effect_combo_quanping_2", "4")]
    [InlineData(6, "effect_combo_quanping_3", "5")]
    [InlineData(13, "effect_combo_quanping_3", "1 2")]
    public void The_longer_the_row_the_more_light(int words, string light, string digits)
    {
        EventManager.Instance.DispatchEvent(Level.UPDATE_COMBO_TIPS, words);
        Assert.StartsWith(light, Part<ComboDisplay>().ComboScreenEffectParent.GameObject.GetComponentInChildren<Animation>().Name);
        var tip = Part<ComboDisplay>().ComboTip;
        // The slot for a single digit is put before those for long numbers, and hidden slots are
        // skipped, so the digits are read from left to right.
        var shown = tip.LongComboNumList.Prepend(tip.ShortComboNum).Where(slot => slot.GameObject.ActiveSelf);
        Assert.Equal(digits, string.Join(' ', shown.Select(slot => slot.Sprite.Name[^1])));
    }

    [Fact]
    public void The_dog_sleeps_when_nothing_happens_and_wakes_at_the_first_letter()
    {
        // Waits for the hint button to shake, which comes while the dog is still awake; two
        // seconds later the dog sleeps.
        for (int i = 0; i < 35 * 60 && Props.m_tishiStateMachine.GetCurStateType() != StateType.TiShiShakeState; i++)
            Frame.Tick();
        Assert.Equal((StateType.IdleState, StateType.TiShiShakeState), (Dog, Props.m_tishiStateMachine.GetCurStateType()));
        Frame.Run(2);
        Assert.Equal((StateType.SleepyState, StateType.TiShiIdleState), (Dog, Props.m_tishiStateMachine.GetCurStateType()));
        Press('s');
        Assert.Equal(StateType.SleepOverState, Dog);
        Frame.Run(4);
        Assert.Equal(StateType.IdleState, Dog);
    }

    [Fact]
    public void The_dog_stays_awake_with_a_busy_player()
    {
        // The pauses add up to 48, far more than the 31 after which a quiet player's dog sleeps,
        // but each touch starts the wait again.
        for (int i = 0; i < 4; i++)
        {
            Frame.Run(12);
            Press('s');
            Release();
        }
        Assert.Equal(StateType.IdleState, Dog);
    }

    [Fact]
    public void A_sleeping_dog_of_a_closed_level_hears_nothing()
    {
        Frame.Run(31);
        // Kept in a variable because the screen, and with it the way to the dog, is gone after the
        // close.
        var dog = Part<MascotMoods>().m_dogStateMachine;
        EventManager.Instance.DispatchEvent(Level.CLOSE_GAME, null);
        Frame.Tick();
        EventManager.Instance.DispatchEvent(Level.AwakeDog, null);
        Assert.Equal((StateType.SleepyState, null), (dog.GetCurStateType(), Screen));
    }

    /// <summary>Three letters of the wheel that make no word.</summary>
    static string NoWord()
    {
        string wheel = Board.m_stage.word;
        // Words of the board and bonus words are both ruled out, as either would keep the combo
        // alive.
        string known = Board.m_stage.extraPool + ";" + string.Join(';', Board.WordList.Keys);
        // Takes letters 0, 1 and 3 of the wheel first; from \"latse\" that is \"las\". After each
        // five tries i / 5 shifts the middle letter, so i = 5 gives \"lts\". The loop has no
        // limit, so the wheel must hold such a three.
        for (int i = 0; ; i++)
            if (string.Concat(wheel[i % wheel.Length], wheel[(i / 5 + i + 1) % wheel.Length], wheel[(i + 3) % wheel.Length]) is var three
                && three.Distinct().Count() == 3 && !known.Split(';').Contains(three))
                return three;
    }

    /// <summary>Swipes a word and waits until all of it has happened.</summary>
    static void Find(string word)
    {
        Swipe(word);
        // Long enough for the letters to land and the bar to move before anything is checked.
        Frame.Run(2.8);
    }
}
