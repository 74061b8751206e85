/// <summary>Answers every question about the town's prosperity. It is closed for now: nobody has a level, and none can be reached.</summary>
[StandIn]
public sealed class ProsperityLevelManager : QTK.Singleton<ProsperityLevelManager>
{
    ProsperityLevelManager() { }

    public bool JudgeProsperitySysIsOpen() => false;
    public bool JudgeEnergySysIsOpen() => false;
    public int GetCurProsperityLevel() => 0;
    public int GetCurProsperityNums() => ObjectManager.GetInstance().itemDataModel.GetItemNum((int)EItemID.ProsperousNums);

    /// <param name="level">Below 0 for the present one.</param>
    public bool isMaxLevel(int level) => false;

    /// <summary>Nothing after the last level.</summary>
    public IProsperityVO GetNextProsperityLevelVo(int curLevel) => null;

    /// <summary>The highest level that the player's points pay for.</summary>
    public int GetProsperityCanUpLevel() => GetCurProsperityLevel();

    /// <summary>Points that are left once all levels within reach are paid.</summary>
    public int GetUpgradedRemainProsNums() => GetCurProsperityNums();

    /// <summary>Opens a due level.</summary>
    /// <returns>Whether there was one.</returns>
    public bool JudgeIsCanUpgrade() => false;

    /// <returns>Whether the player looks at energy for the first time.</returns>
    public bool CheckFirstOpenEneygy() => false;

    [StandIn] public void ChangeProsperityNums(int changeNum, bool needNotice, int getSource) { }
    [StandIn] public void EventDotMethod(int getSource, int getCount) { }

    [StandIn] public void FLyProsperityNumsAct(Vector3 pos, int totalChangeNum) { }
    [StandIn] public void ChangeProsperityPBData(ChangeProsperityData changeData) { }
    [StandIn] public void TestResetProsItemRewardStatus() { }

    [StandIn] public void ShowProsLevelInfoView(ProsperityLevelInfoViewData viewData) { }
    [StandIn] public int GetLimitProsLevelBySlotIdAndCosplayId(int slotId, int cosplayId) => -1;
    [StandIn] public List<IProsperityVO> GetUpgradeProsVOList() => [];
}
