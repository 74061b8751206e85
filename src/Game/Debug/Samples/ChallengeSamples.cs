/*
 * Puts the challenge into a chosen state and returns the data its views open with. Most samples go
 * through Open, which rewrites the player's own challenge record, so they must call it before they
 * read levels from the model. PlayLevel goes further and starts a real level on the stage. A null
 * result means that the view gets no data and reads the model.
 */
using QTK;

/// <summary>What the challenge's screens show when they are looked at alone.</summary>
public static class ChallengeSamples
{
    static ChallengeLevelModel Challenge => Player.challengeLevelModel;

    /// <summary>
    /// The newer map with nine levels won.
    /// </summary>
    [ViewSample("ChallengeLevelNewView")]
    public static object Stepped() => Open(2, 9);

    [ViewSample("ChallengeLevelView")]
    public static object Older() => Open(1, 7);

    [ViewSample("EnterChallengeAlertView")]
    public static object Entry()
    {
        // The record has to be in place before GetLevels is read below. Index 2 there is the third
        // level, which matches the title.
        Stepped();
        return new EnterChallengeAlertViewData
        {
            title = "Level 3", content = LocalizedLang.GetUIValueByKey("challenge_InLevel_des"), btnStr = "-1", gameData = Challenge.GetLevels()[2],
        };
    }

    [ViewSample("ChallengeTicketBuyView")]
    public static object Tickets()
    {
        Stepped();
        return new ChallengeTicketBuyViewData { BuyCost = Challenge.coin_cost };
    }

    [ViewSample("ChallengeHelpView"), ViewSample("ChallengeGoHomeAlert")]
    public static object Dialog() => Stepped();

    [ViewSample("ChallengeLockView")]
    public static object Lock() => new ChallengeLockViewData { tipText = LocalizedLang.GetUIValueByKey("challenge_step_unlock", ["50"]) };

    /// <summary>
    /// The prize text has one entry, with ';' between its fields; '|' would separate further ones.
    /// </summary>
    [ViewSample("ChallengeSlotLockView")]
    public static object Slot() => new ChallengeSlotLockViewData
    {
        itemRewardList = RewardText.Prizes("2;1211;107", '|', ';'), Text = LocalizedLang.GetUIValueByKey("challenge_reward_tips", ["3"]),
    };

    /// <summary>Score, moves and clocks lie around a board.</summary>
    public static GameObject PlayLevel()
    {
        // The order matters: the stage is prepared, the challenge record filled and the table type
        // set to Challenge before the level is loaded, and Play comes last.
        LevelStage.Prepare();
        Stepped();
        GameViewLogicData.Instance.GameCsvType = GameCSVType.Challenge;
        Player.gameDataModel.LoadChallengeGameVO(Challenge.GetLevels()[2].stage);
        LevelStage.Play();
        return GuideManager.Instance.mGameViewLogic.GameObject;
    }

    /// <summary>Opens one of the two maps, with so many levels won and their chests taken.</summary>
    public static object Open(int version, int won)
    {
        // Version 1 sets isOpen and version 2 sets newChallengeIsOpen, so one of the two flags is
        // on for either map.
        var record = Challenge.challengeLevelVo;
        (record.challengeVersion, record.isOpen, record.newChallengeIsOpen) = (version, version == 1, version == 2);
        (record.openTime, record.maxChallengeLevelId) = (WallClock.UnixSeconds, won);
        // Stars vary with the level so the map does not look uniform: levels 1, 2 and 3 get 2, 1
        // and 3 stars, then the pattern repeats. The score is 160 throughout.
        for (int level = 1; level <= won; level++)
            (Challenge.stageStarDic[level], Challenge.stageScoreDic[level]) = (3 - level % 3, 160);
        // Needs the wins entered above, since chests are claimed for a record that is already
        // filled.
        Challenge.Chests.ClaimRestored();
        Challenge.ResetChallengeData();
        return null;
    }
}
