/*
 * Shared reward views are opened with small lists of items, and the tests follow both the money
 * and the picture: what is paid, how often, and what flies where. Payment and display are
 * separate, so the stored count may be ahead of the number in the top bar until the coins have
 * landed. Buttons are often pressed twice in one frame to show that a claim counts once. OpenChest
 * and Tap serve several tests, and the waits in seconds are tied to the length of the animations.
 */
using QTK;

namespace Tests;

/// <summary>The chest, the list, the bubble and the help that all features share.</summary>
public sealed class RewardDialogTests : HomeWorld
{
    /// <summary>
    /// Eleven kinds, among them two of 1004, which is the money counted below.
    /// </summary>
    const string Eleven = "1001;10|1002;1|1004;2|1011;3|1012;4|1017;1|2001;1|2002;2|2003;3|2102;1|5001;4";

    static TaskView_openbox_nodeLogic OpenChest(string items, float video = 0)
        => Open<TaskView_openbox_nodeLogic>(new TaskView_openbox_nodeData { RewardList = Items(items), boxType = 1, haveVideoDouble = video });

    /// <summary>
    /// No frame runs after the release. Whatever the caller opens next is therefore already there
    /// when the release is handled.
    /// </summary>
    static void Tap()
    {
        Input.Press(new(300, 600));
        Frame.Tick();
        Input.Release(new(300, 600));
    }

    [Fact]
    public void A_chest_has_paid_once_when_the_game_ends_as_it_opens()
    {
        int coins = Count(EItemID.Coin);
        var chest = OpenChest("1001;70|1002;1|1004;5");
        // The cells stand in another order than the list: here 1004 comes first and 1001 last.
        Assert.Equal([1004, 1002, 1001], chest.awardList.Select(cell => cell.ItemVo.id));
        chest.ClickClose();
        // The click comes while the chest is still opening and must not remove it.
        Assert.True(chest.Exists());
        Frame.Tick();
        // The game ends one frame after the click, long before anything could fly. The 70 coins
        // must have been saved by then, and must not be paid again after the restart.
        Restart();
        Frame.Run(2);
        Assert.Equal((coins + 70, 5), (Count(EItemID.Coin), Count(EItemID.Money)));
    }

    /// <summary>
    /// The rows cover no reward, one reward, a reward of zero pieces and more than fit in one row,
    /// each with another box type.
    /// </summary>
    [Theory]
    [InlineData("", 0)]
    [InlineData("1001;30", 1)]
    [InlineData("1001;0", 3)]
    [InlineData(Eleven, 7)]
    public void Every_chest_ends_with_touches_working(string items, int boxType)
    {
        int claims = 0, coins = Count(EItemID.Coin);
        var rewards = Items(items);
        var chest = Open<TaskView_openbox_nodeLogic>(new TaskView_openbox_nodeData { RewardList = rewards, boxType = boxType, EndCallback = () => claims++ });
        Frame.Run(1.3);
        Assert.Equal((rewards.Count, false), (chest.awardList.Count, MainScreen.m_SubVisible));
        chest.ClickClose();
        // The second click claims nothing more. Touches stay masked and pop-ups held back until
        // the rewards have flown.
        chest.ClickClose();
        Assert.Equal((1, true, false), (claims, ViewManager.Instance.GetTouchMaskVisible(), MainPopManager.Instance.CanPop));
        Frame.Run(3.9);
        // A day's gift leads back to the tasks.
        Assert.Equal(boxType == 0, TaskViewLogic.isOpen);
        // The task view may never have been opened, and while it is open home is not free.
        TaskViewLogic.taskLogic?.CloseView(false);
        AssertHomeIsFree();
        Assert.Null(Find<AwardItemLogic>());
        // A list without coins adds nothing, so a missing entry counts as zero.
        Assert.Equal(coins + (rewards.Find(reward => reward.id == 1001)?.num ?? 0), Count(EItemID.Coin));
        Assert.All(rewards, reward => Assert.True(Models.itemDataModel.GetItemGetMap(reward.id) >= reward.num));
    }

    /// <summary>
    /// The video may end before the chest is claimed or after it, and the sum must be the same.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_video_doubles_once_and_leaves_the_openers_list_alone(bool claimsFirst)
    {
        var chest = OpenChest("1004;5", 1);
        Frame.Run(1.3);
        if (claimsFirst)
            chest.ClickClose();
        chest.OnVideoWatched();
        // The reward of 5 becomes 10 and not 15, though the video is reported twice. The opener's
        // list still says 5, so the doubling must not be written into it.
        chest.OnVideoWatched();
        Frame.Run(2);
        Assert.Equal((10, 10, 5), (Count(EItemID.Money), Models.itemDataModel.GetItemGetMap(1004), chest.Data.RewardList[0].num));
        AssertHomeIsFree();
    }

    /// <summary>
    /// No row here holds more than five. Three plain rewards make 2 and 1, six extras make 5 and 1,
    /// and three plain with five extras make 4, 1 and 3.
    /// </summary>
    [Theory]
    [InlineData(3, 0, "2 1")]
    [InlineData(0, 5, "2 3")]
    [InlineData(0, 6, "5 1")]
    [InlineData(0, 11, "5 5 1")]
    [InlineData(3, 5, "4 1 3")]
    [InlineData(17, 0, "5 5 5 2")]
    public void The_list_sets_its_rewards_in_rows(int plain, int extras, string rows) => Assert.Equal(rows, string.Join(' ', RewardRows.OfList(
        [.. Enumerable.Range(0, plain).Select(_ => new ItemVO())],
        [.. Enumerable.Range(0, extras).Select(_ => new ItemRewardVO { itemType = ItemRewardType.Ads })]).Select(row => row.Count)));

    /// <summary>
    /// Both flags are needed for payment: the list holds two of 1004, and with either flag off none
    /// of them arrive.
    /// </summary>
    [Theory]
    [InlineData(true, true, 2)]
    [InlineData(false, true, 0)]
    [InlineData(true, false, 0)]
    public void The_list_pays_unless_told_not_to(bool adds, bool changes, int diamonds)
    {
        int closed = 0;
        var list = Open<CommonReceiveRewardsViewLogic>(new CommonReceiveRewardsViewData
        {
            rewardList = Items(Eleven), isAddReward = adds, changeReward = changes, callBack = () => closed++,
            itemRewardList = [new() { itemType = ItemRewardType.Ads, itemValue = 30 }],
        });
        // Eleven items and one extra make twelve cells, enough for the scrolling view. The extra
        // stands first.
        Assert.Equal((diamonds, 12, true), (Count(EItemID.Money), list.awardList.Count, list.ScrollView.GameObject.ActiveSelf));
        Assert.Equal("30 days", list.awardList[0].Cell.Text.Value);
        Frame.Run(1);
        // The back key neither closes the list nor runs its callback; that takes the button, and
        // two clicks run it once.
        ViewManager.Instance.OnBackPressed();
        Assert.Equal(0, closed);
        list.onClickClamBack();
        list.onClickClamBack();
        Assert.Equal(1, closed);
        // What it held flies to where it is kept.
        Frame.Run(3);
        Assert.Null(Find<AwardItemLogic>());
        AssertHomeIsFree();
    }

    /// <summary>In the shop Play is out of sight, and while looks are revealed all counters are.</summary>
    [Theory]
    [InlineData(true, true)]
    [InlineData(true, false)]
    [InlineData(false, false)]
    public void What_a_list_held_flies_only_to_what_is_in_sight(bool seesCoins, bool seesPlay)
    {
        // Home's own object is the key of this entry in the bar, so it decides which counters are
        // in sight before the list opens.
        TopUIViewLogic.PushSub(new() { cKey = MainScreen.GameObject, uiList = seesCoins ? TopUIViewLogic.AllSubList : TopUIViewLogic.EmptySubList }, false);
        Send(UserEventType.MAIN_PUSH_SUB_UPDATE, seesPlay ? MainUIInfoType.ALL : MainUIInfoType.EMPTY);
        var list = Open<CommonReceiveRewardsViewLogic>(new CommonReceiveRewardsViewData { rewardList = Items("2002;2|1001;7") });
        Frame.Run(1.5);
        var prop = list.awardList[0].Cell.Transform;
        var place = prop.Position;
        list.onClickClamBack();
        Frame.Run(0.3);
        // Soon after the claim, coins are on their way only if their counter is in sight, and the
        // prop has left its place only if Play is.
        Assert.Equal((seesCoins, seesPlay), (Find<CommonRewardViewLogic>() is not null, prop.Position != place));
        Frame.Run(3);
        // The number in the bar must be right at the end even when no coins flew to it.
        Assert.Equal($"{Count(EItemID.Coin)}", Bar.Counters.GoldText.Value);
    }

    [Fact]
    public void What_a_list_only_repeats_flies_too_but_is_not_counted_again()
    {
        var list = Open<CommonReceiveRewardsViewLogic>(new CommonReceiveRewardsViewData { rewardList = Items("2002;2|1001;7"), changeReward = false });
        Frame.Run(1.5);
        // The places are noted before the claim, to show afterwards that both cells have moved.
        var places = list.awardList.ConvertAll(static item => item.Cell.Transform.Position);
        string coins = $"{Count(EItemID.Coin)}";
        list.onClickClamBack();
        Frame.Run(0.3);
        Assert.All(list.awardList.Zip(places), static pair => Assert.NotEqual(pair.Second, pair.First.Cell.Transform.Position));
        // The number is compared in every frame for 180 frames, since a rise that is later taken
        // back would be missed by one check at the end.
        for (int i = 0; i < 180; i++)
        {
            Assert.Equal(coins, Bar.Counters.GoldText.Value);
            Frame.Tick();
        }
    }

    /// <summary>The second waits until the look of the first has been seen.</summary>
    [Fact]
    public void Lists_that_arrive_at_once_are_paid_at_once_and_shown_one_after_the_other()
    {
        var first = Open<CommonReceiveRewardsViewLogic>(new CommonReceiveRewardsViewData
        {
            rewardList = Items("1001;5"), isMoreCreate = true, itemRewardList = [new() { itemType = ItemRewardType.Cosplay, id = 1205, itemValue = 108 }],
        });
        // The count is taken after the first list has paid, so what is still to come is the 7 of
        // the second.
        int coins = Count(EItemID.Coin);
        var second = Open<CommonReceiveRewardsViewLogic>(new CommonReceiveRewardsViewData { rewardList = Items("1001;7") });
        Frame.Run(1);
        // The second list is paid while it is still hidden behind the first.
        Assert.Equal((coins + 7, true, false), (Count(EItemID.Coin), first.GameObject.ActiveInTree, second.GameObject.ActiveInTree));
        first.onClickClamBack();
        // Closing the first does not bring the second at once, so the test waits for it without a
        // fixed time.
        Assert.False(second.GameObject.ActiveInTree);
        WaitFor(() => second.GameObject.ActiveInTree);
        Frame.Run(1);
        // The bar still leaves out the 7 that are already in the count; it catches up when the
        // second list is claimed.
        Assert.Equal($"{coins}", Bar.Counters.GoldText.Value);
        second.onClickClamBack();
        Frame.Run(3);
        Assert.Equal($"{coins + 7}", Bar.Counters.GoldText.Value);
        AssertHomeIsFree();
    }

    [Fact]
    public void A_bubble_outlives_the_tap_that_opened_it_but_not_the_next()
    {
        // The release of this tap is handled only when the bubble is already open, and it must not
        // close it.
        Tap();
        var bubble = Open<CosplayRewardViewLogic>(new CosplayRewardViewData { rewardList = Items("2102;1") }, true);
        // This one ignores taps and leaves after 3 seconds: it is there after about 2 and gone
        // after about 3.5.
        var kept = Open<CosplayRewardViewLogic>(new CosplayRewardViewData { isClickClose = false, autoClose = 3 });
        Frame.Run(1);
        Assert.Equal("24h", bubble.GetComponentInChildren<AwardItemLogic>().timerText.Value);
        Tap();
        Frame.Run(1);
        Assert.Equal((false, true), (bubble.Exists(), kept.Exists()));
        Frame.Run(1.5);
        Assert.False(kept.Exists());
    }

    [Fact]
    public void A_bubble_outlives_the_double_click_that_put_it_in_place_of_another()
    {
        static void Show() => ViewManager.Instance.ShowView<CosplayRewardViewLogic>(null, ViewManager.ViewLayer.POP, true);

        // An invisible button, large enough to lie under the tap, opens the bubble again with each
        // click.
        var opener = new GameObject("Opener", true);
        opener.Transform.SetParent(ViewManager.Instance.canvas.Transform.Find("NormalLayer"), false);
        opener.AddComponent<NoDrawingImage>().RectTransform.SetSize(new(2000, 3000));
        opener.AddComponent<Button>().Click.Add(Show);
        Show();
        Frame.Run(1);
        // The first tap replaces the bubble that is open, and the second follows 0.05 seconds
        // later. Some bubble must be left after that.
        Tap();
        Frame.Run(0.05);
        Tap();
        Frame.Run(0.5);
        Assert.NotNull(Find<CosplayRewardViewLogic>());
    }

    [Fact]
    public void Help_closes_only_once_it_is_there_and_also_without_its_clips()
    {
        int closed = 0;
        var help = Open<StarObtainViewLogic>(new HelpViewData { CloseCallBack = () => closed++ }, true);
        // Help is still arriving, so this click is ignored and the callback has not run when the
        // steps are counted.
        help.OnCloseClick();
        Frame.Run(1.5);
        Assert.Equal((0, 3), (closed, help.Step.Count(step => step.ActiveSelf)));
        // Without its animation there is no clip to wait for, and closing must still run the
        // callback once and free home.
        help.anim = null;
        help.OnCloseClick();
        AssertHomeIsFree();
        Assert.Equal(1, closed);
    }

    [Fact]
    public void Whoever_lacks_a_star_is_led_into_the_level()
    {
        Open<StarLackAlertViewLogic>().OnClickGotoLevel();
        // Entering the level takes some time, so the test waits until play has begun.
        WaitFor(() => IsPlaying);
    }
}
