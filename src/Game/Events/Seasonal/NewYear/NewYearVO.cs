public sealed class NewYearVO : QTK.BaseVO
{
    /// <summary>How often each combo has been reached in this run.</summary>
    public Dictionary<int, int> comboDataDic = [];
    /// <summary>1 for each claimed task, in the order of the tasks.</summary>
    public List<int> rewardIsGotList = [];
}
