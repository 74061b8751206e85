using QTK;

/// <summary>Cards of three grades that pay once a day for a month. The server keeps their times, this device the counts.</summary>
public sealed class MonthCardModel : BaseModel
{
    public const int Grades = 3;
    /// <summary>What a card is today.</summary>
    public const int NotValid = 1, Claimable = 2, Claimed = 3;
    public const string MonthCardDBSaveDataKey = "MONTHCARD_DB_SAVE_ITEM_KEY";
    const int UsualDays = 30;

    static readonly string[] serverKeys = [ServerKey.MonthCardLowItemKey, ServerKey.MonthCardMiddleItemKey, ServerKey.MonthCardHeightItemKey];

    /// <summary>By grade.</summary>
    public readonly List<MonthCardItemData> monthCardDataList = [new(), new(), new()];
    public List<ShopVO> monthCardShopVoList;
    /// <summary>Where the last purchase of a card was begun.</summary>
    public BaseViewLogic buyFormViewLogic;

    DateTime today;

    public MonthCardItemData monthCardLowItemData => monthCardDataList[0];
    public MonthCardItemData monthCardMiddleItemData => monthCardDataList[1];
    public MonthCardItemData monthCardHeightItemData => monthCardDataList[2];

    static ServerManager Server => ServerManager.Instance;
    /// <summary>A late order may be handed out before the server has told its time; it must not start a card in 1970.</summary>
    static long Now => Server.ServerTime > 0 ? Server.ServerTime : TimeManager.Instance.GetTimeStamp(true);

    public override void InitModel()
    {
        ParseDataFromDB();
        parseDataFromServer();
        EventManager.Instance.AddEventListener(UserEventType.UPDATE_TIMER, AnnounceNewDay);
    }

    public override void ParseDataFromDB()
    {
        for (int grade = 0; grade < Grades; grade++)
            Restore(MonthCardDBSaveDataKey + grade, monthCardDataList[grade]);
    }

    public void parseDataFromServer()
    {
        foreach (var (card, key) in monthCardDataList.Zip(serverKeys))
            if (TimesIn(Server.GetServerItem(key)) is { } times)
                (card.lastClaimRewardTime, card.finishTime) = times;
    }

    static (long Claimed, long Ends)? TimesIn(string text)
        => text?.Split(';') is [var claim, var end, ..] && long.TryParse(claim, out long claimed) && long.TryParse(end, out long ends) ? (claimed, ends) : null;

    /// <summary>What two computers have made of one card: the days that were bought on either follow one another.</summary>
    /// <returns>Null for a text that can't be read.</returns>
    internal static string Join(string key, string before, string ours, string theirs)
    {
        if (TimesIn(ours) is not { } mine || TimesIn(theirs) is not { } other)
            return null;
        var (shorter, longer) = mine.Ends < other.Ends ? (mine, other) : (other, mine);
        long month = GetDays(Array.IndexOf(serverKeys, key)), begin = Math.Max(TimesIn(before)?.Ends ?? 0, shorter.Claimed);
        // A card that had run out began anew on the day of a claim: what is left of its last month stands for the whole.
        long days = Math.Max(0, shorter.Ends - begin) / TimeSpan.SecondsPerDay, months = (days + month - 1) / month;
        return $"{Math.Max(mine.Claimed, other.Claimed)};{longer.Ends + months * month * TimeSpan.SecondsPerDay}";
    }

    /// <summary>The cards for sale, the cheapest first: a card's place is its grade.</summary>
    public List<ShopVO> GetMonthCardShopList()
    {
        if (monthCardShopVoList is { Count: > 0 })
            return monthCardShopVoList;
        List<ShopVO> cards = [.. Player.shopDataModel.GetShopList().Where(product => product.Kind == ProductType.MONTH_CARD).Take(Grades)];
        for (int first = 0; first < cards.Count; first++)
            for (int second = first + 1; second < cards.Count; second++)
                if (cards[first].PriceNumber > cards[second].PriceNumber)
                    (cards[first], cards[second]) = (cards[second], cards[first]);
        return monthCardShopVoList = cards;
    }

    public void ResetMonthCardShopVoList() => monthCardShopVoList = null;

    /// <summary>What can be claimed comes first, then what can be bought.</summary>
    public List<ShopVO> GetMonthCardViewShopList()
        => [.. GetMonthCardShopList()
            .OrderBy(card => JudgeIntradayIsGetReward(GetMonthCardItemDataByShopVO(card)) switch { Claimable => 1, NotValid => 2, _ => 3 })];

    /// <returns>-1 for a card that is not for sale.</returns>
    public int JudgeMonthCardProGrade(ShopVO shopVo) => GetMonthCardShopList().FindIndex(product => product.id == shopVo.id);

    /// <summary>A card that was paid for and is no longer for sale takes its grade from its price.</summary>
    public MonthCardItemData GetMonthCardItemDataByShopVO(ShopVO shopInfo)
    {
        int grade = JudgeMonthCardProGrade(shopInfo);
        if (grade < 0)
            grade = Math.Min(Grades - 1,
                Player.shopDataModel.GetShopListByProductType(ProductType.MONTH_CARD).Count(other => other.PriceNumber < shopInfo.PriceNumber));
        monthCardDataList[grade].monthCardGrade = grade;
        return monthCardDataList[grade];
    }

    /// <summary>2 chooses the second layout of the cards.</summary>
    public int GetMonthCardGroupIdx() => ABTestManager.Instance.MonthCardABTestTag;

    public bool JudgeMonthCardSysOpen() => GetMonthCardShopList().Count > 0;
    public bool JudgeMonthCardIsValid(MonthCardItemData cardData) => cardData.finishTime >= Now;
    public bool JudgeHaveCanCliamReward() => JudgeMonthCardSysOpen() && monthCardDataList.Exists(card => JudgeIntradayIsGetReward(card) == Claimable);

    public bool JudgeUserHadBuyMonthCard()
        => monthCardDataList.Zip(serverKeys, (card, key) => Server.GetServerItem(key).IsNotNullAndEmpty() && JudgeMonthCardIsValid(card)).Contains(true);

    public int JudgeIntradayIsGetReward(MonthCardItemData cardItemData)
        => !JudgeMonthCardIsValid(cardItemData) ? NotValid : DayOf(Now) == DayOf(cardItemData.lastClaimRewardTime) ? Claimed : Claimable;

    /// <summary>Counts from the last claim while the clock is behind it.</summary>
    public int GetMonthCardRemainDays(MonthCardItemData cardData) => JudgeMonthCardIsValid(cardData)
        ? (int)Math.Ceiling((cardData.finishTime - Math.Max(Now, cardData.lastClaimRewardTime)) / (double)TimeSpan.SecondsPerDay)
        : 0;

    /// <summary>The costume that a card would still bring, or null.</summary>
    public static ItemRewardVO NewCostumeOf(ShopVO card)
        => card.Costumes.FirstOrDefault(costume => Player.cosplayDataModel.isCosplayLock(costume.id, costume.itemValue));

    /// <summary>Adds the day's reward, the costume and the month to what the store gives for any product.</summary>
    /// <param name="consumeCache">The order is handed out late.</param>
    public void VerifyOrderCallback(bool consumeCache, ShopVO shopInfo)
    {
        var card = GetMonthCardItemDataByShopVO(shopInfo);
        bool starts = !JudgeMonthCardIsValid(card);
        if (consumeCache)
            HandOutLate(shopInfo, starts);
        else
            ShowMonthCardRewardView(new() { purchaseReward = true, shopInfo = shopInfo, dailyReward = starts, fromViewLogic = buyFormViewLogic });
        if (starts)
            SetClaimTime(card);
        SetFinishTime(card);
        EventDot(card, shopInfo);
    }

    /// <summary>Takes today's reward, unless it has been taken or the card has run out meanwhile.</summary>
    public bool Claim(ShopVO shopInfo)
    {
        var card = GetMonthCardItemDataByShopVO(shopInfo);
        if (JudgeIntradayIsGetReward(card) != Claimable)
            return false;
        SetClaimTime(card);
        ShowMonthCardRewardView(new() { dailyReward = true, shopInfo = shopInfo });
        card.totalCliamCount++;
        SaveUserDBData(card);
        AnalyticInit.Send("g_monthlycard",
            new { g_claim_type = card.monthCardGrade + 1, g_claim_day = GetMonthCardRemainDays(card), g_claim_sum = card.totalCliamCount });
        return true;
    }

    public static void PayDailyReward(ShopVO shopInfo)
    {
        foreach (var item in shopInfo.getDailyRewardList())
            Player.itemDataModel.Give(item.id, item.num, InfoReportSource.MonthCard);
    }

    public void ShowMonthCardRewardView(MonthCardReceiveRewardsViewData viewData)
        => ViewManager.Instance.ShowView<MonthCardReceiveRewardsViewLogic>(viewData, ViewManager.ViewLayer.NORMAL, false);

    public void SetClaimTime(MonthCardItemData cardItemData)
    {
        cardItemData.lastClaimRewardTime = Now;
        SaveServerUserData(cardItemData);
    }

    /// <summary>A running card grows by its days; a new one ends at midnight after its last day.</summary>
    public void SetFinishTime(MonthCardItemData cardItemData)
    {
        int days = GetDays(cardItemData.monthCardGrade);
        cardItemData.finishTime = JudgeMonthCardIsValid(cardItemData)
            ? cardItemData.finishTime + days * TimeSpan.SecondsPerDay
            : TimeManager.Instance.GetTimeStameByDateTime(DayOf(cardItemData.lastClaimRewardTime).AddDays(days), true);
        SaveServerUserData(cardItemData);
    }

    public static int GetDays(int grade)
        => StaticDataManager.instance.getConfigConstant("MonthlyCardConfig", "").Split(';').ElementAtOrDefault(grade).ToInt(UsualDays);

    public void SaveServerUserData(MonthCardItemData cardItemData)
        => Server.SaveServerItem(serverKeys[cardItemData.monthCardGrade], $"{cardItemData.lastClaimRewardTime};{cardItemData.finishTime}");

    public void SaveUserDBData(MonthCardItemData cardItemData) => SaveItem(MonthCardDBSaveDataKey + cardItemData.monthCardGrade, cardItemData.ToJson());

    public void SetBuyFromViewLogic(BaseViewLogic viewLogic) => buyFormViewLogic = viewLogic;

    public void EventDot(MonthCardItemData cardItemData, ShopVO shopVo)
    {
        cardItemData.totalBuyCount++;
        SaveUserDBData(cardItemData);
        AnalyticInit.Send("g_monthlycard", new
        {
            g_coin_num = StoreReports.Coins, g_diamond_num = StoreReports.Diamonds, g_level_id = StoreReports.Level, g_task_id = StoreReports.DoingTask,
            g_buy_sum = cardItemData.totalBuyCount, g_buy_state = JudgeMonthCardIsValid(cardItemData) ? 1 : 2,
            g_buy_scene = buyFormViewLogic is MonthCardViewLogic ? 1 : 2, g_buy_type = cardItemData.monthCardGrade + 1,
            g_buy_claim = $"{shopVo.obtain};{shopVo.specialObtain};{shopVo.dailyObtain}",
        });
    }

    /// <summary>Cards and the icon's dot change with the day, also before the player's eyes.</summary>
    void AnnounceNewDay(int tag, object data)
    {
        var day = DayOf(Now);
        if (day == today)
            return;
        today = day;
        EventManager.Instance.DispatchEvent(UserEventType.MONTH_CARD_UPDATE_ITEM_SHOW, null);
        EventManager.Instance.DispatchEvent(UserEventType.RED_POINT, RedPointConditionType.Condition_MonthCardBtn);
    }

    static void HandOutLate(ShopVO shopInfo, bool withDailyReward)
    {
        if (withDailyReward)
            PayDailyReward(shopInfo);
        Player.shopDataModel.SendReplenishOrderEmail(shopInfo, withDailyReward);
        if (NewCostumeOf(shopInfo) is { } costume)
            Player.cosplayDataModel.Give(costume.id, costume.itemValue);
    }

    static DateTime DayOf(long seconds) => TimeManager.Instance.GetDateTimeByTimeSpan(seconds, true).Date;
}
