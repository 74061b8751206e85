/*
 * Spins the lucky wheel at home and the one offered during a level. Each test starts at level 14
 * on the 10th with the wheel open; Spin forces a segment, so the prize to expect is known
 * beforehand. The tests check that the disc stops where the model says, and that a prize is paid
 * once, even over a restart or after the event's end.
 */
using QTK;

namespace Tests;

public sealed class LuckyWheelTests : ChanceWorld
{
    static WheelModel Model => Models.wheelModel;
    static WheelViewLogic Wheel => Find<WheelViewLogic>();

    public LuckyWheelTests()
    {
        LevelOptions.JumpTo(14);
        ComeOn(10, MainPopId.WHEEL);
    }

    static void Spin(int segment)
    {
        // rateTest_ counts the segments from 1, the list of prizes from 0.
        Model.rateTest_(segment + 1, 100_000_000);
        Wheel.onClickSpin();
    }

    static void AssertStopsOnItsPrize(BaseWheelViewLogic wheel)
    {
        WaitFor(() => !wheel.Spining);
        // The disc's turn and the prize's own angle on it cancel out when the prize is at the top.
        // The remainder folds full turns away: 1085 becomes 5 and 354 becomes -6, both within 12
        // degrees.
        float off = wheel.Disc.wheelRotation + wheel.itemList[wheel.wheelIndex].Transform.LocalEulerAngles.Z;
        Assert.InRange(MathF.IEEERemainder(off, 360), -12, 12);
    }

    [Fact]
    public void The_wheel_slows_onto_each_prize_and_pays_it_once()
    {
        // Segment 6 comes last, since it brings a look and opens the picker; it is checked by its
        // lock instead of a count.
        foreach (int segment in new[] { 0, 1, 2, 3, 4, 5, 7, 6 })
        {
            Model.wheelDataVo.intradayWheelCount = 0;
            var prize = Model.wheelItemVOList[segment].getRewardData();
            int before = Count((EItemID)prize.reward_id);
            Spin(segment);
            AssertStopsOnItsPrize(Wheel);
            Wheel.onClickClaim();
            Wheel.onClickClaim();
            if (segment != 6)
                Assert.Equal(before + prize.reward_num, Count((EItemID)prize.reward_id));
            Frame.Run(1.5);
        }
        Assert.False(Models.cosplayDataModel.isCosplayLock(1202, 107));
        Assert.NotNull(Find<CosplayChoseViewLogic>());

        Model.wheelDataVo.intradayWheelCount = 0;
        // Once the look is owned, its segment is not drawn any more, while segment 0 comes up in
        // about a third of the draws.
        var draws = Enumerable.Range(0, 10000).Select(_ => Model.randomWheelItemVO()).ToList();
        Assert.DoesNotContain(6, draws);
        Assert.InRange(draws.Count(segment => segment == 0), 3250, 3700);
    }

    [Fact]
    public void A_spin_survives_the_end_of_the_game_and_of_the_event()
    {
        int before = Coins, prize = Model.wheelItemVOList[0].getRewardData().reward_num;
        Spin(0);
        Frame.Run(0.5);
        ComeOn(10, MainPopId.WHEEL);
        // The spin was cut off after half a second, yet it counts as the day's first, and its
        // prize waits to be claimed.
        Assert.Equal((BtnState.VideoClaim, 1), (Wheel.btnState, Model.getCurSpinNum()));
        Wheel.onClickVideo();
        WatchVideo();
        Frame.Run(1.5);
        Spin(0);
        // The first prize and its doubling by video are paid, and the second spin has cost 60 at
        // once; its own prize is still to come.
        Assert.Equal(before + 2 * prize - 60, Coins);

        ComeOn(15, MainPopId.WHEEL);
        Assert.False(Model.judgeWheelIsOpen());
        // The wheel no longer runs on the 15th, but it greets once more for the prize still owed,
        // and closing it pays the third share.
        Wheel.onClickClose();
        Frame.Run(4);
        Assert.Equal(before + 3 * prize - 60, Coins);
        AssertHomeIsFree();

        // With 8 segments the highest index is 7, so 9 points to no prize. The next run must start
        // afresh in spite of it.
        Model.wheelDataVo.rewardListIndex = 9;
        Model.SaveUserPBData();
        ComeOn(24, MainPopId.WHEEL);
        Assert.Equal((BtnState.Spin, 0, 8), (Wheel.btnState, Model.getCurSpinNum(), Wheel.itemList.Count));
    }

    [Fact]
    public void Wrong_words_with_few_coins_bring_a_spin_whose_lightning_strikes_at_once()
    {
        Wheel.CloseView(false);
        // The difference brings the coins to exactly 150.
        Models.itemDataModel.ChangeItemNum((int)EItemID.Coin, 150 - Coins);
        MainScreen.DoPlayGame();
        WaitFor(() => IsPlaying);
        for (int i = 0; i < 3; i++)
        {
            Swipe("zzz");
            Frame.Run(1);
        }
        Assert.True(GuideManager.Instance.mGameUIViewLogic.GetComponent<IdleOffers>().WheelBtn.GameObject.ActiveSelf);
        WheelModel.DebugWheelIndex = 3;
        var wheel = Open<UIGameWheelViewLogic>();
        int owned = Count(EItemID.Lightning), used = Models.itemDataModel.GetItemUsedMap((int)EItemID.Lightning);
        wheel.onClickSpin();
        AssertStopsOnItsPrize(wheel);
        wheel.onClickClose();
        Frame.Run(3);
        // The lightning won is used on the spot: the number owned stays the same and the number
        // used grows by one.
        Assert.Equal(owned, Count(EItemID.Lightning));
        Assert.Equal(used + 1, Models.itemDataModel.GetItemUsedMap((int)EItemID.Lightning));
        Assert.False(Model.CheckWheelBasicCondition(14));
    }
}
