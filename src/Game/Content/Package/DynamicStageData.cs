/// <summary>When quick or slow wins lead to harder or easier level files.</summary>
public sealed class DynamicStageData
{
    /// <summary>The first and last level at which it applies.</summary>
    public int Open_Level;
    public int Close_Level;
    public string Default_Stage;
    /// <summary>For each set of files, how many quick or slow wins in a row lead on.</summary>
    public List<int> StageJumpRangeList = [];
    /// <summary>From the easiest files to the hardest.</summary>
    public List<string> StageNameList = [];
    public List<string> GamePlayNameList = [];
}
