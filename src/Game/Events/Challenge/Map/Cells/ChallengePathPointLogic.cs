using QTK;

/// <summary>The stepping stones that lead to a level, once it can be played.</summary>
public sealed class ChallengePathPointLogic : ChallengeCellLogic
{
    /// <summary>Null where the step has no such level.</summary>
    [NotCopied] public GameCsvData data;

    public void Init(GameCsvData level)
    {
        data = level;
        TimeManager.Instance.ClearSchedule(this);
        GameObject.SetActive(level is not null && LastWon >= level.level_id - 1);
    }

    public void PlayOpenAnim(float duration)
    {
        GameObject.SetActive(false);
        this.After(duration, () =>
        {
            GameObject.SetActive(true);
            Play("ChallengeLevelNewItem_PathPoint_ani");
        });
    }
}
