/*
 * Shows the saved state of the lucky wheel and steers its result, either by fixing where it stops
 * or by changing the weight of one segment.
 */
using QTK;

[OptionCategory("当前关卡", "This level")]
public sealed class WheelOptions : DeveloperOptions
{
    const string Daily = "转盘权重";

    [Option("关卡&转盘", "The level's lucky wheel")] public string stageName => SerializeHelper.ToJson(Player.wheelModel.wheelSaveData);

    /// <summary>
    /// Passes straight through to a static member, so the value outlives this options object.
    /// </summary>
    [Option("当前转盘奖励位置", "Where it stops; -1 by chance")]
    public int DebugGameWheelIndex { get => WheelModel.DebugWheelIndex; set => WheelModel.DebugWheelIndex = value; }

    /// <summary>
    /// Id and rate are merely held here; the wheel hears of them when SetWheelIdAndRate runs.
    /// </summary>
    [Option("转盘权重Id", "Segment, from 1"), OptionCategory(Daily, "Lucky wheel")] public int WheelId { get; set; }
    [Option("转盘权重Rate", "Its weight"), OptionCategory(Daily, "Lucky wheel")] public int WheelRate { get; set; }

    [Option("设置", "Use in the next spin"), OptionCategory(Daily, "Lucky wheel")]
    public void SetWheelIdAndRate() => Player.wheelModel.rateTest_(WheelId, WheelRate);
}
