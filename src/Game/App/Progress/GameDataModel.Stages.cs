/*
 * Moves the lines of levels forward and opens the level to be played. DoNextStageLogic picks the
 * next level after a win; GotoStageLogic then resets and saves the record of the main line or the
 * challenge, and Halloween takes GotoHalloweenStage instead. DoPlayStageLogic only shows the
 * present stage, and NextGameIndex changes the board within it.
 */
using QTK;

/// <summary>Going on from level to level.</summary>
public sealed partial class GameDataModel
{
    const string challengeStageJsonKey = "GameDataModel_StageJsonKey_challenge";
    const string exchangeItemKey = "GameDataModel_ExchangeItemConfigKey";

    /// <summary>Puts a line on a level, which begins anew.</summary>
    public void GotoStageLogic(int stage, int level_id, bool needNotice = true, GameCSVType gameType = GameCSVType.MainLine)
    {
        Log.I("====GotoStageLogic:" + gameType);
        Log.I("GotoStageLogic  level_id：" + level_id);
        bool isChallenge = gameType == GameCSVType.Challenge;
        // Every type but Challenge moves the main line's record, so Halloween must not be led
        // through here.
        var record = isChallenge ? challengeVO : gameDataVO;
        (record.level_id, record.stage) = (level_id, stage);
        // Reset before SaveGameData below, so that the saved record doesn't join the new level
        // with the old one's play.
        record.restCacheData();
        ClearAllLetterRecord();
        var offers = Player.userADDataModel;
        offers.ChangeADItemStatus(ADItemStatus.None);
        offers.useItemID = EItemID.None;
        SaveGameData(isChallenge ? GameCSVType.Challenge : GameCSVType.MainLine);
        // The challenge ends here: the server, analytics and STAGE_UPDATE are for the main line,
        // and needNotice has no effect on it.
        if (isChallenge)
        {
            SaveItem(challengeStageJsonKey, GameCsvData.GetChallengeJsonData(ChallengeFileName, stage));
            return;
        }
        SaveItem(stageJsonKey, StageJson(stage));
        SaveGameStageToServer(stage, level_id);
        AnalyticInit.OnUserSet("g_user_max_level", GetStageId(GameCSVType.MainLine));
        if (needNotice)
            EventManager.Instance.DispatchEvent(UserEventType.STAGE_UPDATE, null);
    }

    /// <summary>Leads the line being played on after a win, past all boards of the level.</summary>
    /// <param name="curConfig">The level that was won.</param>
    public void DoNextStageLogic(GameCsvData curConfig, bool needNotice = true)
    {
        // Each board of a level takes up a stage, but the level id rises by one only. Won on stage
        // 12 with gameIndex 2 and level id 10, the line goes on to stage 15 and level id 11.
        if (Line == GameCSVType.Challenge)
            GotoStageLogic(challengeVO.stage + challengeVO.gameIndex + 1, curConfig.level_id + 1, needNotice, GameCSVType.Challenge);
        else if (Line == GameCSVType.Halloween)
        {
            // GotoHalloweenStage doesn't clear the letters as GotoStageLogic does, so it is done
            // here.
            ClearAllLetterRecord();
            GotoHalloweenStage(halloweenVO.stage + 1);
        }
        else if (Line == GameCSVType.MainLine)
        {
            SaveItem(exchangeItemKey, "");
            GotoStageLogic(gameDataVO.stage + gameDataVO.gameIndex + 1, curConfig.level_id + 1, needNotice);
        }
    }

    /// <summary>Opens the present level of the line being played. After the last one nothing opens.</summary>
    public void DoPlayStageLogic()
    {
        // Has to come before the stage is read: it loads the record if need be, and restarts the
        // level when its words are no longer those the letters were saved for.
        if (Line == GameCSVType.Halloween)
            LoadHalloweenGameVO();
        int stage = GetGameDataVO(Line).stage;
        // Only the main line is checked for its end; Halloween starts over from its first level.
        if (Line == GameCSVType.MainLine && !IsExistStage(stage))
        {
            Log.I(" 这是最后一关！！！  (this is the last level)");
            return;
        }
        MainPopManager.Instance.ExitUpdatePopList();
        PlaceChange.To(CurrentSceneType.None);
        ViewManager.Instance.ShowView<GameViewLogic>(stage, ViewManager.ViewLayer.BACKGROUND, false);
    }

    /// <summary>Goes on to the next board of a level with several.</summary>
    public void NextGameIndex()
    {
        // The stage stays as it is; DoNextStageLogic adds the index once the level is won.
        GetGameDataVO(Line).NextGameIndex();
        ClearAllLetterRecord();
    }

    /// <summary>Begins a challenge level.</summary>
    public void LoadChallengeGameVO(int stageId)
    {
        challengeVO = new ChallengeGameDataVO { stage = stageId };
        // A stage without a row is only logged, and the challenge still begins, with the level id
        // of a fresh record.
        if (CsvDataCached.GetCsvLineData<GameCsvData>(ChallengeFileName, stageId) is { } row)
            challengeVO.level_id = row.level_id;
        else
            Log.E("LoadChallengeGameVO Error: level id null");
        GotoStageLogic(stageId, challengeVO.level_id, true, GameCSVType.Challenge);
        // The challenge borrows the main line's target, so the main record has to be loaded
        // before.
        challengeVO.extraWordTargetNum = gameDataVO.extraWordTargetNum;
    }
}
