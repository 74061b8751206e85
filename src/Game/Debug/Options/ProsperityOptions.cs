/// <summary>
/// Sets the player's prosperity points and level through ProsperityLevelManager, and lets the
/// list's rewards be collected again. Points are changed by a difference, while the level is
/// written directly.
/// </summary>
[OptionCategory(OptionCategoryAttribute.Basic)]
public sealed class ProsperityOptions : DeveloperOptions
{
    static ProsperityLevelManager Prosperity => ProsperityLevelManager.Instance;

    [Option("繁荣度数量", "Prosperity points")]
    public int ProsperousNumsItemNum
    {
        get => Prosperity.GetCurProsperityNums();
        set
        {
            // The manager takes a change, not a total: with 30 held, a value of 50 adds 20 and a
            // value of 10 takes 20 away. Only a gain is followed by the flying points.
            int difference = value - CountOf(EItemID.ProsperousNums);
            Prosperity.ChangeProsperityNums(difference, false, 0);
            if (difference > 0)
                Prosperity.FLyProsperityNumsAct(Vector3.Zero, difference);
            Log.W("命令设置繁荣度数量成功:" + difference + " (prosperity added)");
        }
    }

    [Option("繁荣度等级", "Prosperity level")]
    public int ProsperousLevel
    {
        get => Prosperity.GetCurProsperityLevel();
        set
        {
            // Levels count from 0 as indexes into the list. With 10 entries, 15 becomes 9 and -3
            // becomes 0.
            int level = Math.Max(0, Math.Min(value, StaticDataManager.instance.ProsperityList.list.Count - 1));
            Prosperity.ChangeProsperityPBData(new() { userProsperityLevel = level });
            Log.W("命令设置繁荣度等级成功:" + level + " (prosperity level)");
        }
    }

    [OptionCategory(""), Option("重置繁荣度列表奖励领取状态", "Prosperity rewards can be had again")]
    public void ResetProsItemRewardStatus() => Prosperity.TestResetProsItemRewardStatus();
}
