/*
 * The main screen is driven by events, by static flags and by a clock that is moved by hand.
 * ComeHome restarts the game and keeps the new screen in home, on which the tests then look at
 * buttons, arrow and icons. Several tests hide home's buttons with a push event and bring them
 * back with a pop, so the two have to be paired. A second of play usually follows such an event,
 * because the buttons need time to move.
 */
using QTK;

namespace Tests;

/// <summary>Home: its buttons, who covers them, and the icons at its sides.</summary>
public sealed class MainScreenTests : GameWorld
{
    MainUIViewLogic home;

    static void Dispatch(UserEventType what, object data = null) => EventManager.Instance.DispatchEvent(what, data);

    public MainScreenTests()
    {
        Models.userDataModel.SetIsPlayFirstStory(false);
        ComeHome();
    }

    void ComeHome()
    {
        // The screen is looked up after the restart, since one found earlier would belong to the
        // game that ended.
        Restart();
        Frame.Run(1);
        home = Find<MainUIViewLogic>();
    }

    /// <summary>The arrow goes by the clock on the wall.</summary>
    static void Wait(int seconds)
    {
        // Moving the clock saves running all those seconds; the tenth of a second afterwards lets
        // the screen notice. Wait(0) merely gives it that chance.
        TimeManager.adjustTime += seconds;
        Frame.Run(0.1);
    }

    [Fact]
    public void Buttons_hide_while_something_covers_them()
    {
        Assert.Equal(("Level 1", true), (home.PlayBtnText.Value, home.m_SubVisible));
        Dispatch(UserEventType.MAIN_PUSH_SUB_UPDATE, MainUIInfoType.EMPTY);
        Dispatch(UserEventType.START_STORY);
        // This takes back the push, but the story still runs, so the buttons have to stay hidden
        // until that has ended too.
        Dispatch(UserEventType.MAIN_POP_SUB_UPDATE);
        Frame.Run(1);
        Assert.False(home.m_SubVisible);
        Dispatch(UserEventType.END_STORY);
        Dispatch(UserEventType.MAIN_POP_SUB_UPDATE);
        Frame.Run(1);
        Assert.True(home.m_SubVisible);
        // Being visible is not enough: the node that holds Play must also have moved back to its
        // resting height.
        Assert.Equal(0, home.PlayGameBtn.Transform.Parent.LocalPosition.Y);
    }

    [Fact]
    public void Whoever_leaves_a_level_while_it_opens_finds_a_live_top_bar()
    {
        LevelOptions.JumpTo(12);
        home.DoPlayGame();
        // This catches the moment at which the level has locked the bar but touches already work,
        // so that the back key comes while the level is still opening.
        WaitFor(() => Find<TopUIViewLogic>().mLockUI && Pointers.Enabled);
        Frame.Run(0.5);
        ViewManager.Instance.OnBackPressed();
        Frame.Run(1);
        Find<GameStageSettingViewLogic>().OnClickBackHome();
        WaitFor(() => home.m_SubVisible && Pointers.Enabled);
        // The menu opens only if the bar's button answers again, which is what a lock left behind
        // would prevent.
        Find<TopBarButtons>().OnClickMenu();
        Assert.NotNull(Find<MainMenuCatalogViewLogic>());
    }

    [Fact]
    public void Nothing_answers_between_a_video_and_its_reward()
    {
        // It starts as true so that a reward that never arrives fails the test as well.
        bool wasFree = true;
        Assert.True(SDKManager.Instance.ShowRewardVdeo("1", () => wasFree = !ViewManager.Instance.touchMaskActive));
        PhoneSheets.Confirm();
        Assert.Equal((false, false), (wasFree, ViewManager.Instance.touchMaskActive));
    }

    [Fact]
    public void An_arrow_helps_whoever_waits()
    {
        int first = Record.stage;
        // Past the last stage there is nothing to play, so even 11 seconds bring no arrow.
        Record.stage = GameDataModel.GetMaxStage() + 1;
        Wait(0);
        Wait(11);
        Assert.False(home.Arrow.PlayGameArrowNode.GameObject.ActiveSelf);
        Record.stage = first;
        // This lets the screen see the playable stage before the time counts. After 7 seconds the
        // arrow is still away, and 4 more, 11 in all, bring it.
        Wait(0);
        Wait(7);
        Assert.False(home.Arrow.PlayGameArrowNode.GameObject.ActiveSelf);
        Wait(4);
        Assert.True(home.Arrow.PlayGameArrowNode.GameObject.ActiveSelf);
        Dispatch((UserEventType)EventManager.EVENT_BTN_TOUCH_BEGIN);
        Assert.False(home.Arrow.PlayGameArrowNode.GameObject.ActiveSelf);
        // An open menu covers home, and then 13 seconds are not enough either.
        Find<TopBarButtons>().OnClickMenu();
        Wait(13);
        Assert.False(home.Arrow.PlayGameArrowNode.GameObject.ActiveSelf);
    }

    [Fact]
    public void An_icon_comes_and_goes_with_its_feature()
    {
        const MainUIButtonType update = MainUIButtonType.HotUpdate_position_Right;
        // The flag by itself changes nothing on screen; the check that follows reads it and moves
        // the icon.
        MainUIViewLogic.isShowHotUpdateUI = true;
        home.CheckRightTopPopShow(false);
        var icon = home.Icons.systemButtonMap[update];
        // A shown icon hangs in the right column. A hidden one is switched off and moved to the
        // cache, so it takes no place among the others.
        Assert.Equal((home.Icons.RightLayouParent, true), (icon.Transform.Parent, icon.ActiveInTree));
        MainUIViewLogic.isShowHotUpdateUI = false;
        home.CheckRightTopPopShow(false);
        Assert.Equal((home.Icons.cacheObjectParent, false), (icon.Transform.Parent, icon.ActiveSelf));

        // It closes while all are out of sight, and opens again after the others are back.
        MainUIViewLogic.isShowHotUpdateUI = true;
        home.CheckRightTopPopShow(false);
        Dispatch(UserEventType.MAIN_PUSH_SUB_UPDATE, MainUIInfoType.EMPTY);
        Frame.Run(1);
        // No check follows here on purpose: the flag falls while the buttons are away, and their
        // return has to cope with that.
        MainUIViewLogic.isShowHotUpdateUI = false;
        Dispatch(UserEventType.MAIN_POP_SUB_UPDATE);
        Frame.Run(1);
        MainUIViewLogic.isShowHotUpdateUI = true;
        home.CheckRightTopPopShow(false);
        Frame.Run(1);
        Assert.True(Sight.Shows(icon));

        // It comes back while another screen covers home, and waits there for the others.
        MainUIViewLogic.isShowHotUpdateUI = false;
        home.CheckRightTopPopShow(false);
        Dispatch(UserEventType.MAIN_PUSH_SUB_UPDATE, MainUIInfoType.EMPTY);
        Frame.Run(1);
        MainUIViewLogic.isShowHotUpdateUI = true;
        home.CheckRightTopPopShow(false);
        Frame.Run(1);
        Assert.False(Sight.Shows(icon));
        Dispatch(UserEventType.MAIN_POP_SUB_UPDATE);
        Frame.Run(1);
        Assert.True(Sight.Shows(icon));

        // Aligned, the left column stands at 55 and at the height of IconLeftOpen. Otherwise the
        // columns stand at 54 and -55, with the right one's Y 7 above the left one's.
        Dispatch(UserEventType.MAIN_SIDE_ICON_ALIGN, true);
        Assert.Equal((55, home.Icons.IconLeftOpen.AnchoredPosition.Y),
            (home.Icons.LeftLayouParent.AnchoredPosition.X, home.Icons.LeftLayouParent.AnchoredPosition.Y));
        Dispatch(UserEventType.MAIN_SIDE_ICON_ALIGN, false);
        Assert.Equal((54, -55), (home.Icons.LeftLayouParent.AnchoredPosition.X, home.Icons.RightLayouParent.AnchoredPosition.X));
        Assert.Equal(home.Icons.LeftLayouParent.AnchoredPosition.Y + 7, home.Icons.RightLayouParent.AnchoredPosition.Y);
    }

    [Fact]
    public void A_hard_level_looks_so()
    {
        // Level 5 is a hard one and 6 is not. No frame runs in between, so the button has to
        // change with the level at once.
        Progress.GotoStageLogic(5, 5);
        Assert.Equal(("Level 5", true), (home.PlayBtnText.Value, home.HardLook.ActiveSelf));
        Progress.GotoStageLogic(6, 6);
        Assert.False(home.HardLook.ActiveSelf);
    }
}
