using QTK;

/// <summary>The way from an event's screen into the next level of the main line, or to the news that there is none.</summary>
public static class MainLevel
{
    /// <summary>Events that live on its levels don't call a player who has won them all.</summary>
    public static bool IsLeft => !MainUIViewLogic.IsEveryLevelDone;

    /// <summary>Those of the challenge, which are never used up, count as well.</summary>
    public static bool IsAnyLeft => IsLeft || Player.challengeLevelModel.ChallengeLevelIsOpen();

    /// <param name="close">Closes the screen, once no pop-up can follow it any more.</param>
    /// <param name="orChallenge">The event counts the challenge's levels too.</param>
    public static void Enter(Action close, bool orChallenge = false)
    {
        var challenge = Player.challengeLevelModel;
        bool leadsToChallenge = !IsLeft && orChallenge && IsAnyLeft;
        if (!IsLeft && !leadsToChallenge)
        {
            // The news comes first, so that nothing pops up between the two.
            CommonCompleteViewLogic.showLevelOver();
            close();
            return;
        }
        MainPopManager.Instance.ExitUpdatePopList();
        close();
        if (leadsToChallenge)
        {
            challenge.OpenChallengeView(true);
            return;
        }
        GameViewLogicData.Instance.GameCsvType = GameCSVType.MainLine;
        UILOGO2Logic.Show(new(), Player.gameDataModel.DoPlayStageLogic);
    }
}
