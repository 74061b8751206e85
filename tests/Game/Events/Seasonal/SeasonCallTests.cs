/*
 * Checks when a season's pop-up is due at the player's next visit to the home screen. One table
 * holds, for each season, the actions that use up what it has to offer; the first test runs them
 * and expects the call to stop. The second takes away the levels still to be played and then puts
 * a prize in waiting, which must bring the call back.
 */
using QTK;
using static QTK.MainPopId;

namespace Tests;

/// <summary>An event calls a player who can still win or claim something there, and nobody else.</summary>
public sealed class SeasonCallTests : SeasonWorld
{
    /// <summary>
    /// HALLOWEEN needs no more than a look at its view, whereas the others end when their prizes
    /// have been taken.
    /// </summary>
    static readonly Dictionary<MainPopId, Action> ends = new()
    {
        [HALLOWEEN] = static () => HalloweenViewLogic.Open(),
        [CHRISTMAS] = static () => Models.christmasModel.mRewardItemList.Cast<ItemRewardVO>().ToList().ForEach(EventPrizes.Grant),
        [NEW_YEARS_DAY] = static () =>
        {
            foreach (var task in Models.newYearModel.newYearConfigVOList)
            {
                // A combo count of 30 makes the task claimable, so the call must be back before
                // each claim.
                Models.newYearModel.newYearDataVo.comboDataDic[task.comboName] = 30;
                Assert.True(IsCalled(NEW_YEARS_DAY) && Models.newYearModel.CheckHaveNoReceiveReward());
                Assert.True(Models.newYearModel.Claim(task));
            }
            Assert.False(Models.newYearModel.CheckHaveNoReceiveReward());
        },
        [EASTER] = static () =>
        {
            Own(EItemID.EasterEgg, 159);
            // Also for who has bought its pack.
            Models.shopDataModel.PurchaseProduct(Models.commonEasterConversionModel.GetGiftProduct());
            PhoneSheets.Confirm();
            Collect();
            Assert.True(Models.commonEasterConversionModel is { } easter && easter.GetGiftProduct() is null && easter.CheckSettlementAutoPop());
            // The call must last exactly as long as eggs are left. The loop ends when nothing more
            // can be converted, and a remainder of eggs would keep the call alive and fail the
            // test.
            while (Models.commonEasterConversionModel.Convert() is not null)
                Assert.NotEqual(Count(EItemID.EasterEgg) == 0, IsCalled(EASTER));
        },
    };

    static bool IsCalled(MainPopId id) => Pops.CheckPopIdValue(id, MainPopType.DEFALUT).popId == id;

    [Theory, InlineData(HALLOWEEN, 2025, 10, 21), InlineData(CHRISTMAS, 2025, 12, 15), InlineData(NEW_YEARS_DAY, 2025, 12, 29), InlineData(EASTER, 2026, 3, 30)]
    public void It_stops_with_the_last_prize(MainPopId season, int year, int month, int day)
    {
        ComeBack(year, month, day);
        Models.mainPopModel.RemovePopSign(season);
        // Without this check the one at the end could pass for a season that was not calling at
        // all.
        Assert.True(IsCalled(season));
        ends[season]();
        Assert.False(IsCalled(season));
    }

    [Theory, InlineData(CHRISTMAS, 2025, 12, 15), InlineData(NEW_YEARS_DAY, 2025, 12, 29), InlineData(EASTER, 2026, 3, 30)]
    public void It_stops_with_the_last_level_unless_something_waits(MainPopId season, int year, int month, int day)
    {
        ComeBack(year, month, day);
        Models.mainPopModel.RemovePopSign(season);
        // One past the last stage means that no level is left to win anything with.
        Models.gameDataModel.GetGameDataVO(GameCSVType.MainLine).stage = GameDataModel.GetMaxStage() + 1;
        Assert.False(IsCalled(season));
        // All three seasons get something to claim, so that one body serves every row; just the
        // season asked about matters.
        Own(EItemID.EasterEgg, 9);
        Models.newYearModel.DeveloperOptionText(1, 5);
        Models.christmasModel.modelDataVO.mPassStageReward = 1;
        Assert.True(IsCalled(season));
    }
}
