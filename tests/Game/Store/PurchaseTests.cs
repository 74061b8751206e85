/*
 * Follows a purchase from the pay sheet to the player's goods, above all when something breaks it
 * off: a killed game, a late or doubled report, a missing login or product. Till.Trouble chooses
 * how the simulated till misbehaves, Till.Book.Unfinished holds the orders still to be finished,
 * and Replenish has such orders delivered afterwards. The tests compare balances before and after,
 * so an order granted twice is caught as well as a lost one. Restart ends the game in an orderly
 * way, whereas Kill drops what was not yet on disk.
 */
using Phone;
using QTK;

namespace Tests;

public sealed class PurchaseTests : StoreWorld
{
    /// <summary>
    /// The number of rounds in the kill test: 12, unless the environment variable holds an integer.
    /// Zero or less would run no round.
    /// </summary>
    static readonly int kills = int.TryParse(Environment.GetEnvironmentVariable("PURCHASE_KILLS"), out int number) ? number : 12;

    /// <summary>
    /// Builds a new dictionary on every read, so a stored result is a snapshot that a test can
    /// change as its expectation. ProsperousNums is not compared.
    /// </summary>
    static Dictionary<int, int> Owned => StaticDataManager.instance.ItemMap.list.Where(static item => item.id != (int)EItemID.ProsperousNums)
        .ToDictionary(static item => item.id, static item => Models.itemDataModel.GetItemNum(item.id));

    [Fact]
    public void Every_product_brings_exactly_what_its_row_says()
    {
        var expected = Owned;
        // The end of all advertisements comes last, so that the days of the others can be counted.
        var rows = StaticDataManager.instance.ShopList.list.OrderBy(static row => row.ad < 0).ToList();
        foreach (var row in rows)
        {
            // Days without advertisements are added to the end of a running period, or to the
            // present when that has passed, so the later of the two is the base. The check below
            // leaves five seconds for the purchase itself.
            long adFree = Math.Max(Models.userADDataModel.GetRemovedTimestamp(), WallClock.UnixSeconds);
            Buy(Product(row.id));
            // The daily goods are expected together with the one-time goods, as the first day's
            // share comes with the purchase.
            foreach (var item in RewardText.Goods($"{row.obtain};{row.dailyObtain}"))
                expected[item.id] += item.num;
            // SequenceEqual also compares the order. Both sides are built from the same item list,
            // and the loop above changes values only, so the order matches.
            Assert.True(expected.SequenceEqual(Owned), row.name);
            if (row.ad > 0)
                Assert.InRange(Models.userADDataModel.GetRemovedTimestamp() - adFree - row.ad, 0, 5);
            Find<CommonReceiveRewardsViewLogic>()?.CloseView(false);
            Find<MonthCardReceiveRewardsViewLogic>()?.CloseView(false);
        }
        Restart();
        Frame.Run(1);
        Assert.Equal(expected, Owned);
        Assert.True(Models.userADDataModel.IsPerpetualADRemoved());
        Assert.All(rows.SelectMany(static row => RewardText.Specials(row.specialObtain)).Where(RewardPicture.IsCostume),
            static look => Assert.False(Models.cosplayDataModel.isCosplayLock(look.id, look.itemValue), $"{look.id} {look.itemValue}"));
        Assert.Equal((rows.Count, "whale"), (Models.analyticsModel.analyticsVO.IAP_count, Models.userTagModel.GetUserTag()));
        Assert.Empty(Till.Book.Unfinished);
    }

    [Fact]
    public void Whenever_the_game_is_killed_a_confirmed_order_is_granted_once_and_a_cancelled_one_never()
    {
        // The fixed seed gives the same kill moments in every run, so a failing round can be
        // repeated.
        var chance = new Random(19);
        for (int kill = 0; kill < kills; kill++)
        {
            // Rounds 0, 4, 8 and so on decline the sheet, the others confirm it. Odd rounds also
            // have the till report twice, so doubled reports fall on confirmed orders only.
            var (before, confirms, isPaid) = (Coins, kill % 4 > 0, false);
            Till.Trouble = kill % 2 == 0 ? Trouble.None : Trouble.Twice;
            Shop.PurchaseProduct(Product(Coins500));
            // Zero to 29 frames pass before the kill, which can thus come before the sheet is up,
            // or at various points after payment. Without a confirmed sheet isPaid stays false,
            // and no coins are expected.
            for (int ticks = chance.Next(30); ticks > 0; ticks--)
            {
                Frame.Tick();
                if (Handset.Current.Sheet is not PaySheet sheet || isPaid)
                    continue;
                isPaid = confirms;
                (confirms ? sheet.Confirm : (Action)sheet.Decline)();
            }
            Kill();
            // The second call would show an order that is granted again although the first has
            // dealt with it. The round number is compared with itself only to name the round in a
            // failure message.
            Replenish();
            Replenish();
            Assert.Equal((kill, before + (isPaid ? 500 : 0), 0), (kill, Coins, Till.Book.Unfinished.Count));
        }
    }

    [Fact]
    public void An_order_paid_without_a_login_comes_with_the_next_one_and_each_late_order_has_a_mail()
    {
        int before = Coins;
        // The first order is paid but hangs. The second loses the login between sheet and
        // confirmation, so it alone waits in the cache. The renewed login brings its 500 coins,
        // and Replenish then brings the other 500.
        Till.Trouble = Trouble.Hang;
        Buy(Product(Coins500));
        Till.Trouble = Trouble.Twice;
        Shop.PurchaseProduct(Product(Coins500));
        PhoneSheets.WaitFor<PaySheet>();
        ServerManager.Instance.isLoginSuccess = false;
        PhoneSheets.Confirm();
        Assert.Equal((before, 1), (Coins, ProductModel.Instance.noConsumeCacheData.Count));
        ServerManager.Instance.SendServerVoToServer();
        WaitFor(() => Coins > before);
        Assert.Equal(before + 500, Coins);
        Replenish();
        var mails = Models.mailModel.getIMailVOList(true).FindAll(static mail => mail.isReplacementOrder);
        // Counted by distinct MailID, so two orders that shared one mail would fail.
        Assert.Equal((before + 1000, 2), (Coins, mails.DistinctBy(static mail => mail.MailID).Count()));
        Assert.Equal("1;1001;500", mails[0].RewardObtain);
        Assert.Null(Find<CommonReceiveRewardsViewLogic>());
        Assert.Equal(2, Models.analyticsModel.analyticsVO.IAP_count);
    }

    [Fact]
    public void Claiming_the_mail_of_a_late_order_adds_nothing()
    {
        Till.Trouble = Trouble.Hang;
        Buy(Product(LowCard));
        Till.Trouble = Trouble.None;
        Replenish();
        // Taken after the late order was granted and before its mail is claimed: the claim shows
        // two rewards, but must leave both values as they are.
        var (granted, adFree) = (Owned, Models.userADDataModel.GetRemovedTimestamp());
        var mails = Models.mailModel.getIMailVOList(true).FindAll(static mail => mail.isReplacementOrder);
        Assert.Equal("1;1001;700|4;0;7", Assert.Single(mails).RewardObtain);
        Open<MailViewLogic>(new MailViewLogicData { mailVOList = mails }).onClickClaim();
        Frame.Run(2);
        Assert.Equal(2, Find<CommonReceiveRewardsViewLogic>().awardList.Count);
        Collect();
        Restart();
        Assert.Equal(granted, Owned);
        Assert.Equal(adFree, Models.userADDataModel.GetRemovedTimestamp());
        Assert.DoesNotContain(Models.mailModel.getIMailVOList(true), static mail => mail.isReplacementOrder);
    }

    [Fact]
    public void No_look_is_sold_twice_or_is_also_a_prize_of_prosperity()
    {
        var tables = StaticDataManager.instance;
        // Writes each costume in the form that the prosperity table uses, so that both lists
        // compare as plain strings. Assert.Distinct then finds repeats within either list as well
        // as between them.
        var sold = tables.ShopList.list.SelectMany(static row => ShopVO.Of(row).Costumes).Select(static look => $"2;{look.id};{look.itemValue}");
        var won = tables.ProsperityList.list.SelectMany(static row => row.SpecialRewards.Split('|', StringSplitOptions.RemoveEmptyEntries));
        Assert.Distinct(sold.Concat(won));
    }

    [Fact]
    public void An_order_whose_product_is_missing_waits_once_however_often_it_is_reported()
    {
        var (before, product, products) = (Coins, Product(Coins500), ProductModel.Instance);
        Shop.PurchaseProduct(product);
        // Taken away between order and payment, so the confirmed order finds no product. Repeated
        // reports must keep it as one waiting entry, and once the product is back the next
        // Replenish grants it a single time.
        products.shopList.Remove(product);
        PhoneSheets.Confirm();
        Replenish();
        Replenish();
        Assert.Equal((before, 1), (Coins, products.noConsumeCacheData.Count));
        products.shopList.Add(product);
        Replenish();
        Assert.Equal((before + 500, 0, 0), (Coins, products.noConsumeCacheData.Count, Till.Book.Unfinished.Count));
    }

    [Fact]
    public void A_late_piggy_bank_pays_the_coins_that_it_held_when_it_was_bought()
    {
        Bank.CheckPiggyBankOpen();
        // The bank grows before the paid order and again after it, and a declined attempt stands
        // on either side. Only the amount shown at the paid order may be paid out, even though the
        // game is killed in between; the skipped minutes set the attempts apart in time.
        Bank.ChangeCollectCoin(230);
        Shop.PurchaseProduct(Bank.GetCurPiggyBankProduct());
        PhoneSheets.Decline();
        WallClock.Skip(TimeSpan.FromMinutes(1));
        Bank.ChangeCollectCoin(100);
        var (before, shown) = (Coins, Bank.CurPiggyBankCoin);
        Till.Trouble = Trouble.Hang;
        Buy(Bank.GetCurPiggyBankProduct());
        Kill();
        WallClock.Skip(TimeSpan.FromMinutes(1));
        Bank.ChangeCollectCoin(200);
        Shop.PurchaseProduct(Bank.GetCurPiggyBankProduct());
        PhoneSheets.Decline();
        Replenish();
        Assert.Equal((before + shown, false, true), (Coins, Bank.judgePiggyBankOpen(), Bank.userPiggyBankVo.hadBuy));
    }

    /// <summary>Starts again from what is on disk now: unlike a restart it saves nothing first.</summary>
    static void Kill()
    {
        // The bytes are read before the reset, so that anything the reset still writes is undone.
        // The pattern also covers files beside the database; they are deleted first, since one
        // that appeared during the reset must not be joined to the older database.
        var files = Directory.GetFiles(DataFolder.Path, "store.db*").Order().ToDictionary(static file => file, File.ReadAllBytes);
        Frame.Reset();
        foreach (string file in Directory.GetFiles(DataFolder.Path, "store.db*"))
            File.Delete(file);
        foreach (var (file, bytes) in files)
            File.WriteAllBytes(file, bytes);
        Start();
        Frame.Run(0.2);
    }
}
