/*
 * Plays levels to their end and checks the results screen: when its buttons appear, what is paid,
 * what is heard and where each button leads. Win from the base class finds the words and waits
 * until the screen can be left, then a test presses Next or Home and lets frames run. Purse reads
 * the saved amounts and Counters the figures on the top bar, which may lag behind while rewards
 * are on their way. Events, conditions and the wall clock are set before the win that they are
 * meant to affect.
 */
using QTK;
using Level = CustomEvent.EventTypeVal;

namespace Tests;

/// <summary>From the last word of a level to the next one, or home.</summary>
public sealed class ResultsTests : GameWorld
{
    /// <summary>
    /// Stars, coins, the current chest and the wins counted towards it, read afresh from the models
    /// on each use.
    /// </summary>
    static (int Stars, int Coins, int Chest, int Wins) Purse
        => (Count(EItemID.Star), Count(EItemID.Coin), SuccessBox.CurSuccessViewBoxId, SuccessBox.CurSuccessViewBoxProgress);

    /// <summary>
    /// Stars, then coins, as the player sees them. Compare with Purse to tell a late display from a
    /// missing payment.
    /// </summary>
    static string Counters => Find<TopUIViewLogic>() is var bar ? $"{bar.Counters.StarText.Value} {bar.Counters.GoldText.Value}" : "";

    /// <summary>Nothing opens on the way here, so no level leads home by itself.</summary>
    public ResultsTests() => ConditionCtrl.Use([]);

    [Fact]
    public void Next_answers_within_two_seconds_of_the_last_letter()
    {
        string last = FindAllButOne();
        float landed = 0;
        // Fires for every letter and overwrites the time, so the last letter's landing is what
        // remains.
        EventManager.Instance.AddEventListener(Level.OnFillLetter, (_, _) => landed = Clock.SinceScene);
        Swipe(last);
        WaitFor(() => Find<SuccessViewLogic>()?.CommonButton.GameObject.ActiveInTree is true);
        Assert.InRange(Clock.SinceScene - landed, 1, 2);
        // The button is there before the coins have arrived on the bar: it still shows 0 and 500,
        // although 1 star and 510 coins are already saved.
        Assert.Equal(("Next", "1/5", "0 500"), (Find<SuccessViewLogic>().collectTxt.Value, Find<SuccessViewLogic>().BoxProgressText.Value, Counters));
        Assert.Equal((1, 510, 1001, 1), Purse);
    }

    [Theory, InlineData(false, "music_Level"), InlineData(true, "music_main")]
    public void The_fanfare_is_heard_to_its_end_however_soon_the_player_goes_on(bool isGoingHome, string tunes)
    {
        Win().OnClickCollect();
        WaitFor(() => IsPlaying);
        var results = Win();
        if (isGoingHome)
            results.OnClickHome();
        else
            results.OnClickCollect();
        var sound = AudioManager.Instance;
        // Stops 0.2 seconds before the fanfare ends. The results are closed by then, yet it must
        // still play at full volume.
        Frame.Run(sound.MusicSecondsLeft - 0.2);
        Assert.Null(Find<SuccessViewLogic>());
        Assert.Equal((GameMusicController.Fanfare, true, 1), (sound.MusicName, sound.MusicIsPlaying, sound.GetMusicSourceVolume()));
        // Covers the last 0.2 seconds and leaves the next tune about 4 seconds to start and reach
        // full volume.
        Frame.Run(4.5);
        // Only the beginning of the name is compared, because a place can have several tunes.
        Assert.StartsWith(tunes, sound.MusicName);
        Assert.Equal((true, 1), (sound.MusicIsPlaying, MathF.Round(sound.GetMusicSourceVolume(), 1)));
    }

    [Fact]
    public void Home_has_another_tune_on_each_visit_until_all_have_been_heard()
    {
        var sound = AudioManager.Instance;
        var heard = new List<string>();
        for (int visit = 0; visit < 4; visit++)
        {
            Win().OnClickHome();
            // The fanfare may still be playing on arrival, so wait for a home tune before noting
            // its name.
            WaitFor(() => sound.MusicIsPlaying && sound.MusicName.StartsWith("music_main", StringComparison.Ordinal));
            heard.Add(sound.MusicName);
            Frame.Run(1);
            Find<MainUIViewLogic>().DoPlayGame();
        }
        Assert.Distinct(heard);
    }

    [Fact]
    public void Next_leads_on_and_Home_leads_home()
    {
        var told = new List<string>();
        AnalyticInit.Events = (name, values) => told.Add(name + values);
        for (int level = 1; level <= 3; level++)
        {
            var results = Win();
            results.OnClickCollect();
            // The second press and the back key come while the screen is already leaving. They
            // must neither skip a level nor report another tap, which the stage and the list of
            // events below confirm.
            results.OnClickCollect();
            results.OnBackPressed();
            WaitFor(() => IsPlaying);
            // Each level pays 1 star and 10 coins on top of the first 500, so after level 2 the
            // bar reads "2 520".
            Assert.Equal((level + 1, $"{level} {500 + 10 * level}"), (Record.stage, Counters));
        }
        Win().OnClickHome();
        WaitFor(() => Find<MainUIViewLogic>()?.PlayGameBtn.GameObject.ActiveInTree is true);
        Frame.Run(1);
        var home = Find<MainUIViewLogic>();
        Assert.Equal(("Level 5", "4 540"), (home.PlayBtnText.Value, Counters));
        Assert.Null(Find<SuccessViewLogic>());
        // Three levels were left by Next and the fourth by Home, whose event also carries the 3
        // earlier taps on Next.
        Assert.Equal(["""FunctionNext{"TapNext":1}""", """FunctionNext{"TapNext":1}""", """FunctionNext{"TapNext":1}""",
            """FunctionNext{"TapHome":1,"NextTime":3}"""],
            told.Where(line => line.StartsWith("FunctionNext")));

        home.DoPlayGame();
        // A double press must open one game view, not two on top of each other.
        home.DoPlayGame();
        WaitFor(() => IsPlaying);
        Assert.Single(ViewManager.viewLogicList, view => view is GameViewLogic);
    }

    [Fact]
    public void What_events_give_for_a_win_gets_a_cell_and_the_exchange_s_tokens_get_none()
    {
        var results = Win();
        List<ItemVO> given = [new() { id = 1013, num = 1 }, new() { id = (int)EItemID.EasterEgg, num = 2 }, new() { id = (int)EItemID.TakeawayPizza, num = 3 }];
        // The four pieces of item 1005 stand first, so a cell made for them would show up as "+4"
        // at the front.
        results.Data.rewardList = [new() { id = 1005, num = 4 }, .. given];
        results.UpdateView();
        Assert.Equal(["+1", "+2", "+3"], results.collectDic.Select(cell => cell.ElementLb.Value));
    }

    [Fact]
    public void A_full_chest_pays_once()
    {
        // With no video to be had, the offer to double the chest must stay hidden, and pressing it
        // anyway must pay nothing.
        Phone.Handset.Current.Videos.Trouble = Phone.Trouble.Absent;
        // A chest takes five wins, so at 4 this win fills it.
        SuccessBox.SaveSuccessViewBox(1001, 4);
        var results = Win();
        // The chest has already moved on to 1002 with no wins, but neither its content nor the
        // level's own pay is in the purse yet.
        Assert.Equal((0, 500, 1002, 0), Purse);
        Assert.False(results.CommonButton.GameObject.ActiveInTree);
        Assert.False(results.DoubleBoxBtn.GameObject.ActiveInTree);
        results.OnClickConfirmReward();
        results.OnClickDoubleBtn();
        // The chest's 50 coins come once, although both of its buttons were pressed.
        Assert.Equal((0, 550, 1002, 0), Purse);
        WaitFor(() => results.CommonButton.GameObject.ActiveInTree);
        Frame.Run(3);
        Assert.Equal("0 550", Counters);
        Restart();
        // The level's own star and 10 coins were still owed when the game ended. The new start
        // adds them, 550 + 10 = 560, and does not pay the chest again.
        Assert.Equal((1, 560, 1002, 0), Purse);
    }

    [Fact]
    public void Without_a_chest_the_player_goes_on_all_the_same()
    {
        // No chest has this number. The win must still pay its star and coins, and the chest's
        // progress stays at 3.
        SuccessBox.SaveSuccessViewBox(9999, 3);
        Win().OnClickCollect();
        WaitFor(() => IsPlaying);
        Assert.Equal((1, 510, 9999, 3), Purse);
    }

    [Theory]
    [InlineData(false, false, SuccessViewLogic.BTNType.Next_Normal)]
    [InlineData(true, false, SuccessViewLogic.BTNType.Next_Hide)]
    [InlineData(false, true, SuccessViewLogic.BTNType.Next_Hide)]
    public void Only_an_open_wheel_or_a_task_that_can_be_paid_forces_the_way_home(bool hasWheel, bool hasTask, SuccessViewLogic.BTNType buttons)
    {
        // This condition holds in all three cases. The first one shows that it does not hide Next
        // by itself.
        ConditionCtrl.Use([new() { Id = WheelModel.OpenCondition, DisappearNext = 1, contentList = [new() { ConditionType = 1, Operation = 4, Param = 2 }] }]);
        // The wheel comes in the third week of March.
        WallClock.Set(new DateTime(2025, 3, 5, 10, 0, 0, DateTimeKind.Local));
        // The label is the player's own tag, so the activity is meant for this player, and it
        // never runs out.
        if (hasWheel)
            ActivityManager.Instance.model.dataListDic["7"] =
                new() { id = "7", activityId = "1005", endTime = long.MaxValue, labels = [Models.userTagModel.GetUserTag()] };
        if (hasTask)
            Models.townTaskModel.Record(TownTaskModel.Rows.GetItem(1));
        Assert.Equal(buttons, Win().btnType);
    }

    [Theory]
    [InlineData(3)]
    [InlineData(9)]
    [InlineData(10)]
    [InlineData(4, true)]
    public void However_many_prizes_there_are_they_lie_on_their_ground(int count, bool hasRecipe = false)
    {
        var results = Win();
        results.Data.rewardList = [.. Enumerable.Range(0, count).Select(i => new ItemVO { id = 2001, num = i + 1 })];
        // A recipe takes the place of the first prize, so the count stays at 4.
        if (hasRecipe)
            results.Data.rewardList[0] = new() { id = (int)EItemID.CookBook, num = 1 };
        results.UpdateView();
        Frame.Tick();
        // Bounds are in world units with y pointing up, so an icon that hangs over the lower edge
        // has the smaller YMin.
        float ground = results.Ground.GetComponent<Graphic>().WorldBounds.YMin;
        Assert.All(results.collectDic, cell => Assert.True(cell.ElementIcon.WorldBounds.YMin > ground));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void After_the_last_level_there_is_a_word_and_home(bool byHome)
    {
        int last = GameDataModel.GetMaxStage();
        Progress.GotoStageLogic(last, last);
        // With the exchange running, its missing icon further down can be put down to the last
        // level and not to a closed event.
        Models.exchangeModel.StartLocalRun(1);
        Restart();
        Phone.Handset.Current.Videos.Trouble = Phone.Trouble.Absent;
        var results = Win();
        // A forced pop-up waits at home. It must not open over the closing word, so the wait below
        // ends with whichever of the two comes first.
        MainPopManager.Instance.AddMainPop(new() { popId = MainPopId.TASK, isForcePop = true });
        if (byHome)
            results.OnClickHome();
        else
            results.OnClickCollect();
        WaitFor(() => Find<CommonCompleteViewLogic>() is not null || TaskViewLogic.isOpen);
        // Gives a late pop-up time to appear before its absence is checked.
        Frame.Run(3);
        Assert.False(TaskViewLogic.isOpen);
        var home = Find<MainUIViewLogic>();
        Assert.Equal(("Done", true), (home.PlayBtnText.Value, home.PlayGameBtn.Interactable));
        // No more leaves come from there.
        Assert.Equal((ActivityStatus.PLAYING, false), (Models.exchangeModel.GetStatus(true), home.ExchangeIcon.GameObject.ActiveSelf));
        Find<CommonCompleteViewLogic>().onClickPlay();
        Frame.Run(1);
        // The Play button can still be pressed, but brings the same word again instead of a level.
        home.DoPlayGame();
        Frame.Run(1);
        Assert.NotNull(Find<CommonCompleteViewLogic>());
    }
}
