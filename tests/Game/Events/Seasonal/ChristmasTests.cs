/*
 * Leads a player through the Christmas event, from its eve in early December to the following
 * year, by setting the date and calling the handlers of its buttons. ComeBack restarts the game at
 * noon of a day and clears other pop-ups, so each test begins with it before it opens a view.
 * Progress is either added to the model directly or earned by playing a board, and the looks owned
 * and worn in the town show the outcome.
 */
using QTK;

namespace Tests;

public sealed class ChristmasTests : SeasonWorld
{
    const int Look = 102;

    static ChristmasModel Model => Models.christmasModel;
    /// <summary>
    /// Waits until the reward view is open and still, so it can't be used to check that the view is
    /// closed.
    /// </summary>
    static List<ChristmasPreheatRewardItemLogic> Rows
        => Shown<ChristmasPreheatRewardViewLogic>().GameObject.GetComponentsInChildren<ChristmasPreheatRewardItemLogic>();

    [Fact]
    public void From_its_eve_to_the_next_year()
    {
        ComeBack(2025, 12, 1);
        Assert.Equal((CosplayChooseType.Christmas, false), (Dressing, OpenTree().GoBtn.ActiveSelf));
        Find<ChristmasPreheatViewLogic>().OnClilckClose();
        Find<ChristmasGiftIconViewLogic>().OnClickUI();
        Assert.False(Shown<ChristmasGiftViewLogic>().BuyButton.ActiveSelf);
        Find<ChristmasGiftViewLogic>().OnClilckPreview();
        EndPreview();
        Shown<ChristmasGiftViewLogic>();

        // The eve's closing day is the first of Christmas.
        ComeBack(2025, 12, 11);
        // One level short of the quota, so that the single level played below completes it.
        Model.DebugAddPassStageCount(Model.mLevellimit - 1);
        Send(UserEventType.SCENE_CLICK_EVENT, Find<ChristmasMouldLogic>().GetComponent<SimplePolygonTouchMono>());
        Assert.Single(ViewManager.viewLogicList.OfType<ChristmasPreheatViewLogic>());
        Shown<ChristmasPreheatViewLogic>().OnClilckGoStage();
        Swipe(FindAllButOne());
        WaitFor(Model.CheckChristmasPassStageState);

        ComeBack(2025, 12, 12);
        // The filled quota has unlocked the look for slot 1201 and not yet the one for 1202.
        Assert.Equal((CosplayChooseType.Christmas, true, false), (Dressing, Owns(1201, Look), Owns(1202, Look)));
        ResultsPopUps.CheckMainPoPPanel();
        Pops.PopShowUpdate(false);
        Shown<CommonReceiveRewardsViewLogic>().onClickClamBack();
        WaitFor(() => Rows[0].UseItBtn.ActiveSelf);
        // The goals lie five levels apart, 66 and 71, because each look needs a further full
        // quota.
        Assert.Equal(["Reach level 66", "Reach level 71"], Rows.Skip(1).Take(2).Select(row => row.InfoLab.Value));
        Rows[0].OnClickUse();
        Frame.Run(4);
        AssertHomeIsFree();

        ComeBack(2025, 12, 27);
        Assert.Equal(("slot_event_gate_102", false, "Levels to the next look: 5"), (LookOf(1201), Model.CheckChristmasPassStageState(), OpenTree().InfoLab2.Value));

        // What is open at midnight closes.
        ChristmasPreheatRewardViewLogic.Open(new());
        Shown<ChristmasPreheatRewardViewLogic>();
        // One second past midnight. The tree opened by the check above still lies under the reward
        // list, so both views have to go.
        WallClock.Set(new(2025, 12, 28, 0, 0, 1));
        WaitFor(() => Find<ChristmasPreheatRewardViewLogic>() is null && Find<ChristmasPreheatViewLogic>() is null);
        ComeBack(2025, 12, 28);
        Assert.Equal((CosplayChooseType.NewYear, false, false), (Dressing, HasIcon("ChristmasIconView"), HasIcon("Signpost")));
        ComeBack(2026, 12, 15);
        Assert.Equal([1, 7, 1], Model.GetNotHaveItemIdx());
    }

    [Fact]
    public void A_pack_brings_looks_of_its_own_and_the_last_decoration_comes_in_the_box()
    {
        ComeBack(2025, 12, 15);
        Find<ChristmasGiftIconViewLogic>().OnClickUI();
        // The purchase takes effect in steps: the phone's sheet is confirmed, then the reward
        // window is clicked away, and after that the town puts on the looks for 1209 and 1210.
        Shown<ChristmasGiftMainViewLogic>().Buy(Model.GetChristmasGiftProduct(0));
        PhoneSheets.Confirm();
        Shown<CommonReceiveRewardsViewLogic>().onClickClamBack();
        WaitFor(() => (LookOf(1209), LookOf(1210)) == ("slot_event_ride_102", "slot_event_pond_102"));
        Assert.Equal([85, 87], Model.GetChristmasGiftProList().Select(pack => pack.id));

        // The index names the decoration granted last: the first full quota gives 0 and the
        // seventh gives 6. The last one is handed over in the box that opens with the tree.
        foreach (int next in (int[])[0, 1, 2, 3, 4, 5, 6])
        {
            Model.DebugAddPassStageCount(Model.mLevellimit);
            Assert.Equal(next, Model.modelDataVO.mGrantedIdx);
        }
        OpenTree();
        Shown<TaskView_openbox_nodeLogic>();
        Assert.True(Owns(1207, Look) && ViewManager.Instance.canTouchMaskOff);
    }

    [Fact]
    public void A_level_of_several_boards_counts_once()
    {
        LevelOptions.JumpTo(70);
        ComeBack(2025, 12, 15);
        OpenTree().OnClilckGoStage();
        int boards = 0;
        // The stage number moves on when the whole level is won, so the loop plays board after
        // board until then. More than one board is required, or the count of 1 below would prove
        // nothing.
        for (int stage = Record.stage; Record.stage == stage; boards++)
        {
            Swipe(FindAllButOne());
            Frame.Run(4);
        }
        Assert.True(boards > 1);
        Assert.Equal(1, Model.GetChristmasPassStageNum());
    }

    [Fact]
    public void A_new_run_forgets_the_last_one_s_packs_and_decorations()
    {
        ComeBack(2025, 12, 15);
        var run = Model.activityDataVo;
        Model.UpdateThisActivityData(new()
        {
            id = "7", beginTime = run.beginTime, endTime = run.endTime, showTime = run.showTime, countdown = 1,
            parameters = new() { ["ShopID"] = "85", ["RewardConfig"] = "1|1004|50;1|1004|0;3|1|1;2|1208|102" },
        }, true);
        // ShopID names 85 alone. A list that was added to, and not replaced, would hold more than
        // this one entry.
        Assert.Equal([85], Model.mShopIdList);
        Assert.Equal([1, 2, 1], Model.GetNotHaveItemIdx());
    }

    static ChristmasPreheatViewLogic OpenTree()
    {
        Find<ChristmasIconViewLogic>().OnClickUI();
        return Shown<ChristmasPreheatViewLogic>();
    }
}
