/// <summary>
/// Shows the state of the Christmas event in one line and counts levels as won without playing
/// them; the number typed is only held until the button passes it to the model.
/// </summary>
[OptionCategory("<color=#00ff00>圣诞节活动</color>", "Christmas")]
public sealed class ChristmasOptions : DeveloperOptions
{
    static ChristmasModel Model => Player.christmasModel;

    /// <summary>
    /// The words after "=:" are fixed and appear in each case, so whether a reward waits is told by
    /// the value before them.
    /// </summary>
    [Option("获取过关数", "Reward waits, levels won, stage mark")]
    public string ChristmasPassStageCountGet
        => $"{Model.CheckChristmasPassStageState()}=:有奖励|过关数:{Model.GetChristmasPassStageNum()}|当前关:{Model.GetStageMarkValue()}";

    [Option("过关数", "Levels to count")] public int ChristmasPassStageCount { get; set; }

    [Option("设置过关数", "Count them as won")]
    public void ChristmasPassStageCountSet()
    {
        // The number isn't cleared afterwards, so a second press passes it again.
        Model.DebugAddPassStageCount(ChristmasPassStageCount);
        Log.W("命令设置圣诞节活动过关数成功:" + ChristmasPassStageCount + " (Christmas: levels won)");
    }
}
