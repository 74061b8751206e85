using QTK;

/// <summary>Asks for a rating now and then, and only on a visit on which nothing else has popped up.</summary>
public sealed class RatePop() : MainPop(MainPopId.RATE)
{
    const int Condition = 9, LevelsBetween = 10;

    static int Level => Player.gameDataModel.GetStageId(GameCSVType.MainLine, 0);
    static bool IsOnline => SDKManager.Instance.nativeManager.IsNetAvailable();

    public override bool IsDue(MainPopCheckData request, MainPopType reason)
    {
        var user = Player.userDataModel;
        return MainPopManager.Instance.popNum == 0 && !user.isRated() && ConditionCtrl.GetConditionById(Condition) && IsOnline && !user.GetRateIsShield()
            && Level >= user.GetOpenRateLevel() + StaticDataManager.instance.getConfigConstant("ScoreConfig", null).ToInt(LevelsBetween);
    }

    public override void Open(MainPopCheckData request)
    {
        if (!IsOnline)
            return;
        Player.userDataModel.SetOpenRateLevel(Level);
        Show<FiveStarViewLogic>(null, ViewManager.ViewLayer.POP);
    }
}
