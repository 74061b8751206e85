/*
 * Plays levels with goals and checks what the player sees of them: the panel at the start, the
 * counters, the flight of food, recipes and bonus words, and the ways out. Boards with goals are
 * written before the level opens. LevelStage.Play leaves a test in the opening, where the panel
 * can be seen, while Play waits until swiping is possible. The last tests cover the way home, the
 * notice switch and the bare first level.
 */
using QTK;
using Level = CustomEvent.EventTypeVal;

namespace Tests;

/// <summary>Goals, counters and the ways out of a level.</summary>
public sealed class ScreenGoalTests : ScreenWorld
{
    [Fact]
    public void Goals_fly_to_the_letters_that_hold_them_and_the_last_one_wins()
    {
        BoardWorld.Write(2, "latse", 5, 4, "0;0;H;steal|0;0;V;seal|4;0;V;last|0;3;H;least", "ale",
            (GamePlayType.GPT_ELEMENT_LETTER, "steal;{1:5001:1}|seal;{2:5001:1}", "5001;2"));
        // The stock is compared with its value from before, so it need not start at zero.
        int tomatoes = Items.GetItemNum(5001);
        LevelStage.Play(2);
        Frame.Run(3);
        Assert.Equal((1, "2"), (Part<GoalIntro>().CollectItemsPanel.ItemList.Count, Part<GoalIntro>().CollectItemsPanel.ItemList[0].ItemCount.Value));
        Assert.Equal("0/2", Counters.BasketText.Value);
        // The wheel is locked while the goals are shown, and a tap has to cut that short.
        Assert.True(Labels.m_isLock);
        // Whoever has seen enough taps anywhere.
        Tap(Wheel.LetterPanel.Transform);
        Frame.Run(1.4);
        Assert.False(Labels.m_isLock);
        var board = GuideManager.Instance.mGameViewLogic.nowPlane;
        // One piece lies on a letter of \"steal\" and one on a letter of \"seal\"; the flight must
        // have ended in both cells.
        Assert.Equal(2, board.GridObject.Count(cell => cell?.Elements.Exists(item => item.GameObject.ActiveInTree) is true));
        Listen(Level.LevelWin);
        Swipe("steal");
        Frame.Run(2);
        Assert.Equal(("1/2", tomatoes + 1), (Counters.BasketText.Value, Items.GetItemNum(5001)));
        Assert.Empty(Heard);
        Swipe("seal");
        Frame.Run(2);
        // The second piece wins although \"last\" and \"least\" have not been found: the goal
        // decides, not the full board.
        Assert.Equal(["LevelWin"], Heard);
        Assert.Equal(tomatoes + 2, Items.GetItemNum(5001));
    }

    /// <summary>
    /// A level whose goal 5001 is already on the known list frees the wheel within 3.2; a new goal
    /// takes longer. Either way the list ends with 5001 on it once.
    /// </summary>
    [Theory, InlineData("5002", false), InlineData("5002;5001", true)]
    public void Known_goals_are_shown_at_a_glance(string known, bool isSoonFree)
    {
        Store.Set("KNOWN_GOALS", known);
        BoardWorld.Write(2, "latse", 5, 4, "0;0;H;steal|0;0;V;seal", "ale", (GamePlayType.GPT_ELEMENT_LETTER, "steal;{1:5001:1}", "5001;1"));
        LevelStage.Play(2);
        Frame.Run(3.2);
        Assert.Equal((isSoonFree, "5002;5001"), (!Labels.m_isLock, Store.Get("KNOWN_GOALS")));
    }

    [Fact]
    public void A_recipe_flutters_to_the_book_and_is_ticked_off()
    {
        BoardWorld.Write(2, "latse", 5, 4, "0;0;H;steal|0;0;V;seal|4;0;V;last", "ale",
            (GamePlayType.GPT_ELEMENT_LETTER, "steal;{1:3000:1}|last;{2:3000:2}", "3000;3"));
        Play(2);
        Assert.Equal((true, false), (Counters.CookBook.ActiveSelf, Counters.CookbookFinshObj.ActiveSelf));
        Swipe("steal");
        var seen = new List<string>();
        // Looks every 0.1 for 4 in all and notes each effect when it is first seen, so the list
        // also proves their order.
        for (int i = 0; i < 40; i++)
        {
            Frame.Run(0.1);
            // ToList finishes reading the list before AddRange changes it.
            seen.AddRange(Playing().Except(seen).ToList());
        }
        Assert.Equal(["caipu_ani", "dagou_anim"], seen);
        Assert.Empty(Playing());
        Assert.True(Counters.CookbookFinshObj.ActiveSelf);

        IEnumerable<string> Playing()
            => Screen.GameObject.GetComponentsInChildren<ParticlePlayHelper>().Select(fx => fx.FxName).Where(name => name is "caipu_ani" or "dagou_anim");
    }

    [Fact]
    public void However_many_kinds_a_level_asks_for_all_lie_on_the_panel()
    {
        // Six kinds lie on the letters though the condition names just one, and the panel has to
        // make room for all six.
        BoardWorld.Write(2, "latse", 5, 4, "0;0;H;steal|0;0;V;seal|4;0;V;last|0;3;H;least", "ale",
            (GamePlayType.GPT_ELEMENT_LETTER, "steal;{1:5001:1};{2:5002:1};{3:5003:1}|least;{1:5004:1};{2:5005:1};{3:5006:1}", "5001;1"));
        LevelStage.Play(2);
        Frame.Run(1.5);
        var panel = Part<GoalIntro>().CollectItemsPanel;
        Assert.Equal(6, panel.ItemList.Count);
        var room = panel.BackImage.RectTransform;
        // Positions are turned into the panel's own space, where each icon has to keep 30 from
        // both edges.
        Assert.All(panel.ItemList, item => Assert.InRange(room.ToLocal(item.ItemSprite.Transform.Position).X, room.Rect.Min.X + 30, room.Rect.Max.X - 30));
    }

    /// <summary>The game may end while the last letters are still landing.</summary>
    [Fact]
    public void What_lands_after_the_win_is_not_counted_in_the_next_level()
    {
        BoardWorld.Write(2, "latse", 5, 4, "0;0;H;steal|0;0;V;seal", "ale", (GamePlayType.GPT_ELEMENT_LETTER, "steal;{1:5001:1}", "5001;1"));
        Play(2);
        Swipe("seal");
        Swipe("steal");
        // Late enough for the food to land, with the record already on level 3. The food belongs
        // to the old board, so Board counts 1 and the new record stays at 0.
        Frame.Run(0.9);
        Assert.Equal((1, 3, 0, 0), (Board.FoodCount, Record.stage, Record.FoodCount, Record.collectItemsCount));
    }

    [Fact]
    public void The_way_home_leaves_the_level_as_it_stands()
    {
        Play(12);
        var word = GuideManager.Instance.mGameViewLogic.nowPlane.GetUnDoneWordList()[0];
        Swipe(word);
        Frame.Run(1);
        // Listens only from here on, so that events from the opening and the first swipe do not
        // get into the list.
        Listen(Level.PlayUIExitAnim, Level.CLOSE_GAME, Level.BAN_OPERTION);
        Input.PressKey(Key.Escape);
        Input.ReleaseKey(Key.Escape);
        Frame.Run(1);
        GameObject.FindComponent<GameStageSettingViewLogic>().OnClickBackHome();
        Frame.Run(1.5);
        // Input is banned before the exit begins and freed again before the level closes; a ban
        // left on would outlast the level.
        Assert.Equal(["BAN_OPERTION True", "PlayUIExitAnim", "BAN_OPERTION False", "CLOSE_GAME"], Heard);
        Assert.Null(Screen);
        // Opens the level that was left, which must hold the one found word and no other.
        Play();
        Assert.Equal([word], Board.GetFillWords());
    }

    [Fact]
    public void Notices_can_be_switched_where_the_device_allows_them()
    {
        Play(2);
        var device = new Phone();
        // Replaced before the window opens, because the switch takes its first value from this
        // service.
        UserDefault.Notices = device;
        Screen.DoCloseView();
        Frame.Run(1);
        var notices = GameObject.FindComponent<GameStageSettingViewLogic>().NoticeBtn;
        Assert.False(notices.Value);
        device.IsAllowed = true;
        // Changing the device's answer tells nobody, so the event makes the open window ask again.
        EventManager.Instance.DispatchEvent(UserEventType.NOTICE_SET_UPDATE_EVENT, null);
        Assert.Equal((true, true), (notices.GameObject.ActiveInTree, notices.Value));
    }

    /// <summary>Nobody gets lost in the very first level: there is nothing but the wheel.</summary>
    [Fact]
    public void The_first_level_shows_only_what_it_takes()
    {
        Play(1);
        // The cast gives parts of different types a common one, so that one loop can check them
        // all.
        foreach (Component part in (Component[])[Part<ComboDisplay>().ComboView, Wheel.Shuaxin, Screen.Set, Props.Tishi, Props.Shandian, Props.Shouzhi,
            Recovery.ComboBtn])
            Assert.False(part.GameObject.ActiveSelf);
        // With the button hidden, Escape must not open the settings or close the level either.
        Input.PressKey(Key.Escape);
        Frame.Tick();
        Assert.Null(GameObject.FindComponent<GameStageSettingViewLogic>());
        Assert.NotNull(Screen);
    }

    [Fact]
    public void A_bonus_word_flies_to_the_book_and_is_counted()
    {
        Play(12);
        // The pool is one text with its words parted by semicolons, and its first word serves as
        // the bonus.
        string bonus = Board.m_stage.extraPool.Split(';')[0];
        Assert.Equal("0/5", Answers.ExtraWordCount.Value);
        Swipe(bonus);
        Frame.Run(2.5);
        Assert.Equal("1/5", Answers.ExtraWordCount.Value);
    }

    /// <summary>
    /// Stands in for the device: the test decides the answer of GetPushState, and the other calls
    /// do nothing.
    /// </summary>
    sealed class Phone : INoticeService
    {
        public bool IsAllowed;

        public bool GetPushState() => IsAllowed;
        public void SetPushState(bool isOpen, string channel) { }
        public void SetNotification(string time, string tagKey, string tagDesc) { }
        public void RemoveNotification(string tagKey) { }
    }
}
