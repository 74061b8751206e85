/// <summary>
/// Sets the level and the collected pieces of the pass. The level goes to the pass model, while the
/// pieces are changed as a count of the item that the pass collects.
/// </summary>
[OptionCategory("战令相关修改", "Pass")]
public sealed class PuzzlePassOptions : DeveloperOptions
{
    static PuzzlePassModel Pass => Player.puzzlePassModel;

    [Option("设置战令等级", "Level of the pass")]
    public int SetPuzzlePassLevel
    {
        get => Pass.GetUserCurPuzzlePassLevel();
        set
        {
            // The level may equal the number of entries: with 30 of them, 0 to 30 is allowed.
            int level = Math.Clamp(value, 0, Pass.GetPuzzlePassVOList().Count);
            Pass.ChangePuzzlePassLevel(level);
            Log.W("命令设置战令等级成功:" + level + " (level of the pass)");
        }
    }

    [Option("设置战令经验值", "Pieces of the pass")]
    public int SetPuzzlePassExp
    {
        get => Pass.GetPuzzlePassCollectItemNum();
        set
        {
            // Without a collected item whose ID is at least 1, nothing is set.
            if (Pass.GetPuzzlePassCollectItem() is { id: >= 1 } item)
                SetCount((EItemID)item.id, value, "命令设置战令经验成功:");
        }
    }
}
