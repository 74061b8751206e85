using QTK;

/// <summary>The way from an event's screen into the next level of the main line, or to the news that there is none.</summary>
public static class MainLevel
{
    /// <param name="close">Closes the screen, once no pop-up can follow it any more.</param>
    public static void Enter(Action close)
    {
        if (MainUIViewLogic.IsEveryLevelDone)
        {
            // The news comes first, so that nothing pops up between the two.
            CommonCompleteViewLogic.showLevelOver();
            close();
            return;
        }
        MainPopManager.Instance.ExitUpdatePopList();
        close();
        GameViewLogicData.Instance.GameCsvType = GameCSVType.MainLine;
        UILOGO2Logic.Show(new(), ObjectManager.instance.gameDataModel.DoPlayStageLogic);
    }
}
