/*
 * Plays through the prosperity levels: which points and story tasks a level needs, how its prizes
 * are claimed, and what follows from it, such as costumes, a new building and energy. `Reach` puts
 * the player at a level, a story day and a number of points without raising the level; `Open` or
 * something that happens in the town then brings the rise. Rows of the level screen are read
 * through `Level`, after `Settle` has let masks and animations pass. Two tests check the level,
 * task and costume tables without opening the screen.
 */
using QTK;

namespace Tests;

public sealed class ProsperityTests() : TaskWorld(true)
{
    const int Kennel = 1009, Lighthouse = 2, Garden = 1130;

    static ProsperityLevelManager Prosperity => ProsperityLevelManager.Instance;
    /// <summary>
    /// The position equals the level's ID, which the costume test below checks, so `Levels[4]` is
    /// the row of level 4 and `Levels[4..7]` covers 4, 5 and 6.
    /// </summary>
    static List<IProsperityVO> Levels => Prosperity.prosperityVOList;
    static ProsperityLevelInfoViewLogic Screen => Find<ProsperityLevelInfoViewLogic>();

    [Fact]
    public void Prosperity_opens_once_with_what_the_town_has_earned_before()
    {
        // Points given before the opening are dropped, not saved up: these 50 are missing from the
        // total expected at the end.
        Prosperity.ChangeProsperityNums(50, true, 0);
        Assert.Equal(0, Prosperity.GetCurProsperityNums());

        Tasks.SetTaskDay(4, 0);
        Models.cookBookModel.ChangeCookBookStatus(2, CookBookStatus.OWN_LEARN, false);
        Models.cosplayDataModel.SaveCosplaySlot(Kennel, 1, false);
        Restart();
        WaitFor(() => Find<BoomingNode_baiotiLogic>() is not null && !IsMasked);
        int earned = Models.cosplayDataModel.AllCosplayProsperityNum() + 20;
        Tap(Find<BoomingNode_baiotiLogic>().CharacterArea);
        WaitFor(() => Find<BoomingNode_baiotiLogic>() is null);
        Frame.Run(1);
        Assert.True(Find<TopUIViewLogic>().BoomingNode.GameObject.ActiveInTree);

        // The second restart shows that the points stay the same and that the opening view does
        // not come back.
        Restart();
        Frame.Run(4);
        Assert.Equal((1, earned, null), (Prosperity.GetCurProsperityLevel(), Prosperity.GetCurProsperityNums(), Find<BoomingNode_baiotiLogic>()));
    }

    /// <summary>
    /// There are points enough for levels 4 to 6, but at most one level comes, as 5 still waits for
    /// its task. `Closed` raises nothing and leaves the upgrade sign in the top bar; the other
    /// modes raise to 4.
    /// </summary>
    [Theory]
    [InlineData(OpenStatus.Closed, 3)]
    [InlineData(OpenStatus.Opening, 4)]
    [InlineData(OpenStatus.Opened, 4)]
    [InlineData(OpenStatus.Upgrade, 4)]
    public void Points_for_three_levels_stop_at_the_one_that_waits_for_its_task(OpenStatus mode, int level)
    {
        int points = Levels[4..7].Sum(row => row.ProsperityNums);
        Reach(day: 6, level: 3, points);
        Open(mode);
        // The factor is 0 or 1: at level 3 all points remain, at level 4 the price of that level
        // is taken off and the rest is kept.
        Assert.Equal((level, points - (level - 3) * Levels[4].ProsperityNums), (Prosperity.GetCurProsperityLevel(), Prosperity.GetCurProsperityNums()));
        Assert.Equal(mode == OpenStatus.Closed, Find<TopUIViewLogic>().Prosperity.BoomingUpgradeAnim.GameObject.ActiveSelf);
        // `Opening` has raised the level but holds the claim button back until the guide's unlock
        // view has been closed, which the steps after the return go through.
        Assert.Equal(mode is OpenStatus.Opened or OpenStatus.Upgrade, Level(4).ClamBtn.ActiveSelf);
        if (mode != OpenStatus.Opening)
            return;

        EventManager.Instance.DispatchEvent(UserEventType.GUIDE_EXECUTE_FUNCTION, (int)ExecuteFunctionType.Function_Prosperity_ProsperityReward);
        WaitFor(() => Find<ProsperityUnlockViewLogic>() is not null);
        Find<ProsperityUnlockViewLogic>().OnClickClose();
        Settle();
        Assert.True(Level(4).ClamBtn.ActiveSelf);
    }

    [Fact]
    public void What_the_next_level_waits_for_is_told_to_who_finds_no_prize_and_never_lies_over_one()
    {
        int tips = 0;
        // Counting through the event catches a tip even if it has closed again before the check.
        EventManager.Instance.AddEventListener(EventManager.EVENT_SHOW_VIEW, (_, view) => tips += view is "TipView" ? 1 : 0);
        Reach(day: 6, level: 3, Levels[4..7].Sum(row => row.ProsperityNums));
        Open(OpenStatus.Upgrade);
        Level(4).OnClickClamBtn();
        Settle();
        Assert.Equal(0, tips);
        Screen.OnClickClose();
        AssertTownAnswers();
        // Level 4 was claimed on the screen above, so claiming rows 0 to 3 leaves no prize, which
        // is the condition for the tip.
        Levels[..4].ForEach(static row => Prosperity.Claim(row));
        Open(OpenStatus.Opened);
        Assert.Equal(1, tips);
    }

    [Fact]
    public void A_new_level_waits_until_the_dish_is_cooked()
    {
        Reach(day: 5, level: 2, Levels[3].ProsperityNums);
        var book = CookBookManager.Instance;
        Models.cookBookModel.ChangeCookBookStatus(3, CookBookStatus.OWN_NOT_LEARN, false);
        Models.cookBookModel.GetICookBookVOById(3).GetFoodList().ForEach(food => book.AddFoodItem(food.id, food.num, false));
        // The tuple is evaluated from left to right, and that order matters: the first call starts
        // the cooking, and the second must then refuse the rise although the points for level 3
        // are there.
        Assert.Equal((true, false), (book.CheckCookBookCollectComplete(), Prosperity.JudgeIsCanUpgrade()));
        WaitFor(static () => Find<CookBookCompleteViewLogic>() is { ClaimBtn.Interactable: true });
        Assert.Null(Screen);
        Find<CookBookCompleteViewLogic>().OnClimClick();
        WatchStory();
        // No step here opens the level screen; it must come by itself once the dish and its story
        // are over.
        WaitFor(static () => Screen is not null);
    }

    [Fact]
    public void A_claim_pays_once_also_when_the_game_ends_in_its_animation()
    {
        Reach(day: 4, level: 2, 0);
        // Holds the first item reward of level 2 once. Neither the second click, nor the restart,
        // nor the click after it may add to this.
        int coins = Count(EItemID.Coin) + Levels[2].getItemRewardsList()[0].num;
        Assert.True(Prosperity.HasPrize);
        Open(OpenStatus.Opened);
        Tap(Level(2).Btn.Transform);
        Level(2).OnClickClamBtn();
        // Kept short so that the restart falls into the claim's animation.
        Frame.Run(0.2);
        Restart();
        Frame.Run(3);
        Open(OpenStatus.Opened);
        Level(2).OnClickClamBtn();
        Assert.Equal((coins, true, false, false), (Count(EItemID.Coin), Level(2).DuiGouIcon.ActiveSelf, Level(2).ClamBtn.ActiveSelf, Prosperity.HasPrize));
    }

    [Fact]
    public void Items_stay_to_be_claimed_when_the_costume_beside_them_is_owned()
    {
        Reach(day: 4, level: 3, 0);
        // Gives level 2 the costume of level 3 beside its own items. With that costume owned,
        // level 3 has nothing left and counts as claimed on opening, while level 2 must stay open
        // for its items.
        Levels[2].SpecialRewards = Levels[3].SpecialRewards;
        Models.cosplayDataModel.SaveCosplaySlot(Kennel, Lighthouse, false);
        Open(OpenStatus.Opened);
        Assert.Equal((0, 1), (Levels[2].isGotReward, Levels[3].isGotReward));
    }

    [Theory]
    [InlineData(3, 1)]
    [InlineData(15, 1)]
    [InlineData(3, TownModel.Coast)]
    public void A_claimed_costume_brings_its_points_and_is_tried_on_and_the_player_comes_back(int level, int town)
    {
        Reach(day: 4, level, 0);
        Store.Set(TownModel.FIRST_ENTER_R2_MAP, "1");
        Models.townModel.OpenTownMapByTownID(town, null, SwitchMapSource.OnClick);
        WaitFor(static () => Find<UICloudFlipEffectViewLogic>() is null);
        TownSlotManager.Instance.CreateCmdAndSaveStatuSaveCosplay(Kennel, 1, -1, true);
        Open(OpenStatus.Opened);
        // Table height less content height is the end of the scroll range. `Level(3)` needs its
        // row among the table's cells, and the list may stand elsewhere for a player at level 15.
        Screen.tableView.setScrollPosY(Screen.tableView.RectTransform.Height - Screen.tableViewContent.Height);
        Frame.Run(0.5);
        Level(3).OnClickClamBtn();
        WaitFor(() => Find<CosplayChoseViewLogic>() is not null && Find<UICloudFlipEffectViewLogic>() is null && !IsMasked);
        // Trying on is not yet wearing: costume 1 is still the current one while the lighthouse is
        // selected, and the OK click makes the change.
        Assert.Equal((1, Lighthouse), (Models.townModel.GetCurCosplayIdBySlotId(Kennel), Find<CosplayChoseViewLogic>().Selected.id));
        Find<CosplayChoseViewLogic>().OnClickOk();
        Assert.Equal(Lighthouse, Models.townModel.GetCurCosplayIdBySlotId(Kennel));
        WaitFor(() => Screen is { isHide: false });
        Settle();
        Assert.Equal(town, TownMapCtrl.Instance.GetCurTownMapID());
        Screen.OnClickClose();
        AssertTownAnswers();
        // The start was 0 points, so the total is the worth of the claimed costume alone; dressing
        // the kennel in costume 1 added nothing.
        Assert.Equal(StoryDataManager.Instance.GetCosplayProsperityBySlotIdAndCosplayId(Kennel, Lighthouse), Prosperity.GetCurProsperityNums());
    }

    [Fact]
    public void Flying_points_bring_the_level_and_closing_its_screen_opens_the_garden()
    {
        // The price of level 6 is already there, yet the level does not rise until the 10 points
        // fly in.
        Reach(day: 8, level: 5, Levels[6].ProsperityNums);
        var before = TownCamera.Current.Transform.Position;
        Prosperity.FLyProsperityNumsAct(default, 10);
        WaitFor(() => Screen is not null);
        Settle();
        // The garden must not exist while the level screen is up; it is built after the screen has
        // been closed.
        Assert.Null(TownSlotManager.Instance.GetSlotMonoDataBySlotID(Garden));
        Assert.False(Find<TopUIViewLogic>().Prosperity.BoomingUpgradeAnim.GameObject.ActiveSelf);
        Screen.OnClickClose();

        // The level also makes room for a cleaner.
        WaitFor(() => Find<NpcEmployNpcSlotViewLogic>() is not null);
        Settle();
        Find<NpcEmployNpcSlotViewLogic>().OnClickClose();
        AssertTownAnswers();
        Assert.NotNull(TownSlotManager.Instance.GetSlotMonoDataBySlotID(Garden));
        Assert.NotEqual(before, TownCamera.Current.Transform.Position);
    }

    /// <summary>The same for who has only what the tasks themselves bring, and for who has more points than he needs.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Every_story_day_from_the_third_on_brings_a_level(bool isEager)
    {
        int points = 0, level = 1;
        foreach (var day in TownTaskModel.Rows.list.GroupBy(static task => task.Day))
        {
            // Days one and two add their points too, although no level is expected of them.
            points += day.Sum(static task => StoryDataManager.Instance.GetCosplayProsperityBySlotIdAndCosplayId(task.BuildID, 1)
                + task.RecipeID.Sum(static recipe => Models.cookBookModel.GetICookBookVOById(recipe).ProsperityReward));
            // Prosperity opens with the third day's last task.
            if (day.Key < 3)
                continue;
            int last = day.Max(static task => task.TaskID), left = isEager ? int.MaxValue : points;
            // `left` starts from the whole sum on each day and is lowered inside the predicate,
            // which works because `Count` runs the lazy query once. The task is tested first, so a
            // locked level takes no points. With prices 0, 30 and 40 and 50 points, `left` goes
            // 50, 20, -20, which makes two levels.
            int reached = Levels.Skip(1).TakeWhile(row => row.TaskID <= last && (left -= row.ProsperityNums) >= 0).Count();
            Assert.True(reached > level, $"Day {day.Key} brings no level.");
            level = reached;
        }
    }

    /// <summary>
    /// `Assert.All` passes the position as `level`, so this also guards the order by ID on which
    /// `Levels[n]` rests.
    /// </summary>
    [Fact]
    public void Every_costume_of_a_level_is_sold_for_that_level_only() => Assert.All(Levels, (row, level) =>
    {
        Assert.Equal((level, level), (row.ID, row.ProsperityLevel));
        foreach (var reward in row.Costumes)
        {
            var costume = StoryDataManager.Instance.GetCosplayItemByCoplayId(reward.reward_id, reward.reward_num);
            Assert.Equal((CosplayConsumeType.CCT_PROSPEROUSLEVEL, level), (costume.consumeType, costume.consumeNum));
        }
    });

    [Fact]
    public void Energy_catches_up_on_the_time_away_as_far_as_its_cap()
    {
        var model = Models.prosperityLevelModel;
        object shown = null;
        EventManager.Instance.AddEventListener(UserEventType.UPDATE_ENERGY_COUNTDOWN, (_, seconds) => shown = seconds);
        model.UpdateEnergyAddTime();
        Assert.Equal(ProsperityLevelModel.EnergyClosed, shown);

        Tasks.SetTaskDay(6, 0);
        // One energy takes 300 seconds. Away for 750, the player gets two and 150 towards the
        // next, so 25 becomes 27 with 150 to go. From 28, 750 lands on 30 with the countdown at
        // 150, whereas 950 would bring three, is cut to 30 and shows -1. A stock of 40 is neither
        // raised nor cut. A start that lies 50 in the future gives nothing and a full 300.
        foreach (var (had, away, has, seconds) in ((int, int, int, int)[])[(25, 750, 27, 150), (28, 950, 30, -1), (28, 750, 30, 150), (40, 900, 40, -1),
            (10, -50, 10, 300)])
        {
            Prosperity.JudgeEnergySysIsOpen();
            Models.itemDataModel.ChangeItemNum((int)EItemID.Energy, had - Count(EItemID.Energy));
            model.SetCountDownData(new() { countDownTime = TimeManager.Instance.GetTimeStamp(true) - away });
            model.InitModel();
            model.UpdateEnergyAddTime();
            Assert.Equal((has, seconds), (Count(EItemID.Energy), (int)shown));
        }
    }

    /// <summary>
    /// `Single` throws unless exactly one cell shows the level, so the screen must be open and the
    /// row among its cells.
    /// </summary>
    static ProsperityLevelInfoItemLogic Level(int level)
        => Screen.tableView.getTableCellList<ProsperityLevelInfoItemLogic>().Single(row => row.data.ID == level);

    /// <summary>
    /// The day is set before the points are given, because points are dropped as long as prosperity
    /// is not open. The level stays as set even when the points would pay for the next.
    /// </summary>
    static void Reach(int day, int level, int points)
    {
        Prosperity.ChangeProsperityPBData(new() { userProsperityLevel = level });
        Tasks.SetTaskDay(day, 0);
        Prosperity.ChangeProsperityNums(points, true, 0);
    }

    static void Open(OpenStatus mode)
    {
        Prosperity.ShowProsLevelInfoView(new() { openStatus = mode });
        Settle();
    }

    /// <summary>
    /// Frames run first because a mask can come up a moment after the action; waiting at once could
    /// end before it appears.
    /// </summary>
    static void Settle()
    {
        Frame.Run(0.5);
        WaitFor(() => !IsMasked);
    }
}
