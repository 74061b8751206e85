using QTK;

/// <summary>The way from an event's screen into the next level of the main line.</summary>
public static class MainLevel
{
    /// <param name="close">Closes the screen, once no pop-up can follow it any more.</param>
    public static void Enter(Action close)
    {
        MainPopManager.Instance.ExitUpdatePopList();
        MainPopManager.Instance.currentSceneType = CurrentSceneType.None;
        close();
        GameViewLogicData.Instance.GameCsvType = GameCSVType.MainLine;
        UILOGO2Logic.Show(new(), ObjectManager.instance.gameDataModel.DoPlayStageLogic);
    }
}
