/*
 * Runs through the town task, the ranking, the puzzle pass and the events in a fixed order,
 * testing the conditions for task and pass here and leaving the others to the code it calls.
 */
using QTK;

/// <summary>Asks for the screens that pop up when the player comes home from a won level.</summary>
public static class ResultsPopUps
{
    const int TaskCondition = 5;

    public static void CheckMainPoPPanel()
    {
        // The tests stop at the first that fails, so the town is asked for a task only when no
        // guide is playing.
        if (!GuideManager.Instance.IsPlayGuide() && ConditionCtrl.GetConditionById(TaskCondition) && Player.townTaskModel.HasTaskToDo())
            MainPopManager.Instance.AddMainPop(new() { popId = MainPopId.TASK }, 0);
        Player.exchangeModel.CheckSettlementAutoPop();
        RankingPop.AskAfterWin();
        Player.halloweenModel.CheckSettlementAutoPop();
        Player.diningCarModel.CheckSettlementAutoPop();
        Player.christmasModel.CheckSettlementAutoPop();
        Player.newYearModel.CheckSettlementAutoPop();
        if (Player.puzzlePassModel.JedgeCanUpgrade())
            PuzzlePassPop.Ask();
        Player.commonEasterConversionModel.CheckSettlementAutoPop();
        Player.takeawayModel.CheckSettlementAutoPop();
        Player.richmanModel.CheckSettlementAutoPop();
    }
}
