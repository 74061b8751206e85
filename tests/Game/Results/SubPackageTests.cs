/*
 * Plays the word game in its "sub" form, which has its own loading, results and level screens and
 * no town. Start opens it and waits until loading is over, at which point a level is already under
 * way. Tests then win levels through LevelPass or the helpers of GameWorld, buy in the shop, or
 * press buttons on the views they find. Frame.Reset followed by Start stands for a killed and
 * reopened game, so whatever is checked after it must have been saved.
 */
using Phone;
using QTK;

namespace Tests;

/// <summary>The word game alone, from its own loading screen on.</summary>
public sealed class SubPackageTests : World
{
    static ObjectManager Models => ObjectManager.GetInstance();
    static SettlementViewLogic Results => GameObject.FindComponent<SettlementViewLogic>();

    public SubPackageTests() => Start();

    static int Count(EItemID item) => Models.itemDataModel.GetItemNum((int)item);

    static void Start()
    {
        Content.Ready();
        // Must be set before the game opens, since the loading that follows is the sub game's own.
        PackConfigVO.ToolType = "sub";
        GameWorld.OpenGame();
        // Assets come from another thread, in their own time.
        for (int i = 0; i < 1_000_000 && GameObject.FindComponent<TopUIViewLogic>() is null; i++)
            Frame.Tick();
        // The top bar can appear while the loading screen is still up, so its end is awaited
        // separately.
        GameWorld.WaitFor(() => GameObject.FindComponent<LoadingSubViewLogic>() is null);
    }

    [Fact]
    public void The_robot_wins_the_first_thirty_levels_and_earns_boxes_and_chips()
    {
        var told = new List<string>();
        // Play returns how many levels were passed and hands over the faults it met. Both are
        // checked, as a level may be passed with faults.
        Assert.Equal(30, LevelPass.Play(1, 30, (_, faults) => told.AddRange(faults)));
        Assert.Empty(told);
        Assert.InRange(Models.gameDataModel.gameDataVO.StarBoxId, 1004, 1015);
        Assert.True(Models.userDataModel.IsOpenThemeChip());
    }

    [Fact]
    public void A_level_that_pays_diamonds_in_the_town_pays_coins_here()
    {
        var (coins, diamonds) = (Count(EItemID.Coin), Count(EItemID.Money));
        var told = new List<string>();
        Assert.Equal(2, LevelPass.Play(65, 66, (_, faults) => told.AddRange(faults)));
        Assert.Empty(told);
        // The diamonds must stay exactly as they were, while two levels bring at least 10 coins
        // each.
        Assert.Equal(diamonds, Count(EItemID.Money));
        Assert.True(Count(EItemID.Coin) >= coins + 20);
    }

    [Fact]
    public void Every_star_of_a_level_lies_on_the_bar_and_no_town_event_shows()
    {
        // The game starts inside a level, so it has to be left before another one can be chosen.
        GameObject.FindComponent<GameUIViewLogic>().OnClickBack();
        GameWorld.WaitFor(() => GameObject.FindComponent<UILevelMainLogic>() is not null);
        LevelOptions.JumpTo(32);
        GameObject.FindComponent<UILevelMainLogic>().GoToGame();
        GameWorld.WaitFor(() => GameWorld.IsPlaying);
        Frame.Run(2);
        var marks = GameObject.FindComponent<ComboViewLogic>().m_collectItemTab;
        // The keys are the places on the combo bar that carry a star, here 2 and 4.
        Assert.Equal([2, 4], marks.Keys);
        Assert.All(marks.Values, mark => Assert.True(mark.GameObject.ActiveInTree));
        Assert.False(GameObject.FindComponent<SideButtons>().CreamBtn.GameObject.ActiveSelf);
    }

    [Fact]
    public void The_shop_sells_coins_and_helpers_at_once_and_again_after_the_game_was_killed()
    {
        var shop = ViewManager.Instance.ShowView<ShopViewLogic>(null, ViewManager.ViewLayer.NORMAL, false).GetComponent<ShopViewLogic>();
        Frame.Run(2);
        // Entries without a positive id are no products and would upset the order expected below.
        var goods = shop.shopList.Concat(Models.shopDataModel.GetTopBannerList(false, null)).Where(static entry => entry.id > 0).ToList();
        Assert.Equal([11, 12, 13, 14, 1], goods.Select(static product => product.id));
        int coins = Count(EItemID.Coin);
        Models.shopDataModel.PurchaseProduct(goods[0]);
        PhoneSheets.Confirm();
        Assert.Equal(coins + 500, Count(EItemID.Coin));

        // The till hangs after the purchase is confirmed, and the game ends before the goods are
        // handed over. The order stays in the till's book.
        Handset.Current.Till.Trouble = Trouble.Hang;
        Models.shopDataModel.PurchaseProduct(goods[^1]);
        PhoneSheets.Confirm();
        Frame.Reset();
        Start();
        SDKManager.Instance.payManager.ReplenishOrderLogic();
        Frame.Run(1);
        // The first purchase gave 500 coins and the recovered one 600, together 1100. No order may
        // be left open, or it would be paid again.
        Assert.Equal((coins + 1100, 0), (Count(EItemID.Coin), Handset.Current.Till.Book.Unfinished.Count));
        Assert.NotNull(GameObject.FindComponent<CommonReceiveRewardsViewLogic>());
    }

    [Fact]
    public void A_box_and_a_theme_are_paid_once_and_the_next_level_follows()
    {
        // Enough of both that this one win completes a box and a theme. One of each is left over,
        // as checked after the restart.
        Models.itemDataModel.ChangeItemNum((int)EItemID.ComboStar, 6);
        Models.itemDataModel.ChangeItemNum((int)EItemID.ThemeChip, 11);
        int coins = Count(EItemID.Coin);
        GameWorld.Swipe(GameWorld.FindAllButOne());
        GameWorld.WaitFor(() => Results is not null);
        // The second point of a coin's path is its bend. There are three bends to choose from, so
        // the fourth coin takes the first again.
        Assert.Equal([0, 1, 2, 0], Enumerable.Range(0, 4).Select(i => Results.GetCoinPath(Results.Transform, Results.Transform, i)[1])
            .Select(bend => Results.CoinWay.FindIndex(way => way.Position == bend)));
        // The box and the theme are shown one after the other, each with its own button. The
        // second press on each must not pay twice or skip the next reward.
        for (int i = 0; i < 2; i++)
        {
            GameWorld.WaitFor(() => Results.fullNextButton.GameObject.ActiveSelf);
            Frame.Run(0.5);
            Results.OnFullNextClick();
            Results.OnFullNextClick();
        }
        GameWorld.WaitFor(() => Results is null && GameWorld.IsPlaying);

        Frame.Reset();
        Start();
        // Read after a restart, so the 10 and 50 coins, the leftovers and the new colour have all
        // been saved.
        Assert.Equal((coins + 10 + 50, 1, 1, "green"), (Count(EItemID.Coin), Count(EItemID.ComboStar), Count(EItemID.ThemeChip), CrossTools.GetColor()));
        var home = GameObject.FindComponent<UILevelMainLogic>();
        Assert.Equal("Level 2", home.LevelText.Value);
        home.GoToGame();
        GameWorld.WaitFor(() => GameWorld.IsPlaying);
        Frame.Run(2);
        GameObject.FindComponent<GameUIViewLogic>().OnClickBack();
        GameWorld.WaitFor(() => GameObject.FindComponent<UILevelMainLogic>() is not null);
    }
}
