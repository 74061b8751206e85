/*
 * Drives the game from outside, by frames, keys and taps, through loading, the Play button, the
 * story and the curtains between screens. The constructor starts the game, and WaitForPlay must
 * come before anything that needs the Play button or a loaded game. Events for analytics are
 * gathered in told, where tests look for the end of the story. Times are game seconds given to
 * Frame.Run, so a check between two runs looks at one moment of an animation.
 */
using QTK;

namespace Tests;

/// <summary>The whole way from the start to the first level, as fast as the machine can.</summary>
public sealed class ShellTests : World
{
    readonly List<string> told = [];

    static ViewManager Views => ViewManager.Instance;
    static LoadingMainViewLogic Loading => Find<LoadingMainViewLogic>();

    public ShellTests()
    {
        Content.Ready();
        Start();
    }

    void Start()
    {
        Store.Open();
        // Set before the game opens, so that its first events are heard, and set again with each
        // further start.
        AnalyticInit.Events = (name, values) => told.Add(name + values);
        VornelRestaurantMain.Open();
    }

    static T Find<T>() where T : class => GameObject.FindComponent<T>();

    /// <summary>Some of it is read beside the game, at its own pace.</summary>
    static void WaitForPlay()
    {
        // Each poll runs one frame, without which loading would not move on. After 30,000
        // milliseconds the wait gives up and the assertion fails.
        Assert.True(SpinWait.SpinUntil(static () =>
        {
            Frame.Tick();
            return Loading.loginBtn.ActiveSelf;
        }, 30000));
        Frame.Run(0.6);
    }

    static void PressEscape()
    {
        // Press and release both come before the tick, so one frame gets the whole keystroke.
        Input.PressKey(Key.Escape);
        Input.ReleaseKey(Key.Escape);
        Frame.Tick();
    }

    static void Tap(Component where)
    {
        // The tap goes through the pointer input at the component's place on the screen rather
        // than calling its handler, and lasts 0.1 seconds.
        var at = where.GetComponentInParent<Canvas>().RootCanvas.Camera.WorldToScreen(where.Transform.Position);
        Input.Press(new(at.X, at.Y));
        Frame.Run(0.1);
        Input.Release(new(at.X, at.Y));
        Frame.Run(0.1);
    }

    static Component PlayButton => Loading.loginBtn.GetComponentInChildren<AniButton>();

    [Fact]
    public void The_bar_only_grows_and_Play_comes()
    {
        var bar = Loading.DownLoadScrollbar.GetComponent<Slider>();
        float last = 0;
        bool hadTip = false;
        while (!Loading.isFinish)
        {
            Frame.Tick();
            // The bar may stand still but not fall, and must not jump by a fifth of its length or
            // more in a frame.
            Assert.True(bar.Value >= last);
            Assert.True(bar.Value - last < 0.2f);
            last = bar.Value;
            // It is enough that a tip with text was visible in one of the frames.
            hadTip |= Loading.TipsRandomLab.GameObject.ActiveSelf && Loading.TipsRandomLab.Value.Length > 0;
        }
        Assert.True(hadTip);
        Assert.Equal(1, Loading.DownLoadScrollbar.Size);
        Assert.Equal(13, Loading.totalProMax);
        WaitForPlay();
        Assert.Equal("Play", Loading.playBtnText.Value);
    }

    [Fact]
    public void The_back_key_waits_for_the_player_and_then_asks()
    {
        while (Loading.mState is not GameInit)
            Frame.Tick();
        // During GameInit the back key must do nothing. It may ask about quitting only once
        // isFinishInit is set.
        PressEscape();
        Assert.Null(Find<QuitGameAlertViewLogic>());
        while (!GameConst.isFinishInit)
            Frame.Tick();
        PressEscape();
        Assert.NotNull(Find<QuitGameAlertViewLogic>());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_new_player_sees_the_story_once_and_then_the_first_level(bool skips)
    {
        WaitForPlay();
        Tap(PlayButton);
        var story = Find<VornelLoginAnimation>();
        Assert.False(story.skipBtn.GameObject.ActiveSelf);
        Frame.Run(2.2);
        // While the story plays, the back key brings up the skip button, which is hidden at first,
        // instead of the question about quitting.
        PressEscape();
        Assert.Null(Find<QuitGameAlertViewLogic>());
        Assert.True(story.skipBtn.GameObject.ActiveSelf);
        if (skips)
            Tap(story.skipBtn);
        else
            Frame.Run(17.4);
        // With the doubled $ only the double braces are filled in, and the single ones belong to
        // the JSON. The type is 1 after skipping and 0 when the story ran out, and the event must
        // come exactly once.
        string end = $$"""g_CG_finish{"g_CG_type":{{(skips ? 1 : 0)}},"g_CG_Name":"VIDEO_Enter"}""";
        Assert.Single(told, end);
        Assert.True(ObjectManager.GetInstance().userDataModel.userDataVo.isFinishEnterGame);
        // The story is over but still on screen. Pointers are off meanwhile, and the back key
        // pressed now must have no effect either.
        Frame.Run(0.4);
        Assert.True(story.Exists());
        Assert.False(Pointers.Enabled);
        PressEscape();
        Frame.Run(1.3);
        Assert.False(story.Exists());
        Assert.True(Pointers.Enabled);
        Assert.Null(Loading);
        int coins = Coins;
        Assert.Equal(500, coins);

        // The same player starts once more: no story, and still 500 coins rather than 1000.
        Frame.Reset();
        Start();
        WaitForPlay();
        Tap(PlayButton);
        Assert.Null(Find<VornelLoginAnimation>());
        Assert.Equal(coins, Coins);
    }

    [Fact]
    public void A_story_that_is_missing_keeps_nobody_waiting()
    {
        WaitForPlay();
        int ends = 0;
        Views.ShowView<LoginVideoLogic>(new LoginVideoData { videoFilePath = "Video/none", endCallback = () => ends++ }, ViewManager.ViewLayer.POP, false);
        // The missing video and the press on skip can both end the view, so the calls are counted:
        // the callback must run once.
        Find<LoginVideoLogic>().OnClickSkipBtn();
        Frame.Run(0.2);
        Assert.Equal(1, ends);
        Assert.Null(Find<LoginVideoLogic>());
    }

    [Fact]
    public void Every_curtain_does_its_own_work_once()
    {
        WaitForPlay();
        var done = new List<string>();
        UILOGO2Logic.Show(null, () => done.Add("first"));
        Frame.Run(0.3);
        // Comes 0.3 seconds after the first curtain, before that one has done its work, and takes
        // its place: "first" is never added. The third is shown after the second has done its
        // work, so both of those are in the list.
        UILOGO2Logic.Show(null, () => done.Add("second"));
        Frame.Run(0.5);
        Assert.Equal(["second"], done);
        UILOGO2Logic.Show(null, () => done.Add("third"));
        Frame.Run(0.6);
        Assert.False(Pointers.Enabled || Views.backPressedActive);
        Frame.Run(1);
        Assert.Equal(["second", "third"], done);
        Assert.True(Pointers.Enabled && Views.backPressedActive);
        Assert.False(UILOGO2Logic.uiLogoModel.ActiveSelf);
    }

    [Fact]
    public void A_curtain_stays_down_until_all_is_done()
    {
        WaitForPlay();
        var done = new List<string>();
        long start = Clock.Tick;
        void Note(string what) => done.Add($"{what} {Clock.Tick - start}");
        // The second job throws. That must be reported as a fault without keeping the third from
        // running, and the callback "down" comes before all jobs.
        CutLoadingViewLogic.Show(new(), [() => Note("one"), () => throw new InvalidOperationException("two"), () => Note("three")], () => Note("down"));
        Frame.Run(0.9);
        Assert.Contains("two", Assert.Single(Faults));
        Faults.Clear();
        Assert.Equal(["down", "one", "three"], done.Select(line => line.Split(' ')[0]));
        // The mask still blocks touches after 0.9 seconds and goes together with the view.
        Assert.True(Views.GetTouchMaskVisible());
        Frame.Run(0.8);
        Assert.Null(Find<CutLoadingViewLogic>());
        Assert.False(Views.GetTouchMaskVisible());
    }

    static int Coins => ObjectManager.GetInstance().itemDataModel.GetItemNum((int)EItemID.Coin);
}
