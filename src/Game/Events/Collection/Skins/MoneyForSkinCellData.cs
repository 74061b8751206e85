/// <summary>A group of looks as the shop shows it.</summary>
public sealed class MoneyForSkinCellData
{
    public MoneyForSkinVO dataVO;
    /// <summary>Those that can be bought first, those that are owned last.</summary>
    public List<MoneyForSkinSmallCellData> rewardList;
    public int unLockCount;

    /// <summary>The day of the story after which it is on sale; -1 when its task is unknown.</summary>
    public int Day => Player.townTaskModel.GetTaskDayById(dataVO.task);
    public bool IsUnlocked => Day < Player.townTaskModel.GetTaskDay();
    public bool IsComplete => unLockCount >= rewardList.Count;
}
