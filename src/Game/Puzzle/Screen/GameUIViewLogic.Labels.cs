/// <summary>The number of the level, and how many bonus words were found.</summary>
public sealed partial class GameUIViewLogic
{
    const int SpaceBeforeNumber = 10;

    public Text LevelNumLab;

    void UpdateExtraWordInfo(int tag, object data) => ExtraWordCount.Value = $"{m_mainLineGameVO.extraWordCount}/{m_mainLineGameVO.extraWordTargetNum}";

    void UpdateStageLbView(GameCsvData stage)
        => WriteLevel(stage.extraStageList.Count == 0 ? $"{stage.level_id}" : $"{stage.level_id}-{BoardNumber}");

    /// <summary>Word and number stand in the middle together.</summary>
    void WriteLevel(string number)
    {
        LevelNumLab.Value = number;
        var (word, rest) = (levelLb.PreferredWidth, LevelNumLab.PreferredWidth + SpaceBeforeNumber);
        levelLb.RectTransform.SetSize(0, word);
        levelLb.RectTransform.AnchoredPosition = levelLb.RectTransform.AnchoredPosition with { X = -rest / 2 };
        LevelNumLab.RectTransform.AnchoredPosition = LevelNumLab.RectTransform.AnchoredPosition with { X = SpaceBeforeNumber };
    }
}
