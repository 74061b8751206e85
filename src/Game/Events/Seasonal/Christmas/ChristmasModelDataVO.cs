public sealed class ChristmasModelDataVO : QTK.BaseVO
{
    /// <summary>Levels won since the last decoration.</summary>
    public int mPassStageIdx;
    /// <summary>1 while a decoration that was won waits for its show.</summary>
    public int mPassStageReward;
    /// <summary>By the decoration's place in the list: 1 once it has been offered for use, 2 in use.</summary>
    public Dictionary<int, int> mUseStateDic = [];
    /// <summary>The stage from which the coming decorations are counted.</summary>
    public int mStageMark;
    /// <summary>The place of the decoration that came last; a pack may have brought later ones before it.</summary>
    public int mGrantedIdx = -1;
}
