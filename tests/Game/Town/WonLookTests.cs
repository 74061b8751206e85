/*
 * Wins a town look by each route in a table, then checks that it stands on its slot, is drawn
 * there and pays its prosperity one time. The theories take a route's name, set the day and
 * restart through ComeOn, run the route's delegate, let the screen settle and compare. Another
 * test starts from half-finished saved data and lets the restart put it right. Points are read
 * before the win and compared as sums, so a second payment shows.
 */
using QTK;

namespace Tests;

/// <summary>Every way to a look ends alike: it can be put on, and its prosperity is paid once.</summary>
public sealed class WonLookTests : StoreWorld
{
    /// <summary>
    /// The rival must differ from the looks in the table (101, 102, 103, 107, 108), or a test could
    /// not tell which one holds the slot.
    /// </summary>
    const int TopLevel = 15, Rival = 106;

    /// <summary>
    /// The delegates run at way.Win(), after ComeOn has set the clock and restarted, so they read
    /// the models of that start and not those present when the table is built.
    /// </summary>
    static readonly Dictionary<string, Way> ways = new()
    {
        ["Halloween, by levels"] = new("2025-10-20", 1201, 101, () => Repeat(Models.halloweenModel.spaceNum, Models.halloweenModel.CreditLevel)),
        ["Halloween, by diamonds"] = new("2025-10-20", 1201, 101, () => Models.halloweenModel.BuyNextReward()),
        ["Halloween, its pack"] = new("2025-10-20", 1209, 101, () => BuyAndCollect(82), true),
        ["Christmas"] = new("2025-12-14", 1201, 102, () => Repeat(Models.christmasModel.mLevellimit, () => Models.christmasModel.DebugAddPassStageCount(1))),
        ["Christmas, its pack"] = new("2025-12-14", 1210, 102, () => BuyAndCollect(86), true),
        ["Easter"] = new("2026-03-30", 1201, 103, () => Models.commonEasterConversionModel.Convert()),
        ["Easter, its pack"] = new("2026-03-30", 1212, 103, () => BuyAndCollect(89), true),
        ["furniture set"] = new("", 1208, 108, () => BuyAndCollect(58), true),
        ["month card"] = new("", 1205, 108, () => BuyAndCollect(MiddleCard), true),
        ["order that came late"] = new("", 1207, 108, () => Shop.VerifyOrderSuccessCallback(
            new() { isSuccess = true, shopVO = Product(58), payCallbackData = new() { orderId = "late", consumeCache = true } })),
        ["letter"] = new("", 1204, 101, () => CollectList(new() { itemRewardList = [Look(1204, 101)], from = InfoReportSource.UIMail })),
        ["race and other chests"] = new("", 1206, 107, () => OpenChest(Look(1206, 107))),
        ["wheel and daily gift"] = new("", 1202, 107, () => ChancePrizes.GiveCostume(1202, 107)),
        ["challenge"] = new("", 1211, 107, () => CollectList(new() { itemRewardList = [Look(1211, 107)], isAddReward = false })),
    };

    public static TheoryData<string> Ways => [.. ways.Keys];

    static TownModel Town => Models.townModel;
    static CosplayDataModel Looks => Models.cosplayDataModel;
    static int Points => ProsperityLevelManager.Instance.GetCurProsperityNums();

    public WonLookTests()
    {
        Models.townTaskModel.SetTaskDay(9, 0);
        ProsperityLevelManager.Instance.ChangeProsperityPBData(new() { userProsperityLevel = TopLevel });
        // The tests compare points, so the system that pays them has to be open first; this stops
        // a test whose day and level do not open it.
        Assert.True(ProsperityLevelManager.Instance.JudgeProsperitySysIsOpen());
    }

    [Theory, MemberData(nameof(Ways))]
    public void It_stands_on_its_empty_slot_and_answers_a_long_press(string name)
    {
        var way = ways[name];
        ComeOn(way.Day);
        // Both totals are taken after the restart, so nothing that ComeOn does counts as part of
        // the prize.
        int before = Points, owned = Looks.AllCosplayProsperityNum();
        way.Win();
        Settle();
        AssertStands(way.Slot, way.Look);
        // A pack holds more than this one.
        int worth = Looks.AllCosplayProsperityNum() - owned;
        // Points must rise by as much as the owned looks gained: if those go from 40 to 65, by 25.
        // The second half of the tuple rules out a way that gives nothing, where 0 would match 0.
        Assert.Equal((before + worth, true), (Points, worth > 0));

        // A second one, another start and another year change nothing.
        Looks.Give(way.Slot, way.Look);
        // The empty day restarts with the clock untouched, the other in a later year. The expected
        // sum stays that of the first win.
        foreach (string day in (string[])["", "2027-06-01"])
        {
            ComeOn(day);
            AssertStands(way.Slot, way.Look);
            Assert.Equal(before + worth, Points);
        }
        AssertOpensPicker(way.Slot);
    }

    [Theory, MemberData(nameof(Ways))]
    public void It_pushes_another_aside_only_if_it_was_bought(string name)
    {
        var way = ways[name];
        ComeOn(way.Day);
        Looks.Give(way.Slot, Rival);
        Settle();
        int before = Points;
        way.Win();
        Settle();
        // Some ways may leave the picker open; it is closed without a choice before the slot is
        // judged.
        Find<CosplayChoseViewLogic>()?.OnClickClose();
        Settle();
        // The furniture set is bought, so its 108 replaces 106 on slot 1208; the letter's 101 is
        // not, so 106 stays on 1204. Either way the look must be owned and paid for, as the next
        // two checks ask.
        AssertStands(way.Slot, way.IsBought ? way.Look : Rival);
        Assert.False(Looks.isCosplayLock(way.Slot, way.Look));
        Assert.True(Points > before);
    }

    [Fact]
    public void What_an_older_game_left_lying_about_goes_onto_its_slot_and_pays_once()
    {
        int before = Points;
        // Won and never placed; out of a chest; placed, but not to be pressed.
        Looks.SaveCosplaySlot(1202, 101, false);
        Looks.SaveCosplaySlot(1206, 107, false);
        Town.SetSlotVoStatus(1206, SlotBuildStatus.SBS_COSPLAYED);
        TownSlotManager.Instance.CreateSlotSimpleCmd(1203, 101, SlotAtionCmd.Slot_CosplayStatic);
        Looks.SaveCosplaySlot(1203, 101, true);
        // The story has yet to build the second map's boat.
        Looks.SaveCosplaySlot(2031, 2, false);
        // Only these two are still to be paid: 1203 is saved as placed and 2031 must stay empty,
        // so neither enters the sum.
        int worth = WorthOf(1202, 101) + WorthOf(1206, 107);
        for (int start = 0; start < 2; start++)
        {
            ComeOn("");
            AssertStands(1202, 101);
            AssertStands(1206, 107);
            AssertStands(1203, 101);
            Assert.Equal((before + worth, 0), (Points, Town.GetCurCosplayIdBySlotId(2031)));
        }
        AssertOpensPicker(1203);
    }

    static void Repeat(int times, Action step)
    {
        for (int i = 0; i < times; i++)
            step();
    }

    /// <summary>
    /// The reward carries the slot in id and the look in itemValue: Look(1204, 101) is look 101 for
    /// slot 1204.
    /// </summary>
    static ItemRewardVO Look(int slot, int look) => new() { itemType = ItemRewardType.Cosplay, id = slot, itemValue = look, num = 1 };
    static int WorthOf(int slot, int look) => StoryDataManager.Instance.GetCosplayProsperityBySlotIdAndCosplayId(slot, look);

    /// <summary>
    /// Starts the game again at noon of the day, or with the clock as it is for an empty string.
    /// The clock goes first so that the start sees the day; items are given after it, to the
    /// restarted game.
    /// </summary>
    static void ComeOn(string day)
    {
        if (day.Length > 0)
            WallClock.Set(DateTime.Parse(day).AddHours(12));
        Restart();
        MainPopManager.Instance.m_PopOrderList.Clear();
        Frame.Run(3);
        Models.itemDataModel.ChangeItemNum((int)EItemID.Money, 200);
        Models.itemDataModel.ChangeItemNum((int)EItemID.EasterEgg, 9);
    }

    static void BuyAndCollect(int product)
    {
        Buy(Product(product));
        Frame.Run(1);
        Collect();
    }

    static void CollectList(CommonReceiveRewardsViewData list)
    {
        ViewManager.Instance.ShowView<CommonReceiveRewardsViewLogic>(list, ViewManager.ViewLayer.POP, false);
        Frame.Run(1);
        Collect();
    }

    static void OpenChest(ItemVO prize)
    {
        ViewManager.Instance.ShowView<TaskView_openbox_nodeLogic>(
            new TaskView_openbox_nodeData { RewardList = [prize], isExtendReward = true, boxType = 3 }, ViewManager.ViewLayer.POP, false);
        Frame.Run(3);
        Find<TaskView_openbox_nodeLogic>().ClickClose();
    }

    /// <summary>
    /// Runs six seconds, then waits until the touch mask is gone, so that the next step does not
    /// meet blocked touches.
    /// </summary>
    static void Settle()
    {
        Frame.Run(6);
        WaitFor(() => !ViewManager.Instance.GetTouchMaskVisible());
    }

    /// <summary>
    /// Asks the model, the slot's status and the drawn object, since one can be right while another
    /// lags. A missing object gives a null name and fails too.
    /// </summary>
    static void AssertStands(int slot, int look)
    {
        Assert.Equal((look, SlotBuildStatus.SBS_COSPLAYED), (Town.GetCurCosplayIdBySlotId(slot), Town.GetSlotVOById(slot).BuildStatus));
        Assert.EndsWith($"_{look}", TownSlotManager.Instance.GetLook(slot)?.Name);
    }

    /// <summary>
    /// Holds a finger on the look: it goes down, is not lifted here, and UpdateView is called by
    /// hand on each turn of the wait until the picker exists.
    /// </summary>
    static void AssertOpensPicker(int slot)
    {
        TownCamera.Current.SetCameraPos(TownSlotManager.Instance.GetSlotFocusPos(slot).AsVector2());
        Frame.Run(0.3);
        var look = TownSlotManager.Instance.GetLook(slot).GameObject.GetComponentInChildren<SlotTouchMono>();
        look.OnTouchDown();
        WaitFor(() => Find<CosplayChoseViewLogic>() is not null, () =>
        {
            look.UpdateView();
            Frame.Tick();
        });
    }

    sealed record Way(string Day, int Slot, int Look, Action Win, bool IsBought = false);
}
