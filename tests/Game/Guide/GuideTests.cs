/*
 * Plays the guides through simulated touches and checks that they point at the right place, end
 * properly and survive disturbance. A typical test calls Begin, or Leave and then Play, to reach
 * the moment at which a guide comes. It then alternates AwaitStep and Follow until the guide has
 * ended. AssertNothingIsLeft closes many of them, since a guide that leaves its mask, dialog or
 * lock behind would block the player. Restart stands for killing the game and opening it again.
 */
using System.Text.RegularExpressions;
using Look;
using QTK;

namespace Tests;

/// <summary>The game's own guides, played with real touches.</summary>
public sealed class GuideTests : GuideWorld
{
    /// <summary>
    /// Bounds two loops: a guide that shows a fifth step fails, and the kill test tries the steps 0
    /// to 3.
    /// </summary>
    const int MostSteps = 4;

    /// <summary>GUIDE_KILLS=all takes every guide.</summary>
    public static TheoryData<string> Disturbed
        => Environment.GetEnvironmentVariable("GUIDE_KILLS") is null ? ["Guide_1_001_1", "Guide_3_003", "Guide_7_004"] : All;

    /// <summary>
    /// With one of these views open, drawing may stay disabled without a guide being to blame;
    /// AssertNothingIsLeft makes this exception.
    /// </summary>
    static bool IsCovered => Find<LevelDialogLogic>() is not null || Find<FingerHintViewLogic>() is not null;
    /// <summary>
    /// The sum of all three kinds, so a prop given twice shows whichever kind the guide hands out.
    /// </summary>
    static int Props => Count(EItemID.Hint) + Count(EItemID.Finger) + Count(EItemID.Lightning);

    [Theory, MemberData(nameof(All))]
    public void Whoever_follows_the_finger_gets_through(string guide)
    {
        // Set before Begin, because the one guide that isn't resized below is played through in
        // this window.
        Screen.Resize(540, 1260);
        Begin(guide);
        int steps = 0;
        // Ends when the guide is over, and also when another has taken its place, as Guide_1_001_2
        // may follow the first. Steps of the next one must not be counted here.
        for (; Guides.mGuideModel.CurGuideAnalyticData.guide_name == guide && AwaitStep(); steps++)
        {
            Assert.True(steps < MostSteps);
            if (Environment.GetEnvironmentVariable("GUIDE_PICTURES") is { } folder)
                new Film(folder).Picture($"{guide}-{steps}");
            // Each step is checked in a wide and in a tall window, so finger, spotlight and dialog
            // have to follow a change of size. The tall one comes last and is the one in which the
            // step is followed.
            foreach (var (width, height) in ((int, int)[])[(710, 1136), (540, 1260)])
            {
                // The ladder's rows move out of sight in a lower window; its guide then gives up.
                if (guide != "Guide_6_005")
                    Screen.Resize(width, height);
                Frame.Run(0.1);
                AssertOnTarget();
            }
            Follow();
        }
        // Without the check on steps, a guide that ended before showing anything would pass.
        Assert.True(steps > 0 && Guides.mGuideModel.IsFinish(guide));
        string script = Assets.Load<TextAsset>(guide.StartsWith("Guide_1_001") ? guide + "_en" : guide).Text;
        // Each ChaSpeakCmd in the script is one step with a dialog, so equal counts mean that none
        // was skipped or shown twice.
        Assert.Equal(Regex.Count(script, @"\bChaSpeakCmd"), steps);
        AssertNothingIsLeft();
    }

    [Theory, MemberData(nameof(Disturbed))]
    public void Stray_taps_the_back_key_and_a_kill_break_no_step(string guide)
    {
        // A fixed seed repeats the same taps in each run, so a failure can be reproduced.
        var chance = new Random(1);
        // killAt is the step that is left open. With 2, steps 0 and 1 are followed, step 2 is
        // awaited and disturbed, and then the game is killed.
        for (int killAt = 0; killAt < MostSteps; killAt++)
        {
            int props = Props;
            Begin(guide);
            bool isThere = true;
            // The assignment inside the condition remembers whether the guide got as far as this
            // step; it is read after the restart.
            for (int step = 0; step <= killAt && (isThere = AwaitStep()); step++)
                if (step < killAt)
                    Follow();
            for (int i = 0; i < 12 && Guides.IsPlayGuide(); i++)
                Disturb(chance);
            // There is always a way on.
            AwaitStep();
            Restart();
            Frame.Run(3);
            // Compared with the count from before the guide: it may give one prop, but the kill
            // must neither lose one nor have it given again.
            Assert.InRange(Props - props, 0, 1);
            AssertCanPlay();
            // The guide was over before step killAt, so later rounds would only repeat this one.
            if (!isThere)
                return;
            BeginAnew();
        }
    }

    [Fact]
    public void A_new_prop_flies_to_its_button_and_is_given_once()
    {
        int hints = Count(EItemID.Hint);
        Leave("Guide_3_002", "Guide_1_002");
        GoTo(4);
        Find<MainUIViewLogic>().DoPlayGame();
        // Back is pressed during the whole wait, both until the level is there and until the guide
        // starts.
        WaitFor(() => IsPlaying, PressBack);
        Assert.Null(GameObject.Find("Tishi"));
        WaitFor(Guides.IsPlayGuide, PressBack);
        // The button has appeared with its guide, and none of the many back presses has opened the
        // settings.
        Assert.Equal((true, null), (GameObject.Find("Tishi").Exists(), Find<GameStageSettingViewLogic>()));
        Restart();
        Play(4);
        Frame.Run(4);
        // The game was killed in the middle of the guide. The prop is kept and counted once, its
        // button stays, and the guide doesn't return.
        Assert.Equal((hints + 1, false, true), (Count(EItemID.Hint), Guides.IsPlayGuide(), GameObject.Find("Tishi").Exists()));

        // Settings that opened before the prop would lie under it, and end its guide.
        static void PressBack()
        {
            // Runs in place of a plain tick while waiting, so it has to move the frame on itself.
            ViewManager.Instance.OnBackPressed();
            Frame.Tick();
        }
    }

    /// <summary>The town hears touches beside the clock, and a closed room's answer would hide it.</summary>
    [Fact]
    public void A_tap_on_a_closed_room_doesnt_cost_the_first_free_help()
    {
        // The touch below is given in pixels and hits the kitchen only in a window of this size.
        Screen.Resize(540, 960);
        Begin("Guide_7_004");
        Assert.True(AwaitStep());
        var kitchen = new Vector2(270, 710);
        Input.Press(kitchen);
        Frame.Run(0.1);
        Input.Release(kitchen);
        Frame.Run(3);
        // The step is still shown after the stray tap, and following it opens the quick build at
        // price 0.
        Assert.NotNull(GuideFollower.Shown());
        Follow();
        Assert.Equal(0, Find<QuickBuildViewLogic>().m_price);
    }

    [Fact]
    public void Who_did_the_first_task_alone_is_not_led_to_the_tasks_later()
    {
        // Guide_5_001 otherwise comes after the first win. Here task 1 is done before any win, so
        // the win of stage 2 has nothing left to explain.
        Leave("Guide_5_001");
        GoTo(2);
        DoTask(1);
        Play(2);
        Win().OnClickHome();
        Frame.Run(6);
        Assert.False(Guides.IsPlayGuide());
    }

    [Fact]
    public void Who_found_the_way_home_alone_is_not_shown_it_later()
    {
        Leave("Guide_5_007");
        Play(3);
        // The player leaves by their own click. The guide then has to be recorded as finished, not
        // merely be absent for now.
        Win().OnClickHome();
        Frame.Run(6);
        Assert.True(Guides.mGuideModel.IsFinish("Guide_5_007"));
    }

    [Fact]
    public void Who_found_the_shop_of_looks_alone_is_not_led_there_later()
    {
        Leave("Guide_3_001");
        GoTo(9);
        // Day 9 and a restart are what bring Guide_3_001. Opening the shop in between is the only
        // difference, so it must be what keeps the guide away.
        Tasks.SetTaskDay(9, 0);
        MoneyForSkinViewLogic.Show(MoneyForSkinViewData.FromIcon);
        Restart();
        Frame.Run(6);
        Assert.False(Guides.IsPlayGuide());
    }

    [Fact]
    public void Nobody_is_sent_home_with_too_few_stars_for_a_task()
    {
        Leave("Guide_5_007");
        Tasks.SetTaskDay(1, 5);
        // Stage 6 and its win screen would bring Guide_5_007. With no stars there is nothing to go
        // home for, so it must stay away.
        SetStars(0);
        Play(6);
        Win();
        Frame.Run(6);
        Assert.False(Guides.IsPlayGuide());
    }

    [Fact]
    public void The_first_words_come_in_order_and_no_other_word_counts_meanwhile()
    {
        Leave("Guide_1_001_2", "Guide_1_001_1");
        Play(1);
        AwaitStep();
        // "ate" is on the board but isn't the word asked for, so guide 1 goes on and all three
        // words stay open.
        Swipe("ate");
        Assert.Equal((1, 3), (Guides.GuideID, Guides.mGameViewLogic.nowPlane.GetUnDoneWordList().Count));
        // The next one starts whole, also when this one is cut short.
        Guides.FinishCmd();
        // Cutting the first guide short starts the second at once, with the back key locked and
        // the guide camera on again, and not with what the first had already given back.
        Assert.Equal((2, false, true), (Guides.GuideID, ViewManager.Instance.backPressedActive, Guides.GuideCamera.GameObject.ActiveSelf));
        AwaitStep();
        Follow();
        AssertNothingIsLeft();
        // Following the second guide filled only its own word. The list is sorted, so its order on
        // the board doesn't matter.
        Assert.Equal(["ate", "eat"], Guides.mGameViewLogic.nowPlane.GetUnDoneWordList().Order());
    }

    /// <summary>Some go on swiping before they are told to.</summary>
    [Theory]
    [InlineData(1, "tea", "Guide_1_001_1", "Guide_1_001_2")]
    [InlineData(2, "owl", "Guide_1_002")]
    public void A_word_that_a_guide_was_about_to_ask_for_counts_and_is_not_asked_for_again(int level, string next, params string[] guides)
    {
        Leave(guides);
        Play(level);
        AwaitStep();
        Follow();
        Swipe(next);
        var board = Guides.mGameViewLogic.nowPlane;
        // Two words are filled: the one just followed and the one swiped ahead of its guide.
        Assert.Equal((2, true), (board.GetPlaneLogicData().GetFillWords().Count, board.GetPlaneLogicData().GetFillWords().Contains(next)));
        while (Guides.IsPlayGuide())
        {
            Frame.Tick();
            // Checked in each frame until the guides have ended, as a dialog that flashes up only
            // briefly would be a fault too.
            Assert.Empty(Guides.DialogueView.ChaDialog);
        }
        Assert.All(guides, guide => Assert.True(Guides.mGuideModel.IsFinish(guide)));
        AssertNothingIsLeft();
    }

    /// <summary>They come while the finger is down, and wait until it rests.</summary>
    [Fact]
    public void A_guide_interrupts_no_word()
    {
        Leave("Guide_1_028");
        Play(4);
        string word = Guides.mGameViewLogic.nowPlane.GetUnDoneWordList()[0];
        // The middle of each letter's node, in the order of the word, is the way of the finger.
        var way = FingerViewLogic.LettersOf(word, Guides.mGameUIViewLogic).ConvertAll(Nodes.Middle);
        Input.Press(way[0]);
        Frame.Tick();
        // Opened by id while the finger is already down, so the guide is pending during the whole
        // swipe.
        Guides.OpenGuideByID(Guides.GetGuideDataByName("Guide_1_028").id);
        foreach (var place in way)
        {
            Input.MoveTo(place);
            Frame.Run(0.3);
        }
        // The intercepting view would swallow the touch, so it may come only after the release.
        // The word counts first, and then the guide appears.
        Assert.Null(Find<InterceptViewLogic>());
        Input.Release(way[^1]);
        Frame.Tick();
        Assert.Equal([word], Guides.mGameViewLogic.nowPlane.GetPlaneLogicData().GetFillWords());
        WaitFor(() => Find<InterceptViewLogic>() is not null);
    }

    /// <summary>Their view is cleared while another computer's game takes the place of ours, and opens again with the next guide.</summary>
    [Fact]
    public void Guides_come_one_at_a_time_also_when_their_view_opens_with_them()
    {
        Leave("Guide_1_001_1", "Guide_1_001_2");
        Guides.GuideView.CloseView(false);
        Play(1);
        AwaitStep();
        // One dialog and guide 1: opening the view together with the guide must not start the
        // second guide on top of the first.
        Assert.Equal((1, 1), (Guides.GuideID, Guides.DialogueView.ChaDialog.Count));
    }

    [Fact]
    public void Only_the_named_button_answers_and_only_to_a_whole_click()
    {
        Begin("Guide_3_002");
        AwaitStep();
        var (hint, settings) = (GuideFollower.Shown()[0], Nodes.Middle(GameObject.Find("Set")));
        // Three ways not to click: a whole click on another button, a press on the right one
        // released elsewhere, and a press elsewhere released on the right one. The guide must go
        // on, and the settings must stay closed.
        foreach (var (from, to) in ((Vector2, Vector2)[])[(settings, settings), (hint, settings), (settings, hint)])
        {
            Input.Press(from);
            Frame.Tick();
            Input.MoveTo(to);
            Input.Release(to);
            Frame.Run(0.5);
        }
        Assert.True(Guides.IsPlayGuide());
        Assert.Null(Find<GameStageSettingViewLogic>());
    }

    [Fact]
    public void A_guide_that_is_cut_short_or_loses_its_target_gives_all_back()
    {
        Leave("Guide_1_028");
        Play(4);
        var hint = GameObject.Find("Tishi").Transform;
        // Taken before the guide lifts the button into its highlight view; all three must be the
        // same again when it is gone.
        var before = (hint.Parent, hint.SiblingIndex, hint.LocalPosition);
        // A script of the test's own in the data folder takes the place of the guide's. It uses
        // masks, highlight, finger and a locked window together, so there is much to give back,
        // and it saves the guide only after the click.
        File.WriteAllText(DataFolder.File("Guide_1_028.txt"), """
            OpenTouchMaskCmd
            OpenCrossMaskCmd
            SetHighlightCmd: {"ObjectDatas": [{"Name": "Tishi", "isSaveIndex": true}, {"Type": 2, "Name": "coat"}]}
            SetFingerCmd
            AwaitMissCmd
            OpenWindowCmd: {"WindowName": "BanOperation"}
            SetFingerCmd: {"ObjectDatas": [{"Name": "Shuaxin"}]}
            AwaitButtonClickCmd: {"ButtonName": "Shuaxin"}
            SaveGuideCmd: {"GuideName": "Guide_1_028"}
            """);
        Guides.SetPlayCmd("Guide_1_028", GuideStartType.EnterStage);
        Guides.OpenGuideByID(Guides.GetGuideDataByName("Guide_1_028").id);
        Frame.Run(3);
        Assert.Equal((true, true, Guides.HighlightView.Transform), (Guides.IsPlayGuide(), Guides.mGameUIViewLogic.DisableDraw, hint.Parent));
        // The button that the guide waits for disappears. The guide must give up by itself, and as
        // its saving line was never reached, it isn't finished.
        GameObject.Find("Shuaxin").SetActive(false);
        Frame.Run(2);
        AssertNothingIsLeft();
        Assert.Equal(before, (hint.Parent, hint.SiblingIndex, hint.LocalPosition));
        Assert.False(Guides.mGuideModel.IsFinish("Guide_1_028"));

        // Now the target is gone before the finger comes.
        Guides.SetPlayCmd("Guide_1_028", GuideStartType.EnterStage);
        Guides.OpenGuideByID(Guides.GetGuideDataByName("Guide_1_028").id);
        Frame.Run(5);
        AssertNothingIsLeft();

        // And now it is there, but deaf.
        var deaf = hint.Parent.Root.GameObject.GetComponentsInChildren<Button>(true).First(button => button.Name == "Shuaxin");
        deaf.GameObject.SetActive(true);
        deaf.Interactable = false;
        Guides.SetPlayCmd("Guide_1_028", GuideStartType.EnterStage);
        Guides.OpenGuideByID(Guides.GetGuideDataByName("Guide_1_028").id);
        Frame.Run(3);
        // The awaited click can't come from a button that doesn't react, so after a few taps the
        // guide has to let go.
        for (int tap = 0; tap < 3; tap++)
            Hand.Tap(GuideSpot.Of(deaf.GameObject).Value.OnScreen());
        AssertNothingIsLeft();
    }

    [Fact]
    public void A_guide_leaves_with_the_screen_that_it_explains()
    {
        Begin("Guide_5_022");
        Assert.True(AwaitStep());
        // The screen closes under the open step. The guide goes with it but stays unfinished,
        // since the player hasn't followed it.
        Find<DiningCarViewLogic>().CloseView(false);
        Frame.Run(2);
        AssertNothingIsLeft();
        Assert.False(Guides.mGuideModel.IsFinish("Guide_5_022"));
    }

    [Fact]
    public void The_servers_list_replaces_ours_and_guides_go_on_after_a_rebuild()
    {
        Leave("Guide_1_002");
        var model = Guides.mGuideModel;
        // Null, an empty list and something that is no list leave our own state alone, so
        // Guide_3_002 is still finished.
        foreach (object nothing in (object[])[null, "[]", "{\"a\":1}"])
            model.SyncGuideServerData(nothing);
        Assert.True(model.IsFinish("Guide_3_002"));
        // A proper list takes the place of ours; 999 and the second 2 are dropped. Guide_1_002
        // isn't in it and can therefore come on stage 2 below.
        model.SyncGuideServerData("[1,2,999,2]");
        Assert.Equal([1, 2], (List<int>)model.GetGuideDataToServer());

        Guides.GuideView.CloseView(false);
        Guides.CloseGuide();
        Guides.InitView();
        Play(2);
        Assert.True(AwaitStep());
    }

    [Fact]
    public void Every_guide_has_a_script_of_known_lines_and_single_sentences()
    {
        foreach (var row in Guides.mGuideList.Where(row => row.EventType != 0))
        {
            string script = Assets.Load<TextAsset>(row.FileName.StartsWith("Guide_1_001") ? row.FileName + "_en" : row.FileName).Text;
            // An exception on a line that it can't read fails the test here.
            CmdFactory.Instance.CreateCommands(script);
            // The script must save under its own name; with another one the guide would finish a
            // stranger and come again itself.
            Assert.Contains($"\"GuideName\": \"{row.FileName}\"", script);
            // Ten to 75 characters without a closing mark, and then exactly one. "Tap the button."
            // passes, "Go on! Tap it." fails at the inner mark.
            foreach (Match key in Regex.Matches(script, "\"TextKey\": \"(\\w+)\""))
                Assert.Matches("^[^.!?]{10,75}[.!?]$", LocalizedLang.GetUIValueByKey(key.Groups[1].Value + "_A"));
        }
    }

    /// <summary>
    /// Touch and back key go down in the same frame and come up after it, which tests both at once.
    /// Next excludes its upper bound, so the point stays inside the window.
    /// </summary>
    static void Disturb(Random chance)
    {
        var at = new Vector2(chance.Next(Screen.Width), chance.Next(Screen.Height));
        Input.Press(at);
        Input.PressKey(Key.Escape);
        Frame.Tick();
        Input.Release(at);
        Input.ReleaseKey(Key.Escape);
        Frame.Run(0.1);
    }

    static void BeginAnew()
    {
        // Settings and files are both wiped, since either could carry a finished guide into the
        // next round. The two story flags are set on the started game, and the restart then opens
        // with them.
        Store.DeleteAll();
        Frame.Reset();
        foreach (string file in Directory.GetFiles(DataFolder.Path))
            File.Delete(file);
        SeenSave.KnowsGuides = true;
        Start();
        Models.userDataModel.SetIsPlayFirstStory(false);
        Models.userDataModel.SetFinishEnterGame(true);
        Restart();
        Frame.Run(1);
    }

    /// <summary>Whatever guide comes again is followed, and then a word counts.</summary>
    static void AssertCanPlay()
    {
        // Guides are followed twice, before and after entering a level, because the level can
        // bring one of its own.
        while (AwaitStep())
            Follow();
        if (!IsPlaying)
            Play(Record.stage);
        Frame.Run(3);
        while (AwaitStep())
            Follow();
        AssertNothingIsLeft();
        // No board, or one without open words, leaves nothing to swipe, and the check ends there
        // without failing.
        if (!IsPlaying || Guides.mGameViewLogic.nowPlane is not { } board || board.GetUnDoneWordList() is not [_, ..] open)
            return;
        open.ForEach(Swipe);
        // All open words are swiped, but it is enough that one of them counted.
        Assert.True(board.GetUnDoneWordList().Count < open.Count);
    }

    static void AssertOnTarget()
    {
        var way = GuideFollower.Shown();
        var stage = new Rect(Vector2.Zero, Screen.Size);
        Assert.All(way, place => Assert.True(stage.Contains(place)));
        var panel = GuideSpot.Of(Guides.DialogueView.ChaDialog[0].Dialog.GameObject).Value;
        if (Guides.SpotlightView.Spot is { } lit)
        {
            // The lit place that the logic holds must also be the one given to the material that
            // draws it.
            Assert.Equal(lit.Center, Guides.SpotlightView.black_bg.Material.GetVector("_Center").AsVector2());
            Assert.False(Holds(panel, lit.Center), "The dialog covers the spotlight.");
        }
        // Leaves when there is no finger or when the first one swipes; only a tapping finger has a
        // single target to lie on.
        if (Guides.FingerView.FingerObj is not [{ IsSwipe: false } finger, ..])
            return;
        var target = GuideSpot.Of(finger.Object).Value;
        Assert.True(Holds(target, finger.FingerObject.Transform.LocalPosition.AsVector2()), "The finger is beside its target.");
        Assert.False(Holds(panel, target.Center), "The dialog covers the target.");
    }

    /// <summary>
    /// Clamping leaves a point inside the spot unchanged, edges included. For a spot from (0, 0) to
    /// (10, 10), the point (4, 12) becomes (4, 10) and so lies outside.
    /// </summary>
    static bool Holds(GuideSpot spot, Vector2 point) => Vector2.Clamp(point, spot.Min, spot.Max) == point;

    static void AssertNothingIsLeft()
    {
        // Gives closing views time to go before they are looked for.
        Frame.Run(1.2);
        Assert.False(Guides.IsPlayGuide() || Guides.HasOpenGuide || Guides.mGameUIViewLogic is { DisableDraw: true } && !IsCovered);
        // The chain yields the first view that it finds, so null means that all three are gone.
        Assert.Null(Find<InterceptViewLogic>() ?? Find<SpotlightViewLogic>() ?? (Component)Find<GuideChaDialog>());
        WaitFor(() => ViewManager.Instance.backPressedActive || IsStorying);
    }
}
