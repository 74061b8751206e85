using QTK;
using Level = CustomEvent.EventTypeVal;

/// <summary>The moment between a level's last word and its results: play screen and board leave, and the level closes.</summary>
public sealed class GameSettlementBase
{
    /// <summary>The play screen leaves just ahead of the board.</summary>
    const float ExitSeconds = 0.1f;

    /// <summary>Chosen while the level still knows how it was played.</summary>
    string praise = Praise.Usual;

    static GameCSVType Line => GameViewLogicData.Instance.GameCsvType;

    /// <summary>In a challenge the steps that are left count first.</summary>
    public void PlayChallengeScoreAnim(GameViewLogic logic)
    {
        if (Line == GameCSVType.MainLine)
            PlayLevelEndAinm(logic);
        if (Line != GameCSVType.Challenge)
            return;
        bool hasBonus = GameViewLogicData.Instance.StageData.ScoreAddMap.GetValueOrDefault((int)StageLogicData.ScoreType.GameOver) >= 1;
        if (hasBonus)
            EventManager.Instance.DispatchEvent(Level.PlayChallengeScoreAnim, null);
        this.After(hasBonus ? 2 : 1, () => PlayLevelEndAinm(logic));
    }

    public void PlayLevelEndAinm(GameViewLogic logic)
    {
        EventManager.Instance.DispatchEvent(Level.PlayUIExitAnim, null);
        this.After(ExitSeconds, () =>
        {
            EventManager.Instance.DispatchEvent(Level.PlayLevelEndAnim, null);
            // A won level always has results, even one that has lost its board.
            if (logic.nowPlane is { GridObject.Count: > 0 } board)
                board.PlayLevelEndAnim(Close);
            else
                Close();
        });
    }

    /// <summary>Lists what the level brought, and shows it.</summary>
    public void DoMainLineGameOverLogic()
    {
        var data = new SuccessViewData { rewardList = ListRewards(), praise = praise };
        if (GameConst.GAME_TYPE == GameConstType.SUB)
        {
            AudioManager.Instance.PlayEffect("sound_game_win");
            ViewManager.Instance.ShowView<SettlementViewLogic>(new SettlementViewData { rewardList = data.rewardList }, ViewManager.ViewLayer.NORMAL, false);
            return;
        }
        var bank = Player.piggyBankModel;
        if (bank.judgePiggyBankOpen() && !bank.judgeCurPiggyBankStateIsFull())
            ViewManager.Instance.ShowView<PiggyBankSettlementViewLogic>(
                new PiggyBankSettlementViewData { successViewData = data }, ViewManager.ViewLayer.NORMAL, false);
        else
            ShowResults(data);
    }

    void Close()
    {
        praise = Praise.Of(GameViewLogicData.Instance.StageData);
        EventManager.Instance.DispatchEvent(Level.CLOSE_GAME, null);
        EventManager.Instance.DispatchEvent(Level.UnLockUI, null);
        if (Line == GameCSVType.MainLine)
            DoMainLineGameOverLogic();
        else if (Line == GameCSVType.Halloween)
            ViewManager.Instance.ShowView<HalleweenProgress>(Player.halloweenModel.BeforeLastWin, ViewManager.ViewLayer.NORMAL, false);
        else
            ShowResults(new());
    }

    /// <summary>The level's own in the order of the items, but with diamonds in front; then those of the events.</summary>
    static List<ItemVO> ListRewards()
    {
        var level = GameViewLogicData.Instance.StageData;
        // The last items may have landed since the win.
        List<ItemVO> rewards = [.. level.GetTotalReward().Values];
        foreach (var item in level.m_wonItems)
            if (ItemVO.GetItemType(item.id) != EItemType.Cookbook && level.GetItemVOByList(rewards, item.id) is { } known)
                known.num += item.num;
            else
                rewards.Add(new() { id = item.id, num = item.num });
        rewards.Sort(static (a, b) => a.id.CompareTo(b.id));
        int diamonds = rewards.FindIndex(static item => item.id == (int)EItemID.Money);
        if (diamonds > 0)
            (rewards[0], rewards[diamonds]) = (rewards[diamonds], rewards[0]);
        return [.. rewards, .. level.m_eventItems];
    }

    static void ShowResults(SuccessViewData data) => ViewManager.Instance.ShowView<SuccessViewLogic>(data, ViewManager.ViewLayer.NORMAL, false);
}
