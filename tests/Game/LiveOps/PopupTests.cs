/*
 * Tests the order, limit and blocking of the pop-up queue without opening real views. Ask puts a
 * Noted pop in place of the real one and queues a request, and Noted writes its id to shown
 * instead of opening a screen. As no view closes, the tests go on by sending MAIN_POP_CLOSE_SHOW
 * or by calling PopShowUpdate again. The constructor restarts the game and empties the queue, so
 * that only the test's own requests count.
 */
using QTK;

namespace Tests;

/// <summary>What pops up at home, and in which order.</summary>
public sealed class PopupTests : GameWorld
{
    readonly List<MainPopId> shown = [];

    sealed class Noted(MainPopId id, List<MainPopId> shown) : MainPop(id)
    {
        public override void Open(MainPopCheckData request) => shown.Add(Id);
    }

    static MainPopManager Pops => MainPopManager.Instance;

    public PopupTests()
    {
        // Set before the restart, so that the game comes up with the first story already behind
        // it.
        Models.userDataModel.SetIsPlayFirstStory(false);
        Restart();
        Frame.Run(2);
        // The two seconds at home may have queued pop-ups of their own. They are dropped here
        // before the scene is set by hand.
        Pops.ExitUpdatePopList();
        Pops.currentSceneType = CurrentSceneType.MAIN;
    }

    void Ask(MainPopId id, bool isForced = false)
    {
        // The replacement must be in place before the request is shown, or the real view would
        // open.
        Pops.Pops[id] = new Noted(id, shown);
        Pops.AddMainPop(new() { popId = id, isForcePop = isForced });
    }

    [Fact]
    public void Three_show_in_their_order_and_a_forced_one_besides()
    {
        // Asked for out of order and with SIGN twice. SIGN shows once, WHEEL gets no place among
        // the three, and the forced request comes in addition to them.
        foreach (var id in new[] { MainPopId.RICHMAN, MainPopId.WHEEL, MainPopId.SIGN, MainPopId.DINING_CAR, MainPopId.SIGN })
            Ask(id);
        Ask(MainPopId.Challenge_Unlock_Stage, true);
        Pops.CanPop = false;
        Pops.PopShowUpdate(false);
        Assert.Empty(shown);
        Pops.CanPop = true;
        // Six closings are more than the four pop-ups need, so the extra ones must do no harm.
        for (int i = 0; i < 6; i++)
            EventManager.Instance.DispatchEvent(UserEventType.MAIN_POP_CLOSE_SHOW, null);
        Assert.Equal([MainPopId.SIGN, MainPopId.DINING_CAR, MainPopId.RICHMAN, MainPopId.Challenge_Unlock_Stage], shown);
        Assert.True(Pops.IsShowPopOver());
    }

    [Fact]
    public void Offers_come_last()
    {
        var order = Pops.m_PopOrderList.Select(place => place.popId).ToList();
        int first = order.FindIndex(Interruptions.Offers.Contains);
        // From the first offer to the end there may be nothing but offers. The list must hold at
        // least one, since an index of -1 would make the slice fail.
        Assert.All(order[first..], id => Assert.Contains(id, Interruptions.Offers));
        Assert.Equal(order.Distinct(), order);
    }

    [Fact]
    public void None_comes_during_a_story_or_a_guide()
    {
        Ask(MainPopId.SIGN, true);
        GuideManager.Instance.mIsOpenGuide = true;
        // Even a forced request is held back by a story or a guide. It stays queued through both
        // and shows in the third round, when neither is on.
        foreach (var (story, guide, count) in ((bool, bool, int)[])[(true, false, 0), (false, true, 0), (false, false, 1)])
        {
            (QZStoryManager.Instance.isStorying, GuideManager.Instance.HasOpenGuide) = (story, guide);
            Pops.PopShowUpdate(false);
            Assert.Equal(count, shown.Count);
        }
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 0)]
    public void Touches_wait_for_a_delayed_one_and_come_back(bool leaves, int count)
    {
        Ask(MainPopId.SIGN);
        Pops.PopShowUpdate(true);
        Assert.True(ViewManager.Instance.GetTouchMaskVisible());
        if (leaves)
            Pops.ExitUpdatePopList();
        Frame.Run(1);
        // Leaving during the delay cancels the pop-up, so the count is 0, but the touch mask must
        // still go and the queue must be free again.
        Assert.Equal((count, false, true), (shown.Count, ViewManager.Instance.GetTouchMaskVisible(), Pops.isCanPop));
    }

    [Fact]
    public void A_mark_holds_until_midnight_and_over_a_restart()
    {
        const int easter = (int)MainPopId.EASTER;
        WallClock.Set(new(2025, 3, 12, 23, 59, 0));
        Assert.Equal(MainPopModel.NeverShown, Models.mainPopModel.CheckPopSign(easter));
        Models.mainPopModel.SavePopSign(easter);
        Restart();
        Assert.Equal(MainPopModel.ShownToday, Models.mainPopModel.CheckPopSign(easter));
        // One minute after 23:59 is a new day, so the mark counts as earlier although hardly any
        // time has passed.
        WallClock.Skip(TimeSpan.FromMinutes(1));
        Assert.Equal(MainPopModel.ShownEarlier, Models.mainPopModel.CheckPopSign(easter));
    }
}
