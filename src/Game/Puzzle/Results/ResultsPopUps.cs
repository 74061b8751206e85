using QTK;

/// <summary>Asks for the screens that pop up when the player comes home from a won level.</summary>
public static class ResultsPopUps
{
    const int TaskCondition = 5;

    public static void CheckMainPoPPanel()
    {
        if (!GuideManager.Instance.IsPlayGuide() && ConditionCtrl.GetConditionById(TaskCondition))
            MainPopManager.Instance.AddMainPop(new() { popId = MainPopId.TASK }, 0);
        ObjectManager.instance.exchangeModel.CheckSettlementAutoPop();
        RankingPop.AskAfterWin();
        ObjectManager.instance.halloweenModel.CheckSettlementAutoPop();
        ObjectManager.instance.diningCarModel.CheckSettlementAutoPop();
        ObjectManager.instance.christmasModel.CheckSettlementAutoPop();
        ObjectManager.instance.newYearModel.CheckSettlementAutoPop();
        if (ObjectManager.instance.puzzlePassModel.JedgeCanUpgrade())
            PuzzlePassPop.Ask();
        ObjectManager.instance.commonEasterConversionModel.CheckSettlementAutoPop();
        ObjectManager.instance.takeawayModel.CheckSettlementAutoPop();
        ObjectManager.instance.richmanModel.CheckSettlementAutoPop();
    }
}
