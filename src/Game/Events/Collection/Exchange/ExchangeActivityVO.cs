using QTK;

/// <summary>A run of the exchange event. Times are seconds since 1970.</summary>
public sealed class ExchangeActivityVO : BaseVO
{
    /// <summary>Negative for the run that the game starts itself; empty while there is none.</summary>
    public string onlyId = "";
    public int firstOpenNum;
    public long activityStarTime;
    /// <summary>The last second in which levels hide tokens.</summary>
    public long activityTime;
    /// <summary>The last second in which they can be spent.</summary>
    public long activityEndTime;
    /// <summary>Its token.</summary>
    public int itemId;
    public int exchangeID;
    public string exchangeEnd = "";
    /// <summary>Tokens in a level: "least|one more than most".</summary>
    public string exchangeCount = "";
    public int itemAllNum;
    public int itemNum;
    public int endChangeReward;
    public int endChangeItemId;
    /// <summary>The price list: "kind|id|count|price|again|preview;…".</summary>
    public string reward = "";
    public List<ExchangeRewardData> rewardList = [];

    public List<ExchangeRewardData> GetRewardList()
    {
        if (rewardList is not { Count: > 0 })
            rewardList =
            [
                .. RewardText.Numbers(reward, ';', '|').Select(static (row, at) => row is [var kind, var id, var count, > 0, var again, var preview, ..]
                    ? new ExchangeRewardData
                    {
                        rewardIdx = at, rewardType = kind, itemId = id, num = count, price = row[3], repeatExchange = again, havePreview = preview,
                    }
                    : null).Where(static row => row is not null),
            ];
        return rewardList;
    }

    public (int Min, int Max) GetExchangeStageLimit()
    {
        var parts = (exchangeCount ?? "").Split('|');
        return (parts[0].ToInt(), parts.Length > 1 ? parts[1].ToInt() : 0);
    }

    public void ClearData() => rewardList?.Clear();
}
