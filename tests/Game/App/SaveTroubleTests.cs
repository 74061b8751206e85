/*
 * Checks what a start makes of refused writes, damaged saves and numbers out of range, and what
 * the player is told. The constructor plays up to stage 3, settles all that is owed and ends the
 * game without starting it again. Each test can therefore change the saved file first and must
 * call Start itself before it uses the models.
 */
using QTK;

namespace Tests;

/// <summary>A player who has won two levels, and to whose saved game something happens between two starts.</summary>
public sealed class SaveTroubleTests : GameWorld
{
    readonly int coins;

    public SaveTroubleTests()
    {
        for (int i = 0; i < 2; i++)
        {
            SuccessBox.OweLevelReward();
            Progress.GotoStageLogic(i + 2, i + 2);
        }
        // A start pays what is still owed, so this has to be settled before the coins are counted,
        // or a later count would differ without any damage.
        Models.itemDataModel.PayAllOwed();
        coins = Count(EItemID.Coin);
        Frame.Reset();
    }

    /// <summary>
    /// Null while no notice is open.
    /// </summary>
    static SaveNoticeView Notice => Find<SaveNoticeView>();

    [Fact]
    public void The_player_is_told_for_as_long_as_saving_fails()
    {
        SavedFile.RefuseWrites();
        Start();
        Win();
        Store.Save();
        Frame.Run(10);
        Assert.True(Notice.Failing.ActiveInTree);
        // Removes just the faults that the refused writes were bound to cause; others remain to be
        // seen.
        Faults.RemoveAll(fault => fault.StartsWith("[Store]", StringComparison.Ordinal));

        Store.Save();
        SavedFile.AllowWrites();
        // The number of frames until a save succeeds isn't fixed, so the notice is checked after
        // each one, for a minute at most.
        Assert.True(SpinWait.SpinUntil(() =>
        {
            Frame.Tick();
            return !Notice.Failing.ActiveInTree;
        }, TimeSpan.FromMinutes(1)));
        Assert.True(Notice.SavedAgain.ActiveInTree);
        Restart();
        Assert.Equal(4, Record.stage);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void What_was_damaged_is_restored_and_that_is_said(bool isWholeFile)
    {
        // Either the whole file is damaged or one entry loses its closing brace and can't be
        // parsed. Both must come back with the same stage, coins and stars.
        if (isWholeFile)
            SavedFile.Damage("half");
        else
            SavedFile.Edit("ITEM_MAP_DATA", "}]}", "}]");
        Start();
        Assert.Equal((3, coins, 2), (Record.stage, Count(EItemID.Coin), Count(EItemID.Star)));
        Assert.Equal(LocalizedLang.GetUIValueByKey("SaveRestored"), Notice.DamageLb.Value);
        Notice.OnClickOk();
        Frame.Tick();
        Assert.False(Notice.Damage.ActiveInTree);
        Restart();
        Assert.Null(Notice);
    }

    /// <summary>
    /// Damage to another key leaves the 500 coins alone; a negative number becomes 0, and one that
    /// is too large becomes the most that is allowed.
    /// </summary>
    [Theory]
    [InlineData("GAME_STAGE_DATA", "\"stage\":3", "\"stage\":-3", 500)]
    [InlineData("GAME_STAGE_DATA", "\"stage\":3", "\"stage\":1000000000000", 500)]
    [InlineData("ITEM_MAP_DATA", "\"num\":500", "\"num\":-500", 0)]
    [InlineData("ITEM_MAP_DATA", "\"num\":500", "\"num\":1000000000000", ItemDataModel.MostOfAnItem)]
    [InlineData("CurSuccessViewBoxIdKey", "1001", "-9", 500)]
    public void A_number_out_of_range_is_mended_and_logged(string key, string sound, string wrong, int coinsThen)
    {
        SavedFile.Edit(key, sound, wrong);
        var log = new List<string>();
        void Note(string text, string trace, LogKind kind) => log.Add(text);
        Logger.Written += Note;
        Start();
        Logger.Written -= Note;
        Assert.Single(log, line => line.StartsWith("[Save]", StringComparison.Ordinal));
        Assert.Equal((3, coinsThen, 1001, 2), (Record.stage, Count(EItemID.Coin), SuccessBox.CurSuccessViewBoxId, SuccessBox.CurSuccessViewBoxProgress));
        Win();
        Restart();
        // From 0 coins there must be at least 1 after the win. At the upper limit both ends of the
        // range are equal, so the win must not push the count past it.
        Assert.InRange(Count(EItemID.Coin), Math.Min(coinsThen + 1, ItemDataModel.MostOfAnItem), ItemDataModel.MostOfAnItem);
    }
}
