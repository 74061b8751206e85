using QTK;

/// <summary>
/// Books all that a level earns. What is seen to arrive later is owed in the tick that earns it and paid on arrival; views only say when.
/// </summary>
public static class LevelRewards
{
    const int CoinsForDiamond = 10;

    static ItemDataModel Items => Player.itemDataModel;
    static StageLogicData Stage => GameViewLogicData.Instance.StageData;

    /// <summary>The coins of the results' chest, when this win has filled it.</summary>
    public static OwedItemVO ChestCoins => Player.successBoxModel.LastLevelReward.boxCoins;

    /// <summary>What lies on a found letter is the player's from now on, also when the game ends before the letter lands.</summary>
    public static void OweElement(GameLetterElement element)
    {
        // A challenge's clocks and dishes count only in their level.
        if (element.Data.GPT < GamePlayType.GPT_CHALLENGE_COLLECTION)
            element.Owed ??= Items.Owe(element.Data.Type, element.Data.Count, (EItemChgReason)element.Data.GPT, InfoReportSource.UIGame);
    }

    /// <summary>The gift's coins are paid once, however many letters they lie on.</summary>
    public static void PayElement(GameLetterElement element)
        => Items.Pay(element.Data.GPT == GamePlayType.GPT_COMBO_WORD ? Stage.m_owedCombo : element.Owed);

    /// <summary>Every right word that uses the golden letter earns its reward.</summary>
    public static void PayGoldenLetter(ComboRewardVo reward) => Give(reward.Type, reward.Count, EItemChgReason.GPT_COMBO_LETTER, InfoReportSource.UIGame);

    public static void PayComboReward(ComboRewardVo reward) => Items.Give(reward.Type, reward.Count);
    public static void PayComboStar() => Items.Give((int)EItemID.ComboStar, 1);

    /// <summary>A full combo whose reward comes with the results.</summary>
    public static void KeepFullCombo(PlaneLogicData board, ComboRewardVo reward)
    {
        Log.I("====set combo :" + GameViewLogicData.Instance.GameCsvType);
        board.AddNormalComboReward(reward.Type, reward.Count);
        Stage.Record.completeNormalCombo = board.NormalComboComplete = true;
        Stage.Record.AddGamePlayFinishTime(board.m_stage.stage, (int)GamePlayType.GPT_COMBO_NORMAL);
    }

    /// <summary>Books the coins of the combo's gift, once a level.</summary>
    public static void OweGift()
    {
        if (Stage.m_mainStage.comboPlayData?.GetComboReward() is { Type: not 0 } reward)
            Stage.m_owedCombo ??= Items.Owe(reward.Type, reward.Count, EItemChgReason.GPT_COMBO_WORD, InfoReportSource.UIGame);
    }

    /// <summary>No word is left for the gift's coins to lie on.</summary>
    public static void PayGift()
    {
        OweGift();
        Items.Pay(Stage.m_owedCombo);
    }

    public static void PayVideoCoins(int coins, InfoReportSource source) => Give((int)EItemID.Coin, coins, EItemChgReason.WatchAD, source);

    /// <summary>Together with the next level the player has earned this one's rewards. The results list them and pay what is still owed.</summary>
    public static void OweWin()
    {
        var (level, board) = (Stage.m_mainStage, Stage.NowPlaneData);
        Stage.m_wonItems.Clear();
        if (board.NormalComboComplete && level.comboPlayData?.GetComboReward() is { Type: not 0 } combo)
        {
            var owed = Items.Owe(combo.Type, combo.Count, EItemChgReason.GPT_COMBO_NORMAL, InfoReportSource.UIGame);
            // Anything but coins is listed with what the board has collected.
            if (combo.Type == (int)EItemID.Coin)
                Stage.m_wonItems.Add(owed);
        }
        if (level.reward?.Contains(';') is true && level.RewardList[0] is { num: > 0 } reward)
        {
            // The word game alone takes no diamonds.
            bool isChanged = GameConst.GAME_TYPE == GameConstType.SUB && reward.id == (int)EItemID.Money;
            var (id, count) = isChanged ? ((int)EItemID.Coin, reward.num * CoinsForDiamond) : (reward.id, reward.num);
            Stage.m_wonItems.Add(Items.Owe(id, count, EItemChgReason.None, InfoReportSource.UIResult));
        }
        // The gift waits for the last letters to land.
        if (!board.OpenComboBox && board.ComboFinsh && level.comboPlayData?.judgePlayType(GamePlayType.GPT_COMBO_WORD) is true)
            OweGift();
        Player.successBoxModel.OweLevelReward();
        Stage.m_eventItems = [.. Player.Models<ILevelRewardSource>().Select(source => source.GiveLevelReward(level.level_id)).Where(IsSomething)];
        Player.rankingModel.AddLocalPlayerScore(1);
        Player.easterPreheatModel.AddLocalPlayerScore(1);
    }

    /// <summary>A Halloween level has no chest and no stars: it pays its own reward and a step on the event's track.</summary>
    public static void PayHalloweenWin()
    {
        Stage.m_wonItems.Clear();
        if (Stage.m_mainStage.reward?.Contains(';') is true && Stage.m_mainStage.RewardList[0] is { num: > 0 } reward)
        {
            Items.Give(reward.id, reward.num, InfoReportSource.UIResult);
            Stage.m_wonItems.Add(new() { id = reward.id, num = reward.num });
        }
        Player.halloweenModel.CreditLevel();
    }

    /// <summary>The coins for the video on the word game's own results. They stay out of the books of all that was ever gained.</summary>
    /// <param name="needNotice">Nothing flies to the counter: it hears of them now.</param>
    public static void PaySettlementVideo(int count, bool needNotice) => Items.Give((int)EItemID.Coin, count, needNotice: needNotice);

    /// <summary>Pays all that the win has earned but the chest, which the player opens.</summary>
    public static void PayWin() => Items.PayAllOwed(ChestCoins);

    /// <param name="isDoubled">A video was watched for it.</param>
    /// <returns>The coins that were paid.</returns>
    public static int PayChest(bool isDoubled)
    {
        if (isDoubled)
            (ChestCoins.num, ChestCoins.reason) = (2 * ChestCoins.num, EItemChgReason.WatchAD);
        Items.Pay(ChestCoins);
        return ChestCoins.num;
    }

    static bool IsSomething(ItemVO item) => item is { num: >= 1 };

    static void Give(int item, int count, EItemChgReason reason, InfoReportSource source)
    {
        Items.Give(item, count, source, reason, needNotice: false);
    }
}
