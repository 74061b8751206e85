using QTK;
using Level = CustomEvent.EventTypeVal;

/// <summary>The seconds between a level's last word and its results: play screen and board leave, and the level closes.</summary>
public sealed class GameSettlementBase
{
    const float ExitSeconds = 1.2f;

    /// <summary>In a challenge the steps that are left count first.</summary>
    public void PlayChallengeScoreAnim(GameViewLogic logic)
    {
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
            logic.GetNowPlane().PlayLevelEndAnim(Close);
        });
    }

    /// <summary>The results will open here. Until then the next level does, and pays for this one.</summary>
    static void Close()
    {
        ViewManager.Instance.SetTouchMaskVisible(false);
        EventManager.Instance.DispatchEvent(Level.CLOSE_GAME, null);
        EventManager.Instance.DispatchEvent(Level.UnLockUI, null);
        foreach (var item in GameViewLogicData.Instance.StageData.m_wonItems)
            ObjectManager.GetInstance().itemDataModel.Pay(item);
        ObjectManager.GetInstance().gameDataModel.DoPlayStageLogic();
    }

    void Later(float seconds, Action act) => TimeManager.Instance.Schedule(this, _ => act(), 0, 1, seconds);
}
