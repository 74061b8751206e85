using QTK;
using Level = CustomEvent.EventTypeVal;

/// <summary>The moment between a level's last word and its results: play screen and board leave, and the level closes.</summary>
public sealed class GameSettlementBase
{
    /// <summary>The play screen leaves just ahead of the board.</summary>
    const float ExitSeconds = 0.1f;
    /// <summary>Counts players whose season pass has nothing more to collect.</summary>
    const int PassMarker = int.MaxValue;

    static ObjectManager Player => ObjectManager.GetInstance();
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
        Later(hasBonus ? 2 : 1, () => PlayLevelEndAinm(logic));
    }

    public void PlayLevelEndAinm(GameViewLogic logic)
    {
        EventManager.Instance.DispatchEvent(Level.PlayUIExitAnim, null);
        Later(ExitSeconds, () =>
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
        var rewards = ListRewards();
        AddPassItem(rewards);
        AddEventItems(rewards);
        var data = new SuccessViewData { rewardList = rewards };
        var bank = Player.piggyBankModel;
        if (bank.judgePiggyBankOpen() && !bank.judgeCurPiggyBankStateIsFull() && Views.Has("PiggyBankSettlementView"))
            ViewManager.Instance.ShowView("PiggyBankSettlementView", new PiggyBankSettlementViewData { successViewData = data }, ViewManager.ViewLayer.NORMAL, false);
        else
            ShowResults(data);
    }

    void Close()
    {
        ViewManager.Instance.SetTouchMaskVisible(false);
        EventManager.Instance.DispatchEvent(Level.CLOSE_GAME, null);
        EventManager.Instance.DispatchEvent(Level.UnLockUI, null);
        if (Line == GameCSVType.MainLine)
            DoMainLineGameOverLogic();
        else
            ShowResults(new());
    }

    /// <summary>In the order of the items, but with diamonds in front.</summary>
    static List<ItemVO> ListRewards()
    {
        var level = GameViewLogicData.Instance.StageData;
        var owed = level.m_wonItems;
        List<ItemVO> rewards = [.. owed, .. level.GetTotalReward().Values.Where(item => !owed.Exists(own => own.id == item.id))];
        rewards.Sort(static (a, b) => a.id.CompareTo(b.id));
        int diamonds = rewards.FindIndex(static item => item.id == (int)EItemID.Money);
        if (diamonds > 0)
            (rewards[0], rewards[diamonds]) = (rewards[diamonds], rewards[0]);
        return rewards;
    }

    static void AddPassItem(List<ItemVO> rewards)
    {
        var (pass, items) = (Player.puzzlePassModel, Player.itemDataModel);
        var item = pass.GetPuzzlePassCollectItem();
        bool isDone = pass.JudgeIsMaxLevel();
        if (item.id == 0)
            return;
        if (item.num < 1)
            items.GetItem(PassMarker, 1, EItemChgReason.RewardGameOver, InfoReportSource.UIGame);
        if (isDone)
            items.GetItem(PassMarker, 2, EItemChgReason.RewardGameOver, InfoReportSource.UIGame);
        if (item.num < 1 || isDone)
            return;
        pass.playIconCollectAnim = true;
        rewards.Add(item);
        items.GetItem(item.id, 1, EItemChgReason.RewardGameOver, InfoReportSource.UIGame);
        items.ChangeItemNum(item.id, item.num, EItemChgReason.RewardGameOver, false);
    }

    static void AddEventItems(List<ItemVO> rewards)
    {
        int level = Player.gameDataModel.GetStageId(GameCSVType.MainLine) - 1;
        foreach (var item in (ItemVO[])
        [
            Player.commonEasterConversionModel.GetSettlementAddItemVoData(level),
            Player.takeawayModel.GetSettlementNeedAddItemData(level),
            Player.richmanModel.GetSettlementNeedAddItemData(0),
        ])
            if (item is { num: >= 1 })
                rewards.Add(item);
    }

    static void ShowResults(SuccessViewData data) => ViewManager.Instance.ShowView<SuccessViewLogic>(data, ViewManager.ViewLayer.NORMAL, false);

    void Later(float seconds, Action act) => TimeManager.Instance.Schedule(this, _ => act(), 0, 1, seconds);
}
