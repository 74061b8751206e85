/// <summary>What the player has gathered for offers and events.</summary>
[OptionCategory(OptionCategoryAttribute.Basic)]
public sealed class EventCountOptions : DeveloperOptions
{
    [Option("设置小猪银行金币数", "Coins in the piggy bank; only more")]
    public int PiggyBankCoin
    {
        get => Player.piggyBankModel.CurPiggyBankCoin;
        set
        {
            // The bank can only be filled from here: with 100 coins, typing 150 adds 50, while 100
            // or 80 does nothing and logs nothing. The log names the coins added, not the new
            // total.
            int difference = value - PiggyBankCoin;
            if (difference < 1)
                return;
            Player.piggyBankModel.ChangeCollectCoin(difference);
            Log.W("命令设置小猪银行金币数成功:" + difference + " (piggy bank: coins added)");
        }
    }

    [Option("复活节排行榜测试", "Score in the rankings")]
    public int RankingScore
    {
        get => Player.easterPreheatModel.GetLocalPlayerScore();
        set
        {
            // Each ranking has its own score, so the difference is taken for each: with 10 and 30,
            // typing 50 adds 40 and 20, and both end at the same score. The getter reads only the
            // Easter one.
            foreach (var ranking in (RankingTypeBaseModel[])[Player.rankingModel, Player.easterPreheatModel])
                ranking.AddLocalPlayerScore(value - ranking.GetLocalPlayerScore());
        }
    }

    [Option("兑换币ID", "The exchange's token")]
    public int ExchangeItem
    {
        get
        {
            // The token is whatever the exchange names at present, and the other two results
            // aren't needed.
            Player.exchangeModel.GetGameParams(out int item, out _, out _);
            return item;
        }
    }

    /// <summary>
    /// The token is looked up again at each reading and setting, so the count belongs to the
    /// present exchange even after the token has changed.
    /// </summary>
    [Option("兑换币数量", "Tokens of the exchange")]
    public int ExchangeItemNum { get => CountOf(ExchangeItem); set => SetCount((EItemID)ExchangeItem, value, "命令设置兑换币数量成功:"); }

    [Option("万圣节进度", "Halloween's progress")]
    public int HalloweenProgressNum
    {
        get => Player.halloweenModel.GetHalloweenProgressNum();
        set
        {
            // Only the progress comes from the option; the other three arguments are 0 at each
            // setting.
            Player.halloweenModel.SetHalloweenProgressNum(value, 0, 0, 0);
            Log.W("命令设置万圣节进度成功:" + value + " (Halloween: progress)");
        }
    }
}
