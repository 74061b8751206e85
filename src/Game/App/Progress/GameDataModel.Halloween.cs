using QTK;

/// <summary>Halloween's own line of levels. It begins anew with each run of the event.</summary>
public sealed partial class GameDataModel
{
    /// <summary>The words of the board that the saved letters belong to.</summary>
    const string halloweenBoardKey = "GameDataModel_StageJsonKey_halloween";

    public GameCsvData HalloweenRow(int stage)
    {
        CsvDataCached.CachedCsvFile<GameCsvData>(halloweenFile);
        return CsvDataCached.GetCsvLineData<GameCsvData>(halloweenFile, stage);
    }

    /// <summary>Takes the line up where it was left.</summary>
    public void LoadHalloweenGameVO()
    {
        if (halloweenVO is null)
        {
            halloweenVO = new();
            Restore(halloweenKey, halloweenVO);
            halloweenVO.AfterLoading();
            ProgressRanges.MendRecord(halloweenVO);
        }
        if (HalloweenRow(halloweenVO.stage)?.wordPool != GetItem(halloweenBoardKey))
            GotoHalloweenStage(halloweenVO.stage);
    }

    public void ForgetHalloweenLevels()
    {
        halloweenVO = new();
        GotoHalloweenStage(1);
    }

    /// <summary>After the last level comes the first.</summary>
    void GotoHalloweenStage(int stage)
    {
        if ((HalloweenRow(stage) ?? HalloweenRow(1)) is not { } row)
            return;
        (halloweenVO.stage, halloweenVO.level_id) = (row.stage, row.level_id);
        halloweenVO.restCacheData();
        SaveItem(halloweenBoardKey, row.wordPool);
        SaveGameData(GameCSVType.Halloween);
    }
}
