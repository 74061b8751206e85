/*
 * Checks the queue of turns at home: callers ask for a HomeTurn with an action, and the action
 * runs once home is free, in the order of the enum. A view opened by an action holds up the turns
 * behind it until it closes. The other tests cover what happens around that queue: delayed
 * pop-ups, rewards still in flight, and dialogs left open when the player goes into a level or
 * comes back.
 */
using QTK;

namespace Tests;

/// <summary>What opens by itself at home, and what becomes of it when the player goes elsewhere.</summary>
public sealed class HomeTurnTests : HomeWorld
{
    readonly List<HomeTurn> came = [];

    static MainPopManager Pops => MainPopManager.Instance;

    [Fact]
    public void Each_waits_until_home_is_free_and_the_most_important_goes_first()
    {
        BeAlone();
        QuitGameAlertViewLogic.Ask();
        // Asked for in reverse, so the order in came can only be the queue's own and not the order
        // of asking.
        foreach (var turn in Enum.GetValues<HomeTurn>().Reverse())
            Pops.Turns.Ask(turn, () =>
            {
                came.Add(turn);
                // This turn opens a real view, so the later ones must stop here until it is
                // closed.
                if (turn == HomeTurn.Recipe)
                    CommonCompleteViewLogic.showLevelOver();
            });
        Frame.Run(2);
        // The quit dialog is still open, so two seconds pass without a single turn.
        Assert.Empty(came);
        Find<QuitGameAlertViewLogic>().OnCancel();
        Frame.Run(4);
        Assert.Equal([HomeTurn.Ending, HomeTurn.PetName, HomeTurn.Recipe], came);
        Find<CommonCompleteViewLogic>().onClickClose();
        Frame.Run(4);
        Assert.Equal(Enum.GetValues<HomeTurn>(), came);
    }

    [Fact]
    public void A_pop_up_that_was_about_to_open_waits_for_the_screen_that_came_first()
    {
        BeAlone();
        Pops.AddMainPop(new() { popId = MainPopId.TASK, isForcePop = true });
        Pops.PopShowUpdate(true);
        // The pop-up was asked for with a delay. The cook book opens within it, so the task view
        // has to wait until the book is closed.
        Frame.Run(0.4);
        MainScreen.showCookBookView();
        Frame.Run(3);
        Assert.False(TaskViewLogic.isOpen);
        Find<CookBookViewLogic>().OnCloseClick();
        WaitFor(static () => TaskViewLogic.isOpen);
    }

    [Fact]
    public void Between_two_pop_ups_no_button_comes_that_could_not_be_pressed_and_what_flies_arrives_first()
    {
        BeAlone();
        Pops.Turns.Ask(HomeTurn.PopUps, static () => Open<MailViewLogic>());
        Frame.Run(1);
        // Asked for while the first mail view is open, so it is due as soon as that one closes.
        Pops.Turns.Ask(HomeTurn.PopUps, static () => Open<MailViewLogic>());
        Models.itemDataModel.OpenRewardView(new() { id = (int)EItemID.Coin, num = 50 });
        Find<MailViewLogic>().CloseView(false);
        Frame.Tick();
        WaitFor(static () =>
        {
            // Checked on each poll until the second view is there, so even a short return of the
            // buttons would fail the test.
            Assert.False(MainScreen.m_SubVisible);
            return Find<MailViewLogic>() is not null;
        });
        // The counter already equals the stock when the view appears, so the 50 coins landed
        // before it opened.
        Assert.Equal(Find<TopUIViewLogic>().Counters.GoldText.Value, $"{Count(EItemID.Coin)}");
        Frame.Run(1);
        Find<MailViewLogic>().CloseView(false);
        Frame.Run(0.5);
        AssertHomeIsFree();
    }

    [Fact]
    public void Dialogs_close_with_their_place_and_rewards_are_still_shown_at_home()
    {
        BeAlone();
        Open<MailViewLogic>(animate: true);
        ViewManager.Instance.ShowView<CommonReceiveRewardsViewLogic>(
            new CommonReceiveRewardsViewData { rewardList = Items("1001;5") }, ViewManager.ViewLayer.POP, false);
        Progress.DoPlayStageLogic();
        // Entering a level closes both dialogs. The reward is not lost: it is open again after
        // GoHome below.
        Assert.Equal((false, null), (IsOpen<MailViewLogic>(), Find<CommonReceiveRewardsViewLogic>()));

        WaitFor(static () => IsPlaying);
        Find<GameUIViewLogic>().DoCloseView();
        Assert.True(IsOpen<GameStageSettingViewLogic>());
        var results = Win();
        // Winning closes the settings dialog, just as going home closes the shop that was opened
        // over the results.
        Assert.False(IsOpen<GameStageSettingViewLogic>());
        ShopViewLogic.Open(EnterShopViewWay.Initiative_Enter);
        results.CloseView(false);
        ResultsFlyOut.GoHome();
        Assert.Equal((false, true), (IsOpen<ShopViewLogic>(), Find<CommonReceiveRewardsViewLogic>() is not null));
    }

    static bool IsOpen<T>() => ViewManager.viewLogicList.Exists(static view => view is T);
}
