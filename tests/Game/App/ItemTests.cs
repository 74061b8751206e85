/*
 * Checks the player's item counts: how they change, what is stored, what listeners and the server
 * are told, and what a restart brings back. Items that run out are kept as stacks beside the
 * lasting count of the item they stand for, and GetItemNum adds them only when its second argument
 * is true. Tests that provoke errors count and clear Faults themselves, because the world fails at
 * its end if any are left.
 */
using QTK;

namespace Tests;

public sealed class ItemTests : PlayerWorld
{
    const int Coin = (int)EItemID.Coin, Hint = (int)EItemID.Hint, DayHint = 2102, Tomato = 5001;

    readonly List<string> told = [];

    void Listen()
    {
        foreach (var tag in new[] { UserEventType.ITEM_UPDATE, UserEventType.FOOD_ITEM_UPDATE })
            EventManager.Instance.AddEventListener(tag, (_, id) => told.Add($"{tag} {id}"));
    }

    [Fact]
    public void Counts_change_only_as_far_as_they_last()
    {
        Listen();
        Assert.Equal(5, Items.ChangeItemNum(Coin, 5));
        string stored = Store.Get("ITEM_MAP_DATA");
        Assert.Equal("""{"keys":[1001],"values":[{"id":1001,"num":5,"startTime":0}]}""", stored);
        // -1 means refused: more than there is, a change of zero, and an unknown id. The stored
        // text below shows that none of them was written.
        Assert.Equal(-1, Items.ChangeItemNum(Coin, -6));
        Assert.Equal(-1, Items.ChangeItemNum(Coin, 0));
        Assert.Equal(-1, Items.ChangeItemNum(987654, 1));
        Assert.Equal(stored, Store.Get("ITEM_MAP_DATA"));
        // The false keeps this change quiet: told has one entry for coins, from the 5 gained.
        Assert.Equal(0, Items.ChangeItemNum(Coin, -5, EItemChgReason.CutCoin, false));
        Items.ChangeItemNum(Tomato, 2);
        Assert.Equal(["ITEM_UPDATE 1001", "FOOD_ITEM_UPDATE 5001"], told);
        Restart();
        Assert.Equal((0, 2), (Items.GetItemNum(Coin), Items.GetItemNum(Tomato)));
        Assert.Contains("5001", Store.Get("FOOD_MAP_DATA"));
    }

    [Theory]
    [InlineData(99999, "99999")]
    [InlineData(100000, "100K")]
    [InlineData(123456, "123K")]
    public void Large_counts_are_shown_in_thousands(int coins, string shown)
    {
        Items.ChangeItemNum(Coin, coins);
        Assert.Equal(shown, Items.GetItemNum_K(EItemID.Coin));
    }

    [Fact]
    public void Props_that_run_out_are_spent_first()
    {
        Server.CacheUploadedData = true;
        Items.ChangeItemNum(Hint, 2);
        Listen();
        Assert.Equal(1, Items.ChangeItemNum(DayHint, 1));
        long now = TimeManager.Instance.GetTimeStamp(true);
        Assert.InRange(Items.GetItemByID(Hint).startTime, now - 5, now);
        Assert.StartsWith("2102,1,", Server.GetServerItem("LIMIT_ITEM_SERVER_DATA"));
        Assert.Equal((2, 3), (Items.GetItemNum(Hint), Items.GetItemNum(Hint, true)));

        // Forgets the uploads so far, so that Single sees just the spending. Of the 2 hints spent,
        // the day hint goes first and one lasting hint follows, so only -1 is uploaded for 2002.
        Server.UpdataMsg.mPayload.Clear();
        Assert.Equal(1, Items.ChangeItemNum(Hint, -2));
        Assert.Equal((1, 1, 2), (Items.GetItemNum(Hint), Items.GetItemNum(Hint, true), Items.GetItemUsedMap(Hint)));
        Assert.Equal("""items {"2002":-1}""", Assert.Single(Uploads));
        Assert.Equal("", Server.GetServerItem("LIMIT_ITEM_SERVER_DATA"));
        Assert.Equal(["ITEM_UPDATE 2102", "ITEM_UPDATE 2002"], told);

        Items.ChangeItemNum(DayHint, 3);
        // The result counts both kinds: 1 lasting hint and 2 of the 3 day hints are left.
        Assert.Equal(3, Items.ChangeItemNum(Hint, -1));
        Assert.Equal("2102:2,", Items.GetLimitItemAnalytic());
    }

    [Fact]
    public void Of_two_stacks_the_one_that_ends_sooner_is_spent_first()
    {
        const int HourHint = 2902;
        var rows = StaticDataManager.instance.ItemMap;
        rows.list.Add(new() { id = HourHint, type = 2, lifetime = 1, relatedID = Hint });
        rows.InitMap();
        // The longer stack is added first, so the order of adding can't explain the result:
        // spending 3 takes both hour hints and one day hint.
        Items.ChangeItemNum(DayHint, 2);
        Items.ChangeItemNum(HourHint, 2);
        Items.ChangeItemNum(Hint, -3);
        Assert.Equal([(DayHint, 1)], Items.limitItemMap[Hint].Select(stack => (stack.id, stack.num)));
    }

    [Fact]
    public void What_has_run_out_is_gone_at_the_next_start()
    {
        Items.ChangeItemNum(DayHint, 3);
        Restart();
        Assert.Equal(3, Items.GetItemNum(Hint, true));
        // Moves the clock a day ahead, in seconds. The restart before it shows that a start alone
        // takes nothing.
        TimeManager.adjustTime = 24 * 3600;
        Restart();
        Assert.Equal((0, 3), (Items.GetItemNum(Hint, true), Items.GetItemUsedMap(DayHint)));
    }

    [Fact]
    public void The_server_and_this_device_agree_on_one_of_them()
    {
        Items.ChangeItemNum(Coin, 500);
        Server.CacheUploadedData = true;
        // The larger count wins: 500 coins here against 300 there stay, and the missing 200 are
        // uploaded; 7 diamonds against 0 are taken over. SyncServerData below takes the server's
        // counts even when they are lower.
        Items.DataConflictChange("""{"1001":300,"1004":7}""");
        Assert.Equal((500, 7), (Count(EItemID.Coin), Count(EItemID.Money)));
        Assert.Equal("""items {"1001":200}""", Assert.Single(Uploads));
        Items.SyncServerData("""{"1001":300,"5001":4}""");
        Assert.Equal((300, 4), (Count(EItemID.Coin), Items.GetItemNum(Tomato)));

        Items.SyncServerData("{no counts");
        Assert.Equal(300, Count(EItemID.Coin));
        Assert.Equal(2, Faults.Count);
        Faults.Clear();

        long now = TimeManager.Instance.GetTimeStamp(true);
        // A stack is an id, a count and a time. The second lacks its time and coins don't run out,
        // so only the 2 hints are taken.
        Server.SaveServerItem("LIMIT_ITEM_SERVER_DATA", $"2102,2,{now};2102,1;1001,5,{now};");
        Items.SyncServerLimitItem();
        Assert.Equal((2, 300), (Items.GetItemNum(Hint, true), Items.GetItemNum(Coin, true)));
        Server.Record.Remove(ServerKey.ServerPrefs);
        Items.SyncServerLimitItem();
        Assert.Equal(2, Items.GetItemNum(Hint, true));
        Server.SaveServerItem("LIMIT_ITEM_SERVER_DATA", "");
        Items.SyncServerLimitItem();
        Assert.Equal(0, Items.GetItemNum(Hint, true));
    }

    [Fact]
    public void An_unreadable_text_is_kept_aside()
    {
        Items.ChangeItemNum(Coin, 5);
        Restart(() => Store.Set("ITEM_MAP_DATA", "{\"keys\":[10"));
        Assert.Equal(0, Count(EItemID.Coin));
        // The second bad text gets a key of its own, so it doesn't overwrite the first.
        Restart(() => Store.Set("ITEM_MAP_DATA", "damaged too"));
        Assert.Equal(("{\"keys\":[10", "damaged too"), (Store.Get("ITEM_MAP_DATA.unreadable"), Store.Get("ITEM_MAP_DATA.unreadable2")));
        Assert.All(Faults, fault => Assert.Contains("ITEM_MAP_DATA can't be read", fault));
        Assert.Equal(2, Faults.Count);
        Faults.Clear();
    }

    [Fact]
    public void What_is_owed_is_paid_once()
    {
        var coins = Items.Owe(Coin, 20, EItemChgReason.SuccessBox, InfoReportSource.UIGame);
        var star = Items.Owe((int)EItemID.Star, 1);
        Assert.Equal(0, Count(EItemID.Coin));
        // A debt can still be changed until it is paid: 20 becomes 40. The star is left unpaid,
        // and the next start pays it.
        coins.num *= 2;
        Assert.True(Items.Pay(coins));
        Assert.False(Items.Pay(coins));
        Assert.False(Items.Pay(null));
        Assert.Equal((40, 40, 0), (Count(EItemID.Coin), Items.GetItemGetMap(Coin), Count(EItemID.Star)));
        Restart();
        Assert.Equal((40, 1), (Count(EItemID.Coin), Count(EItemID.Star)));
        Assert.False(Items.Pay(star));
        Restart();
        Assert.Equal((40, 1), (Count(EItemID.Coin), Count(EItemID.Star)));
    }

    [Fact]
    public void A_star_box_pays_all_it_holds_and_the_last_one_closes_the_row()
    {
        var boxes = StaticDataManager.instance.StarBoxMap;
        // 1004|x has no readable count: it pays nothing, and the 30 coins come all the same.
        boxes.list = [new() { id = 1, Count = 3, reward = "1001|30;1004|x;2002" }, new() { id = 2, Count = 1, reward = "1004|2" }];
        boxes.InitMap();
        Items.ChangeItemNum((int)EItemID.ComboStar, 4);
        Items.OpenStarBox(1);
        Assert.Equal((30, 0, 1, 2), (Count(EItemID.Coin), Count(EItemID.Money), Count(EItemID.ComboStar), Progress.gameDataVO.StarBoxId));
        Items.OpenStarBox(2);
        Assert.Equal((2, 0, int.MaxValue), (Count(EItemID.Money), Count(EItemID.ComboStar), Progress.gameDataVO.StarBoxId));
    }

    [Fact]
    public void Missed_videos_are_counted_as_ever()
    {
        Assert.Equal(0, Items.GetSaveSignNoReadyCount());
        Items.SaveSignInNoReady();
        Assert.Equal(2, Items.GetSaveSignNoReadyCount());
        Items.SaveSignInNoReady();
        // The count is one more than the stored number, so "2" reads as 3; with nothing stored it
        // is 0.
        Assert.Equal((3, "2"), (Items.GetSaveSignNoReadyCount(), Store.Get("SIGN_VIDEO_NO_READY")));
    }
}
