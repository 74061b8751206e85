/*
 * Plays the challenge in the running game, from its opening through tickets, levels, medals,
 * chests and costumes to its end. Tests put level, items and clock in place through the models,
 * then tap through the views and compare the screen with the models. Open starts the newer
 * challenge, OpenOlder the older one from a server record. Views and levels are replaced along the
 * way, so Map, Stage and Board look up the present one at each use. Taps wait until animations and
 * masks are over, and Restart shows what the save has kept.
 */
using QTK;

namespace Tests;

/// <summary>The challenge in the whole game, from the day it opens.</summary>
public sealed class ChallengeTests() : TaskWorld(true)
{
    static ChallengeLevelModel Challenge => Models.challengeLevelModel;
    /// <summary>
    /// Null while the map is closed, which is how the tests notice that it has made way for
    /// something else.
    /// </summary>
    static ChallengeLevelNewViewLogic Map => Find<ChallengeLevelNewViewLogic>();
    static StageLogicData Stage => GameViewLogicData.Instance.StageData;
    static Plane Board => GuideManager.Instance.mGameViewLogic.nowPlane;
    static bool IsFree => !IsMasked && Pointers.Enabled;

    /// <summary>
    /// ChangeItemNum takes a difference, so the amount already held is subtracted: with 3 tickets,
    /// Give of 7 adds 4 and Give of 0 takes 3.
    /// </summary>
    static void Give(EItemID item, int count) => Models.itemDataModel.ChangeItemNum((int)item, count - Count(item));

    static void Reach(int level)
    {
        // Levels are spread over numbered data files, so the one with this level is loaded before
        // the jump.
        CsvDataCached.LoadGamePlayData(CsvDataCached.FileNumber(level));
        Progress.GotoStageLogic(level, level);
    }

    static void Open()
    {
        // Main level 35 is the first at which the challenge opens; at 34 it stays shut. Clearing
        // the flag afterwards makes it an open challenge that is no longer news.
        Reach(35);
        Challenge.CheckNewChallengeOpen();
        Challenge.ChallengeIsNewOpen = false;
    }

    static void OpenOlder()
    {
        long now = WallClock.UnixSeconds;
        // Both times in the record are the present, so a test can let this challenge run out by
        // moving the clock on from here.
        ServerManager.Instance.SaveServerItem(ServerKey.challengeLevelServerKey, $"1|5|{now}|{now}");
        Challenge.SyncChallengeByServer();
    }

    /// <summary>
    /// Existing isn't enough: a view is handed out only when its animation is over and a tap would
    /// reach it.
    /// </summary>
    static T Await<T>() where T : BaseViewLogic
    {
        WaitFor(() => Find<T>() is { isPlayAnimation: false } && IsFree);
        return Find<T>();
    }

    /// <summary>Other features' pop-ups stay out of the way.</summary>
    static void ShowMap()
    {
        // The list is copied because closing a view can change the one being walked.
        foreach (var view in ViewManager.viewLogicList.Where(view => view.isPop).ToList())
            view.CloseView(false);
        Challenge.OpenChallengeView(false);
    }

    static void Enter(int level)
    {
        WaitFor(() => Map is { isPlayAnim: false } && IsFree);
        // A page of the map has ten icons, so level 4 is icon 3 and level 11 is icon 0 of its
        // page. That page has to be the one on show.
        Tap(Map.LevelItem.Icon[(level - 1) % 10].Transform);
        Await<EnterChallengeAlertViewLogic>().OnClickConfirm();
    }

    static void TakeChest()
    {
        Await<CommonReceiveRewardsViewLogic>().onClickClamBack();
        // One frame passes so that a second call right after this one meets the next chest and not
        // the one just closed.
        Frame.Tick();
    }

    [Fact]
    public void Its_arrow_also_calls_whoever_has_saved_his_stars()
    {
        Open();
        Give(EItemID.Star, 5);
        // This is a precondition: five stars pay for a town task, and the arrow has to show in
        // spite of that.
        Assert.True(Models.townTaskModel.HasTaskToDo());
        MainPopManager.Instance.ExitUpdatePopList();
        Find<MainUIViewLogic>().Icons.UpdateMainUIButton(MainUIButtonType.ChallengeIconUIView_Fixed);
        var icon = Find<ChallengeIconUIViewLogic>();
        icon.PlayAim(true);
        WaitFor(() => icon.ArrowEffect is { ActiveInTree: true });
    }

    [Fact]
    public void It_opens_with_three_tickets_that_are_topped_up_each_morning()
    {
        // Opening sets the number of tickets instead of adding to it: the seven held before have
        // become three below.
        Give(EItemID.ChallengeTicket, 7);
        Reach(34);
        Challenge.CheckNewChallengeOpen();
        Assert.False(Challenge.GetChallengeOpenState());
        Reach(35);
        // The preview comes only to a player who hasn't been greeted yet, so the greetings are
        // forgotten for this one return home and marked as seen again afterwards.
        SeenSave.ForgetGreetings();
        ResultsFlyOut.GoHome();
        Await<ChallengePreviewViewLogic>().OnClickGo();
        SeenSave.IsGreeted = true;
        Await<ChallengeLevelNewViewLogic>();
        Restart();
        Assert.Equal((2, 1, 3), (Challenge.challengeLevelVo.challengeVersion, Challenge.challengeLevelVo.challengeStage, Challenge.Tickets));

        Give(EItemID.ChallengeTicket, 1);
        // The morning begins at five. At four the one ticket is still alone and the last reset
        // hasn't moved, so the second round falls on the same day, an hour later, and finds three.
        foreach (var (hour, tickets) in ((int, int)[])[(4, 1), (5, 3)])
        {
            WallClock.Set(DateTime.UnixEpoch.AddSeconds(Challenge.challengeLevelVo.lastResetTime).ToLocalTime().Date.AddDays(1).AddHours(hour));
            Frame.Run(2);
            Assert.Equal(tickets, Challenge.Tickets);
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Its_map_makes_way_for_a_look_that_was_won_and_comes_back(bool isChosen)
    {
        Open();
        ShowMap();
        Await<ChallengeLevelNewViewLogic>();
        var slots = TownSlotManager.Instance;
        // Two ways lead to the town: a view in which the player confirms a look, or an animation
        // that runs by itself. Only the first needs a tap before the map returns.
        if (isChosen)
        {
            slots.CreateCmdAndSaveStatuSaveCosplay(1211, 107, -1, true);
            var source = new CosplayChoseViewData { slotId = 1211, selectCosplayIndex = 107, isFocus = true };
            ViewManager.Instance.ShowView<CosplayChoseViewLogic>(source, ViewManager.ViewLayer.NORMAL, false);
        }
        else
            slots.OnebyOneShowSlotAnim(new() { [1211] = 107 }, 2);
        WaitFor(() => Map is null);
        // Home is there, but out of sight: nobody may press Play in the dark.
        if (!isChosen)
            WaitFor(() => Map is not null, () =>
            {
                Frame.Tick();
                Assert.False(IsFree && Map is null);
            });
        if (isChosen)
            Tap(Await<CosplayChoseViewLogic>().OkBtn.Transform);
        Await<ChallengeLevelNewViewLogic>();
        Assert.Equal(("slot_event_lane_107", GameSceneType.ChallengeScene), (slots.GetLook(1211).Name, GameConst.GAME_SCENE));
    }

    /// <summary>A press on its icon meanwhile would open it a second time.</summary>
    [Fact]
    public void Whoever_has_looked_at_an_offer_in_the_town_comes_back_to_it_before_the_map_answers()
    {
        Open();
        ShowMap();
        Await<ChallengeLevelNewViewLogic>();
        bool isBack = false;
        TownSlotManager.Instance.PreviewCosplayByList(new() { [1211] = 107 }, true, () => isBack = true);
        WaitFor(() => Map is null && IsFree);
        Input.PressKey(Key.Escape);
        // The second argument is the step to repeat while waiting, so it ticks the frame itself
        // and can check each frame. Until the callback has run, a map that is back may not take
        // taps.
        WaitFor(() => isBack, () =>
        {
            Frame.Tick();
            Assert.False(IsFree && Map is not null && !isBack);
        });
        WaitFor(() => IsFree);
    }

    [Fact]
    public void Only_better_results_count_and_rivals_are_kept_and_climb()
    {
        Open();
        // The results are 2, 1 and 3 medals. The 1 doesn't lower the 2, and the 3 replaces it
        // without being added, so the total is 3 and not 5 or 6.
        foreach (var (won, kept) in ((int, int)[])[(2, 2), (1, 2), (3, 3)])
        {
            Challenge.SetChallengeStar(1, won);
            Assert.Equal((kept, kept), (Challenge.GetStageStar(1), Challenge.CollectStarNum));
        }
        WallClock.Set(new(2040, 1, 1));
        var rivals = Challenge.Rivals.GetChallengeRobots(1, Challenge.GetStageIdByLevelId(1));
        // A fixed start makes the later score predictable. The name gets a comma to show that
        // saving and reading the list back keeps it whole.
        rivals[0].initialScore = 20;
        rivals.Add(new() { userId = ChallengeRankVO.PlayerId, userName = "Salt, pepper" });
        Challenge.Rivals.SaveRankList();
        Challenge.Rivals.AnalysisRankData();
        rivals = Challenge.Rivals.GetChallengeRobots(1, 0);
        Assert.Equal((7, "Salt, pepper", -1), (rivals.Count, rivals[6].userName, rivals[6].userId));
        // After 150 minutes a rival has gained exactly two increments on top of his 20. After 99
        // days he stands at his maximum and climbs no further.
        Assert.Equal(20 + 2 * rivals[0].scoreIncrement, rivals[0].ScoreAt(WallClock.UnixSeconds + 150 * 60));
        Assert.Equal(rivals[0].scoreMax, rivals[0].ScoreAt(WallClock.UnixSeconds + 99 * 86400));
    }

    [Fact]
    public void The_rivals_of_a_level_are_different_people_under_their_own_names()
    {
        Open();
        foreach (var level in Challenge.GetLevels())
        {
            var rivals = Challenge.Rivals.GetChallengeRobots(level.level_id, level.stage);
            Assert.Distinct(rivals.Select(rival => rival.headId));
            // The name follows from the head, so different heads that carry their own names make
            // different people.
            Assert.Equal(rivals.Select(rival => Rivals.NameOf(rival.headId)), rivals.Select(rival => rival.userName));
        }
    }

    /// <summary>
    /// These are the counts on either side of the price: four medals leave the chest closed, the
    /// fifth makes it due.
    /// </summary>
    [Theory, InlineData(4, ChallengeChests.Closed), InlineData(5, ChallengeChests.Due)]
    public void The_first_medal_chest_costs_five(int medals, int state)
    {
        Open();
        Challenge.SetChallengeStar(1, medals);
        Assert.Equal(state, Challenge.Chests.GetRewardState(Challenge.Chests.newRewardVos[0].id));
    }

    [Fact]
    public void It_opens_at_the_step_that_is_reached_and_only_who_waits_is_told_of_the_next()
    {
        Reach(60);
        Challenge.CheckNewChallengeOpen();
        int reached = Challenge.challengeLevelVo.challengeStage;
        // Whoever comes late starts at the step his level allows, and that isn't announced as an
        // unlocking.
        Assert.True(reached > 1 && !Challenge.IsUnlockStep);
        Reach(Challenge.GetStepOpenLv(reached + 1));
        // The next step is open, but IsUnlockStep stays false because the player hasn't finished
        // the one before and so wasn't waiting for it.
        Assert.Equal((reached + 1, true, false), (Challenge.challengeLevelVo.challengeStage, Challenge.NewStepUnlock, Challenge.IsUnlockStep));

        Assert.True(Challenge.HasMore());
        Challenge.SetChallengeGM(50, 4);
        Assert.True(Challenge.HasMore());
        // Chests that haven't been claimed count as something left to do, so HasMore turns false
        // only after this loop. The keys are copied because claiming writes to the dictionary they
        // come from.
        foreach (int chest in Challenge.Chests.rewardStateDic.Keys.ToList())
            Challenge.Chests.SetRewardState(chest);
        Assert.False(Challenge.HasMore());
    }

    [Fact]
    public void The_last_of_the_ranking_is_pinned_and_a_video_pays_the_way_in()
    {
        Open();
        Give(EItemID.ChallengeTicket, 0);
        Challenge.SetChallengeScore(1, 1);
        // With two points added, even a rival who began at 0 is ahead of the player's single
        // point. Behind six rivals he is seventh.
        Challenge.Rivals.GetChallengeRobots(1, Challenge.GetStageIdByLevelId(1)).ForEach(rival => rival.initialScore += 2);
        ShowMap();
        Await<ChallengeLevelNewViewLogic>().LevelItem.Icon[0].OnItemClick();
        var entry = Await<EnterChallengeAlertViewLogic>();
        Assert.Equal((7, true), (entry.selfRankVo.rank, entry.SelfRankItem.GameObject.ActiveSelf));
        // The pinned row stands in for the player's own while that is out of sight. Scrolled to
        // the bottom, the list shows his real row, and the pinned one goes.
        entry.RankList.GetComponent<ScrollView>().VerticalPosition = 0;
        Frame.Run(0.5);
        Assert.False(entry.SelfRankItem.GameObject.ActiveSelf);

        entry.OnClickConfirm();
        Await<ChallengeTicketBuyViewLogic>().OnClickVideo();
        Frame.Run(6);
        // The video may leave a sheet lying over the game, and it has to be closed before play can
        // begin.
        if (Phone.Handset.Current.Sheet is not null)
            Input.PressKey(Key.Escape);
        WaitFor(() => IsPlaying && IsFree);
        // The ticket that the video paid for has already been spent on entering, so none is left.
        Assert.Equal((0, 2), (Challenge.Tickets, Challenge.GetADtimes()));
    }

    [Fact]
    public void A_ticket_is_bought_a_level_given_up_and_then_won()
    {
        Open();
        Give(EItemID.ChallengeTicket, 0);
        Give(EItemID.Coin, 250);
        ShowMap();
        Enter(1);
        Await<ChallengeTicketBuyViewLogic>().OnClickGold();
        WaitFor(() => IsPlaying && IsFree);
        // A ticket costs 100 of the 250 coins and is used up at once. The level starts with its
        // full number of moves.
        Assert.Equal((150, 0, 2, Stage.m_mainStage.step), (Count(EItemID.Coin), Challenge.Tickets, Challenge.GetCointimes(), Stage.ChallengeRestStep));

        Find<GameUIViewLogic>().DoCloseView();
        Await<GameStageSettingViewLogic>().OnClickBackHome();
        Await<ChallengeGoHomeAlert>().OnClickQuit();
        Await<ChallengeLevelNewViewLogic>();
        // Giving up closes the level and doesn't count it as passed.
        Assert.Equal((null, 0), (Find<GameViewLogic>(), Challenge.challengeLevelVo.maxChallengeLevelId));

        Give(EItemID.ChallengeTicket, 1);
        Enter(1);
        var results = Win();
        Assert.Equal(("Challenge 1 complete", false), (results.LevelLb.Value, results.HomeBtn.GameObject.ActiveSelf));
        // Medals and score are noted while the level's data is still there, to be compared with
        // the save after the restart.
        int medals = Stage.m_medalCount, score = Stage.ChallengeScore;
        results.OnClickCollect();
        Await<ChallengeLevelNewViewLogic>();
        WaitFor(() => !Map.isPlayAnim);
        Map.OnHomeClick();
        WaitFor(() => Map is null);
        Assert.Equal((GameSceneType.MainScene, GameCSVType.MainLine), (GameConst.GAME_SCENE, GameViewLogicData.Instance.GameCsvType));
        Restart();
        // The main line is still at level 35: a win in the challenge doesn't advance it.
        Assert.Equal((medals, score, 35, 0), (Challenge.GetStageStar(1), Challenge.GetStageScore(1), Record.level_id, Challenge.Tickets));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void The_ticket_comes_back_when_the_game_ends_in_a_level_but_not_after_giving_up(bool givesUp)
    {
        Open();
        Give(EItemID.ChallengeTicket, 1);
        ShowMap();
        Enter(1);
        WaitFor(() => IsPlaying && IsFree);
        Assert.Equal(0, Challenge.Tickets);
        if (givesUp)
        {
            Find<GameUIViewLogic>().DoCloseView();
            Await<GameStageSettingViewLogic>().OnClickBackHome();
            Await<ChallengeGoHomeAlert>().OnClickQuit();
            Await<ChallengeLevelNewViewLogic>();
        }
        // Restarting in the middle of a level stands for a game that was ended from outside. The
        // ticket was taken on entry and comes back only in that case, since giving up is the
        // player's own choice.
        Restart();
        Assert.Equal(givesUp ? 0 : 1, Challenge.Tickets);
    }

    [Theory, InlineData(4), InlineData(11)]
    public void Clocks_give_moves_and_dishes_points(int level)
    {
        Open();
        // Challenge level 11 lies in the second step, which needs main level 50. Marking the level
        // before the chosen one as passed then makes it playable.
        Reach(50);
        (Challenge.challengeLevelVo.maxChallengeLevelId, Challenge.currentChallengeStage) = (level - 1, 0);
        ShowMap();
        Enter(level);
        WaitFor(() => IsPlaying);
        var rule = Stage.m_mainStage.GamePlayList[0];
        var item = rule.GetCollectItems().Single();
        Swipe(item.BelongWord);
        Frame.Run(3);
        bool isClock = item.GPT == GamePlayType.GPT_CHALLENGE_COLLECTION;
        // Level 4 has a clock, level 11 a dish. After this one swipe the clock leaves two moves
        // more than the level began with, while the dish counts as 1.
        Assert.Equal(isClock ? Stage.m_mainStage.step + 2 : 1, isClock ? Stage.ChallengeRestStep : Stage.ChallengeDish);
        // Once an item has been collected, another one takes its place.
        Assert.NotSame(item, rule.GetCollectItems()[^1]);
        while (!Stage.IsWon)
        {
            Swipe(Board.GetUnDoneWordList()[^1]);
            Frame.Run(1.5);
        }
        WaitFor(() => Find<SuccessViewLogic>() is not null);
        // Dishes count within the level only: the player's items hold none afterwards.
        Assert.Equal((Stage.ChallengeScore, Stage.m_medalCount, 0),
            (Challenge.GetStageScore(level), Challenge.GetStageStar(level), Count(EItemID.ChallengeDishes)));
    }

    [Fact]
    public void A_clock_on_the_last_word_still_counts()
    {
        Open();
        Reach(50);
        (Challenge.challengeLevelVo.maxChallengeLevelId, Challenge.currentChallengeStage) = (3, 0);
        ShowMap();
        Enter(4);
        WaitFor(() => IsPlaying);
        while (Board.GetUnDoneWordList() is { Count: > 0 } open)
        {
            // Words with the fewest elements on their letters go first, which leaves the word with
            // the clock for last.
            Swipe(open.MinBy(word => Board.FindWordLetters(word).Sum(cell => cell.Elements.Count)));
            // After the last word only a tenth of a second passes, so that the moves can be read
            // below before the clock has added its own.
            Frame.Run(open.Count > 1 ? 1.5 : 0.1);
        }
        int rest = Stage.ChallengeRestStep;
        WaitFor(() => Find<SuccessViewLogic>() is not null);
        Assert.Equal(rest + Stage.m_challengeItem_AddStep, Stage.ChallengeRestStep);
        // The moves from the clock arrive in time to be turned into points: the bonus is worked
        // out from the raised number.
        Assert.Equal((Stage.ChallengeRestStep * Stage.RestStepRateConfig, Stage.ChallengeScore),
            (Stage.ScoreAddMap[(int)StageLogicData.ScoreType.GameOver], Challenge.GetStageScore(4)));
    }

    [Fact]
    public void New_medals_light_one_by_one_before_the_next_lock_opens_and_only_once()
    {
        Open();
        Challenge.SetChallengeStar(1, 2);
        ShowMap();
        var (won, next) = (Map.LevelItem.Icon[0], Map.LevelItem.Icon[1]);
        // The seconds add up from row to row: 0.6, 0.9, 2.2, 3.4 and 3.9. The bar ends at 0.4
        // because two of the five medals for the first chest are there, and the lock opens only
        // after that.
        foreach (var (seconds, lit, bar, isOpen) in ((double, int, float, bool)[])[(0.6, 0, 0, false), (0.3, 1, 0, false), (1.3, 2, 0, false),
            (1.2, 2, 0.4f, false), (0.5, 2, 0.4f, true)])
        {
            Frame.Run(seconds);
            Assert.Equal((lit, bar, isOpen),
                (won.StarIcon.Sum(medal => medal.Transform.ChildCount), Map.RewardSliderAnim.GetSliderValue(), next.StarNode.ActiveSelf));
        }
        Map.CloseView(false);
        Frame.Tick();
        ShowMap();
        // On the second visit the lock is open at once and nothing plays, since these medals have
        // been shown before.
        Assert.True(Map.LevelItem.Icon[1].StarNode.ActiveSelf && !Map.isPlayAnim);
    }

    [Fact]
    public void A_finished_step_pays_its_chests_once_and_waits_for_the_main_line()
    {
        Open();
        Reach(49);
        Challenge.SetChallengeGM(10, 1);
        int coins = Count(EItemID.Coin);
        ShowMap();
        TakeChest();
        // The restart after the first chest shows that its claim was saved: only two more are
        // handed out.
        Restart();
        ShowMap();
        TakeChest();
        TakeChest();
        var wait = Await<ChallengeLockViewLogic>();
        // Three chests pay 100, 50 and 100 coins. One that paid again after the restart would
        // break the sum.
        Assert.Equal((1, coins + 100 + 50 + 100), (Map.currentPage, Count(EItemID.Coin)));
        Assert.Contains("50", wait.TipsText.Value);
        wait.OnClickGo();
        WaitFor(() => Map is null);
        Reach(50);
        // Here the first step is finished, so reaching level 50 does count as the unlocking that
        // the player was waiting for.
        Assert.True(Challenge.IsUnlockStep);
        ShowMap();
        Assert.Equal((2, false), (Map.currentPage, Map.isPlayAnim));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_medal_chest_flies_as_a_chest_and_its_coins_are_counted_when_they_arrive(bool isOlder)
    {
        Open();
        if (isOlder)
            OpenOlder();
        Challenge.SetChallengeGM(isOlder ? 5 : 4, 2);
        string before = $"{Count(EItemID.Coin)}";
        float width = 0;
        ShowMap();
        WaitFor(() => Find<CommonReceiveRewardsViewLogic>() is { isPlayAnimation: false } && IsFree, () =>
        {
            Frame.Tick();
            // In each frame until the chest can be opened, the counter has to show the old amount,
            // whatever the player already owns.
            Assert.Equal(before, Find<TopBarCounters>().GoldText.Value);
            if (Find<ChallengeMapLogic>().Transform.Find("RewardIcon(Clone)") is { } chest)
                width = Math.Max(width, chest.GameObject.RectTransform.Width * chest.LocalScale.X);
        });
        // The width starts at 0 and keeps the largest value seen, so a chest that never flew would
        // fail here too.
        Assert.InRange(width, 100, 200);
        TakeChest();
        Frame.Run(3);
        Assert.Equal(("600", 600), (Find<TopBarCounters>().GoldText.Value, Count(EItemID.Coin)));
    }

    [Theory, InlineData(1), InlineData(5)]
    public void The_costume_is_the_players_whether_or_not_the_town_is_ready(int day)
    {
        const int firstTaskOfDay4 = 19;
        Open();
        Tasks.SetTaskDay(day, 0);
        // For day 1 the loaded reward is changed to a costume that needs a task of day 4, so the
        // town can't show it yet. On day 5 the reward stays as it is.
        var chest = StaticDataManager.instance.challengeRewardMap.GetItem(204);
        if (day == 1)
            (chest.task_day, chest.Costume.id, chest.Costume.itemValue) = (firstTaskOfDay4, 1020, 2);
        ChallengeSamples.Open(2, 22);
        Challenge.stageStarDic[1] = 3;
        Challenge.SetChallengeStar(22, 3);
        ShowMap();
        // An unready town brings a notice about the closed slot. A ready one gets the chest, and
        // the map gives way to show the costume.
        if (day == 1)
            Await<ChallengeSlotLockViewLogic>().OnClamClick();
        else
        {
            TakeChest();
            WaitFor(() => Map is null);
        }
        WaitFor(() => Map is not null && IsFree && Find<ChallengeSlotLockViewLogic>() is null);
        Restart();
        var looks = Models.cosplayDataModel;
        // Day 5 gives look 107 for slot 1211. Day 1 gives look 2 for slot 1020 although that slot
        // is still closed, so owning doesn't depend on the town.
        Assert.Equal((day > 1, day == 1), (!looks.isCosplayLock(1211, 107), !looks.isCosplayLock(1020, 2) && looks.IsSlotClosed(1020)));
    }

    [Fact]
    public void The_costume_can_be_seen_in_the_town_and_the_map_comes_back()
    {
        Open();
        Tasks.SetTaskDay(5, 0);
        ChallengeSamples.Open(2, 15);
        ShowMap();
        Await<ChallengeLevelNewViewLogic>().CurrentRewardLogic.OnRewardClick();
        Find<ChallengeGiftPreviewLogic>().OnPreview();
        WaitFor(() => Map is null);
        Frame.Run(3);
        Find<BackBtnViewLogic>().OnBackPressed();
        Await<ChallengeLevelNewViewLogic>();
        // A preview gives nothing away: the costume is still locked afterwards.
        Assert.True(Models.cosplayDataModel.isCosplayLock(1211, 107));
    }

    [Fact]
    public void The_older_map_comes_from_the_server_opens_a_chest_a_visit_and_runs_out()
    {
        OpenOlder();
        Challenge.SetChallengeGM(20, 2);
        foreach (int chest in (int[])[101, 102])
        {
            ShowMap();
            TakeChest();
            // Time is left for a second chest to open, which it must not do: the last claimed one
            // is still the chest of this visit.
            Frame.Run(1.5);
            Assert.Equal(chest, Challenge.Chests.rewardStateDic.Last(state => state.Value == ChallengeChests.Claimed).Key);
            Find<ChallengeLevelViewLogic>().CloseView(false);
            Frame.Tick();
        }
        ShowMap();
        var map = Await<ChallengeLevelViewLogic>();
        // The map opens with the current level in its middle, give or take 3 units.
        Assert.InRange(map.CurrentStageIcon.Transform.Position.Y - map.Transform.Position.Y, -3, 3);
        // The list is moved to its end so that the button has a way to go. The button hides once
        // the current level is centred again.
        map.LevelList.GetComponent<ScrollView>().VerticalPosition = 1;
        Frame.Run(0.5);
        Tap(map.PositioningBtn.Transform);
        Frame.Run(0.5);
        Assert.False(map.PositioningBtn.GameObject.ActiveSelf);
        Assert.InRange(map.CurrentStageIcon.Transform.Position.Y - map.Transform.Position.Y, -3, 3);
        // A little over seven days end this challenge, and the open map has to close by itself and
        // lead back to the main scene.
        WallClock.Skip(TimeSpan.FromDays(7.1));
        WaitFor(() => Find<ChallengeLevelViewLogic>() is null);
        Assert.Equal((false, GameSceneType.MainScene), (Challenge.judgeChallengeLevelOpen(), GameConst.GAME_SCENE));
    }
}
