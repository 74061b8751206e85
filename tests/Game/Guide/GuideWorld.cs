/*
 * Builds the state in which a chosen guide appears, for the tests that derive from it. Begin
 * finishes all other guides through Leave, runs the guide's entry in ways, and waits until the
 * guide plays. AwaitStep and Follow then take it step by step. The remaining methods are the
 * building blocks of the ways: they set stage, task, day or event directly and enter through the
 * game's own views. All of them work on one running game, so their order counts.
 */
using Look;
using QTK;

namespace Tests;

/// <summary>A player at home who has one guide still before them, and the way to the moment at which it comes.</summary>
public abstract class GuideWorld() : TaskWorld(true)
{
    /// <summary>
    /// Keyed by the guide's file name. The keys are also the test cases of All, so a new entry is
    /// tested at once, while Begin throws for a guide without one. The actions run only after Leave
    /// has finished the other guides.
    /// </summary>
    static readonly Dictionary<string, Action> ways = new()
    {
        ["Guide_5_018"] = () => OpenChallenge(2, 0),
        ["Guide_5_019"] = () => OpenChallenge(1, 1),
        ["Guide_5_020"] = () => OpenChallenge(2, 1),
        ["Guide_6_007"] = () => PlayChallenge(1),
        ["Guide_6_008"] = () => PlayChallenge(2),
        ["Guide_6_009"] = () => PlayChallenge(4),
        ["Guide_6_010"] = () => PlayChallenge(11),
        ["Guide_1_001_1"] = () => Play(1),
        ["Guide_1_001_2"] = () => Play(1),
        ["Guide_1_002"] = () => Play(2),
        ["Guide_1_003"] = () => Play(5, "pot", "post", "tsp"),
        ["Guide_3_002"] = () => Play(4),
        ["Guide_3_003"] = () => Play(6),
        ["Guide_3_004"] = () => Play(8),
        ["Guide_4_001"] = () => Play(5),
        ["Guide_4_002"] = () => Play(5, "tops"),
        ["Guide_1_010"] = () => Play(10),
        ["Guide_1_012"] = () => Play(12),
        ["Guide_1_020"] = () => Play(20, "team", "meat"),
        ["Guide_1_028"] = () => Play(28),
        ["Guide_1_040"] = () => Play(40),
        ["Guide_1_055"] = () => Play(55),
        ["Guide_1_070"] = () => Play(70),
        ["Guide_1_090"] = () => Play(94),
        ["Guide_1_110"] = () => Play(120),
        ["Guide_5_001"] = () =>
        {
            // The guide needs the reward of the win to be collected, not just the win.
            Play(1);
            Win().OnClickCollect();
        },
        ["Guide_2_002"] = () => RankingShowViewLogic.Open(new() { dataModel = PassSamples.Running(Models.rankingModel) }),
        ["Guide_5_016"] = () => RankingShowViewLogic.Open(new() { dataModel = PassSamples.Running(Models.easterPreheatModel) }),
        ["Guide_5_006"] = () =>
        {
            GoTo(2);
            DoTask(1);
        },
        ["Guide_5_007"] = () =>
        {
            // It comes on the win screen itself, so nothing is clicked there.
            Play(6);
            Win();
        },
        ["Guide_5_017"] = () =>
        {
            GoTo(2);
            OrderSamples.StartTakeaway().AddOwnItemNum(1);
            ViewManager.Instance.ShowView<TakeawayViewLogic>(null, ViewManager.ViewLayer.NORMAL, true);
        },
        ["Guide_5_022"] = () =>
        {
            OrderSamples.DiningCar();
            DiningCarViewLogic.Open(OrderScreenLogic.FromIcon);
        },
        ["Guide_7_003_1"] = () => DoTask(4),
        ["Guide_7_003_2"] = () => DoTask(5),
        ["Guide_7_004"] = () => DoTask(8),
        ["Guide_8_001"] = () => DoTask(12),
        ["Guide_6_001"] = OpenProsperity,
        ["Guide_6_005"] = () =>
        {
            // The three seconds let what follows the unlocking pass before prosperity is raised
            // and the node is tapped.
            OpenProsperity();
            Frame.Run(3);
            ProsperityLevelManager.Instance.ChangeProsperityNums(130, false, 0);
            Tap(GameObject.Find("BoomingNode").Transform);
        },
        ["Guide_7_009"] = () =>
        {
            Tasks.SetTaskDay(1, 4);
            Find<MainUIViewLogic>().DoCosplay();
        },
        ["Guide_3_001"] = () => ComeBackOn(9),
        ["Guide_5_015"] = () =>
        {
            Models.exchangeModel.StartLocalRun(1);
            // The id of the item is read from the model's data, so the run has to be started
            // first.
            Models.itemDataModel.ChangeItemNum(Models.exchangeModel.modelData.itemId, 500);
            ExchangeNewViewLogic.Show(ExchangeNewViewData.FromIcon);
        },
        ["Guide_10_001"] = () =>
        {
            GoTo(26);
            DeveloperOption.Find("ShowPackIcons").Press();
            // The offer is shown for a second and closed again; the guide is awaited only after
            // that.
            var offer = ViewManager.Instance.ShowView<IceGiftViewLogic>(new IceGiftViewData(), ViewManager.ViewLayer.POP, true);
            Frame.Run(1);
            ViewManager.Instance.CloseView(offer, true);
        },
        ["Guide_2_005"] = () =>
        {
            OfferTownEvents();
            OpenHub();
        },
        ["Guide_2_006"] = () =>
        {
            // The events are offered first, then one is started and initialised, and only then is
            // its view opened.
            OfferTownEvents();
            SceneEventSamples.Started();
            SceneEventManager.Instance.InitEvent();
            Models.sceneEventModel.ShowSubEventView(0);
        },
        ["Guide_13_001"] = () =>
        {
            SeasonSamples.Track();
            Models.halloweenModel.SetHalloweenProgressNum(5, 0, 0, 0);
            HalloweenViewLogic.Open();
        },
        ["Guide_16_001"] = () =>
        {
            SeasonSamples.Tree();
            ChristmasPreheatViewLogic.Open();
        },
        ["Guide_17_001"] = () =>
        {
            GoTo(31);
            // The clock is set before the restart, so the game starts up on a day of the season;
            // the view is shown only once the model reports it open.
            WallClock.Set(new(2026, 3, 30, 12, 0, 0));
            Restart();
            WaitFor(Models.commonEasterConversionModel.CheckOpen);
            ViewManager.Instance.ShowView<EasterViewLogic>(null, ViewManager.ViewLayer.NORMAL, true);
        },
        ["Guide_18_001"] = () =>
        {
            NewYearAndEasterSamples.NewYear();
            NewYearShowViewLogic.Open();
        },
        ["Guide_5_021"] = () =>
        {
            ChanceSamples.Board();
            ViewManager.Instance.ShowView<RichmanViewLogic>(null, ViewManager.ViewLayer.NORMAL, true);
        },
        ["Guide_9_001"] = () => ComeBackOn(5),
        ["Guide_9_002"] = () => ComeBackOn(10),
    };

    public static TheoryData<string> All => [.. ways.Keys];

    protected static GuideManager Guides => GuideManager.Instance;

    /// <summary>All guides but these are finished.</summary>
    protected static void Leave(params string[] guides)
    {
        // The list is emptied before the rows are finished, so guides named here are open even if
        // they were finished before. A name that matches no row has no effect: Leave("x") finishes
        // all. Init comes last and so starts from the new state.
        SeenSave.KnowsGuides = false;
        Guides.mGuideModel.GuideVO.list.Clear();
        foreach (var row in Guides.mGuideList.Where(row => !guides.Contains(row.FileName)))
            Guides.FinishGuide(row.FileName);
        Guides.Init();
    }

    protected static void Begin(string guide)
    {
        // Comes first, as other guides could otherwise start on the way and be taken for this one.
        // ReadOn keeps stories from holding up the wait.
        Leave(guide);
        ways[guide]();
        WaitFor(Guides.IsPlayGuide, ReadOn);
    }

    /// <returns>False when the guide has ended instead.</returns>
    protected static bool AwaitStep()
    {
        // Waits for either outcome, a step to follow or the end of the guide. It looks again after
        // 0.7 seconds, because the guide may have ended meanwhile.
        WaitFor(() => !Guides.IsPlayGuide() || GuideFollower.Shown() is not null);
        Frame.Run(0.7);
        return GuideFollower.Shown() is not null;
    }

    protected static void Follow()
    {
        GuideFollower.Follow(Frame.Tick);
        // A pause after the touch, so that the next AwaitStep is less likely to meet the step just
        // done.
        Frame.Run(0.3);
    }

    /// <summary>
    /// The words are for guides that come in the middle of a level, such as Guide_4_002 after
    /// "tops". The second after each lets the board take it in.
    /// </summary>
    protected static void Play(int stage, params string[] words)
    {
        GoTo(stage);
        Find<MainUIViewLogic>().DoPlayGame();
        WaitFor(() => IsPlaying);
        foreach (string word in words)
        {
            Swipe(word);
            Frame.Run(1);
        }
    }

    static void OpenChallenge(int version, int won)
    {
        ChallengeSamples.Open(version, won);
        Models.challengeLevelModel.OpenChallengeView(true);
    }

    static void PlayChallenge(int level)
    {
        GoTo(35);
        // All levels before this one count as won: for level 4 that is 3. The table type is
        // switched before the level is loaded.
        ChallengeSamples.Open(2, level - 1);
        GameViewLogicData.Instance.GameCsvType = GameCSVType.Challenge;
        Progress.LoadChallengeGameVO(Models.challengeLevelModel.GetStageIdByLevelId(level));
        Progress.DoPlayStageLogic();
    }

    protected static void GoTo(int stage)
    {
        // The table that holds the stage is loaded before its id is looked up.
        CsvDataCached.LoadGamePlayData(CsvDataCached.FileNumber(stage));
        Progress.GotoStageLogic(stage, Progress.GetStageId(GameCSVType.MainLine, stage));
    }

    protected static void DoTask(int task)
    {
        // Tasks count from 1, with six to a day. Task 8 gives day 2 with one done before it, and
        // task 18 gives day 3 with five done.
        Tasks.SetTaskDay((task - 1) / 6 + 1, (task - 1) % 6);
        // Set before the hub opens, so the task can't fail for want of stars.
        SetStars(9);
        OpenHub();
        Row(task).AutoTaskRun();
    }

    static void OpenProsperity()
    {
        // Task 18 is the last of day 3, so the day can be ended right after it. Both waits also
        // need the mask gone, since a masked screen takes no click.
        DoTask(18);
        WaitFor(() => TaskViewLogic.isOpen && !IsStorying && !IsMasked, ReadOn);
        EndDay();
        WaitFor(() => Find<BoomingNode_baiotiLogic>() is not null && !IsMasked, ReadOn);
        Find<BoomingNode_baiotiLogic>().OnClickUnLock();
    }

    static void OfferTownEvents()
    {
        OpenProsperity();
        Frame.Run(3);
        SceneEventSamples.Offered();
    }

    static void ComeBackOn(int day)
    {
        GoTo(9);
        Tasks.SetTaskDay(day, 0);
        // These guides greet a returning player, so the day is set first and the game is then
        // opened anew.
        Restart();
    }

    static void ReadOn()
    {
        // One turn of waiting: it answers a story that stands in the way, or else lets a frame
        // pass. Once a guide plays, it no longer answers, so the guide stays at its first step for
        // the test.
        if (!Guides.IsPlayGuide() && IsStorying)
            StoryWorld.Answer();
        else
            Frame.Tick();
        // A completed cook book would also stop the way; it is closed only when no mask lies over
        // it.
        if (!IsMasked)
            Find<CookBookCompleteViewLogic>()?.OnClimClick();
    }
}
