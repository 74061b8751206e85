/*
 * Drives reward views through OpenRewardView and checks how many icons fly, what the counters show
 * meanwhile and when the waiting caller is told. Fly books the items and then asks for the view,
 * passing a callback that raises the shared count done. The waits within a test add up, so each
 * assertion depends on the time run before it.
 */
using QTK;

namespace Tests;

/// <summary>Rewards on their way to the counters. They are the player's before they take off.</summary>
public sealed class RewardFlightTests : ViewWorld
{
    int done;

    static ItemDataModel Items => ObjectManager.GetInstance().itemDataModel;

    public RewardFlightTests() => Content.Texts();

    CommonRewardViewLogic Fly(EItemID item, int count, RewardType type, Transform to = null)
    {
        // The stock rises here, before the flight, yet the counter is still expected to read 0
        // until the icons arrive.
        Items.ChangeItemNum((int)item, count, EItemChgReason.None, false);
        Items.OpenRewardView(new() { id = (int)item, num = count }, () => done++, null, to, type);
        return GameObject.FindComponent<CommonRewardViewLogic>();
    }

    [Fact]
    public void Ten_coins_stand_for_any_heap_and_the_counter_counts_up()
    {
        var bar = Manager.ShowView<TopUIViewLogic>(null, ViewManager.ViewLayer.POP, false).GetComponent<TopUIViewLogic>();
        TopUIViewLogic.PushSub(new() { cKey = bar.GameObject, uiList = [TopUIInfoType.COIN, TopUIInfoType.MONEY] }, true);
        Frame.Run(1);
        Assert.Equal(10, Fly(EItemID.Coin, 25, RewardType.SingleCoin).showNum);
        Frame.Run(0.8);
        Assert.Equal("0", bar.Counters.GoldText.Value);
        Frame.Run(0.6);
        // Ten icons for 25 coins make 2.5 coins each, so 3 to 22 means the figure is moving and is
        // neither 0 nor 25.
        Assert.InRange(int.Parse(bar.Counters.GoldText.Value), 3, 22);
        Frame.Run(0.9);
        // After 2.3 seconds the figure is complete, but the callback comes only within the next
        // half second.
        Assert.Equal(("25", 0), (bar.Counters.GoldText.Value, done));
        Frame.Run(0.5);
        Assert.Equal(1, done);

        var diamonds = Fly(EItemID.Money, 5, RewardType.SingMoney);
        Assert.Equal("x5", diamonds.GameObject.GetComponentsInChildren<Text>().Single().Value);
        Frame.Run(2.5);
        Assert.Equal(("5", 2, false), (bar.Counters.MoneyText.Value, done, diamonds.Exists()));
    }

    [Fact]
    public void Whoever_waits_is_called_even_when_nothing_can_fly()
    {
        // No top bar was opened and no target is given, so there is no view, but done still rises.
        Assert.Null(Fly(EItemID.Coin, 25, RewardType.SingleCoin));
        var target = UserUGUILoader.loadImage().Transform;
        Assert.Null(Fly(EItemID.Coin, 0, RewardType.SingleCoin, target));
        Assert.Equal(2, done);
        Assert.NotNull(Fly(EItemID.Star, 1, RewardType.SingleStar, target));
        Frame.Run(2);
        Assert.Equal(3, done);
    }
}
