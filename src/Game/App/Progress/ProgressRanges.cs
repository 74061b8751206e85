using QTK;
using static QTK.BaseModel;

/// <summary>Mends, while the game loads, numbers of the saved progress with which it could not be played.</summary>
static class ProgressRanges
{
    /// <summary>Far beyond the last level, behind which a player may rightly be waiting for more.</summary>
    const int MostStages = 1_000_000;
    const int Most = ItemDataModel.MostOfAnItem;

    /// <returns>Whether anything was changed.</returns>
    public static bool MendRecord(GameDataVO record)
    {
        bool isMended = false;
        // The level is saved under two numbers: one tells the other.
        if (record.level_id is < 0 or > MostStages)
            isMended |= Replace(ref record.level_id, 1, "the level's number");
        if (record.stage is < 1 or > MostStages)
            isMended |= Replace(ref record.stage, StageOf(record.level_id), "the stage");
        return isMended
            | Mend(ref record.gameIndex, 0, Most, "the board")
            | Mend(ref record.commboCount, 0, Most, "the combo")
            | Mend(ref record.extraWordCount, 0, Most, "the count of bonus words")
            | Mend(ref record.extraWordRewardNum, 0, Most, "the count of rewards for bonus words")
            | Mend(ref record.StarBoxId, 0, int.MaxValue, "the star box")
            | Mend(ref record.UIStyleID, 0, Most, "the style");
    }

    static int StageOf(int level)
        => level > GameDataModel.GetMaxLevelID(GameConst.GAME_LANGUAGE)
            ? GameDataModel.GetMaxStage() + 1
            : LanguageModel.LoadTargetLevel(Math.Max(1, level))?.stage ?? 1;
}
