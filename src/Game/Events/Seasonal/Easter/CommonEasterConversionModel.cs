using QTK;

/// <summary>Easter: won levels bring eggs, and the rabbit paints them into looks for the town, one after another.</summary>
public sealed class CommonEasterConversionModel : CommonConversionBaseModel, ILevelRewardSource
{
    public const int Opened = 1, Closed = 2, StepPreviewed = 3, AllPreviewed = 4, PreviewEnded = 5;
    /// <summary>For a step whose look is owned: well above what eggs fetch when they are left over.</summary>
    const int CoinsForAnEgg = 5;

    readonly SeasonDressing street = new(CosplayChooseType.Easter);

    /// <summary>The last entry of the row is no step: it is only shown with the others in the town.</summary>
    public int StepCount => Math.Max(0, getRewardItemList().Count - 1);

    static ItemDataModel Items => Player.itemDataModel;
    int Eggs => Items.GetItemNum(m_ConversionCurrencyId);

    public override void InitData()
    {
        (activityTypeId, m_ConversionCurrencyId) = ("1019", (int)EItemID.EasterEgg);
        base.InitData();
    }

    public override void InitNewActivityData(ActivityVO modelData)
    {
        base.InitNewActivityData(modelData);
        street.PutOn();
    }

    public override void ClearOldActivityData()
    {
        base.ClearOldActivityData();
        street.TakeOff();
    }

    /// <summary>Eggs that are left over keep the run open, but not the street dressed.</summary>
    public override bool CheckOpen()
    {
        if (!base.CheckOpen())
            return false;
        if (activityStatus == ActivityStatus.REWARD)
            street.TakeOff();
        else
            street.Keep(activityStatus);
        return true;
    }

    /// <summary>
    /// After the last day the rabbit paints what the eggs suffice for, and sends it. He waits until it is known what another computer has done: the
    /// spent eggs would make this game pass for the newer one.
    /// </summary>
    public override ActivityStatus GetStatus(bool judgeLoadFinish)
    {
        var status = base.GetStatus(judgeLoadFinish);
        if (status == ActivityStatus.REWARD && ServerManager.Instance.IsCompared)
            PaintTheRest();
        return status;
    }

    public ItemVO GiveLevelReward(int level) => GetSettlementAddItemVoData(level) is { num: >= 1 } eggs
        ? Items.Owe(eggs.id, eggs.num, EItemChgReason.None, InfoReportSource.UIResult)
        : null;

    /// <summary>The pack goes with the last day. Eggs that are left over keep the event open for weeks, but sell nothing.</summary>
    public bool CheckGiftOpen() => CheckOpen() && activityStatus == ActivityStatus.PLAYING && GetGiftProduct() is not null;
    public bool CheckRewardAllOpen() => Enumerable.Range(0, StepCount).Any(step => GetRewardState(step) != Claimed);
    /// <summary>Levels still bring eggs.</summary>
    public bool HasHunt => GetStatus(true) == ActivityStatus.PLAYING && MainLevel.IsLeft;
    /// <summary>There are eggs to paint or to swap, or looks to find eggs for.</summary>
    public bool HasMore => CheckRedPointState() || activityStatus == ActivityStatus.REWARD || HasHunt && CheckRewardAllOpen();
    public bool CheckRedPointState() => GetUnLockNum() < StepCount && Eggs >= GetCurrentNeedItemNum();

    public override bool CheckSettlementAutoPop()
    {
        if (!CheckOpen() || !CheckRewardAllOpen() || !CheckRedPointState())
            return false;
        MainPopManager.Instance.AddMainPop(new() { popId = MainPopId.EASTER, isForcePop = true, state = 1 }, 0);
        return true;
    }

    /// <summary>What a step gives, or gave: coins in place of a look from an earlier year.</summary>
    public ItemVO PrizeOf(CommonConversionRewardItem step)
        => (step.rewardIdx < GetUnLockNum() ? modelDataVO.paidInCoins.Contains(step.rewardIdx) : EventPrizes.IsOwnedLook(step.rewardItem))
            ? EventPrizes.CoinsInstead(CoinsForAnEgg * step.needNum)
            : step.rewardItem;

    /// <summary>Pays for the next step and grants it.</summary>
    /// <returns>Null when there are too few eggs, or no step is left.</returns>
    public CommonConversionRewardItem Convert()
    {
        if (!CheckRedPointState())
            return null;
        var step = getRewardItemList()[GetUnLockNum()];
        var prize = PayNextStep();
        if (prize is ItemRewardVO { itemType: ItemRewardType.Cosplay } look)
            Player.cosplayDataModel.Give(look.id, look.itemValue);
        else
            Items.Give(prize.id, prize.num);
        return step;
    }

    /// <summary>What a letter brings is of use when it is opened: after Easter eggs are worth a coin each, like those that are left over.</summary>
    public ItemVO ForToday(ItemVO prize) => prize.id == m_ConversionCurrencyId && prize is not ItemRewardVO && ServerManager.Instance.IsProcessingFinish
        && GetStatus(true) is not (ActivityStatus.PLAYING or ActivityStatus.SHOW)
        ? new() { id = (int)EItemID.Coin, num = prize.num }
        : prize;

    /// <summary>Takes the eggs that are left, pays for them and ends the run.</summary>
    public ItemVO ExchangeLeftOver()
    {
        PaintTheRest();
        var pay = GetOverSettlement();
        Items.Give(pay.id, pay.num, needNotice: false);
        Items.Spend(m_ConversionCurrencyId, Eggs);
        StopActivity("", false);
        return pay;
    }

    void PaintTheRest()
    {
        List<ItemVO> missed = [];
        while (CheckRedPointState())
            missed.Add(PayNextStep());
        PrizeMail.Send("EasterEvent_title", missed);
    }

    /// <returns>What the step gives.</returns>
    ItemVO PayNextStep()
    {
        var step = getRewardItemList()[GetUnLockNum()];
        var prize = PrizeOf(step);
        if (prize != step.rewardItem)
            modelDataVO.paidInCoins.Add(step.rewardIdx);
        SetRewardState(step.rewardIdx, Claimed);
        Items.Spend(m_ConversionCurrencyId, step.needNum);
        SetUnLockNum(1);
        return prize;
    }

    public void Report(int eventType, params int[] data) => EventDotMethod(null, eventType, [.. data.Select(static number => $"{number}")]);

    public override void EventDotMethod(string name, int eventType, List<string> data)
    {
        object values = eventType switch
        {
            Opened => new
            {
                g_open_way = data[0], g_open_prosperity_level = ProsperityLevelManager.Instance.GetCurProsperityLevel(),
                g_open_coin_num = Items.GetItemNum((int)EItemID.Coin), g_open_diamonds_num = Items.GetItemNum((int)EItemID.Money), g_open_egg_num = Eggs,
                g_reward_eggs_num = data[1], g_reward_skin_num = data[2],
            },
            Closed => new { g_close_way = data[0] },
            StepPreviewed => new { g_Preview_gift = data[0] },
            AllPreviewed => new { g_Preview_overall = 1 },
            PreviewEnded => new { g_Preview_overall_close = 1 },
            _ => null,
        };
        if (values is not null)
            AnalyticInit.Send(name.IsNullOrEmpty() ? "g_Easter" : name, values);
    }
}
