using QTK;

/// <summary>When the player is asked to rate the game. For the pop-up scheduler.</summary>
public static class RatePrompt
{
    const int Condition = 9;
    const int UsualGap = 10;

    static UserDataModel Profile => ObjectManager.GetInstance().userDataModel;
    static int Level => ObjectManager.GetInstance().gameDataModel.GetStageId(GameCSVType.MainLine);

    /// <param name="popNum">Pop-ups so far in this visit: the prompt never follows another.</param>
    public static bool IsDue(int popNum)
        => popNum == 0 && !Profile.isRated() && ConditionCtrl.GetConditionById(Condition) && NetManager.Instance.IsNet && !Profile.GetRateIsShield()
            && Level >= Profile.GetOpenRateLevel() + StaticDataManager.instance.getConfigConstant("ScoreConfig", "").ToInt(UsualGap);

    /// <returns>False when the network has gone meanwhile.</returns>
    public static bool Open()
    {
        if (!NetManager.Instance.IsNet)
            return false;
        Profile.SetOpenRateLevel(Level);
        ViewManager.Instance.ShowView<FiveStarViewLogic>(null, ViewManager.ViewLayer.POP, true);
        return true;
    }
}
